/*
 * Draws the GIRO page of one child: two introductory lines, the accounts in two groups (non-CDA
 * first, then CDA), and the dialog, form and toast that belong to them. The child comes from
 * useAllowedChild and goes down to Accounts, where useGiroSetup makes the page object that the
 * groups, the dialog and the toast share. An account put into page.form is handed to GiroPdf, and
 * closing that resets it to undefined.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { t } from '../../../i18n/t';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { giroAccounts } from '../accounts';
import { GiroGroup } from './GiroGroup';
import { GiroPdf } from './GiroPdf';
import { OwnerDialog } from './OwnerDialog';
import { Toast } from './Toast';
import { useGiroSetup } from './useGiroSetup';

/** From which accounts a child's fees are paid by GIRO, and the ways to set that up. */
export default function GiroSetup() {
  const navigation = useNavigation();
  const child = useAllowedChild('GiroSetup:view');
  return (
    <View style={styles.page}>
      <Header routeName={t('giro.giroSetup')} backButton={() => navigation.goBack()} namesChild />
      {/* Open cards and the bank's accounts are one child's. */}
      <Accounts key={child} child={child} />
    </View>
  );
}

/**
 * Kept apart from the screen so that the key set there takes effect: when the child changes from
 * 12 to 15, React unmounts this component and mounts a new one, and the local state of its hooks
 * starts afresh while the header stays.
 */
function Accounts({ child }: { child?: number }) {
  const page = useGiroSetup(child);
  // While data is missing, EmptyList shows the state and offers reload. An empty list of accounts
  // still counts as data, so both groups are drawn then.
  const { data, state, reload, isReloading } = page.accounts;
  return (
    <>
      <ScrollView
        tabIndex={0}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.body}
        refreshControl={<RefreshControl refreshing={isReloading} onRefresh={page.refresh} />}
      >
        <StyledText role="heading" style={styles.title}>
          {t('giro.giroApplication')}
        </StyledText>
        {['giro.giroAppDescriptionLine1', 'giro.giroAppDescriptionLine2'].map(key => (
          <View key={key} style={styles.line}>
            <View style={styles.bullet} />
            <StyledText style={styles.text}>{t(key)}</StyledText>
          </View>
        ))}
        {data ? (
          [false, true].map(isCDA => (
            <GiroGroup key={String(isCDA)} page={page} isCDA={isCDA} accounts={giroAccounts(data, isCDA)} />
          ))
        ) : (
          <EmptyList state={state} onRetry={reload} />
        )}
      </ScrollView>
      <OwnerDialog page={page} />
      <GiroPdf child={child} account={page.form} onClose={() => page.setForm(undefined)} hasCloseButton />
      <Toast toast={page.toast} />
    </>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * The bullet is a circle because its radius of 3 is half its side of 6.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: neutral.white },
  body: { gap: 12, padding: 20, paddingBottom: 90 },
  title: { ...baseStylesV2.font.h4, color: neutral.darkestGrey },
  line: { flexDirection: 'row', gap: 10 },
  bullet: { width: 6, height: 6, borderRadius: 3, marginTop: 7, backgroundColor: neutral.darkGrey },
  text: { flex: 1, ...baseStylesV2.font.h8, color: neutral.darkGrey },
});
