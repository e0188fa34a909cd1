import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { AboveAll } from '../base/Window';
import { StyledText, StyledTextV2 } from '../StyledText';
import { baseStyles, scaledWidth, SharedConfig } from '../theme';
import { alertPrimaryState } from './alertPrimaryState';
import { TextButton } from './TextButton';

export interface CustomAlertParam {
  title?: string;
  desc?: string;
  descStyle?: StyleProp<TextStyle>;
  customComponent?: ReactNode;
  isEventTandC?: boolean;
  isHideBackground?: boolean;
  primaryButtonText?: string;
  primaryButtonCallback?: () => void;
  primaryTextStyle?: StyleProp<TextStyle>;
  cancelButtonText?: string;
  cancelButtonCallback?: () => void;
  cancelTextStyle?: StyleProp<TextStyle>;
  disableAnnouncementBtn?: boolean;
  saveScheduleCheckboxValue?: boolean;
  scheduleCheckboxValue?: boolean;
  scheduleDate?: string;
  scheduleTime?: string;
  expiryCheckboxValue?: boolean;
  expiryDate?: string;
  expiryTime?: string;
  customDisable?: boolean;
}

export interface CustomAlertProps {
  isVisible: boolean;
  customAlertParam: CustomAlertParam;
  showCustomAlert: (isVisible: boolean, param: CustomAlertParam) => unknown;
}

/** The app's one alert. A button hides it first, so that what the button does may show the next. */
export function CustomAlert({ isVisible, customAlertParam: alert, showCustomAlert }: CustomAlertProps) {
  if (!isVisible) return null;

  const press = (callback?: () => void) => async () => {
    await showCustomAlert(false, {});
    callback?.();
  };
  const primary = alertPrimaryState(alert);
  const words = <Words alert={alert} />;

  return (
    <AboveAll>
      <View
        role="alertdialog"
        aria-modal
        aria-label={alert.title || alert.desc || 'Alert'}
        style={[StyleSheet.absoluteFill, styles.backdrop, alert.isHideBackground && styles.opaque]}
      >
        <View style={styles.box} testID="CustomAlert.container">
          {alert.customComponent ?? (!alert.isEventTandC && words)}
          {alert.isEventTandC && <ScrollView style={styles.terms}>{words}</ScrollView>}
          <View style={styles.buttons}>
            {(alert.cancelButtonText || alert.cancelButtonCallback) && (
              <TextButton
                testID="CustomAlert.secondaryClick"
                text={alert.cancelButtonText || 'CANCEL'}
                textStyle={alert.cancelTextStyle ?? styles.cancel}
                onPress={press(alert.cancelButtonCallback)}
              />
            )}
            <TextButton
              testID="CustomAlert.primaryClick"
              text={alert.primaryButtonText || 'OK'}
              disabled={primary.disabled}
              textStyle={
                alert.primaryTextStyle ?? [
                  styles.primary,
                  { color: primary.color ?? SharedConfig.Colors.primaryTextColor },
                ]
              }
              onPress={press(alert.primaryButtonCallback)}
            />
          </View>
        </View>
      </View>
    </AboveAll>
  );
}

function Words({ alert: { title, desc, descStyle } }: { alert: CustomAlertParam }) {
  if (!title)
    return desc ? (
      <StyledTextV2 h7 style={styles.descAlone}>
        {desc}
      </StyledTextV2>
    ) : null;
  return (
    <>
      <StyledText h3 role="heading" style={styles.title}>
        {title}
      </StyledText>
      {!!desc && (
        <StyledTextV2 h7 style={[styles.desc, descStyle]}>
          {desc}
        </StyledTextV2>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    zIndex: 9998,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.modalColor,
  },
  opaque: { backgroundColor: 'rgba(0,0,0,1)' },
  box: { width: scaledWidth(360) - 40, padding: 25, borderRadius: 8, backgroundColor: baseStyles.white },
  title: { fontWeight: '700' },
  desc: { marginTop: 10 },
  descAlone: { marginVertical: 20 },
  terms: { maxHeight: 500 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 30,
    marginTop: 10,
  },
  cancel: { color: baseStyles.textGreyColor },
  primary: { fontWeight: '700' },
});
