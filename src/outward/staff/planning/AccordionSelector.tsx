/*
 * Lets the user search the tree of learning goals and tick entries in a sheet. `useSelection`
 * holds the working choice, which starts from `selectedValues`, and supplies the `submit` and
 * `close` that go to the sheet. Each tick computes a whole new list from the current one and
 * stores it. The search text only decides which part of the tree is drawn.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { SearchField } from '../../../kit/base/SearchField';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { AccordionComponent } from './AccordionComponent';
import {
  searchGoals,
  tickGoal,
  tickSubDomain,
  type AreaRules,
  type GoalID,
  type LearningDomain,
} from './learningGoals';
import { SelectorSheet, useSelection, type SelectorProps } from './SelectorSheet';

export interface AccordionSelectorProps extends SelectorProps<GoalID>, AreaRules {
  data?: readonly LearningDomain[] | null;
  /** What is ticked at the start. */
  selectedValues?: readonly GoalID[];
  titleField?: string;
  t?: Translate;
}

/**
 * A single array for all renders. An empty literal as the default would be a new object each time
 * and look like a change to code that compares by reference.
 */
const NONE: GoalID[] = [];

/** The learning goals of an activity, chosen from the whole tree. Sub-domains and goals are handed over as one list. */
export function AccordionSelector({ data, selectedValues = NONE, t, ...props }: AccordionSelectorProps) {
  // `chosen` mixes IDs of sub-domains and goals, which is why it is passed to the tree as both
  // lists.
  const { chosen, setChosen, submit, close } = useSelection(selectedValues, props);
  const [text, setText] = useState('');
  // Text of spaces only is no search and leaves the whole tree in place. `tickSubDomain` gets the
  // full `data` even during a search, so it does not depend on which goals are drawn.
  const isSearching = !!text.trim();
  const filter = t?.('common.filter') ?? 'Filter';
  return (
    <SelectorSheet {...props} label="Learning goals" submit={submit} close={close}>
      <View style={styles.search}>
        <StyledText caption>{filter}</StyledText>
        <SearchField magnifier="end" initialText={text} onSearch={setText} pause={0} />
      </View>
      <AccordionComponent
        {...props}
        data={isSearching ? searchGoals(data, text) : data}
        hasSearchText={isSearching}
        selectedSubDomains={chosen}
        selectedLearningGoals={chosen}
        handleUpdateSubDomainList={(ID, wasTicked) => setChosen(tickSubDomain(chosen, ID, wasTicked, data))}
        handleUpdateLearningGoalsList={(ID, subDomain) => setChosen(tickGoal(chosen, ID, subDomain))}
      />
    </SelectorSheet>
  );
}

/** A tick, or the place for one, where the row around it takes the press. */
export const CheckboxIcon = ({ checked }: { checked?: boolean }) => (
  <Icon
    set="community"
    name={checked ? 'checkbox-marked-outline' : 'checkbox-blank-outline'}
    size={22}
    color={checked ? baseStyles.darkBlue : baseStyles.textGrey66Color}
  />
);

const styles = StyleSheet.create({ search: { padding: 16, gap: 6 } });
