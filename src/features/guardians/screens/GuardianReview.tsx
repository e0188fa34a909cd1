/*
 * Shows the whole of a guardian's data before it is sent, in one of three modes. The values come
 * from the wizard's state, while `useGuardianReview` decides whether the parent may go on and
 * which card is asked. Pressing the button runs `review.proceed`, and the sending itself hangs on
 * the notice, whose consent runs `review.submit`. In mode 'new' the children and login are shown
 * for reading, with ways back to their steps; in 'link' and 'edit' the children's access is
 * changed right here.
 */
import { t } from '../../../i18n/t';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { CardPictures } from './CardPictures';
import { ChildAccess } from './ChildAccess';
import { CreateNotice } from './CreateNotice';
import { EditableDetails } from './EditableDetails';
import { GuardianPhoto } from './GuardianPhoto';
import { useGuardianReview } from './useGuardianReview';
import { Question } from './Question';
import { KnownGuardian, NewGuardianChildren, NewGuardianLogin, Value } from './ReviewSections';
import { LAST_STEP, StepPage } from './StepPage';
import type { Wizard } from './useWizard';

interface GuardianReviewProps {
  wizard: Wizard;
  /**
   * Not called in this component but handed on to `useGuardianReview`.
   */
  onSending: (isSending: boolean) => void;
}

/**
 * Translation keys, not texts, looked up by the wizard's mode: 'link' gives 'common.next'. A
 * further mode needs an entry here, or the button has no name.
 */
const buttons = { new: 'common.submit', link: 'common.next', edit: 'common.save' };

/** What is about to be sent, for the parent to check and, for a known guardian, to change. */
export function GuardianReview({ wizard, onSending }: GuardianReviewProps) {
  const review = useGuardianReview(wizard, onSending);
  const { mode, state, isVerified, guardian, update } = wizard;
  // `question` names the one card that is open, and `ask(undefined)` closes it. Confirming
  // 'removal' sends nothing yet: it swaps that card for 'notice', so a removal passes two consents
  // before `submit`.
  const { question, ask } = review;
  // Also decides the page's head: the other modes pass no step, and `StepPage` then draws neither
  // the stepper nor the title inside it.
  const isNew = mode === 'new';
  // A found guardian's photo is the school's affair, until a new one is picked.
  const photo = mode === 'link' && typeof state.photo === 'string' ? undefined : state.photo;

  // `held('access')[1]` is the setter half of the pair, so `ChildAccess` writes straight into the
  // wizard's state. `storedText` looks a child up among the saved relations of the guardian; a
  // missing guardian, relation or text, and an empty text too, all come out as undefined.
  return (
    <>
      <StepPage
        step={isNew ? LAST_STEP : undefined}
        title={t('guardian.reviewGuardianDetails')}
        button={t(buttons[mode])}
        disabled={!review.canProceed}
        refusals={review.refusals}
        onNext={review.proceed}
      >
        {isNew && <StyledTextV2 h8>{t('guardian.verifyGurdianDetailsAreCorrect')}</StyledTextV2>}
        <GuardianPhoto
          photo={photo}
          canChange={mode !== 'link'}
          onPicked={picked => update({ photo: picked })}
        />
        {review.isPhotoMissing && (
          <FormErrorMessageLabel errorMessage="Please upload profile picture for guardian" />
        )}
        {mode === 'edit' && (
          <EditableDetails identity={review.identity} contact={review.contact} isVerified={isVerified} />
        )}
        {mode === 'link' && <KnownGuardian state={state} />}
        {mode !== 'edit' && (
          <Value label={t('common.nricOrFinNumberCaps')} text={state.identity.identificationNo} />
        )}
        {!isVerified && <CardPictures wizard={wizard} />}
        <StyledText h3 role="heading">
          {t('common.relatedChildren')}
        </StyledText>
        {isNew ? (
          <NewGuardianChildren wizard={wizard} />
        ) : (
          <ChildAccess
            access={state.access}
            onChange={wizard.held('access')[1]}
            showMissing
            unnamed={review.unnamed}
            storedText={id =>
              guardian?.guardianChildRelations?.data?.find(({ child }) => child?.ID === id)?.otherRelation ||
              undefined
            }
          />
        )}
        {isNew && <NewGuardianLogin wizard={wizard} />}
      </StepPage>
      {question === 'notice' && (
        <CreateNotice
          modalTitle={t('common.importantNotice')}
          onUnderstood={review.submit}
          onClose={() => ask(undefined)}
        />
      )}
      <Question
        isOpen={question === 'removal'}
        title={t('guardian.removeGuardianAccount')}
        desc={t('guardian.removeGuardianConfirmation')}
        confirm={t('common.confirm')}
        hasPrimaryClickValidation
        primaryClick={() => ask('notice')}
        onClose={() => ask(undefined)}
      />
    </>
  );
}
