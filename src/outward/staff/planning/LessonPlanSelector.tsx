/*
 * Offers a dropdown of terms and, below it, the plans of the current term to tick. The host owns
 * the term, its plans and the loading flag: a pick goes out through `handleChangeLessonTerm` and
 * comes back as new props. The choice is held apart from them by `useSelection`, as full records
 * and not just IDs, so plans that are no longer in `data` can still be submitted with their names
 * and goals.
 */
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { GoalID } from './learningGoals';
import { SelectorSheet, useSelection, type SelectorProps } from './SelectorSheet';

/** A chosen plan, as the theme field shows it. */
export interface SelectedLessonPlan {
  /**
   * Spelt `Id` here but `ID` in LessonPlanOption, for the same value. Mixing them up would make
   * each comparison fail, and no plan would appear ticked.
   */
  Id: GoalID;
  name?: string;
  lessonPlanLearningGoals?: unknown;
}

export interface LessonPlanOption {
  ID: GoalID;
  title?: string;
  lessonPlanLearningGoals?: unknown;
}

export interface LessonPlanSelectorProps<
  Term extends { name?: string },
> extends SelectorProps<SelectedLessonPlan> {
  portfolioTermOptions?: readonly Term[] | null;
  currentPortfolioTerm?: Term | null;
  /**
   * The selector does not remember the picked term. Unless the host passes it back as
   * `currentPortfolioTerm`, the dropdown keeps its old value.
   */
  handleChangeLessonTerm?: (term: Term) => void;
  /** The plans of the current term. */
  data?: readonly LessonPlanOption[] | null;
  /** What is ticked at the start. */
  selectedPlans?: readonly SelectedLessonPlan[];
  /**
   * Puts a spinner in place of the list. The dropdown stays, so another term can be picked
   * meanwhile.
   */
  lessonLoader?: boolean;
  t: Translate;
}

/**
 * Kept outside the component so that `useSelection` gets the same array on each render without
 * `selectedPlans`.
 */
const NONE: SelectedLessonPlan[] = [];

/** Lesson plans, chosen term by term. Those of other terms stay chosen. */
export function LessonPlanSelector<Term extends { name?: string }>({
  selectedPlans = NONE,
  currentPortfolioTerm: term,
  t,
  ...props
}: LessonPlanSelectorProps<Term>) {
  const { chosen, setChosen, submit, close } = useSelection(selectedPlans, props);
  // An empty object counts as no term, just like null. This decides both the line under the
  // dropdown and whether an empty list gets a message.
  const hasTerm = !!term && Object.keys(term).length > 0;
  const termLabel = t('common.term');

  // Compares IDs, not objects, because a chosen plan is a separate record made by `tick` or handed
  // in by the host.
  const isTicked = ({ ID }: LessonPlanOption) => chosen.some(({ Id }) => Id === ID);
  // With 1 and 2 chosen, a tap on 2 leaves 1, and a tap on 3 gives 1, 2 and 3. A new plan goes to
  // the end, with its `title` stored as `name` and missing goals as an empty list.
  const tick = (plan: LessonPlanOption) => {
    const { ID, title, lessonPlanLearningGoals } = plan;
    setChosen(
      isTicked(plan)
        ? chosen.filter(({ Id }) => Id !== ID)
        : [...chosen, { Id: ID, name: title, lessonPlanLearningGoals: lessonPlanLearningGoals ?? [] }],
    );
  };

  return (
    <SelectorSheet {...props} label="Lesson plans" submit={submit} close={close}>
      <View style={[styles.term, hasTerm && styles.ruled]}>
        <StyledText isMandatory style={styles.label}>
          {termLabel}
        </StyledText>
        <OVDropdown
          options={props.portfolioTermOptions}
          selectedOption={term}
          handleChange={picked => props.handleChangeLessonTerm?.(picked)}
          placeHolderasText
          placeholder={t('common.selectTerm', { defaultValue: 'Please select term' })}
          label={termLabel}
          dropArrowColor={baseStyles.darkBlue}
        />
      </View>
      {props.lessonLoader ? (
        <ActivityIndicator aria-label="Loading" color={baseStyles.dimGray} style={styles.list} />
      ) : (
        <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} style={styles.list}>
          {props.data?.map(plan => (
            <View key={plan.ID} style={styles.plan}>
              <Checkbox
                label={plan.title ?? ''}
                isChecked={isTicked(plan)}
                iconColor={baseStyles.darkBlue}
                onChecked={() => tick(plan)}
              />
            </View>
          ))}
          {hasTerm && !props.data?.length && <NoPlans t={t} />}
        </ScrollView>
      )}
    </SelectorSheet>
  );
}

/**
 * Shown only when a term is set, loading is over and there are no plans. The top margin follows
 * the window: a height of 700 gives 200, and it is worked out again when the window changes size.
 */
function NoPlans({ t }: { t: Translate }) {
  const { height } = useWindowDimensions();
  return (
    <StyledText h4 style={[styles.none, { marginTop: height / 3.5 }]}>
      {t('common.noLessonPlansAreAvailable', {
        defaultValue: 'No lesson plans available for the selected term.',
      })}
    </StyledText>
  );
}

/**
 * `list` serves both the spinner and the scroll view, so either one fills the space below the
 * dropdown.
 */
const styles = StyleSheet.create({
  term: { padding: 16 },
  ruled: { borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  label: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.captionFontSize,
    color: baseStylesV2.baseColor.status.draft,
  },
  list: { flex: 1 },
  plan: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.platinumColor,
  },
  none: { paddingHorizontal: 32, textAlign: 'center' },
});
