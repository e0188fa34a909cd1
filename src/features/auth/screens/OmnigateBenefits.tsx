/*
 * Presents a page with two tabs, a picture of the connected services and a numbered list of
 * questions with answers. The chosen tab is the one piece of state, and the window width sets the
 * size of both pictures. Texts come through the t that the caller passes in, which is handed on to
 * whichever half is showing. Closing is left to the caller through onPressClose.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { schoolName } from '../../../core/config';
import '../../../i18n/tables/en/later';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { TabHeader } from '../../../kit/tabs/TabHeader';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { OmnigateBanner, OmnigateServices } from './OmnigatePictures';

/**
 * The shape of the translation function taken as a prop: a key, and optionally the values to fill
 * into the text.
 */
type Translate = (key: string, options?: Record<string, unknown>) => string;

/**
 * Each entry is a question key followed by its answer keys, all looked up under omnigateFAQs. The
 * order here is the order on the page and gives the numbers. A question key also serves as the
 * React key of its entry, so it must not occur twice; an answer key may return under another
 * question, as pleaseSubmitASupport does.
 */
const questions: [question: string, ...answers: string[]][] = [
  ['iAmEnrolling', 'youHaveTheOption'],
  ['faqOmnigateCanIStillQuestion', 'faqOmnigateYesYouCanStill'],
  ['ifIHaveAnExistingOmnigate', 'afterYouConnect'],
  ['ifIHadDeletedMyOmnigateAccount', 'yourParentPortalAccount'],
  ['mySpouseHasAOmnigateAccount', 'yesAsEachParentWill'],
  ['IfIDismissed', 'youCanGoToYourProfile'],
  ['ICantLoginTo', 'forNewParents', 'forExistingParents'],
  ['ifIWouldLike', 'pleaseSubmitASupport'],
  ['theParentApp', 'doMakeSureThat'],
  ['iHaveAQuestion', 'pleaseSubmitASupport'],
];

/** What the single sign-on is good for, and what parents ask about it. */
export default function OmnigateBenefits({ t, onPressClose }: { t: Translate; onPressClose?: () => void }) {
  // Holds the id of a tabMenu entry: 0 shows the benefits, and any other value shows the
  // questions.
  const [tab, setTab] = useState(0);
  // Read through the hook so that the pictures are measured again when the window changes. The
  // banner takes 30% of the width as its height: a window 400 wide gives 120, the same proportion
  // as its drawing.
  const { width } = useWindowDimensions();
  return (
    <SafeAreaView style={styles.page}>
      <OmnigateBanner width={width} height={width * 0.3} style={styles.banner} />
      <Touch style={styles.close} onPress={onPressClose}>
        <StyledTextV2 h7 style={styles.closeText}>
          {t('common.close')}
        </StyledTextV2>
        <Icon set="ant" name="close-circle" size={24} color={baseStyles.darkBlue} />
      </Touch>
      <View style={styles.sides}>
        <TabHeader
          tabMenu={[
            { id: 0, label: t('auth.benefits') },
            { id: 1, label: t('auth.faqs') },
          ]}
          onTabChanged={setTab}
          customTabStyle={styles.tab}
          customTabTextStyle={styles.tabText}
          customTabActiveStyle={styles.activeTab}
          customTabTextActiveStyle={styles.activeTabText}
        />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
        {tab === 0 ? <Benefits t={t} width={width - 72} /> : <Questions t={t} />}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * The height is 0.7 of the width, which matches the 300 by 210 drawing. The caller takes 72 off
 * the window width, 40 of it for the body's side padding and 32 to keep the card clear of the
 * edges: a window 372 wide gives a picture of 300 by 210.
 */
const Benefits = ({ t, width }: { t: Translate; width: number }) => (
  <>
    <StyledText style={styles.services}>{t('auth.omnigateServices')}</StyledText>
    <View style={styles.picture}>
      <OmnigateServices width={width} height={width * 0.7} />
    </View>
  </>
);

/**
 * Numbers start at 1, while the index starts at 0. Answers get a letter only when there is more
 * than one, so ICantLoginTo shows "a. " and "b. " and a single answer shows none. The letters come
 * from the string 'ab', so a third answer would need a longer string. The school's name is filled
 * into questions, not into answers.
 */
const Questions = ({ t }: { t: Translate }) =>
  questions.map(([question, ...answers], index) => (
    <View key={question} style={styles.entry}>
      <View style={styles.circle}>
        <StyledText style={styles.number}>{index + 1}</StyledText>
      </View>
      <View style={styles.texts}>
        <StyledText style={styles.question}>{t(`omnigateFAQs.${question}`, { schoolName })}</StyledText>
        {answers.map((answer, at) => (
          <StyledTextV2 key={answer} h8 style={styles.answer}>
            {answers.length > 1 && `${'ab'[at]}. `}
            {t(`omnigateFAQs.${answer}`)}
          </StyledTextV2>
        ))}
      </View>
    </View>
  ));

/**
 * Read once when the module loads, because the style sheet below is built at that moment too.
 */
const { purple, darkGrey } = baseStylesV2.baseColor.neutral;
/**
 * The const assertion keeps '700' as a literal type; widened to string it would not fit the
 * fontWeight of a text style.
 */
const bold = { fontFamily: baseStylesV2.fontFamily.bold, fontWeight: '700' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  banner: { flexShrink: 0 },
  close: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 10,
    minHeight: 44,
    marginHorizontal: 20,
  },
  closeText: { color: baseStyles.darkBlue },
  sides: { marginHorizontal: 20 },
  tab: { width: '50%' },
  tabText: { fontSize: baseStylesV2.fontSize.size18, fontWeight: '700' },
  activeTab: { borderBottomColor: purple },
  activeTabText: { color: purple },
  body: { paddingHorizontal: 20, paddingTop: 40, paddingBottom: 40, gap: 24 },
  services: { ...bold, fontSize: baseStylesV2.fontSize.size16, lineHeight: 21, color: purple },
  picture: {
    alignSelf: 'center',
    backgroundColor: 'white',
    borderRadius: 8,
    boxShadow: `0 0 8px ${baseStyles.shadowColor}`,
  },
  entry: { flexDirection: 'row', gap: 12 },
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: purple,
  },
  number: { ...bold, fontSize: baseStylesV2.fontSize.size14, color: 'white' },
  texts: { flex: 1, gap: 6 },
  question: { ...bold, fontSize: baseStylesV2.fontSize.size14, lineHeight: 20, color: purple },
  answer: { color: darkGrey, lineHeight: 20 },
});
