/*
 * Offers two ways to set up GIRO side by side: the bank's own page, or a form for other banks. The
 * choice lives with the caller, which passes it in as isOnline and hears of taps through the two
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { Config } from '../../../core/config';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { shadowStyles } from '../../../kit/styleSets';
import { baseStylesV2 } from '../../../kit/theme';

interface Props {
  /** The bank's own page was chosen. */
  isOnline: boolean;
  onBank: () => void;
  onOtherBanks: () => void;
}

/**
 * While the bank is chosen, the other tile is faded and disabled, but the bank's tile still takes
 * taps, so onBank must cope with being called again. The logo is a picture without words, hence
 * the spoken label.
 */
export const BankTiles = ({ isOnline, onBank, onOtherBanks }: Props) => (
  <View style={styles.row}>
    <Touch
      label="OCBC"
      aria-pressed={isOnline}
      style={[styles.tile, isOnline && styles.chosen]}
      onPress={onBank}
    >
      <CachedImage
        source={`${Config.CLOUD_FRONT_URL}/Registration/ocbc.png`}
        resizeMode="contain"
        style={styles.logo}
      />
    </Touch>
    <Touch disabled={isOnline} style={[styles.tile, isOnline && styles.disabled]} onPress={onOtherBanks}>
      <StyledText style={styles.text}>{t('giro.otherBanks')}</StyledText>
      <StyledText style={styles.text}>{t('giro.offlineGiroSetup')}</StyledText>
    </Touch>
  </View>
);

const { neutral } = baseStylesV2.baseColor;

/**
 * Both tiles have a border from the start, white on white, so choosing one changes its colour and
 * doesn't shift the layout.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  tile: {
    flex: 1,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: neutral.white,
    backgroundColor: neutral.white,
    ...shadowStyles.chartShadow,
  },
  chosen: { borderColor: neutral.navy },
  disabled: { opacity: 0.3 },
  logo: { width: '100%', height: 30 },
  text: { textAlign: 'center', ...baseStylesV2.font.h8, color: neutral.darkestGrey },
});
