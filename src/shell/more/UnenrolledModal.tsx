/*
 * Finds the child whose start lies ahead, then builds one sentence from the school, the child's
 * name and the formatted day. The button and the way back both call onClickCB; the dialog keeps no
 * state of its own, so whoever draws it must take it away.
 */
import { StyleSheet } from 'react-native';
import { getChildName, getUpcomingEnrolledChilds } from '../../core/children';
import { formatDate, readDate } from '../../core/dates';
import { t } from '../../i18n/t';
import { Dialog } from '../../kit/base/Dialog';
import { TextButton } from '../../kit/notices/TextButton';
import { StyledText } from '../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../kit/theme';
import { activeChild } from '../../state/selectors';
import { useAppSelector } from '../../state/store';

/** Tells a parent whose child starts school later when that is. */
export function UnenrolledModal({ onClickCB }: { onClickCB: () => void }) {
  const me = useAppSelector(state => state.userDetails.data?.me);
  const childId = useAppSelector(activeChild);
  const later = getUpcomingEnrolledChilds(me?.childRelations?.data ?? []);
  // The active child comes first if it is among those who start later, otherwise the first of
  // them. With 7 and 9 starting later, active 9 gives 9, and active 4 gives 7.
  const relation = later.find(({ child }) => child.ID === childId) ?? later[0];
  // Without such a child, or before the parent's details are there, nothing is drawn. The hooks
  // stand above this return, since they have to run at every drawing.
  if (!relation) return null;
  // Comes from the parent's first access entry, not from the child found above.
  const school = me?.userAccessControls?.data?.[0]?.school?.name ?? '';
  const start = formatDate(readDate(relation.child.enrolmentDate), 'DD MMM YYYY');
  return (
    <Dialog
      label={t('common.welcomeTo')}
      onBack={onClickCB}
      backdropColor="rgba(0,0,0,0.8)"
      buttons={
        <TextButton
          text={t('common.gotIt')}
          textStyle={{ color: SharedConfig.Colors.primaryColor }}
          onPress={onClickCB}
        />
      }
    >
      <StyledText style={styles.text}>
        {t('common.welcomeTo')} <Bold>{school}!</Bold> <Bold>{getChildName(relation)}</Bold>{' '}
        {t('common.willBeginSchool')} <Bold>{start}.</Bold> {t('common.youWillGetFullAccess')}
      </StyledText>
    </Dialog>
  );
}

/**
 * Declared below its use, which works because it is only read when the dialog is drawn.
 */
const Bold = ({ children }: { children: React.ReactNode }) => (
  <StyledText style={styles.bold}>{children}</StyledText>
);

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  text: {
    color: neutral.darkestGrey,
    fontFamily: baseStylesV2.fontFamily.regular,
    fontSize: baseStylesV2.fontSize.size16,
    lineHeight: 24,
  },
  bold: { fontFamily: baseStylesV2.fontFamily.bold },
});
