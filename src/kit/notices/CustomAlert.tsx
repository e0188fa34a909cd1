/*
 * Draws a modal alert with words or a component of the owner's, a primary button and, if asked
 * for, a cancel button. The owner holds `isVisible` and the param; each way out runs through
 * `press`, which has the owner hide the alert before the button's callback runs. While visible,
 * the alert also takes the back key and covers what lies beneath. `Said` draws the focus to the
 * content, and `Words` lays out title and description.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { AboveKeyboard } from '../base/AboveKeyboard';
import { DialogCard, dialogArea } from '../base/Dialog';
import { useCover } from '../base/CloseOff';
import { takeFocus } from '../base/spoken';
import { AboveAll, useBackKey } from '../base/Window';
import { StyledText, StyledTextV2 } from '../StyledText';
import { baseStyles, SharedConfig } from '../theme';
import { alertPrimaryState } from './alertPrimaryState';
import { TextButton } from './TextButton';

/**
 * An empty param is valid: it gives an alert with a lone OK button, labelled 'Alert'.
 */
export interface CustomAlertParam {
  title?: string;
  desc?: string;
  descStyle?: StyleProp<TextStyle>;
  /**
   * Takes the place of title and description, which then show only if `isEventTandC` is set too.
   */
  customComponent?: ReactNode;
  /**
   * Puts the words in a scrolling box at most 500 high.
   */
  isEventTandC?: boolean;
  /**
   * Swaps the backdrop's colour for solid black.
   */
  isHideBackground?: boolean;
  primaryButtonText?: string;
  /**
   * Where there is no cancel button, setting this also keeps the back key and the escape gesture
   * from closing the alert.
   */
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
  // `callback` is captured when the alert is drawn, so the empty param sent with the hiding
  // doesn't lose it. It waits for a promise from `showCustomAlert`, and doesn't run if that one
  // rejects.
  const press = (callback?: () => void) => async () => {
    await showCustomAlert(false, {});
    callback?.();
  };
  const cancel = press(alert.cancelButtonCallback);
  // Either one is enough: a callback alone gets a button that says 'CANCEL', and a text alone gets
  // a button that just hides the alert.
  const hasCancel = !!(alert.cancelButtonText || alert.cancelButtonCallback);
  // What only informs goes away; what leads on wants its button.
  const canLeave = hasCancel || !alert.primaryButtonCallback;
  // The key is taken even when `canLeave` is false: the press then neither closes the alert nor
  // reaches the page.
  useBackKey(isVisible, () => canLeave && void cancel(), true);

  useCover(isVisible);

  // Has to stay below the hooks: React needs them called on each render, and they must also learn
  // that the alert is hidden.
  if (!isVisible) return null;
  const primary = alertPrimaryState(alert);
  // A new key mounts `Said` anew, which moves the focus again. When an alert titled 'Wrong code'
  // turns straight into 'Goodbye', the new title is focused; a new `desc` under the same title
  // keeps the key and leaves the focus alone.
  const words = (
    <Said key={alert.title || alert.desc}>
      <Words alert={alert} />
    </Said>
  );

  return (
    <AboveAll>
      <AboveKeyboard
        role="alertdialog"
        aria-modal
        onAccessibilityEscape={() => canLeave && void cancel()}
        aria-label={alert.title || alert.desc || 'Alert'}
        style={[
          StyleSheet.absoluteFill,
          dialogArea,
          styles.backdrop,
          alert.isHideBackground && styles.opaque,
        ]}
      >
        <DialogCard
          testID="CustomAlert.container"
          buttons={
            <>
              {hasCancel && (
                <TextButton
                  testID="CustomAlert.secondaryClick"
                  text={alert.cancelButtonText || 'CANCEL'}
                  textStyle={alert.cancelTextStyle ?? styles.cancel}
                  onPress={cancel}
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
            </>
          }
        >
          {alert.customComponent ? <Said>{alert.customComponent}</Said> : !alert.isEventTandC && words}
          {alert.isEventTandC && (
            <ScrollView nestedScrollEnabled style={styles.terms}>
              {words}
            </ScrollView>
          )}
        </DialogCard>
      </AboveKeyboard>
    </AboveAll>
  );
}

/** The focus goes to what the alert says: a parent who can't see hears it, and finds the buttons after it. */
function Said({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  // Runs once per mount, when the ref is already set; a later change of the children alone doesn't
  // move the focus.
  useEffect(() => takeFocus(view.current!), []);
  return (
    <View ref={view} accessible tabIndex={-1} style={styles.words}>
      {children}
    </View>
  );
}

/**
 * Below a title the description keeps a distance of 10 and takes `descStyle`. Alone it has 20
 * above and below, without `descStyle`.
 */
function Words({ alert: { title, desc, descStyle } }: { alert: CustomAlertParam }) {
  return (
    <>
      {!!title && (
        <StyledText h3 role="heading" style={styles.title}>
          {title}
        </StyledText>
      )}
      {!!desc && (
        <StyledTextV2 h7 style={title ? [styles.desc, descStyle] : styles.descAlone}>
          {desc}
        </StyledTextV2>
      )}
    </>
  );
}

/**
 * The backdrop's 9998 is one less than the zIndex of the area in Banner.tsx.
 */
const styles = StyleSheet.create({
  backdrop: { zIndex: 9998, backgroundColor: baseStyles.modalColor },
  opaque: { backgroundColor: 'rgba(0,0,0,1)' },
  words: { ...({ outlineStyle: 'none' } as object) },
  title: { fontWeight: '700' },
  desc: { marginTop: 10 },
  descAlone: { marginVertical: 20 },
  terms: { maxHeight: 500 },
  cancel: { color: baseStyles.textGreyColor },
  primary: { fontWeight: '700' },
});
