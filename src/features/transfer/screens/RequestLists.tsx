/*
 * Shows a child's transfers and withdrawals under two tabs, with one list mounted at a time. The
 * tab starts from the `tab` prop and then changes in two ways: the parent picks one, or
 * `useArrival` switches to the withdrawals after another screen has asked for them. A pick cancels
 * a switch that is still waiting for its fetch.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { useBackKey } from '../../../frame/useBackKey';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { goBack } from '../../../kit/NavigationUtils';
import { TabHeader } from '../../../kit/tabs/TabHeader';
import { baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch } from '../../../state/store';
import { findAllWithdrawalDrafts } from '../actions/withdrawals';
import { TransferList } from './TransferList';
import { WithdrawalList } from './WithdrawalList';

const TRANSFERS = 0;
const WITHDRAWALS = 1;

/** A child's requests to move to another centre, and to leave. */
export default function RequestLists({ tab: first = TRANSFERS }: { tab?: number }) {
  const navigation = useNavigation();
  // Also the `key` of the lists, so a change of child mounts a new list with none of the former
  // one's local state.
  const child = useAllowedChild('TabSwitcherComponent:view');
  const [tab, setTab] = useState(first);
  useBackKey();
  const arrival = useArrival(child, () => setTab(WITHDRAWALS));

  return (
    <View style={styles.page}>
      <Header
        routeName={t('transferAndWithdraw.transferAndWithdraw')}
        backButton={() => goBack(navigation)}
      />
      <TabHeader
        tabMenu={[
          { id: TRANSFERS, label: t('common.transfer') },
          { id: WITHDRAWALS, label: t('transferAndWithdraw.withdrawal') },
        ]}
        initialTab={tab}
        onTabChanged={id => {
          // Without this, the tab could jump to the withdrawals after the parent has already
          // picked one.
          arrival.cancel();
          setTab(id);
        }}
      />
      {tab === WITHDRAWALS ? (
        <WithdrawalList key={child} child={child} />
      ) : (
        <TransferList key={child} child={child} />
      )}
    </View>
  );
}

/** Another screen leads to the withdrawals: once, when they have been fetched, unless the parent picks a tab first. */
function useArrival(child: number | undefined, show: () => void) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { withdrawalTab } = useParams<'TabSwitcherComponent'>();
  // Marks the visit still being waited for. A ref will do, as a change to it needs no render.
  const awaited = useRef<object>(undefined);

  // An effect event calls the latest `show` without being a dependency. `show` is a new function
  // at each render, and as a dependency it would rerun the effect.
  const arrive = useEffectEvent((visit: object) => {
    if (awaited.current === visit) show();
  });
  useEffect(() => {
    // Without a child the parameter stays in place, and the effect runs again once the child is
    // known.
    if (!withdrawalTab || !child) return;
    // A new object for each visit, compared by identity: when a second visit begins before the
    // first one's fetch ends, the first finds another object and does nothing.
    const visit = (awaited.current = {});
    // Cleared so that the same request can set off the effect again later. The rerun caused by
    // clearing stops at the check above, and with no cleanup the running fetch can still lead to
    // the switch.
    navigation.setParams({ withdrawalTab: undefined });
    void dispatch(findAllWithdrawalDrafts(child)).then(() => arrive(visit));
  }, [withdrawalTab, child, navigation, dispatch]);

  return { cancel: () => void (awaited.current = undefined) };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: baseStylesV2.baseColor.neutral.page },
});
