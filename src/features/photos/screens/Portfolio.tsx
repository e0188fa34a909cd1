/*
 * Lists the active child's portfolios page by page, each as a card with a download button. The
 * pages are fetched into the store and read back through useLoaded, which ties them to the child
 * they belong to. A download turns the portfolio into an address and a stored key for
 * useDocuments, which gets a serving address, saves the file and reports by toast.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Config } from '../../../core/config';
import { AppConstants } from '../../../core/constants/app';
import { TOAST_MODE } from '../../../core/constants/kit';
import { capFirstLetter } from '../../../core/text';
import { Header } from '../../../frame/Header';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { PagedList } from '../../../kit/lists/PagedList';
import { goBack } from '../../../kit/NavigationUtils';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { fetchPortfolios } from '../actions/fetchPortfolios';
import type { PortfolioDocument } from '../types';
import { useDocuments } from './useDocuments';

/** A full address as it is; a storage key under the storage's own address. */
const addressOf = ({ portfolioUrlPresigned = '' }: PortfolioDocument) => {
  // Only spaces are escaped. Encoding the whole string would escape the percent signs of an
  // address that is already encoded: "my plan%2F1.pdf" becomes "my%20plan%2F1.pdf", with its %2F
  // untouched.
  const address = portfolioUrlPresigned.replaceAll(' ', '%20');
  // For a key such as "a/my%20plan.pdf" the result is the configured storage address, a slash and
  // that key.
  return address.includes('https') ? address : `${Config.S3_URL}/${address}`;
};

/** The active child's portfolios, one PDF each. */
export default function Portfolio() {
  const navigation = useNavigation();
  // Renamed because the imported goBack helper is used below as the fallback.
  const { goBack: toMenu } = useParams<'Portfolio'>();
  const { height } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  // The store has one slot for portfolios, whichever child they were fetched for; that is why its
  // owner is read along with the data.
  const held = useAppSelector(state => state.fetchAllPortfolios);
  // Sets how long the toast stays, in place of the default used when no time is given.
  const { toast, save } = useDocuments(AppConstants.TOAST_DELAY_TIME);
  // Without an active child there is no owner. The owner kept beside the data lets useLoaded tell
  // whether the stored portfolios are this child's. The chain of optional steps covers a slot that
  // has no answer yet.
  const page = useLoaded({
    owner: child ? { child } : undefined,
    held: { owner: held.owner, data: held.data?.data?.getMyDownloadPortfolio?.data },
    // Takes the page number to fetch. With no child it resolves to undefined and dispatches
    // nothing.
    load: async number => (child ? dispatch(fetchPortfolios(child, number)) : undefined),
  });

  // The list is given an empty array until data is there. In the toast, desc comes after the
  // spread so that it wins: a failure gets this screen's own wording, while a success keeps the
  // text it came with.
  return (
    <View style={styles.page}>
      <Header routeName={t('common.portfolios')} backButton={toMenu ?? (() => goBack(navigation))} />
      <PagedList
        data={page.data ?? []}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={({ item }) => (
          <Card
            portfolio={item}
            onDownload={() => void save([{ address: addressOf(item), stored: item.portfolioURL }])}
          />
        )}
        empty={t('common.portfolioEmptyMessage')}
        emptyStyle={{ height: 0.75 * height }}
        paging={page}
      />
      {toast && (
        <ToastMessage
          {...toast}
          desc={toast.toastMode === TOAST_MODE.ALERT_TOAST ? t('giro.documentDownloadHasFailed') : toast.desc}
        />
      )}
    </View>
  );
}

/**
 * One row of the list. It holds no state; the download is bound to its portfolio by the caller.
 */
const Card = ({ portfolio, onDownload }: { portfolio: PortfolioDocument; onDownload: () => void }) => {
  // The term line needs both a name and a year. The double negation matters, as an empty string or
  // a 0 left by && would be rendered as bare text outside a text element, which React Native
  // rejects.
  const { title = '', term } = portfolio;
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        {!!term?.name && !!term.year && (
          <StyledText style={styles.term}>{`${capFirstLetter(term.name)} - ${term.year}`}</StyledText>
        )}
        <StyledText style={styles.title}>{title}</StyledText>
      </View>
      <Touch label={`${t('common.download')} ${title}`} style={styles.button} onPress={onDownload}>
        <Icon set="community" name="download" size={25} color={baseStyles.darkBlue} />
      </Touch>
    </View>
  );
};

/**
 * Texts and button share the row 4 to 1, so a long title wraps instead of pushing the button out.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: baseStyles.defaultMarginWidth,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.platinumColor,
  },
  texts: { flex: 4, gap: 4 },
  term: { ...baseStylesV2.font.h9, color: baseStyles.textLightGrey },
  title: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.navTitleFontSize,
    color: baseStyles.textColor,
  },
  button: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
