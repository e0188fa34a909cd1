/*
 * Draws the check-in and check-out buttons and reports a press through `toggleState`, which gets
 * the wish to scan together with the direction. The rules in childByParent.ts decide from the
 * children's records whether a button has any use. While a request runs, both are blocked and show
 * a spinner.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getFileUrl } from '../../../core/files';
import { colorOpacity } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { canCheckIn, canCheckOut, type ChildByParent } from '../childByParent';

interface CheckInCheckOutProps {
  /**
   * `checkInOutStatus` is true for a check-in and false for a check-out.
   */
  toggleState: (fields: { scanMode: boolean; checkInOutStatus: boolean }) => void;
  /** Undefined while nobody knows who has come and left: a scan finds out. */
  allChildByParent?: ChildByParent[];
  /**
   * Blocks both buttons, whatever the children's records say.
   */
  isRequesting?: boolean;
}

/** The two buttons that the whole screen is for, big enough for the thumb of a full arm. */
export const CheckInCheckOut = ({ toggleState, allChildByParent, isRequesting }: CheckInCheckOutProps) => (
  <View style={styles.buttons}>
    <BigButton
      icon="checkin"
      labels={[t('common.camelCheckIn'), t('guardian.checkInZh')]}
      disabled={!!allChildByParent && !canCheckIn(allChildByParent)}
      isBusy={isRequesting}
      onPress={() => toggleState({ scanMode: true, checkInOutStatus: true })}
    />
    <BigButton
      icon="checkout"
      labels={[t('common.camelCheckOut'), t('guardian.checkOutZh')]}
      disabled={!!allChildByParent && !canCheckOut(allChildByParent)}
      isBusy={isRequesting}
      onPress={() => toggleState({ scanMode: true, checkInOutStatus: false })}
    />
  </View>
);

interface BigButtonProps {
  icon: string;
  /**
   * The texts serve as React keys too, so they must differ from one another.
   */
  labels: string[];
  disabled: boolean;
  isBusy?: boolean;
  onPress: () => void;
}

/**
 * `disabled` means that there is nothing to do, `isBusy` that the answer is still due. Both fade
 * the button and stop presses, but the spinner shows for `isBusy` alone.
 */
function BigButton({ icon, labels, disabled, isBusy, onPress }: BigButtonProps) {
  // Read while rendering, since a constant of the module would keep the colours it found on
  // loading.
  const { primaryColor, secondaryTextColor } = SharedConfig.Colors;
  const colour = primaryColor || baseStyles.primaryColor;
  const isOff = disabled || isBusy;
  return (
    <Touch
      disabled={isOff}
      aria-busy={isBusy}
      onPress={onPress}
      style={[styles.button, { backgroundColor: isOff ? colorOpacity(colour, 0.5) : colour }]}
    >
      <View style={styles.icon}>
        <CachedImage
          source={getFileUrl(`Attendance/${icon}.png`)}
          resizeMode="contain"
          style={styles.picture}
        />
      </View>
      <View style={styles.labels}>
        {labels.map(label => (
          <StyledTextV2 key={label} h2 style={[styles.label, { color: secondaryTextColor }]}>
            {label}
          </StyledTextV2>
        ))}
      </View>
      {isBusy && (
        <ActivityIndicator aria-label="Loading" size="large" color="white" style={StyleSheet.absoluteFill} />
      )}
    </Touch>
  );
}

/**
 * Both buttons grow alike and so share the free height. Within one, the labels get two parts of
 * the spare width and the picture one.
 */
const styles = StyleSheet.create({
  buttons: { flexGrow: 1, gap: 20 },
  button: {
    flexGrow: 1,
    // A scroll view on a phone has no height to share out by a basis.
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    borderRadius: 10,
  },
  icon: { flexGrow: 1, alignItems: 'center' },
  picture: { width: 80, height: 80 },
  labels: { flexGrow: 2, gap: 5 },
  label: { textAlign: 'center' },
});
