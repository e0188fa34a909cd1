/*
 * Draws the form for a Child Development Account and the upload fields for its papers. It holds no
 * state: values are read from `form.entries.cda`, and each edit goes out as a partial change
 * through `form.changeCda`, so a field shows what was typed only when the new entries come back
 * through the props. Picking the sibling swaps the child's known facts for fields about the
 * sibling and asks for one more paper. `Paper` is exported because `RefundStep` also shows papers
 * without this form.
 */
import { StyleSheet, View } from 'react-native';
import { brand } from '../../../core/config';
import { joinNames } from '../../../core/text';
import { t } from '../../../i18n/t';
import { RadioButton } from '../../../kit/base/RadioButton';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { Field } from '../../../kit/forms/Field';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { UploadArea } from '../../../kit/upload/UploadArea';
import { onlyDigits } from '../../fees/giroEntries';
import { isCdaBegun, type PaperName } from '../refund';
import type { WithdrawalDraft } from '../types';
import { factStyles } from './factStyles';
import { BankChoice, FormBox, OmitDashes } from './FormBox';
import type { RefundForm } from './useRefundStep';

interface Props {
  form: RefundForm;
  /**
   * Its name and birth certificate number fill the facts shown when the account is the child's
   * own. It may be undefined, which is why each read of it below is optional.
   */
  child: WithdrawalDraft['child'];
}

/** A Child Development Account, the child's own or a sibling's. */
export function CdaForm({ form, child }: Props) {
  // Each handler passes just the field it edits. Going back from the sibling to the child sends
  // only `{ isSibling: false }`, so nothing here clears the sibling's name, certificate number or
  // file.
  const { changeCda: change } = form;
  // `isNameWrong` comes ready-made with the entries and outranks the message for a missing name,
  // so the trustee's field shows one message at a time.
  const { cda } = form.entries;
  // The account may be left out. Once it is begun, whatever is missing keeps the parent from going on.
  const isBegun = isCdaBegun(form.entries);
  // Goes by truthiness and only once the account is begun: then '' or an undefined bank gets the
  // message, while '0' or a single blank counts as filled. Before that, empty fields stay silent.
  const missing = (value: unknown) => (isBegun && !value ? t('common.required') : undefined);
  // Serves as the label of the first radio button, as a known fact, and in the sibling's
  // declaration, so the three agree.
  const childName = joinNames(child?.firstname, child?.lastname);
  const school = brand.fullName;
  return (
    <>
      <FormBox
        title={t('transferAndWithdraw.cdaAccDetails')}
        desc={t('transferAndWithdraw.fillAllFieldsForCda')}
      >
        <BankChoice
          banks={form.banks.filter(({ isCdaSupported }) => isCdaSupported)}
          chosen={cda.bank}
          onChoose={bank => change({ bank })}
          message={missing(cda.bank)}
        />
        <View role="radiogroup" aria-label={t('giro.cdaBelongTo')}>
          <StyledText style={factStyles.label}>{t('giro.cdaBelongTo')}</StyledText>
          <View style={styles.owners}>
            <RadioButton
              style={styles.child}
              label={childName}
              isChecked={!cda.isSibling}
              onChecked={() => change({ isSibling: false })}
            />
            <RadioButton
              style={styles.sibling}
              label="Sibling"
              isChecked={cda.isSibling}
              onChecked={() => change({ isSibling: true })}
            />
          </View>
        </View>
        <View>
          <Field
            required
            label={t('transferAndWithdraw.cdaAccountNo')}
            placeholder={t('common.enterCDAAccountName')}
            keyboardType="numeric"
            value={cda.number}
            onChangeText={text => change({ number: onlyDigits(text) })}
            message={missing(cda.number)}
          />
          <OmitDashes />
        </View>
        <Field
          required
          label={t('transferAndWithdraw.cdaTrusteeName')}
          placeholder={t('common.enterTrusteesName')}
          value={cda.name}
          onChangeText={name => change({ name })}
          message={cda.isNameWrong ? t('giro.invalidName') : missing(cda.name)}
        />
        {cda.isSibling ? (
          <>
            <Field
              required
              label={t('giro.siblingName')}
              placeholder="Enter Sibling's Full Name"
              value={cda.siblingName}
              onChangeText={siblingName => change({ siblingName })}
              message={missing(cda.siblingName)}
            />
            <Field
              required
              label={t('giro.siblingBc')}
              placeholder="Enter Sibling's Birth Certificate No."
              value={cda.siblingBC}
              onChangeText={siblingBC => change({ siblingBC })}
              message={missing(cda.siblingBC)}
            />
            <Paper form={form} name="certificate" isMissing={isBegun} />
          </>
        ) : (
          <>
            <Known label={t('giro.childCdaName')} value={childName} />
            <Known label={t('giro.childBC')} value={child?.birthCertificate ?? ''} />
          </>
        )}
        <Paper form={form} name="statement" isMissing={isBegun} />
      </FormBox>
      <View style={styles.declaration}>
        <StyledText style={styles.text}>
          {`I declare that the information provided is correct and will not hold ${school} for loss resulting from wrong information given.`}
        </StyledText>
        {cda.isSibling && (
          <StyledText style={styles.text}>
            {`I declare that this child is a sibling of ${childName}`}
          </StyledText>
        )}
      </View>
    </>
  );
}

/**
 * A fact that is already on record, laid out like a field but with no way to edit it. The label is
 * marked mandatory to match the fields around it.
 */
const Known = ({ label, value }: { label: string; value: string }) => (
  <View>
    <StyledText isMandatory style={factStyles.label}>{`${label} `}</StyledText>
    <StyledText style={styles.text}>{value}</StyledText>
  </View>
);

/**
 * Functions and not strings, so that `t` runs at each render; a plain string would be looked up
 * just once, when the module loads. The `Record` type makes the compiler ask for a title for each
 * `PaperName`.
 */
const paperTitles: Record<PaperName, () => string> = {
  statement: () => 'Please upload latest CDA Account Statement',
  certificate: () => t('giro.uploadSiblingBC'),
};

interface PaperProps {
  form: RefundForm;
  name: PaperName;
  /** Says so while there is none. */
  isMissing?: boolean;
}

/** A file that goes with the account. */
export function Paper({ form, name, isMissing = true }: PaperProps) {
  // The default for `isMissing` suits `RefundStep`, where a paper shown by itself is needed from
  // the start. `CdaForm` passes `isBegun` instead, so an untouched account shows no message.
  const title = paperTitles[name]();
  // The paper's name doubles as the key of its entry, here and in the change sent after a pick:
  // 'statement' reads `entries.cda.statement` and sends `{ statement: picked }`. A new paper
  // therefore needs an entry of the same name.
  const file = form.entries.cda[name];
  return (
    <View>
      <StyledText isMandatory style={factStyles.label}>
        {title}
      </StyledText>
      <UploadArea label={title} file={file} onChange={picked => form.changeCda({ [name]: picked })} />
      {isMissing && !file && <FormErrorMessageLabel field={title} errorMessage={t('common.required')} />}
    </View>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * The two owners split the row 60 to 40, which leaves the wider part for the child's name.
 */
const styles = StyleSheet.create({
  owners: { flexDirection: 'row' },
  child: { width: '60%' },
  sibling: { width: '40%' },
  text: { ...baseStylesV2.font.h8, lineHeight: 20, color: neutral.darkestGrey },
  declaration: { gap: 8, padding: 16, borderRadius: 8, backgroundColor: '#FAF7F3' },
});
