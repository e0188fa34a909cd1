/*
 * Draws an identity number with all but its last four characters masked, and around it what the
 * state calls for: an upload or view button, a warning, the result of the staff's check, a strip
 * about the pictures and a row for the password. `status` and a set of flags decide which of these
 * appear; the component keeps no state and only calls back. The conditions used in several places
 * are worked out first, and small helpers draw the repeated parts.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Translate } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../theme';

const { neutral, status: colours } = baseStylesV2.baseColor;

export interface NRICUploadButtonProps {
  translate: Translate;
  /** "pending" while the pictures are still to come, "completed" once they are there. */
  status?: string | null;
  /**
   * Masked before it is drawn: "S1234567D" becomes "xxxxx567D". A number of four characters or
   * fewer is shown whole, and a missing one as nothing.
   */
  nricNumber?: string | null;
  nricPlaceholder?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Called by the upload button, the view button and the link to the pictures alike, without
   * arguments, so the owner has to know from its own state what to open.
   */
  handleUpload?: () => void;
  isNRICEdit?: boolean;
  isAddGuardian?: boolean;
  /**
   * Takes away the warning about missing pictures, but not the upload button.
   */
  hidePhotoId?: boolean;
  /**
   * Takes away the button of a pending card, but not the warning.
   */
  isHideUploadButton?: boolean;
  isNricUploaded?: boolean;
  /** Only the number: no way to upload, and no word about it. */
  isUploadDisabled?: boolean;
  /** "View" gives the buttons their outlined look. */
  btnText?: string;
  customBtnColor?: StyleProp<ViewStyle>;
  viewMode?: boolean;
  /**
   * Counts only with `viewMode`, whose button waits for it.
   */
  checkData?: boolean;
  isGuardian?: boolean;
  /**
   * "verified" shows nothing, "rejected" has its own words, and anything else, null included,
   * counts as unverified.
   */
  guardianVerificationStatus?: string | null;
  handleShowOrHideInfoBox?: () => void;
  /** With it, there is a row for the password. */
  resetPinCB?: () => void;
}

/** All but the last four characters become "x". */
export const maskedNumber = (number?: string | null) => (number ?? '').replace(/.(?=.{4})/gs, 'x');

/** A parent's or guardian's identity number, with what is known of the card and of who checked it. */
export function NRICUploadButton({
  translate: t,
  nricPlaceholder = 'NRIC/FIN Number',
  btnText,
  ...props
}: NRICUploadButtonProps) {
  // A missing status is neither pending nor completed, so it brings no upload button and no
  // warning to upload.
  const isPending = props.status === 'pending';
  const canUpload = !props.isUploadDisabled;
  // An exact match: "VIEW" would get the filled look.
  const isViewButton = btnText === 'View';
  const needsPictures = isPending && canUpload && !props.isAddGuardian && !props.hidePhotoId && !isViewButton;
  // `isNricUploaded` outweighs a status that still says pending: in edit mode the strip then
  // offers the pictures instead of asking for them.
  const hasPictures = props.status === 'completed' || props.isNricUploaded;

  // `customBtnColor` comes last, so it can override the background or border of either look.
  const button = (label: string, color: string) => (
    <Touch
      style={[styles.button, isViewButton ? styles.outlined : styles.filled, props.customBtnColor]}
      onPress={props.handleUpload}
    >
      <StyledTextV2 h9 style={{ color }}>
        {label}
      </StyledTextV2>
    </Touch>
  );

  // The two buttons exclude each other, as one needs `viewMode` off and the other needs it on. So
  // do the two shaded strips: the first needs a pending status without `isNricUploaded`, the
  // second a completed one or that flag. The dots in the password row are a fixed text, as the
  // component is never given the password.
  return (
    <View style={[styles.box, props.containerStyle]}>
      <View style={styles.row}>
        <View style={styles.column}>
          <StyledTextV2 h8 style={styles.grey}>
            {nricPlaceholder}
          </StyledTextV2>
          <StyledTextV2 h7>{maskedNumber(props.nricNumber)}</StyledTextV2>
          {props.isGuardian && !isPending && !props.isNRICEdit && <StaffCheck {...props} />}
          {needsPictures && <Warning text={t('common.uploadNricOrFin')} />}
        </View>
        {isPending &&
          canUpload &&
          !props.isHideUploadButton &&
          !props.viewMode &&
          button(
            btnText || t('common.uploadText'),
            isViewButton ? SharedConfig.Colors.btnPrimaryBgColor : neutral.white,
          )}
        {props.viewMode && props.checkData && button(btnText ?? '', SharedConfig.Colors.btnPrimaryBgColor)}
      </View>
      {props.isNRICEdit && isPending && !props.isNricUploaded && canUpload && (
        <View style={styles.shaded}>
          <StyledTextV2 h8>
            Please upload the <Heavy>front</Heavy> and <Heavy>back</Heavy> images of the guardian NRIC for
            full access to be granted.
          </StyledTextV2>
        </View>
      )}
      {props.isNRICEdit && hasPictures && canUpload && (
        <View style={[styles.shaded, styles.row]}>
          <StyledTextV2 h8>{t('common.imagesUpload')}</StyledTextV2>
          <Touch role="link" onPress={props.handleUpload}>
            <StyledTextV2 h8 style={{ color: SharedConfig.Colors.primaryTextColor }}>
              {t('common.viewImages')}
            </StyledTextV2>
          </Touch>
        </View>
      )}
      {props.resetPinCB && (
        <View style={[styles.row, styles.password]}>
          <View style={styles.column}>
            <StyledTextV2 h8 style={styles.grey}>
              {t('common.password')}
            </StyledTextV2>
            <StyledTextV2 h7>••••••</StyledTextV2>
          </View>
          <Touch style={styles.reset} onPress={props.resetPinCB}>
            <Icon set="material" name="lock" size={16} color={SharedConfig.Colors.primaryTextColor} />
            <StyledTextV2 h8 style={{ color: SharedConfig.Colors.primaryTextColor }}>
              {t('common.resetPin')}
            </StyledTextV2>
          </Touch>
        </View>
      )}
    </View>
  );
}

/**
 * Goes inside another text, so that only the weight of a word changes within the sentence.
 */
const Heavy = ({ children }: { children: string }) => (
  <StyledTextV2 style={styles.heavy}>{children}</StyledTextV2>
);

const Warning = ({ text }: { text: string }) => (
  <View style={styles.line}>
    <Icon set="material" name="error" size={16} color={colours.error} />
    <StyledTextV2 h8 style={{ color: colours.error }}>
      {text}
    </StyledTextV2>
  </View>
);

/**
 * The caller draws it only for a guardian whose card isn't pending and isn't being edited, so
 * those conditions aren't tested again here.
 */
function StaffCheck({
  guardianVerificationStatus: found,
  handleShowOrHideInfoBox,
}: Partial<NRICUploadButtonProps>) {
  if (found === 'verified') return null;
  return (
    <View style={styles.line}>
      <Warning text={found === 'rejected' ? 'Rejected by Staff' : 'Unverified by Staff'} />
      <Touch label="More about the verification" onPress={handleShowOrHideInfoBox}>
        <Icon set="material" name="info-outline" size={18} color={neutral.darkGrey} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingVertical: 15, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 10 },
  column: { flex: 1, gap: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  grey: { color: neutral.darkGrey },
  button: {
    minWidth: 80,
    height: 32,
    paddingHorizontal: 12,
    borderRadius: baseStyles.borderRadius5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: colours.warning },
  outlined: { borderWidth: 1, borderColor: colours.warning },
  shaded: { padding: 12, borderRadius: baseStyles.borderRadius5, backgroundColor: neutral.lightestGrey },
  heavy: { fontWeight: '900' },
  password: { alignItems: 'flex-end' },
  reset: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
