/*
 * Draws the form that asks for leave: two days, a reason, a short comment and a submit button.
 * Values, errors and sending live in useLeaveForm; the state kept here is just which day is being
 * picked. Every edit goes through change with a partial form, and the hook hands back the new
 * values and errors for the next render. Submit either sends at once or raises isAsking, which
 * opens the card whose primary button calls send.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { DatePicker } from '../../../kit/calendar/DatePicker';
import { curvedCard } from '../../../kit/cards/curvedCardStyle';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { LateOptions } from '../../../kit/forms/LateOptions';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { PICKED, type LeaveDays } from '../leaveForm';
import { LeaveModalDropdown } from './LeaveModalDropdown';
import { useLeaveForm } from './useLeaveForm';

/**
 * Applied by the input's maxLength while typing; the hook passes form.comment on unshortened, so
 * an input without this limit would let longer text into the request.
 */
const LONGEST_COMMENT = 40;

/** Tells the school when a child will be away. */
export default function LeaveScreen() {
  const page = useLeaveForm();
  const { form, errors, change } = page;
  // Holds both which day is being picked and whether the picker is open, undefined meaning closed.
  // One DatePicker serves both days, so this name also decides which field the chosen day is
  // written to.
  const [picking, setPicking] = useState<keyof LeaveDays>();
  // A field without an error can hold an empty string, and React Native wants strings inside a
  // text element. The double negation turns '' into false, which renders nothing.
  const message = (field: string, key?: string) =>
    !!key && <FormErrorMessageLabel field={field} errorMessage={t(key)} />;

  // Called as a function and not used as a component: a component defined in here would be a new
  // type at each render, and React would remount its fields every time.
  const dayField = (name: keyof LeaveDays, label: string) => (
    <View style={styles.half}>
      <LeaveModalDropdown
        placeholder={label}
        selectedValue={form[name]}
        error={!!errors[name]}
        noChildrenMode
        onOpen={() => setPicking(name)}
      />
      {message(label, errors[name])}
    </View>
  );

  // The picker opens on the nearest day known. With From chosen and To still empty, opening To
  // starts at the From day; with both empty it starts at page.startDay. The day is written only
  // while picking is set, since the computed key would otherwise add a field called "undefined".
  // The card calls send and not submit, because submit has checked the form by then and would ask
  // again.
  return (
    <View style={curvedCard.container}>
      <Header
        routeName={t('leave.applyLeave')}
        backButton={page.goBack}
        enableCheckinCheckoutChild
        namesChild
      />
      <CustomKeyboard
        isScrollView
        refusals={page.refusals}
        keyboardStyle={styles.page}
        style={curvedCard.curvedContainer}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        <StyledText role="heading" h2>
          {t('leave.requestForLeave')}
        </StyledText>
        <View style={styles.row}>
          {dayField('fromDate', t('common.from'))}
          {dayField('toDate', t('common.to'))}
        </View>
        <View>
          <LeaveModalDropdown
            placeholder={t('common.leaveReason')}
            selectedValue={form.leaveType?.description ?? ''}
            error={!!errors.leaveType}
          >
            {!page.leaveTypes.length && <LateOptions load={page.loadTypes} />}
            <View style={styles.types}>
              {page.leaveTypes.map(type => (
                <View key={type.ID} style={styles.type}>
                  <Checkbox
                    label={type.description}
                    iconSize={22}
                    iconColor={SharedConfig.Colors.btnPrimaryBgColor}
                    isChecked={type.ID === form.leaveType?.ID}
                    onChecked={() => change({ leaveType: type })}
                  />
                </View>
              ))}
            </View>
          </LeaveModalDropdown>
          {message(t('common.leaveReason'), errors.leaveType)}
        </View>
        <View>
          <StyledText style={styles.label}>{t('common.commentsIfAny')}</StyledText>
          <TextInput
            allowFontScaling={false}
            aria-label={t('common.commentsIfAny')}
            placeholder="Comments"
            placeholderTextColor={neutral.grey}
            maxLength={LONGEST_COMMENT}
            value={form.comment}
            onChangeText={comment => change({ comment })}
            style={styles.comment}
          />
        </View>
        <CommonButton
          type="primary"
          name={t('common.submit')}
          disabled={page.isSending}
          handleClick={page.submit}
        />
      </CustomKeyboard>
      <DatePicker
        isVisible={!!picking}
        dateTime={(picking === 'toDate' && form.toDate) || form.fromDate || page.startDay}
        pickerFomat={PICKED}
        minDate="01-01-1900"
        onDateTimeChange={day => picking && change({ [picking]: day })}
        onClose={() => setPicking(undefined)}
      />
      <ModalCard
        modalVisible={page.isAsking}
        title={t('leave.applyLeave')}
        desc={t('common.subsidyPromptMessage')}
        primaryClick={page.send}
        handleModal={page.setIsAsking}
      />
    </View>
  );
}

/**
 * Stands below the component that uses it, which works because the component body runs only at
 * render, after the whole module has been evaluated. Code that runs while the module loads, such
 * as the styles, has to come after it.
 */
const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 20, gap: 24 },
  row: { flexDirection: 'row', gap: 20 },
  half: { flex: 1 },
  types: { flexDirection: 'row', flexWrap: 'wrap' },
  type: { width: '50%', minHeight: 44, justifyContent: 'center' },
  label: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  comment: {
    ...baseStylesV2.font.h7,
    minHeight: 44,
    color: neutral.darkestGrey,
    borderBottomWidth: 1,
    borderBottomColor: neutral.darkGrey,
  },
});
