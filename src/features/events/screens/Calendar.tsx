/*
 * Frames the agenda with a header and, while child leave is enabled, a floating button that opens
 * the leave screen. The agenda reports the day scrolled to, which is kept here with the day it was
 * recorded on, so that the button can pass it along as `currentScrollDate`.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToday } from '../../../core/clock';
import { followSettings, getValueByKey } from '../../../core/schoolConfig';
import { checkIfJson } from '../../../core/text';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { useBackKey } from '../../../frame/useBackKey';
import { t } from '../../../i18n/t';
import { FAB } from '../../../kit/buttons/FAB';
import { goBack } from '../../../kit/NavigationUtils';
import { AgendaScreen } from './AgendaScreen';

const LEAVE_SETTING = 'enable_child_leave';

/** What is coming up for the child, day by day. */
export default function Calendar() {
  const navigation = useNavigation();
  const mayView = useGuard('Calendar:view');
  // Holds true until the first read of the setting arrives, so the button shows in the meantime.
  const [isChildLeaveEnabled, setIsChildLeaveEnabled] = useState(true);
  const today = useToday();
  // The next morning the calendar begins anew, with the day.
  const [shown, setShown] = useState({ day: today, on: today });
  // A position recorded on an earlier day no longer counts: scrolled to Friday on Monday, this is
  // Friday all Monday and Tuesday once Tuesday begins.
  const currentScrollDate = shown.on === today ? shown.day : today;
  const [isFabActive, setIsFabActive] = useState(false);
  useBackKey();

  // What `followSettings` returns is handed on as the cleanup of the focus effect. The empty
  // dependency list keeps the callback the same between renders, which would otherwise restart the
  // effect each time.
  useFocusEffect(
    useCallback(
      () =>
        followSettings(async () => setIsChildLeaveEnabled(!!checkIfJson(await getValueByKey(LEAVE_SETTING)))),
      [],
    ),
  );

  const addLeave = () => navigation.navigate('LeaveScreen', { currentScrollDate });
  return (
    <View style={styles.page}>
      <Header routeName={t('common.calendar')} backButton={() => goBack(navigation)} />
      {mayView && (
        <AgendaScreen
          key={today}
          today={today}
          isChildLeaveEnabled={isChildLeaveEnabled}
          handleScrollDateChange={day => setShown({ day, on: today })}
        />
      )}
      {isChildLeaveEnabled && (
        <FAB
          active={isFabActive}
          handleFABPress={setIsFabActive}
          options={[{ id: 1, title: t('common.addLeave'), action: addLeave }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
