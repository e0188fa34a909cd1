/*
 * Lets the user type the caption of one photo and shows how many letters are left. It keeps no
 * text itself: each change goes to the handler, which replaces the item in imageList, and the new
 * caption comes back as the field's value.
 */
import { Platform, TextInput, useWindowDimensions, View } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { CustomKeyboard } from '../forms/CustomKeyboard';
import { textfieldStyles } from '../styleSets';
import { longText } from '../forms/longText';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import styles from './albumLayoutStyles';
import type { AlbumViewerProps } from './AlbumViewer';

const LIMIT = KitConstants.CAPTION_CHARECTER_LIMIT;

export function CaptionEditor({
  handler,
  imageIndex,
  t,
}: Pick<AlbumViewerProps, 'handler' | 'imageIndex' | 't'>) {
  const { width } = useWindowDimensions();
  // Without an imageIndex, or with one outside the list, this is undefined: the field is then
  // empty and cannot be edited.
  const edited = handler.imageList[imageIndex ?? -1];
  const caption = edited?.caption ?? '';
  // Counts down from LIMIT: a caption of 40 characters leaves LIMIT - 40. At 0 the count changes
  // colour, and maxLength stops further typing.
  const left = LIMIT - caption.length;
  const label = t?.('common.caption') ?? 'Caption';

  return (
    <CustomKeyboard behavior={Platform.OS === 'ios' ? 'padding' : 'height'}>
      <View style={styles.editor}>
        <StyledText h4>{label}</StyledText>
        <TextInput
          allowFontScaling={false}
          {...longText}
          aria-label={label}
          editable={!!edited}
          placeholder={t?.('common.captionPlaceHolder') ?? 'Type your caption here'}
          placeholderTextColor={baseStyles.dimGray}
          value={caption}
          maxLength={LIMIT}
          onChangeText={text => handler.handleUpdateIndividualImageCaption(text, imageIndex)}
          onFocus={() => handler.onCaptionFocusOrBlur(true)}
          onBlur={() => handler.onCaptionFocusOrBlur(false)}
          style={[
            textfieldStyles.defaultTextfield,
            styles.captionField,
            { width: width - 2 * baseStyles.defaultMarginWidth },
            handler.isCaptionFocused && styles.focused,
          ]}
        />
        <StyledText
          style={[styles.lettersLeft, left < 1 && styles.noneLeft]}
        >{`${left}/${LIMIT}`}</StyledText>
      </View>
    </CustomKeyboard>
  );
}
