/*
 * Shows one leave record from the route and lets the parent cancel it. useRecord deals with a
 * route that carries no record, while a record without a child's ID is reported as an error here;
 * both lead back. A press on the button runs cancel once at a time, and its outcome goes into
 * isCancelled. Leaving is left to an effect that waits until the request has ended, because the
 * way back is held while it runs.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { showErrorMessage } from '../../../core/errors';
import { getFullName } from '../../../core/text';
import { Header } from '../../../frame/Header';
import { useBackKey } from '../../../frame/useBackKey';
import { useGuard } from '../../../frame/useGuard';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useOnce } from '../../../kit/base/useOnce';
import { Icon } from '../../../kit/Icon';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { useAppDispatch } from '../../../state/store';
import { changeLeaveStatus } from '../actions/leave';
import { dayOf } from '../eventTimes';
import { useRecord } from './useRecord';

const backArrow = () => <Icon set="material" name="arrow-back" size={30} color="white" />;

/** A child's leave, which can be cancelled. */
export default function LeaveStatusScreen() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { leaveStatusData } = useParams<'LeaveStatusScreen'>();
  useGuard('LeaveStatusScreen:view');
  useBackKey();
  const given = useRecord(leaveStatusData);
  // A record counts as usable only with a child's ID. Everything below reads leave and not given,
  // so a broken record shows just the header until the effect has led back.
  const leave = given?.child?.ID ? given : undefined;
  // True for a record that came without its child, and false when no record came at all. That
  // second case is left to useRecord, so the parent isn't sent back twice.
  const isBroken = !!given && !leave;
  useEffect(() => {
    if (!isBroken) return;
    dispatch(showErrorMessage(true, t('error.defaultError')));
    goBack(navigation);
  }, [isBroken, dispatch, navigation]);

  // Stays false when the request fails, so the screen remains open and the button can be pressed
  // again.
  const [isCancelled, setIsCancelled] = useState(false);
  const [cancel, isSending] = useOnce(async () => {
    if (!leave?.id) return;
    // Keeps the first ten characters, the day of an ISO date and time: '2031-04-09T08:00:00'
    // becomes '2031-04-09'. A leave without a start passes undefined.
    const fromDate = leave.eventStartDate?.slice(0, 10);
    // The dispatch result is reduced to true or false, and a falsy one counts as not cancelled.
    // Going back right here would come too early, as isSending is still true and useHoldBack is
    // still in force.
    setIsCancelled(
      !!(await dispatch(changeLeaveStatus({ IDLeave: leave.id, status: 'cancelled', fromDate }))),
    );
  });
  useHoldBack(isSending);
  // Only once the way back is free again, and not from a screen that has been opened meanwhile.
  useEffect(() => {
    // Needs both states: isCancelled is set inside the running task, so the effect first sees it
    // while isSending may still be true, and runs again when that turns false.
    if (isCancelled && !isSending && navigation.isFocused()) goBack(navigation);
  }, [isCancelled, isSending, navigation]);

  return (
    <View style={styles.page}>
      <Header
        routeName={t('leave.leaveDetails')}
        headerButtton={backArrow}
        backButton={() => goBack(navigation)}
      />
      {leave && (
        <>
          <ScrollView>
            <View style={styles.box}>
              <StyledText role="heading" style={baseStylesV2.font.h4}>
                {`${t('leave.leaveDetails')} - ${getFullName(leave.child?.firstname, leave.child?.lastname)}`}
              </StyledText>
              <View style={styles.row}>
                <Fact isHalf label={t('common.from')} value={dayOf(leave.eventStartDate)} />
                <Fact isHalf label={t('common.to')} value={dayOf(leave.eventEndDate)} />
              </View>
              <Fact label={t('common.leaveReason')} value={leave.description} />
              <Fact label={t('common.commentsIfAny')} value={leave.remark || '-'} />
            </View>
          </ScrollView>
          <SafeAreaView edges={['bottom']}>
            <Touch
              disabled={isSending}
              onPress={cancel}
              style={[styles.button, { backgroundColor: SharedConfig.Colors.primaryColor }]}
            >
              <StyledText style={styles.buttonText}>{t('leave.cancelLeave').toUpperCase()}</StyledText>
            </Touch>
          </SafeAreaView>
        </>
      )}
    </View>
  );
}

/**
 * A label above its value. With isHalf it takes 50% of the width, so the From and To facts fill
 * one row between them. A missing value leaves the line empty; the caller puts '-' for an empty
 * remark itself.
 */
const Fact = ({ label, value, isHalf }: { label: string; value?: string | null; isHalf?: boolean }) => (
  <View style={[styles.fact, isHalf && styles.half]}>
    <StyledText style={styles.label}>{label}</StyledText>
    <StyledText style={styles.value}>{value}</StyledText>
  </View>
);

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  box: {
    margin: 15,
    padding: 15,
    gap: 16,
    borderWidth: 1,
    borderColor: neutral.lightGrey,
    borderRadius: 6,
  },
  row: { flexDirection: 'row' },
  fact: { gap: 4 },
  half: { width: '50%' },
  label: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  value: {
    fontFamily: baseStylesV2.fontFamily.semiBold,
    fontSize: baseStylesV2.fontSize.size14,
    color: neutral.darkestGrey,
  },
  button: { height: 40, margin: 15, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  buttonText: { ...baseStylesV2.font.h8, color: 'white' },
});
