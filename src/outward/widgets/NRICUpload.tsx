/*
 * Draws the page on which both sides of an identity card are shown, picked and submitted. The
 * cards and the rules for the submit button live in useNRICUpload; this component passes it all
 * its props and draws what comes back. Each MediaUploader reports a picked image to the hook's
 * setter, the hook's new card returns as uploaded, and the footer button calls the hook's submit.
 * The same page stands either in a window or directly in the caller's layout.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Config } from '../../core/config';
import { DEFAULT_IMAGES } from '../../core/constants/kit';
import { Touch } from '../../kit/base/Touch';
import { Window } from '../../kit/base/Window';
import { CommonButton } from '../../kit/buttons/CommonButton';
import { Icon } from '../../kit/Icon';
import { StyledText } from '../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../kit/theme';
import { MediaUploader, type CardImage, type Translate } from '../../kit/upload/MediaUploader';
import { useNRICUpload } from './useNRICUpload';

export interface NRICUploadProps {
  visible: boolean;
  handleClose: () => void;
  /** Each card is the stored image as it was given, or a newly picked one. */
  handleSubmit: (cards: { frontCard: CardImage; backCard: CardImage }) => void;
  /**
   * Also called with a defaultValue option, so it must accept a second argument.
   */
  translate: Translate;
  frontImage?: CardImage;
  backImage?: CardImage;
  /** What stands there until the page is first shown. */
  frontCardUrl?: CardImage;
  backCardUrl?: CardImage;
  headerColor?: string;
  buttonText?: string;
  /**
   * Hides the button for this side only; viewMode hides both, whatever these two flags say.
   */
  hideFrontCard?: boolean;
  hideBackCard?: boolean;
  viewMode?: boolean;
  /** Stands in the page, not in a window, and offers the camera. */
  disableModalView?: boolean;
}

/**
 * Put together once, when the module loads, so the address in Config must be set by then. Only the
 * back card is given a placeholder here.
 */
const backPlaceholder = `${Config.CLOUD_FRONT_URL}/${DEFAULT_IMAGES.NRIC_BACK_CARD_IMAGE}`;
/**
 * Also the width of the empty View at the right of the heading, which balances the arrow so that
 * the title stays centred.
 */
const ARROW = baseStylesV2.icon.medium;

/** Both sides of an identity card. */
export function NRICUpload(props: NRICUploadProps) {
  const { translate, disableModalView = false, viewMode } = props;
  const handler = useNRICUpload(props);
  const { hasBothStored } = handler;
  // Shared by both uploaders. The camera is tied to disableModalView, so it is offered only when
  // the page stands outside a window.
  const card = { translate, enableCamera: disableModalView, showSubmitButton: handler.showSubmitButton };

  // Built before the frame is chosen, so both ways of showing it get the same page. With both
  // sides stored, the title speaks of viewing and the instructions are left out.
  const page = (
    <View style={styles.page}>
      <View
        style={[styles.strip, { backgroundColor: props.headerColor ?? SharedConfig.Colors.primaryColor }]}
      />
      <View style={styles.panel}>
        <View style={styles.head}>
          <Touch label="Back" onPress={props.handleClose}>
            <Icon set="material" name="arrow-back" size={ARROW} color={baseStyles.grayishBlue} />
          </Touch>
          <StyledText role="heading" style={styles.title}>
            {hasBothStored
              ? translate('common.viewNRICPhoto')
              : translate('common.uploadCaps', { defaultValue: 'UPLOAD' })}
          </StyledText>
          <View style={{ width: ARROW }} />
        </View>
        <ScrollView style={styles.body} contentContainerStyle={styles.content}>
          {!hasBothStored && (
            <StyledText style={styles.description}>{translate('common.infoTextNRICUpload')}</StyledText>
          )}
          <MediaUploader
            {...card}
            title={translate('common.frontCardText')}
            uploaded={handler.frontCard}
            uploadCallback={handler.setFrontCard}
            hideButton={viewMode || props.hideFrontCard}
          />
          <MediaUploader
            {...card}
            title={translate('common.backCardText')}
            uploaded={handler.backCard}
            uploadCallback={handler.setBackCard}
            placeholderImage={backPlaceholder}
            hideButton={viewMode || props.hideBackCard}
          />
        </ScrollView>
        {handler.hasFooter && (
          <View style={styles.footer}>
            <CommonButton
              type="primary"
              name={props.buttonText ?? 'Submit'}
              disabled={!handler.canSubmit}
              handleClick={handler.submit}
            />
          </View>
        )}
      </View>
    </View>
  );

  // visible isn't looked at on this path: a caller that embeds the page has to stop rendering it
  // to make it go away.
  if (disableModalView) return page;
  return (
    <Window visible={props.visible} onRequestClose={props.handleClose} aria-label="Identity card">
      {page}
    </Window>
  );
}

/**
 * The panel's negative margin pulls its rounded corners over the coloured strip, and overflow
 * clips the content to them. Head, body and footer take 0.1, 0.74 and 0.16 of the height, together
 * 1. Without the footer the sum is 0.84, so the other two keep their heights and the rest stays
 * blank.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { height: baseStyles.btnHeight },
  panel: {
    flex: 1,
    marginTop: -10,
    overflow: 'hidden',
    backgroundColor: baseStyles.white,
    borderTopLeftRadius: baseStyles.borderRadius10,
    borderTopRightRadius: baseStyles.borderRadius10,
  },
  head: {
    flex: 0.1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.platinumColor,
  },
  title: {
    fontFamily: baseStyles.latoBold,
    fontSize: 18,
    fontWeight: '700',
    color: baseStylesV2.baseColor.neutral.darkestGrey,
  },
  body: { flex: 0.74 },
  content: { paddingHorizontal: 20, paddingBottom: 20 },
  description: {
    marginTop: 20,
    fontFamily: baseStyles.latoRegular,
    fontSize: 16,
    color: baseStylesV2.baseColor.neutral.darkestGrey,
  },
  footer: {
    flex: 0.16,
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: baseStyles.white,
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.1)',
  },
});
