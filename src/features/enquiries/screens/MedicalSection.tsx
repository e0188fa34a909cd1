/*
 * Draws one section of a medical form: its title, its choices as a grid of checkboxes, a text for
 * "others" when the choices call for it, and then the children. Nothing is stored here, since
 * ticks go to `lists` and typed text to `enquiry`. Until the options are known, `EmptyList` stands
 * in for the grid, and its retry asks `lists` to load this section.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { plainInput } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig, baseStylesV2 } from '../../../kit/theme';
import { asksForOthers, type MedicalValues, type Section } from '../medicalForms';
import type { Enquiry } from '../useEnquiry';
import type { useOptionLists } from '../useOptionLists';

interface Props {
  section: Section;
  lists: ReturnType<typeof useOptionLists>;
  enquiry: Enquiry<MedicalValues>;
  /**
   * The notes field, or `false` when the form puts its notes last.
   */
  children: ReactNode;
}

/** One list of choices with its ticks, and what "others" are. */
export function MedicalSection({ section, lists, enquiry, children }: Props) {
  // Each option carries its own `isChecked`, so a box changes when `lists.toggle` has led to a new
  // render, not by itself.
  const { state, options } = lists.listOf(section);
  // `columns` becomes the width of a cell: 2 gives 50%, 4 gives 25%. `others` is absent where a
  // section has no such text, so it is tested before its `name` or `problem` is read.
  const { title, columns, others } = section;
  return (
    <>
      <StyledText h2>{title}</StyledText>
      {state === 'known' ? (
        <View style={styles.grid}>
          {options.map(option => (
            <View key={option.key} style={[styles.cell, { width: `${100 / columns}%` }]}>
              <Checkbox
                isChecked={option.isChecked}
                label={option.description}
                iconColor={SharedConfig.Colors.primaryTextColor}
                onChecked={() => lists.toggle(section, option)}
              />
            </View>
          ))}
        </View>
      ) : (
        <EmptyList state={state} onRetry={() => lists.load(section)} />
      )}
      {others && asksForOthers(section, options) && (
        <View>
          <StyledText style={styles.caption}>(Others) Please Specify:</StyledText>
          <TextInput
            allowFontScaling={false}
            aria-label={`${title}, others`}
            placeholder="Input Here"
            placeholderTextColor={baseStyles.ceramicGrey}
            value={enquiry.values[others.name]}
            onChangeText={text => enquiry.set(others.name, text)}
            style={[plainInput, styles.input]}
          />
          {enquiry.isTouched(others.name) && !enquiry.values[others.name] && (
            <FormErrorMessageLabel field={`${title}, others`} errorMessage={others.problem} />
          )}
        </View>
      )}
      {children}
    </>
  );
}

/**
 * The space between columns is padding inside the cell. A column gap would come on top of widths
 * that already add up to 100%, and the last cell of a row would wrap.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 20 },
  cell: { paddingRight: 12 },
  caption: { ...baseStylesV2.font.h8, color: baseStyles.ceramicGrey },
  input: { flex: 0, borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
});
