/*
 * Shows a child's care journal in two tabs, routine care by day and the teachers' requests.
 * useCareJournal supplies the tab, the date, the requests and the handlers; the screen only
 * chooses what to draw from them. The calendar and the add button belong to the routine tab, and
 * the add button needs the day shown to be today as well.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { brand } from '../../../core/config';
import { CardPage } from '../../../frame/CardPage';
import { t } from '../../../i18n/t';
import { FAB } from '../../../kit/buttons/FAB';
import { CalendarButton } from '../../../kit/calendar/CalendarButton';
import { goBack } from '../../../kit/NavigationUtils';
import { TabHeader } from '../../../kit/tabs/TabHeader';
import { baseStylesV2 } from '../../../kit/theme';
import { useCareJournal, TAB } from './useCareJournal';
import { Requests } from './Requests';
import { RoutineCare } from './RoutineCare';

export default function CareJournal() {
  const navigation = useNavigation();
  const page = useCareJournal();
  // Above 0 it is put in the tab's label and turns on the unread warning; at 0 another text is
  // used.
  const { ackCount } = page.requests;
  const isRoutineCare = page.tabIndex === TAB.ROUTINE_CARE;
  // On today the right arrow gets false in place of a handler, so it can't lead to tomorrow. The
  // add button is there only today because entryOf dates a new entry with the current day.
  return (
    <CardPage title={t('careJournal.careJournal')} onBack={() => goBack(navigation)}>
      <TabHeader
        tabMenu={[
          { id: TAB.ROUTINE_CARE, label: t('careJournal.routineCare') },
          {
            id: TAB.REQUESTS,
            label: ackCount
              ? t('careJournal.requests', { count: ackCount })
              : t('careJournal.requestsWithZeroCount'),
            showUnreadWarning: ackCount > 0,
          },
        ]}
        initialTab={page.tabIndex}
        onTabChanged={page.handleTabChange}
      />
      {isRoutineCare && (
        <View style={styles.day}>
          <CalendarButton
            date={page.date}
            iconColor={baseStylesV2.baseColor.neutral.navy}
            onDateChange={page.onDateChange}
            onLeftArrowClicked={page.onPreviousDate}
            onRightArrowClicked={!page.isToday && page.onNextDate}
          />
        </View>
      )}
      {isRoutineCare ? <RoutineCare page={page} /> : <Requests {...page.requests} />}
      {isRoutineCare && page.isToday && (
        <View>
          <FAB
            addAction={page.toggleModal}
            disableBtn={page.isAllRecorded}
            isKLO={brand.paleButton === 'orange'}
          />
        </View>
      )}
    </CardPage>
  );
}

const styles = StyleSheet.create({ day: { alignItems: 'center', paddingVertical: 12 } });
