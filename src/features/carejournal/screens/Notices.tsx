/*
 * Two stateless bodies for an alert, one naming the child, the other listing what is about to be
 * recorded. `useCreateCareJournal` makes them with `createElement` and hands them to
 * `showCustomAlert`, so they show the props of that moment and don't follow later changes to the
 * form.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { getConfirmationModalDetails } from '../confirmation';
import type { CareEntryForm } from '../entryForm';
import type { RecordedKind } from '../kinds';

/** Whose care it is; a parent of several children may think of another one. */
export const ChildNotice = ({ name }: { name: string }) => (
  <View style={styles.box}>
    <StyledText style={styles.text}>{t('careJournal.youAreAddingCareRoutine')}</StyledText>
    <StyledText style={styles.value}>{name}</StyledText>
  </View>
);

interface ConfirmationProps {
  kind: RecordedKind;
  form: CareEntryForm;
  childName: string;
}

/**
 * The lines come as label and value pairs, in the order in which they are given. The label is also
 * the React key, so no two pairs may share one.
 */
export const Confirmation = ({ kind, form, childName }: ConfirmationProps) => (
  <View style={styles.box}>
    <StyledText style={styles.text}>{t('careJournal.recordSubmissionConfirmationMsg')}</StyledText>
    <View style={styles.lines}>
      {getConfirmationModalDetails(form, kind, childName).map(([label, value]) => (
        <StyledText key={label} style={styles.text}>
          {`${label}: `}
          <StyledText style={styles.value}>{value}</StyledText>
        </StyledText>
      ))}
    </View>
  </View>
);

const { font, baseColor } = baseStylesV2;

const styles = StyleSheet.create({
  box: { gap: 12, marginBottom: 12 },
  lines: { gap: 4 },
  text: { ...font.h7, color: baseColor.neutral.darkestGrey },
  value: { ...font.h6, color: baseColor.neutral.darkestGrey },
});
