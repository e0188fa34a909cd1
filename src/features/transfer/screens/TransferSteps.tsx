/*
 * Shows one transfer at the step it has reached: signing the form, or registering the child at the
 * other centre. The route's draft ID and the allowed child together own the load, and the draft is
 * then looked up by ID in what the store holds. The step comes from the draft's registration
 * status first, then from the route, then from `transferStep`. A loaded draft with no step sends
 * the parent back to the lists, and a missing draft shows the loading or failed state with a
 * retry.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StackNavigation } from '../../../core/routes';
import { readId } from '../../../core/text';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { InfoBox } from '../../../kit/cards/InfoBox';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getTransferDraftsById } from '../actions/transfers';
import { COMMON_CONSTANTS, transferStep } from '../requests';
import type { TransferDraft } from '../types';
import { factStyles } from './factStyles';
import { RequestPage } from './RequestPage';
import { SigningStep } from './SigningStep';

/**
 * The route name of the lists, used both to settle the child and as the place to return to, so the
 * two have to agree.
 */
const LISTS = 'TabSwitcherComponent';
/**
 * Holds translation keys and not texts, so `t` runs at drawing time. Each step that can be reached
 * needs an entry, because the title is looked up by its number.
 */
const titles: Record<number, string> = {
  1: 'transferAndWithdraw.signTransferForm',
  2: 'common.registration',
};

/** How far a transfer is: first its form is signed, then the child is registered at the other centre. */
export default function TransferSteps() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<StackNavigation>();
  const { draftID, stepCount } = useParams<'TransferSteps'>();
  const child = useChildOfOpening(useAllowedChild('TransferSteps:view'), LISTS);
  // The ID comes from a route parameter. If it can't be read, no owner is formed and `load` asks
  // for nothing.
  const id = readId(draftID);
  // Child and draft both make up the owner, so an answer for one draft isn't taken for that of
  // another.
  const transfers = useLoaded({
    owner: child && id ? { child, draft: id } : undefined,
    held: useAppSelector(state => state.transferDraftsByID),
    load: async () => (child && id ? dispatch(getTransferDraftsById(child, id)) : undefined),
  });
  // Matched by ID instead of taking the first entry, so the page shows nothing rather than a
  // different transfer.
  const draft = transfers.data?.find(({ ID }) => ID === id);

  // The registration status outranks the route: a page opened with `stepCount` 1 moves to step 2
  // once a reload brings this status, although its parameter still says 1.
  const isRegistering = draft?.additionalStatus === COMMON_CONSTANTS.STATUS_PENDING_REGISTRATION;
  // A link names no step. Without one there is nothing to be told here, such as before the form was sent.
  const step = isRegistering ? 2 : (stepCount ?? (draft && transferStep(draft)?.step));
  // Needs a loaded draft. While it is still loading `step` may be missing too, and leaving then
  // would close a page that is about to have something to show.
  const isElsewhere = !!draft && !step;
  // Navigation is a side effect, so it waits for the effect instead of running while drawing.
  // `merge` keeps the parameters that the lists already have.
  useEffect(() => {
    if (isElsewhere) navigation.popTo(LISTS, {}, { merge: true });
  }, [isElsewhere, navigation]);

  // Without a readable ID nothing is on its way, so the empty list says failed instead of loading
  // for ever.
  return (
    <RequestPage
      isOnCard
      title={t('transferAndWithdraw.transferRequest')}
      onBack={() => goBack(navigation)}
      step={step}
      stepTitle={step ? t(titles[step]) : undefined}
      isReloading={transfers.isReloading}
      onRefresh={transfers.reload}
    >
      {!draft || !step ? (
        <EmptyList
          state={transfers.state === 'loading' && id ? 'loading' : 'failed'}
          onRetry={transfers.reload}
        />
      ) : step === 2 ? (
        <Registration draft={draft} />
      ) : (
        <SigningStep draft={draft} outlook={t('transferAndWithdraw.transferStep1Para3')} />
      )}
    </RequestPage>
  );
}

/**
 * The status is tested with `||`, so an empty text falls back to the pending wording just as null
 * does.
 */
const Registration = ({ draft }: { draft: TransferDraft }) => (
  <>
    <StyledText style={styles.text}>{t('transferAndWithdraw.transferStep2Para')}</StyledText>
    <View style={styles.box}>
      <InfoBox
        title={t('transferAndWithdraw.regStatus')}
        desc={draft.status || t('event.statusPending')}
        headerStyle={factStyles.label}
        descStyle={[factStyles.value, styles.status]}
      />
    </View>
  </>
);

/**
 * Declared below the components that use it, which works because they read the styles when drawn,
 * after the module has run to its end.
 */
const { neutral, status } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  text: { ...baseStylesV2.font.h7, lineHeight: 22, color: neutral.darkestGrey },
  box: { padding: 16, borderRadius: 8, backgroundColor: '#FAF7F3' },
  status: { color: status.warning, textTransform: 'capitalize' },
});
