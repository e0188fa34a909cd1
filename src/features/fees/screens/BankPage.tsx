/*
 * Leads the parent through the bank's web page and brings the result back to the GIRO setup
 * screen. Once a child is allowed, the client configuration is fetched and the bank's address
 * built from it. Every navigation of the web page is then checked for the redirect; its code and
 * session token are exchanged for payment access, and success returns to GiroSetup with the
 * result. A failure at either step shows a retry, which begins again with the configuration.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Config } from '../../../core/config';
import { Header } from '../../../frame/Header';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { useBegun, useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { curvedCard } from '../../../kit/cards/curvedCardStyle';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { WebPage } from '../../../platform/WebPage';
import { useAppDispatch } from '../../../state/store';
import { getOCBCClientConfig, getPaymentAccess } from '../actions/giro';
import { bankAddress, readRedirect } from '../bankRedirect';
import { useLeaveQuestion } from './useLeaveQuestion';

/**
 * Unwraps the action creator, then the thunk it returns, then the promise, so the type follows the
 * action.
 */
type Client = Awaited<ReturnType<ReturnType<typeof getOCBCClientConfig>>>;

/** The bank's own page, on which the parent lets the school see the accounts. */
export default function BankPage() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // An opening without the parameter counts as one for a CDA.
  const { isCDA = true } = useParams<'OCBCGiroWebview'>();
  const child = useChildOfOpening(useAllowedChild('OCBCGiroWebview:view'), 'GiroSetup');
  useBegun(true);
  const leaving = useLeaveQuestion();
  // Undefined means loading, an object is ready for use, and 'failed' waits for a retry.
  const [client, setClient] = useState<Client | 'failed'>();
  /** Redirects are told more than once, and a code works only once. */
  const checked = useRef(new Set<string>());

  const isAllowed = !!child;
  // Runs while client is undefined, so a retry need only clear it to fetch again. As 'failed' is
  // truthy, a failure doesn't set off an endless round of requests.
  useEffect(() => {
    if (isAllowed && !client)
      void dispatch(getOCBCClientConfig()).then(found => setClient(found ?? 'failed'));
  }, [isAllowed, client, dispatch]);

  async function check(address: string) {
    const redirect = typeof client === 'object' && readRedirect(address, client.redirectURI);
    if (!redirect || checked.current.has(redirect.code)) return;
    // Noted before the await: the same redirect told again while the request is under way stops at
    // the check above.
    checked.current.add(redirect.code);
    const isGranted = await dispatch(getPaymentAccess(redirect.code, redirect.sessionToken, isCDA));
    // The bank is done with the parent, and its last page leads nowhere.
    if (!isGranted) return setClient('failed');
    // A parent who has left meanwhile is not to be pulled back.
    if (navigation.isFocused()) navigation.navigate('GiroSetup', { ocbcResult: true, isCDA });
  }

  return (
    <View style={curvedCard.container}>
      <Header routeName={t('giro.giroSetup')} {...leaving} namesChild />
      <View style={[curvedCard.curvedContainer, styles.card]}>
        {typeof client === 'object' ? (
          <WebPage
            url={bankAddress(Config.OCBC_GIRO_URL, client)}
            title={t('giro.giroSetup')}
            onNavigate={check}
          />
        ) : (
          <EmptyList state={client ?? 'loading'} onRetry={() => setClient(undefined)} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ card: { flex: 1, overflow: 'hidden' } });
