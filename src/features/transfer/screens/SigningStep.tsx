/*
 * Tells the parent where the form was sent and what comes next, then shows a box for each of the
 * two signees with role, name and status. `signeesOf` finds them in either kind of draft, and they
 * are brought to one shape so that a single loop can draw them through `Fact`.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { joinNames } from '../../../core/text';
import { InfoBox } from '../../../kit/cards/InfoBox';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { translateStatusColor, translateStatusText } from '../../../kit/statusWords';
import { signeesOf } from '../requests';
import type { TransferDraft, WithdrawalDraft } from '../types';
import { factStyles } from './factStyles';

interface Props {
  draft: TransferDraft | WithdrawalDraft;
  /** What follows once everybody has signed. */
  outlook: string;
  /** Asks for the signature in bold, too. */
  isUrgent?: boolean;
}

/** Where the form was sent, and how far its signees are: the parent, and one of the staff. */
export function SigningStep({ draft, outlook, isUrgent }: Props) {
  // The order counts: the first is taken as the parent, whose `email` goes into the text, the
  // second as the staff member. Either may be missing, and its box is drawn all the same.
  const [parent, staff] = signeesOf(draft);
  // The parent's person is under `parent` and the role is a fixed translation; for the staff both
  // come from `user`. The list keeps its length and order, so the index will do as the key.
  const signees = [
    { role: t('transferAndWithdraw.mainApplicant'), person: parent?.parent, status: parent?.status },
    { role: staff?.user?.getRole?.label, person: staff?.user, status: staff?.status },
  ];
  // The blank in braces is needed because JSX drops the line break before the address. The full
  // stop after the address opens the next piece of text, and that piece turns bold when `isUrgent`
  // is set.
  return (
    <>
      <StyledText style={styles.text}>
        {t('transferAndWithdraw.transferStep1Para1')}{' '}
        <StyledText style={styles.bold}>{parent?.email}</StyledText>
        <StyledText style={isUrgent && styles.bold}>
          {`. ${t('transferAndWithdraw.transferStep1Para2')}`}
        </StyledText>
      </StyledText>
      <StyledText style={styles.text}>{outlook}</StyledText>
      {signees.map(({ role, person, status }, at) => (
        <View key={at} style={styles.box}>
          <Fact isHalf title="transferAndWithdraw.toBeSignedBy" value={role} />
          <Fact
            isHalf
            title="transferAndWithdraw.nameOfSignee"
            value={joinNames(person?.firstname, person?.lastname)}
          />
          <Fact
            title="common.status"
            value={translateStatusText(status ?? '')}
            color={translateStatusColor(status ?? '')}
          />
        </View>
      ))}
    </>
  );
}

interface FactProps {
  /**
   * A translation key; `Fact` does the translating.
   */
  title: string;
  value?: string | null;
  isHalf?: boolean;
  /**
   * Given for the status alone. Without it the value keeps the colour of `factStyles.value`.
   */
  color?: string;
}

/**
 * Null and undefined become '', so the box gets a string in each case.
 */
const Fact = ({ title, value, isHalf, color }: FactProps) => (
  <InfoBox
    style={isHalf ? styles.half : styles.whole}
    title={t(title)}
    desc={value ?? ''}
    headerStyle={factStyles.label}
    descStyle={[factStyles.value, color ? { color } : undefined]}
  />
);

const { neutral } = baseStylesV2.baseColor;

/**
 * In a signee's box the role and the name fill the first row at 50% each, and the status at 100%
 * wraps onto the next.
 */
const styles = StyleSheet.create({
  text: { ...baseStylesV2.font.h7, lineHeight: 22, color: neutral.darkestGrey },
  bold: { fontFamily: baseStyles.latoBold },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 14,
    padding: 16,
    borderRadius: 8,
    backgroundColor: '#FAF7F3',
  },
  half: { width: '50%', paddingRight: 8 },
  whole: { width: '100%' },
});
