/*
 * Shows one site under three tabs, with the chosen tab deciding the path that is opened. The hook
 * holds the tab, the token, the child and the waiting, and hears the site's messages and errors.
 * CustomLoader lies over the site alone, so header and tabs stay within reach while it waits.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { TOAST_MODE } from '../../core/constants/kit';
import { t } from '../../i18n/t';
import { ToastMessage } from '../../kit/notices/ToastMessage';
import { TabHeader } from '../../kit/tabs/TabHeader';
import { baseStylesV2, SharedConfig } from '../../kit/theme';
import { WebPage } from '../../platform/WebPage';
import { Header } from '../../frame/Header';
import { useEnrichment } from './useEnrichment';
import { CustomLoader } from './CustomLoader';
import { enrichmentAddress } from './enrichmentSite';

/**
 * currentTab is used as an index into this list, so keep each id equal to its position: 2 opens
 * 'payment'. The texts are keys, translated at drawing.
 */
const tabs = [
  { id: 0, text: 'common.overview', path: 'programs' },
  { id: 1, text: 'common.myClasses', path: 'myclasses' },
  { id: 2, text: 'common.payment', path: 'payment' },
];

/** The site of the programmes beside school, with the parent signed in. */
export default function Enrichment() {
  const navigation = useNavigation();
  // epToken has three states. While it is undefined no web page is mounted, so the site isn't
  // opened before the answer is known; an empty one opens the site without a cookie; any other
  // goes along as epUserToken.
  const site = useEnrichment();
  return (
    <View style={[styles.page, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
      {/* Not to the menu: a link in a mail may have opened this page above a form. */}
      <Header routeName={t('common.enrichment')} backButton={() => navigation.goBack()} />
      <View style={styles.sheet}>
        <TabHeader
          tabMenu={tabs.map(({ id, text }) => ({ id, label: t(text) }))}
          initialTab={site.currentTab}
          onTabChanged={site.onChangeTab}
          customTabHeaderContainer={styles.tabs}
          customTabTextStyle={styles.tab}
        />
        <View style={styles.site}>
          {site.epToken !== undefined && (
            <WebPage
              url={enrichmentAddress(tabs[site.currentTab].path, site.epChildID)}
              title={t('common.enrichment')}
              cookie={site.epToken ? { name: 'epUserToken', value: site.epToken } : undefined}
              isPrivate
              onMessage={site.onReciveMessage}
              onError={site.stopWaiting}
            />
          )}
          <CustomLoader isVisible={site.isWaiting} />
        </View>
      </View>
      {site.isDownloadSucess && (
        <ToastMessage
          toastMode={TOAST_MODE.SUCCESS_TOAST}
          desc="Selected document have been downloaded to device successfully"
        />
      )}
    </View>
  );
}

/**
 * Has to stand above the styles, which read it as the module loads.
 */
const { neutral } = baseStylesV2.baseColor;

/**
 * overflow: 'hidden' cuts the web page to the sheet's round corners. The site is drawn after the
 * tabs, and zIndex keeps their shadow above it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: neutral.white,
  },
  site: { flex: 1 },
  tabs: { height: 50, boxShadow: '0 2px 4px rgba(0, 0, 0, 0.1)', zIndex: 1 },
  tab: {
    color: neutral.darkGrey,
    fontFamily: baseStylesV2.fontFamily.semiBold,
    fontSize: baseStylesV2.fontSize.size16,
  },
});
