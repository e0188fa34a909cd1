/*
 * Holds the controls around choosing what to save: the link that starts it, the close button that
 * leaves it, the bar that saves and the mark on a tile. They keep no state of their own; the pages
 * pass in callbacks or the `Download` object and decide when each one is shown. `LeaveChoice` also
 * listens for the back key for as long as it is mounted, so it should be rendered during the
 * choice alone.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { onBackPress } from '../../../platform/backPress';
import type { Download } from './useDownload';

const { navy } = baseStylesV2.baseColor.neutral;

/** Leads to the choice of what is saved. */
export const DownloadLink = ({ onPress, isAtEnd }: { onPress: () => void; isAtEnd?: boolean }) => (
  <Touch style={[styles.link, isAtEnd && styles.atEnd]} onPress={onPress}>
    <StyledText style={styles.linkText}>{t('common.clickToDownload')}</StyledText>
    <Icon set="community" name="download" size={22} color={navy} />
  </Touch>
);

/** Over the choice: the way out of it, as the back key is. */
export function LeaveChoice({ onPress }: { onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  // An effect event sees the `onPress` of the latest render, although the listener is registered
  // once.
  const leave = useEffectEvent(() => {
    // The page can stay mounted beneath another one. Without this check a press of the back key
    // over there would end the choice here; false says that the press wasn't used.
    if (!navigation.isFocused()) return false;
    onPress();
    return true;
  });
  // What `onBackPress` returns serves as the effect's cleanup. The empty list registers the
  // listener once per mount, not on each render.
  useEffect(() => onBackPress(() => leave()), []);
  return (
    <View style={{ paddingTop: top + 8 }}>
      <Touch label="Close" style={styles.leave} onPress={onPress}>
        <Icon set="material" name="close" size={25} color={baseStyles.darkBlue} />
      </Touch>
    </View>
  );
}

/** Under the choice: saves what is chosen, and shows that it is at it. */
export function ChoiceBar({ download }: { download: Download<any> }) {
  const { bottom } = useSafeAreaInsets();
  // Blocks the button during a save, so that a second tap can't start another one.
  const isSaving = download.step === 'saving';
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 12 }]}>
      <CommonButton
        type="primary"
        textBold
        name={t('photoAlbum.download')}
        disabled={isSaving || !download.chosen.length}
        handleClick={download.askToSave}
        containerStyle={styles.button}
      >
        {isSaving && <ActivityIndicator color="white" aria-label="Loading" />}
      </CommonButton>
    </View>
  );
}

/** A tile's mark: chosen or not. */
export const ChoiceMark = ({ isChosen }: { isChosen: boolean }) => (
  <View style={[styles.ring, isChosen && styles.chosen]}>
    {isChosen && <Icon set="material" name="check" size={16} color="white" />}
  </View>
);

/**
 * `ring` is a circle, as its radius of 12 is half its size of 24. `chosen` comes after it in the
 * style list and so replaces its border colour. `link` and `leave` keep a height of at least 44
 * for the finger.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 8,
    paddingHorizontal: 17,
  },
  atEnd: { justifyContent: 'flex-end', marginTop: 0 },
  linkText: { fontFamily: baseStyles.latoSemiBold, fontSize: baseStyles.titleFontSize, color: navy },
  leave: { width: 44, height: 44, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  bar: {
    paddingTop: 12,
    paddingHorizontal: 17,
    backgroundColor: 'white',
    borderTopWidth: 1,
    borderTopColor: baseStyles.platinumColor,
  },
  button: { flexDirection: 'row', gap: 10 },
  ring: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: baseStylesV2.baseColor.neutral.lightGrey,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: 'white', backgroundColor: navy },
});
