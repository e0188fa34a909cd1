/*
 * Fourth wizard step, for a phone number and an email address that may be left out together. The
 * form works on the contact values held by the wizard, and the button either skips or goes on to
 * step 5 after a passed check.
 */
import { t } from '../../../i18n/t';
import { StyledTextV2 } from '../../../kit/StyledText';
import { useAppSelector } from '../../../state/store';
import { contactProblems } from '../contactRules';
import { useHeldForm } from '../useForm';
import { Field } from './Field';
import { PhoneField } from './PhoneField';
import { StepPage } from './StepPage';
import type { StepProps } from './useWizard';

const lower = (text: string) => text.toLowerCase();

export function ContactStep({ wizard }: StepProps) {
  const codes = useAppSelector(state => state.countryCodes);
  const form = useHeldForm(wizard.held('contact'), values => contactProblems(values, codes));
  const { mobilePhone, email, confirmEmailAddress } = form.values;
  // Trimmed, so that spaces alone count as blank. The country code is not in the list, so having
  // one does not prevent skipping.
  const texts = [mobilePhone, email, confirmEmailAddress].map(text => text.trim());
  // With all three blank the button skips. With all three filled it is disabled until the form is
  // good. With one or two filled it can be pressed, and the check decides.
  const canSkip = !texts.some(Boolean);

  const emailInput = {
    clean: lower,
    placeholder: t('common.enterEmail'),
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoCorrect: false,
    autoComplete: 'off',
  } as const;

  return (
    <StepPage
      step={4}
      title={t('common.personalDetails')}
      button={t(canSkip ? 'common.skip' : 'common.next')}
      disabled={texts.every(Boolean) && !form.isGood}
      refusals={form.refusals}
      onNext={() => {
        // The check is not run at all when there is nothing to check.
        if (canSkip || form.check()) wizard.goTo(5);
      }}
    >
      <StyledTextV2 h8>{t('common.optionalSectionText')}</StyledTextV2>
      <PhoneField form={form} label={t('guardian.contactNumber')} />
      <StyledTextV2 h8>{t('common.emailConfirmationText')}</StyledTextV2>
      <Field form={form} name="email" label={t('common.emailAddressGuardian')} {...emailInput} />
      <Field
        form={form}
        name="confirmEmailAddress"
        label={`${t('common.confirm')} ${t('common.emailAddressGuardian')}`}
        {...emailInput}
      />
    </StepPage>
  );
}
