/*
 * Collects a reason and remarks for turning someone down, and passes both to onSaveChange. The
 * outer component asks for the reasons and gives the inner Form a key; Form holds the draft, so a
 * new key throws the draft away without asking for the reasons again. Saving needs a picked reason
 * and remarks that aren't blank, and the sheet is closed before the callback runs. With
 * isGuardian, the same form serves to reject a guardian's verification.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import type { Translate } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { pictureOf } from '../photoOf';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { getChildName } from '../../Utils';
import { FormButtons } from '../parts/FormButtons';
import type { TemperatureChild } from '../types';
import { childKey } from '../people/childKey';
import { FormSheet } from '../parts/FormSheet';
import { RemarksBox } from '../parts/RemarksBox';
import { useAtStart } from '../parts/useAtStart';
import { useDecision } from '../parts/useDecision';

/**
 * Generic, so the host gets its own option object back with all its fields, such as an ID, and not
 * just the name.
 */
export interface DeclineCheckInProps<Reason extends { name?: string }> {
  visible: boolean;
  toggleDeclineModal: () => void;
  childData: TemperatureChild;
  /** Called once; its host answers with `options`. */
  loadDeclineReasons: () => void;
  /**
   * The remarks come as typed, with any spaces at the ends. A returned promise is passed on to
   * decide.
   */
  onSaveChange?: (decision: { remarks: string; selectedOption: Reason }) => unknown;
  options?: readonly Reason[] | null;
  isCheckIn?: boolean;
  /** Rejects the verification of a guardian, in place of a check-in. */
  isGuardian?: boolean;
  headerText?: string;
  /** In place of the child's. */
  name?: string;
  /** In place of the child's class. */
  subTitile?: string;
  /** An address or a stored key. */
  profileImage?: string;
  t: Translate;
}

/** Why a check-in, a check-out or a guardian is declined. Another child, or another name, starts afresh. */
export function DeclineCheckIn<Reason extends { name?: string }>(props: DeclineCheckInProps<Reason>) {
  // Stays outside the keyed Form: in there, each new child would mount it again and send another
  // request.
  useAtStart(() => props.loadDeclineReasons());
  // The name is part of the key, so a child and the guardian of that child don't share a draft. A
  // missing name adds the word "undefined", which is harmless because it is the same at each
  // render. Hiding the sheet leaves the key alone, so while this component stays mounted, a draft
  // for the same person is kept.
  return <Form key={`${childKey(props.childData)} ${props.name}`} {...props} />;
}

/**
 * Both ways of declining end in the same save; only the buttons and the mandatory marks differ.
 * The guardian's footer has a single button, so leaving without a decision goes through the
 * sheet's own close.
 */
function Form<Reason extends { name?: string }>({
  visible,
  childData,
  isCheckIn,
  isGuardian,
  t,
  ...props
}: DeclineCheckInProps<Reason>) {
  // Undefined until one is picked; no option is chosen beforehand.
  const [reason, setReason] = useState<Reason>();
  const [remarks, setRemarks] = useState('');
  const { close, decide } = useDecision(visible, props.toggleDeclineModal);

  // An empty name falls back to the child's as well, which ?? would not do.
  const name = props.name || getChildName(childData);
  // Used twice: as the heading, unless headerText replaces it, and as the name of the confirming
  // button for a child.
  const title = t(isCheckIn ? 'common.declineCheckInText' : 'common.declineCheckOutText');
  const reasonLabel = t(isCheckIn ? 'common.checkInDeclinReasonText' : 'common.checkOutDeclinReasonText');
  // Applies to a child and a guardian alike. Remarks of spaces alone keep the button disabled.
  const isIncomplete = !reason || !remarks.trim();

  const save = () =>
    decide(() => {
      close();
      // The ! rests on isIncomplete: both buttons that lead here are disabled until there is a
      // reason, so a new way to call save needs the same check. The result is returned so that
      // decide receives it.
      return props.onSaveChange?.({ remarks, selectedOption: reason! });
    });

  return (
    <FormSheet
      visible={visible}
      title={props.headerText || title}
      close={close}
      footer={
        <View style={styles.footer}>
          <StyledText style={styles.notice}>{t('health.decliningChildCheckInNote')}</StyledText>
          {isGuardian ? (
            <CommonButton
              type="primary"
              textBold
              name={t('common.rejectVerification')}
              customBackground={baseStylesV2.baseColor.status.error}
              containerStyle={[styles.reject, isIncomplete && styles.disabled]}
              customTextStyle={styles.rejectText}
              disabled={isIncomplete}
              handleClick={save}
            />
          ) : (
            <FormButtons
              left={{ name: t('common.backToDates'), handleClick: close }}
              right={{ name: title, disabled: isIncomplete, handleClick: save }}
            />
          )}
        </View>
      }
    >
      <View style={styles.person}>
        <AvatarNavigator
          useFirstLetter
          image_url={childData?.imageKeyPresignedURL || pictureOf(props.profileImage || childData?.imageKey)}
          avathar_text={name}
          customWidth={KitConstants.PROFILE_SIZE}
          customHeight={KitConstants.PROFILE_SIZE}
        />
        <View style={styles.names}>
          <StyledText h4>{name}</StyledText>
          <StyledText style={styles.subTitle}>
            {props.subTitile || childData?.childClassAt?.class?.label || ''}
          </StyledText>
        </View>
      </View>
      <View>
        <StyledText caption isMandatory={isGuardian}>
          {reasonLabel}
        </StyledText>
        <OVDropdown
          options={props.options}
          selectedOption={reason}
          placeHolderasText
          placeholder={t('common.select')}
          label={reasonLabel}
          dropArrowColor={baseStyles.darkBlue}
          handleChange={picked => {
            // Nothing at all, or an empty object, doesn't count as a choice, so the reason picked
            // before stays.
            if (Object.keys(picked ?? {}).length) setReason(picked);
          }}
        />
      </View>
      <View style={styles.remarks}>
        <StyledText caption isMandatory={isGuardian}>
          {t('common.remarks')}
        </StyledText>
        <RemarksBox
          aria-label={t('common.remarks')}
          placeholder={t('common.remarks')}
          value={remarks}
          onChangeText={setRemarks}
          style={styles.box}
        />
      </View>
    </FormSheet>
  );
}

/**
 * notice styles a text directly, and on iOS its background follows the rounded corners only with
 * overflow set to hidden.
 */
const styles = StyleSheet.create({
  footer: { gap: 20 },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.platinumColor,
  },
  names: { flex: 1 },
  subTitle: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.dimGray,
  },
  remarks: { gap: 6 },
  box: { height: baseStyles.remarkFieldHeight },
  notice: {
    padding: 12,
    borderRadius: baseStyles.borderRadius8,
    overflow: 'hidden',
    backgroundColor: '#FFF1D9',
    fontFamily: baseStyles.latoBold,
    fontSize: 16,
    color: baseStyles.veryDarkGray,
  },
  reject: { borderRadius: 6 },
  disabled: { opacity: 0.3 },
  rejectText: { fontSize: 16, color: baseStyles.white },
});
