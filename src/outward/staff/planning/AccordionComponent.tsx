/*
 * Draws a tree of domains, sub-domains and goals, with checkboxes on the two lower levels. What is
 * ticked belongs to the host: it comes in as lists of IDs, and each tap goes out through one of
 * two handlers, so a tick shows only once the host passes a new list. Only what is open or closed
 * is kept here, by each block for itself. The data goes through `restrictToAreas` before anything
 * is drawn.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { baseStyles } from '../../../kit/theme';
import { Chevron, DomainBlock } from './DomainBlock';
import {
  goalIDs,
  listOf,
  restrictToAreas,
  type AreaRules,
  type GoalID,
  type LearningDomain,
  type LearningGoalRecord,
} from './learningGoals';

export interface AccordionComponentProps extends AreaRules {
  data?: readonly LearningDomain[] | null;
  /** The field with the name of each record. */
  titleField?: string;
  /**
   * One list may serve for this and `selectedLearningGoals`, as AccordionSelector does. The IDs of
   * sub-domains and goals must then not overlap, or one tick would show in two places.
   */
  selectedSubDomains: readonly GoalID[];
  selectedLearningGoals: readonly GoalID[];
  /** Told whether the sub-domain was ticked before the tap. */
  handleUpdateSubDomainList: (subDomain: GoalID, wasTicked: boolean) => void;
  /**
   * Gets the whole record of the sub-domain, so that the host can also take its other goals into
   * account when one changes.
   */
  handleUpdateLearningGoalsList: (goal: GoalID, subDomain: LearningGoalRecord) => void;
  hasSearchText?: boolean;
}

/** The tree of learning goals to tick, as far as it belongs to the areas of the activity. */
export function AccordionComponent({ data, ...props }: AccordionComponentProps) {
  // Used for the number beside each domain. If `goalIDs` gives 111, 112 and 113 for a domain and
  // 111, 112 and 211 are chosen, it shows 2. During a search the count is 0, which hides the
  // badge. Records of a domain that have an `fkLearningGoal` are not drawn as sub-domains.
  const chosen = props.selectedLearningGoals;
  return (
    <ScrollView tabIndex={0} keyboardShouldPersistTaps="handled" style={styles.list}>
      {restrictToAreas(data, props).map((domain, at) => (
        // By its place: while a search narrows the list, what is open stays open.
        <DomainBlock
          key={at}
          title={nameOf(domain, props)}
          count={props.hasSearchText ? 0 : goalIDs(domain).filter(ID => chosen.includes(ID)).length}
          isOpenAtFirst={props.hasSearchText}
          style={styles.domain}
        >
          {listOf(domain)
            .filter(({ fkLearningGoal }) => !fkLearningGoal)
            .map(subDomain => (
              <SubDomain key={subDomain.ID} {...props} subDomain={subDomain} />
            ))}
        </DomainBlock>
      ))}
    </ScrollView>
  );
}

/**
 * The field is chosen at run time, which the record type cannot express, hence the cast. A missing
 * or null field gives an empty name instead of the word "undefined".
 */
const nameOf = (
  record: LearningGoalRecord,
  { titleField = 'title' }: Pick<AccordionComponentProps, 'titleField'>,
) => String((record as unknown as Record<string, unknown>)[titleField] ?? '');

type SubDomainProps = Omit<AccordionComponentProps, 'data'> & { subDomain: LearningGoalRecord };

/**
 * A sub-domain with its goals. `totalCount` guards both the chevron and the goals, so with a count
 * of 0 or none there is nothing to open and no goal is drawn, even if `isOpen` is true.
 */
function SubDomain({ subDomain, ...props }: SubDomainProps) {
  // `hasSearchText` is read only on mount: a sub-domain that first appears during a search starts
  // open, while one already on screen keeps its state.
  const [isOpen, setOpen] = useState(!!props.hasSearchText);
  // Taken at render, so the handler learns the state from before the tap.
  const isTicked = props.selectedSubDomains.includes(subDomain.ID);
  const name = nameOf(subDomain, props);
  return (
    <View style={styles.subDomain}>
      <View style={styles.row}>
        <View style={styles.box}>
          <Checkbox
            label={name}
            isChecked={isTicked}
            iconColor={baseStyles.darkBlue}
            onChecked={() => props.handleUpdateSubDomainList(subDomain.ID, isTicked)}
          />
        </View>
        {!!subDomain.learningGoalsByClass?.totalCount && (
          <Touch label={`Goals of ${name}`} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
            <Chevron isOpen={isOpen} />
          </Touch>
        )}
      </View>
      {isOpen &&
        !!subDomain.learningGoalsByClass?.totalCount &&
        listOf(subDomain).map(goal => (
          <View key={goal.ID} style={styles.goal}>
            <Checkbox
              label={nameOf(goal, props)}
              isChecked={props.selectedLearningGoals.includes(goal.ID)}
              iconColor={baseStyles.darkBlue}
              onChecked={() => props.handleUpdateLearningGoalsList(goal.ID, subDomain)}
            />
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  domain: { borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  subDomain: { paddingHorizontal: 16, backgroundColor: baseStyles.whiteSmoke },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48 },
  box: { flex: 1 },
  goal: { minHeight: 48, justifyContent: 'center', paddingLeft: 28 },
});
