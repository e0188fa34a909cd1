/*
 * Draws one of two maintenance pages, chosen by the brand's setting. Both share the headings and
 * message components and differ in pictures, font and how the headings break into lines. The page
 * has no controls of its own; useEndOfMaintenance runs alongside it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { brand } from '../../../core/config';
import { t } from '../../../i18n/t';
import '../../../i18n/tables/en/later';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useEndOfMaintenance } from './useEndOfMaintenance';
import { Blocks, Cones, Crane, Dots, Stripes, ToolBox } from './MaintenancePictures';

/**
 * Written out instead of looked up through t, so it appears whatever the language table holds.
 */
const CHINESE = '网站维修中';

/**
 * The corner pictures come before the ScrollView and are positioned absolutely, so the text
 * scrolls over them while they stay put.
 */
const KLOMaintenance = () => (
  <View style={styles.page}>
    <Blocks style={styles.left} />
    <Cones style={styles.right} />
    <ScrollView contentContainerStyle={styles.content}>
      <Crane width={200} height={160} />
      <Headings
        lines={[t('common.siteUnder'), t('common.maintenance'), CHINESE]}
        fontFamily="DKSugaryPancake"
      />
      <Message />
    </ScrollView>
  </View>
);

const PVEMaintenance = () => (
  <View style={styles.page}>
    <Dots style={styles.background} />
    <Stripes style={styles.strip} />
    <ScrollView contentContainerStyle={styles.content}>
      <ToolBox width={200} height={160} />
      <Headings
        lines={[`${t('common.siteUnder')} ${t('common.maintenance')}`, CHINESE]}
        fontFamily="Futura-Bold"
      />
      <Message />
    </ScrollView>
  </View>
);

/**
 * The keys have to cover the values of brand.maintenance; a value without an entry would leave
 * Page undefined, which React can't render.
 */
const pages = { crane: KLOMaintenance, toolBox: PVEMaintenance };

export default function Maintenance() {
  useEndOfMaintenance();
  const Page = pages[brand.maintenance];
  return <Page />;
}

/**
 * The text of a line is its React key, so the lines passed in must differ.
 */
const Headings = ({ lines, fontFamily }: { lines: string[]; fontFamily: string }) => (
  <View role="heading" style={styles.headings}>
    {lines.map(line => (
      <StyledText key={line} style={[styles.heading, { fontFamily }]}>
        {line}
      </StyledText>
    ))}
  </View>
);

const Message = () => (
  <>
    <StyledText style={styles.text}>{t('common.maintenanceDescription')}</StyledText>
    <StyledText style={styles.text}>{` ${t('common.thankYou')}`}</StyledText>
  </>
);

/**
 * background starts 100 above the page and is 140% high, and the page's hidden overflow cuts off
 * the surplus. The strip's height of 20 matches the pattern tile in Stripes, so one row of tape
 * shows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white', overflow: 'hidden' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 40,
  },
  headings: { marginTop: 20 },
  heading: {
    marginBottom: 5,
    fontSize: baseStylesV2.fontSize.size32,
    color: baseStyles.textColor,
    textAlign: 'center',
  },
  text: {
    marginTop: 20,
    ...baseStylesV2.font.h7,
    lineHeight: 24,
    color: baseStyles.textColor,
    textAlign: 'center',
  },
  left: { position: 'absolute', bottom: 0, left: 0 },
  right: { position: 'absolute', bottom: 40, right: 0 },
  background: { position: 'absolute', top: -100, left: 0, width: '100%', height: '140%', opacity: 0.125 },
  strip: { position: 'absolute', bottom: 0, left: 0, width: '100%', height: 20 },
});
