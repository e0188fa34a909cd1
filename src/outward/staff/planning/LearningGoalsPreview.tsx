/*
 * Shows the chosen learning goals as blocks that open, without checkboxes. `pickGoals` cuts the
 * whole tree down to the chosen IDs, and the result is drawn as domain, sub-domain and bulleted
 * goal. The wording depends on the kind of activity and comes from `goalTexts`. Changes are left
 * to the host through `onEdit`, and the frame with its empty state to PlanningField.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { DomainBlock } from './DomainBlock';
import { goalTexts, type ActivityKind, type KeyedText } from './goalTexts';
import { goalIDs, listOf, pickGoals, type GoalID, type LearningDomain } from './learningGoals';
import { PlanningField } from './PlanningField';

export interface LearningGoalsPreviewProps extends ActivityKind {
  /** The whole tree. */
  data?: readonly LearningDomain[] | null;
  selectedLearningGoals?: readonly GoalID[] | null;
  onEdit?: () => void;
  /**
   * Also hides the count on each domain, since DomainBlock shows no badge for 0.
   */
  disableEdit?: boolean;
  translation: Translate;
  /**
   * Passed on as `canAdd`; left out, it counts as false.
   */
  hasDevelopmentalAreaOrLearningArea?: boolean;
}

/** The learning goals chosen for an activity. */
export function LearningGoalsPreview({
  data,
  translation,
  disableEdit,
  ...props
}: LearningGoalsPreviewProps) {
  // Null and undefined both mean nothing chosen. The field counts as empty by this list, not by
  // what `pickGoals` finds for it in `data`.
  const chosen = props.selectedLearningGoals ?? [];
  // Turns a pair of key and default text into a translation: ['common.edit', 'Edit'] would become
  // a call with 'common.edit' and 'Edit' as `defaultValue`.
  const say = ([key, defaultValue]: KeyedText) => translation(key, { defaultValue });
  // The same props that hold the choice also describe the activity, so they are passed whole. The
  // blocks below get no `isOpenAtFirst` and therefore start closed.
  const { label, heading, add, hint } = goalTexts(props);
  return (
    <PlanningField
      isEmpty={!chosen.length}
      isMandatory
      label={say(label)}
      heading={say(heading)}
      addText={say(add)}
      canAdd={!!props.hasDevelopmentalAreaOrLearningArea}
      hint={say(hint)}
      editText={translation('common.edit', { defaultValue: 'Edit' })}
      disableEdit={disableEdit}
      onEdit={props.onEdit}
    >
      {pickGoals(data, ({ ID }) => chosen.includes(ID)).map((domain, at) => (
        <DomainBlock
          key={at}
          title={domain.title}
          count={disableEdit ? 0 : goalIDs(domain).length}
          style={styles.domain}
        >
          <View style={styles.goals}>
            {listOf(domain).map(subDomain => (
              <View key={subDomain.ID} style={styles.subDomain}>
                <StyledText style={[styles.text, styles.bold]}>{subDomain.title}</StyledText>
                {listOf(subDomain).map(goal => (
                  <View key={goal.ID} style={styles.goal}>
                    <StyledText style={styles.text}>•</StyledText>
                    <StyledText style={[styles.text, styles.fill]}>{goal.title}</StyledText>
                  </View>
                ))}
              </View>
            ))}
          </View>
        </DomainBlock>
      ))}
    </PlanningField>
  );
}

/**
 * `fill` gives the title the width left beside the bullet, so a long one wraps there and its lines
 * stay indented.
 */
const styles = StyleSheet.create({
  domain: { borderWidth: 1, borderColor: baseStyles.borderColor, borderRadius: baseStyles.borderRadius8 },
  goals: { padding: 16, gap: 16, borderTopWidth: 1, borderTopColor: baseStyles.borderColor },
  subDomain: { gap: 6 },
  goal: { flexDirection: 'row', gap: 8 },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
  bold: { fontFamily: baseStyles.latoBold },
  fill: { flex: 1 },
});
