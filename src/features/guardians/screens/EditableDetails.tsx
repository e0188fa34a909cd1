/*
 * Draws the part of a guardian's details that can be edited, spread over two forms that belong to
 * the caller: identity for number and name, contact for phone and email. Field and PhoneField
 * write what is typed into them. For a verified guardian the identity fields give way to plain
 * values, with the number masked, while phone and email stay open to change.
 */
import { t } from '../../../i18n/t';
import { maskedNumber } from '../../../kit/people/NRICUploadButton';
import type { GuardianIdentity } from '../actions/guardians';
import type { Form } from '../useForm';
import type { GuardianContactForm } from '../wizard';
import { Field } from './Field';
import { PhoneField } from './PhoneField';
import { Value } from './ReviewSections';

interface EditableDetailsProps {
  identity: Form<GuardianIdentity>;
  contact: Form<GuardianContactForm>;
  /** Whose card the centre has seen keeps her number and name. */
  isVerified: boolean;
}

export function EditableDetails({ identity, contact, isVerified }: EditableDetailsProps) {
  // The plain values are read from the identity form too, so the caller has to fill that form even
  // for a verified guardian.
  const { identificationNo, fullName } = identity.values;
  return (
    <>
      {isVerified ? (
        <>
          <Value isMandatory label={t('guardian.nricNo')} text={maskedNumber(identificationNo)} />
          <Value isMandatory label={t('guardian.guardianFullName')} text={fullName} />
        </>
      ) : (
        <>
          <Field
            form={identity}
            name="identificationNo"
            label={t('guardian.nricNo')}
            isMandatory
            placeholder={t('accountAndSettings.enterNumber')}
            autoCorrect={false}
          />
          <Field
            form={identity}
            name="fullName"
            label={t('guardian.guardianFullName')}
            isMandatory
            placeholder={t('guardian.enterGuardianName')}
          />
        </>
      )}
      <PhoneField form={contact} label={t('common.contactNumber')} />
      <Field
        form={contact}
        name="email"
        label={t('common.emailAddressGuardian')}
        clean={text => text.toLowerCase()}
        placeholder={t('guardian.enterGuardianEmail')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
      />
    </>
  );
}
