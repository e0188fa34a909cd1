/*
 * Lets a parent record a milk feed, a solid feed or a diaper change. CreateCareJournal finds the
 * child, and Entry keeps one useCreateCareJournal page for that child, handing it to the row of
 * kinds and to the chosen form. The footer reads the same page for its error, its unsent notice
 * and the state of the submit button.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CardPage } from '../../../frame/CardPage';
import { useChildOfOpening } from '../../../frame/useChildOfOpening';
import { TOAST_MODE } from '../../../core/constants/kit';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useKeyboardShown } from '../../../kit/base/useKeyboardShown';
import { SubmitButton } from '../../../kit/buttons/SubmitButton';
import { CareJournalIconList } from '../../../kit/carejournal/CareJournalIconList';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { AlertText } from '../../../kit/notices/AlertText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { activeChild } from '../../../state/selectors';
import { useAppSelector } from '../../../state/store';
import { discColour } from '../careJournalColours';
import { recorded } from '../kinds';
import { AddDiaperChange } from './AddDiaperChange';
import { AddMilkFeed } from './AddMilkFeed';
import { AddSolidFeed } from './AddSolidFeed';
import { useCreateCareJournal, type CreateCareJournalPage } from './useCreateCareJournal';

/**
 * Keys are the group names from kinds.ts. A kind added to recorded needs its form here, or Form in
 * Entry has nothing to draw.
 */
const forms = { milkData: AddMilkFeed, solidData: AddSolidFeed, diaperData: AddDiaperChange };

export default function CreateCareJournal() {
  const { goBack } = useNavigation();
  // This child is the key of Entry below: when it changes, React discards the old Entry with the
  // state its hooks hold and mounts a fresh one.
  const child = useChildOfOpening(useAppSelector(activeChild), 'CareJournal');
  return (
    <CardPage title={t('careJournal.careJournal')} onBack={goBack}>
      {/* What was entered for one child is never sent for another. */}
      <Entry key={child} child={child} />
    </CardPage>
  );
}

/**
 * The chosen form gives way to a spinner while the page loads, but the row of kinds stays. The
 * footer goes while the keyboard is up, leaving its room to the fields.
 */
function Entry({ child }: { child?: number }) {
  const page = useCreateCareJournal(child);
  const isKeyboardShown = useKeyboardShown();
  // The capital letter matters: JSX would take a lower-case name for a built-in element. Another
  // kind means another component type, so React mounts it anew.
  const Form = forms[page.kind.group];
  return (
    <>
      <Kinds page={page} />
      <View style={styles.page}>
        {page.isLoading ? (
          <ActivityIndicator style={styles.page} color={neutral.grey} />
        ) : (
          <CustomKeyboard isScrollView keyboardStyle={styles.page} contentContainerStyle={styles.form}>
            <Form page={page} />
          </CustomKeyboard>
        )}
        {page.toast && <ToastMessage desc={page.toast} toastMode={TOAST_MODE.SUCCESS_TOAST} />}
      </View>
      {!isKeyboardShown && (
        <View style={styles.footer}>
          {!!page.milkAmountErrorMessage && (
            <AlertText style={styles.error}>{page.milkAmountErrorMessage}</AlertText>
          )}
          {page.isUnsent && <AlertText style={styles.error}>{t('careJournal.notSent')}</AlertText>}
          <SubmitButton
            textBold
            name={t('common.submit')}
            isBusy={page.isSending}
            disabled={page.disableSubmitButton}
            handleClick={page.triggerConfirmationModal}
          />
        </View>
      )}
    </>
  );
}

/** What can be recorded; grey is what has been today. */
const Kinds = ({ page }: { page: CreateCareJournalPage }) => (
  <View role="tablist" style={styles.kinds}>
    {recorded.map(kind => {
      // A recorded kind turns grey and loses its border but can still be tapped; only sending
      // disables the tabs.
      const isDone = page.isRecorded(kind);
      // Compares objects, not ids, so page.kind must be the very entry from recorded; a copy would
      // leave no tab selected.
      const isSelected = kind === page.kind;
      return (
        <Touch
          key={kind.id}
          role="tab"
          label={kind.name}
          aria-selected={isSelected}
          disabled={page.isSending}
          style={[styles.kind, isSelected && !isDone && styles.selected]}
          onPress={() => page.onActivityIconTap(kind)}
        >
          <CareJournalIconList
            iconName={kind.icon}
            iconColor={isDone ? neutral.lighterGrey : discColour()}
            iconOutlineColor={isDone ? status.draft : neutral.navy}
          />
        </Touch>
      );
    })}
  </View>
);

const { font, baseColor } = baseStylesV2;
const { neutral, status } = baseColor;

/**
 * A kind has a border of 3 even when unselected, only transparent, so choosing one doesn't shift
 * the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  kinds: { flexDirection: 'row', justifyContent: 'center', gap: 28, paddingVertical: 12 },
  kind: { padding: 3, borderWidth: 3, borderRadius: 31, borderColor: 'transparent' },
  selected: { borderColor: baseStyles.darkBlue },
  form: { padding: 20, gap: 20 },
  footer: { gap: 8, padding: 20 },
  error: { ...font.h8, color: status.error },
});
