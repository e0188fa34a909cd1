/*
 * Holds one remark and turns it into a decision: either button sends its own action with the text,
 * and the field is then emptied. A single test for a blank remark drives the reminder, the pale
 * decline button and the disabled state of both buttons. The parent hears of typing through
 * onChangeTextCB but doesn't control the field, as remarkText is only its starting value.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { RemarkField } from '../parts/RemarkField';
import { Reminder } from '../parts/Reminder';

const { CHECK_IN, CHECK_OUT } = KitConstants;

export interface ChildRemarkProps {
  t: Translate;
  /** Told "check_out" to decline, "check_in" to approve. */
  handleUpdateVerificationRemark: (action: typeof CHECK_IN | typeof CHECK_OUT, remark: string) => unknown;
  onChangeTextCB?: (remark: string) => void;
  remarkText?: string;
}

/** The reason for declining or approving, without which neither can be done. */
export function ChildRemark({ t, remarkText = '', ...props }: ChildRemarkProps) {
  const { height } = useWindowDimensions();
  const [remark, setRemark] = useState(remarkText);
  // Spaces alone count as blank, but the remark itself is sent untrimmed.
  const disabled = !remark.trim();
  // Makes the press handler for one action, so both buttons share the same steps.
  const decide = (action: typeof CHECK_IN | typeof CHECK_OUT) => () => {
    // The result isn't awaited. The field is emptied within the same press, which disables both
    // buttons, so a further decision needs a new remark.
    void props.handleUpdateVerificationRemark(action, remark);
    setRemark('');
  };
  return (
    <CustomKeyboard keyboardStyle={{ height: height * 0.8, gap: 12 }}>
      {disabled ? <Reminder text={t('common.provideDeclineReason')} /> : <View style={styles.noReminder} />}
      <RemarkField
        label={t('common.childRemark')}
        value={remark}
        onChangeText={text => {
          // A missing text becomes an empty string for the state and the parent alike; trim above
          // relies on the state being a string.
          setRemark(text ?? '');
          props.onChangeTextCB?.(text ?? '');
        }}
      />
      <View style={styles.buttons}>
        <Touch
          disabled={disabled}
          style={[styles.decline, disabled && styles.pale]}
          onPress={decide(CHECK_OUT)}
        >
          <StyledText h4 style={styles.declineText}>
            {t('common.decline')}
          </StyledText>
        </Touch>
        <CommonButton
          type="primary"
          name={t('common.childApprove')}
          buttonWidth="40%"
          customColor={baseStyles.checkInOutBtnColor}
          disabled={disabled}
          handleClick={decide(CHECK_IN)}
        />
      </View>
    </CustomKeyboard>
  );
}

/**
 * noReminder holds some room where the reminder stood, once there is a remark.
 */
const styles = StyleSheet.create({
  noReminder: { height: 24 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 16 },
  decline: { minHeight: 44, minWidth: 60, alignItems: 'center', justifyContent: 'center' },
  declineText: { color: baseStylesV2.baseColor.status.error },
  pale: { opacity: baseStyles.disabledOpacity },
});
