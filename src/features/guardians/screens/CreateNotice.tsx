import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { StyledTextV2 } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';
import { Bullets } from './Bullets';

interface CreateNoticeProps {
  modalTitle: string;
  /** Told true when the parent tapped beside the notice. */
  handleCreateNoticeModal: (isOutside: boolean) => void;
  handlePrimaryClick: () => void;
}

/** What a guardian has to do before she can fetch a child. */
export const CreateNotice = ({ modalTitle, ...props }: CreateNoticeProps) => (
  <ModalCard
    modalVisible
    modalBackground
    hasBorderRadius
    isNotHidden
    title={modalTitle}
    confirmButton={t('common.iUnderstand')}
    cancelButton={t('common.cancel')}
    cancelTextStyle={{ color: SharedConfig.Colors.primaryTextColor }}
    primaryClick={props.handlePrimaryClick}
    handleModal={props.handleCreateNoticeModal}
  >
    <View style={styles.body}>
      <StyledTextV2 h8>{t('guardian.createNoticeGuideLine')}</StyledTextV2>
      <Bullets texts={[t('guardian.guardianEnsureStep1'), t('guardian.guardianEnsureStep2')]} />
    </View>
  </ModalCard>
);

const styles = StyleSheet.create({ body: { gap: 8, marginVertical: 15 } });
