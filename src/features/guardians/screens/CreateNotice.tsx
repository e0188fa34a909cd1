/*
 * Shows a Question with a guideline and two bullets. Confirming calls onUnderstood, while onClose
 * and onBeside are passed on as they come.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { StyledTextV2 } from '../../../kit/StyledText';
import { Bullets } from './Bullets';
import { Question } from './Question';

interface CreateNoticeProps {
  modalTitle: string;
  onUnderstood: () => void;
  onClose: () => void;
  /**
   * Optional: if the caller leaves it out, the spread gives Question no such prop.
   */
  onBeside?: () => void;
}

/** What a guardian has to do before she can fetch a child. */
export const CreateNotice = ({ modalTitle, onUnderstood, ...close }: CreateNoticeProps) => (
  <Question title={modalTitle} confirm={t('common.iUnderstand')} primaryClick={onUnderstood} {...close}>
    <View style={styles.body}>
      <StyledTextV2 h8>{t('guardian.createNoticeGuideLine')}</StyledTextV2>
      <Bullets texts={[t('guardian.guardianEnsureStep1'), t('guardian.guardianEnsureStep2')]} />
    </View>
  </Question>
);

const styles = StyleSheet.create({ body: { gap: 8, marginVertical: 15 } });
