/*
 * Lists enquiry topics as rows and decides what a press does: hand the topic to `onChat`, unfold
 * its sub-topics, or go to the form whose route `routeOf` finds by name. Sub-topics skip that
 * choice and go straight to a form. Which rows are unfolded is held here by ID and is lost when
 * the component unmounts.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sayNotFound } from '../../../frame/openAddress';
import { Touch } from '../../../kit/base/Touch';
import { Icon, type IconProps } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch } from '../../../state/store';
import { TOUCH_LEVEL, type PimCentreCategory } from '../../chat/types';
import { routeOf } from '../categories';

interface Props {
  categories: PimCentreCategory[];
  /** For a category that the centre answers in a chat. */
  onChat?: (category: PimCentreCategory) => void;
}

export function CategoryRows({ categories, onChat }: Props) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Several rows can be unfolded at once, since opening one leaves the others in the list.
  const [expanded, setExpanded] = useState<number[]>([]);

  // Needs only an ID and a name, so categories and sub-categories both fit. The name picks the
  // route; the ID travels along as `categoryID`.
  const openForm = ({ id, name }: Pick<PimCentreCategory, 'id' | 'name'>) => {
    const route = routeOf(name);
    const params = { backNavigation: 'ParentInteraction' as const, showTabBar: false, categoryID: id };
    // A name without a route must not reach `navigate`, so it ends in `sayNotFound` instead.
    if (route) navigation.navigate(route, params);
    else sayNotFound(dispatch);
  };
  const open = (category: PimCentreCategory) => {
    const { id, touchLevel, pimCentreSubCategory } = category;
    // Tested first, so a high-touch category goes to chat even if it has sub-categories. Without
    // `onChat` the press does nothing.
    if (touchLevel === TOUCH_LEVEL.HIGH) onChat?.(category);
    else if (!pimCentreSubCategory?.length) openForm(category);
    else setExpanded(held => (held.includes(id) ? held.filter(other => other !== id) : [...held, id]));
  };

  return (
    <>
      <StyledText style={styles.text}>Select a topic to get started.</StyledText>
      {categories.map(category => {
        const { id, name, touchLevel, pimCentreSubCategory: parts = [] } = category;
        // Has to agree with the order of tests in `open`: a row counts as unfolding just when a
        // press would toggle it. For the others `aria-expanded` stays undefined, so they aren't
        // announced as collapsed.
        const unfolds = touchLevel !== TOUCH_LEVEL.HIGH && parts.length > 0;
        const isExpanded = unfolds && expanded.includes(id);
        return (
          <View key={id}>
            <Touch
              style={styles.row}
              aria-expanded={unfolds ? isExpanded : undefined}
              onPress={() => open(category)}
            >
              <StyledText style={styles.name}>{name}</StyledText>
              <Icon {...(isExpanded ? down : forward)} color={baseStyles.darkBlue} />
            </Touch>
            {isExpanded &&
              parts.map(part => (
                <Touch key={part.id} style={[styles.row, styles.part]} onPress={() => openForm(part)}>
                  <StyledText style={styles.text}>{part.name}</StyledText>
                </Touch>
              ))}
          </View>
        );
      })}
    </>
  );
}

const forward: IconProps = { set: 'ion', name: 'chevron-forward-outline', size: 20 };
const down: IconProps = { set: 'ion', name: 'chevron-down-outline', size: 20 };

const styles = StyleSheet.create({
  text: { ...baseStylesV2.font.h7, color: baseStyles.veryDarkGray },
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: baseStyles.whiteSmoke,
  },
  part: { minHeight: 50, marginTop: 4, marginLeft: 16 },
  name: { flex: 1, ...baseStylesV2.font.h6, color: baseStyles.veryDarkGray },
});
