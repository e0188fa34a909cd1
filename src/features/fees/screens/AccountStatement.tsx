/*
 * Shows one child's statement of account under three tabs: unbilled, outstanding and history. The
 * outer component settles which child is meant and holds the tab; the inner one gets everything
 * else from useStatement and hands that page object down to the summary, the bills, the history
 * and the payment sheet. Keying the inner component by child makes React discard its state when
 * the child changes. The document viewer and the payment sheet lie over whichever tab is current.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { goBack } from '../../../kit/NavigationUtils';
import { TabHeader } from '../../../kit/tabs/TabHeader';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { DocumentViewer } from './DocumentViewer';
import { PayNowSheet } from './PayNowSheet';
import { StatementDocuments } from './StatementDocuments';
import { StatementHistory } from './StatementHistory';
import { StatementSummary } from './StatementSummary';
import { Toast } from './Toast';
import { TAB, useStatement } from './useStatement';

/** What a child's parents owe and have paid, with the bills, and a way to pay. */
export default function AccountStatement() {
  const navigation = useNavigation();
  const child = useAllowedChild('AccountStatement:view');
  const [tab, setTab] = useState(TAB.OUTSTANDING);
  return (
    <View style={[styles.page, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
      <Header routeName={t('common.statementOfAccount')} backButton={() => goBack(navigation)} namesChild />
      {/* Ticks, open bills and a code to pay by are one child's; only the tab stays with the parent. */}
      <Statement key={child} child={child} tab={tab} onTab={setTab} />
    </View>
  );
}

interface StatementProps {
  /**
   * May be undefined, as the allowed child is passed on unchecked; the tabs are drawn even then.
   */
  child?: number;
  tab: number;
  onTab: (tab: number) => void;
}

/**
 * The tab is owned by the parent component, but a tap goes to page.changeTab first, so
 * useStatement can act on the change before or after it calls onTab.
 */
function Statement({ child, tab, onTab }: StatementProps) {
  const page = useStatement(child, tab, onTab);
  // An empty selection is still truthy, so the footer appears as soon as there is a list: with
  // nothing ticked it reads "Download (0)" and is disabled. Without a list there is no footer.
  const { statement, isExpanded, selection } = page;
  // TypeScript carries this check over to statement in the JSX below, which works because both are
  // constants.
  const isKnown = !!statement;

  // The key on the scroll view gives each tab a fresh one, so a position far down one tab isn't
  // carried to the next. A toast has one place at a time: the page withholds its own while a
  // document or the payment sheet is open, since it would lie beneath them.
  return (
    <View style={styles.card}>
      <TabHeader
        tabMenu={[
          { id: TAB.UNBILLED, label: t('statementOfAccounts.unbilled') },
          { id: TAB.OUTSTANDING, label: t('statementOfAccounts.outStanding') },
          { id: TAB.HISTORY, label: t('statementOfAccounts.history') },
        ]}
        initialTab={tab}
        onTabChanged={page.changeTab}
      />
      {tab === TAB.HISTORY ? (
        <StatementHistory page={page} />
      ) : (
        <ScrollView
          key={tab}
          tabIndex={0}
          contentContainerStyle={styles.content}
          refreshControl={<RefreshControl refreshing={page.isRefreshing} onRefresh={page.reload} />}
        >
          {isKnown ? (
            <StatementSummary page={page} statement={statement} />
          ) : (
            <EmptyList state={page.state} onRetry={page.reload} />
          )}
          {isKnown && isExpanded && (
            <View style={styles.bills}>
              <StatementDocuments page={page} {...page.bill} />
            </View>
          )}
        </ScrollView>
      )}
      {selection && (
        <View style={styles.footer}>
          <CommonButton
            type="primary"
            buttonHeight={50}
            name={`Download (${selection.length})`}
            disabled={!selection.length || page.isDownloading}
            handleClick={page.downloadSelection}
          />
        </View>
      )}
      <DocumentViewer
        uri={page.shownDocument}
        onClose={page.closeDocument}
        onDownload={page.download}
        toast={page.toast}
      />
      {isKnown && <PayNowSheet page={page} statement={statement} />}
      {!page.shownDocument && !page.payNow.isOpen && <Toast toast={page.toast} />}
    </View>
  );
}

/**
 * Growing content lets a short or empty page fill the screen, and growing bills carry the white
 * down to its end. Hidden overflow clips the children to the card's rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  card: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: baseStylesV2.baseColor.neutral.page,
  },
  content: { flexGrow: 1 },
  bills: { flexGrow: 1, backgroundColor: baseStylesV2.baseColor.neutral.white },
  footer: { padding: 16, backgroundColor: baseStylesV2.baseColor.neutral.white },
});
