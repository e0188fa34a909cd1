/*
 * Lays out the GIRO application, with its entries, checks and sending all held by useGiroForm. An
 * application on paper shows the account, the instructions and a consent box; a sibling's CDA adds
 * the sibling's details and a declaration. Ahead of the bank's own page the account and
 * instructions fall away, leaving just the sibling's part. After submitting, page.form can name
 * the application whose PDF is then offered in a sheet.
 */
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { Field } from '../../../kit/forms/Field';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { AccountFields } from './AccountFields';
import { GiroPdf } from './GiroPdf';
import { SiblingCertificate } from './SiblingCertificate';
import { useGiroForm, type GiroFormPage } from './useGiroForm';
import { useLeaveQuestion } from './useLeaveQuestion';

/**
 * Translation keys in reading order: each one's place plus one is the number printed before it, so
 * the first gets "1.".
 */
const instructions = ['giro.giroInstructions1', 'giro.giroInstructions2', 'giro.giroInstructions3'];

/** An application for GIRO on paper; or, before the bank's own page, only whose CDA it is. */
export default function GiroForm() {
  const page = useGiroForm();
  // Gets the page as well, so that leaving can take its state into account; the result is spread
  // into the header.
  const leaving = useLeaveQuestion(page);
  const { isCDA, isSibling, isOnline } = page.kind;
  const boxColour = SharedConfig.Colors.primaryColor;
  // The submit button is absent, not greyed out, until page.canSubmit holds. While sending, submit
  // and cancel are both disabled, so the parent can neither send twice nor cancel halfway.
  // Messages reach the parent through the fields, and page.refusals goes to the keyboard container
  // around them. In the PDF sheet, closing and finishing are told apart: onClose puts the sheet
  // away, while onDone means that the form was handed out.
  return (
    <View style={styles.page}>
      <Header routeName={t('giro.giroApplication')} {...leaving} namesChild />
      <CustomKeyboard isScrollView refusals={page.refusals} keyboardStyle={styles.scroll}>
        <View style={styles.body}>
          <StyledText role="heading" style={styles.title}>
            {t(isOnline ? 'giro.enterSibDetails' : 'giro.enterAccDetails')}
          </StyledText>
          {!isOnline && <AccountFields page={page} />}
          {isSibling && <SiblingFields page={page} />}
          {!isOnline && (
            <View style={styles.terms}>
              <StyledText numberOfLines={2} style={styles.bold}>
                {t('giro.beforeSubmittingReadInstruction')}
              </StyledText>
              {instructions.map((key, place) => (
                <View key={key} style={styles.instruction}>
                  <StyledText style={styles.text}>{`${place + 1}.`}</StyledText>
                  <StyledText style={[styles.text, styles.words]}>{t(key)}</StyledText>
                </View>
              ))}
              <Checkbox
                isChecked={page.hasAgreed}
                iconColor={boxColour}
                label={t(isCDA ? 'giro.readConditions' : 'giro.giroDeclaration')}
                onChecked={() => page.setAgreed(!page.hasAgreed)}
              />
            </View>
          )}
          {isSibling && (
            <Checkbox
              isChecked={page.isDeclared}
              iconColor={boxColour}
              label={t('giro.childSiblingDeclare', { childName: page.childName })}
              onChecked={() => page.setDeclared(!page.isDeclared)}
            />
          )}
          {page.canSubmit && (
            <CommonButton
              type="primary"
              name={t('common.submit')}
              disabled={page.isSending}
              handleClick={page.submit}
            />
          )}
          <CommonButton
            type="secondary"
            name={t('common.cancel')}
            disabled={page.isSending}
            handleClick={page.cancel}
          />
        </View>
      </CustomKeyboard>
      <GiroPdf child={page.child} account={page.form} onClose={page.closeForm} onDone={page.finish} />
    </View>
  );
}

/**
 * Used for paper and online alike. As in AccountFields, the entries live in the page and each edit
 * passes on just the field that changed.
 */
function SiblingFields({ page }: { page: GiroFormPage }) {
  const { entries, messages, change } = page;
  // On paper the sibling's details are marked as mandatory. Online the star is left out, and the
  // certificate gets the same answer through isMandatory, so the two must be kept in step.
  const star = page.kind.isOnline ? '' : '*';
  return (
    <>
      <Field
        label={t('giro.siblingName') + star}
        value={entries.siblingName}
        onChangeText={siblingName => change({ siblingName })}
        message={messages.siblingName}
      />
      <Field
        label={t('giro.siblingBc') + star}
        value={entries.siblingBC}
        onChangeText={siblingBC => change({ siblingBC })}
        message={messages.siblingBC}
      />
      <SiblingCertificate
        certificate={page.certificate}
        isSending={page.isSending}
        isMandatory={!page.kind.isOnline}
      />
    </>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * The words of an instruction take the rest of the row, so a wrapped line begins under the words
 * and not under the number. paddingBottom overrides padding at the lower end: 40 in place of 20.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: neutral.white },
  scroll: { flex: 1 },
  body: { gap: 16, padding: 20, paddingBottom: 40 },
  title: { ...baseStylesV2.font.h4, color: neutral.darkestGrey },
  terms: { gap: 10, padding: 16, borderRadius: 8, backgroundColor: '#FAF7F3' },
  instruction: { flexDirection: 'row', gap: 8 },
  bold: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size14,
    color: neutral.darkestGrey,
  },
  text: { ...baseStylesV2.font.h8, color: neutral.darkGrey },
  words: { flex: 1 },
});
