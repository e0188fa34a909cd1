import { t } from '../../../i18n/t';
import { ModalCard, type ModalCardProps } from '../../../kit/notices/ModalCard';
import { SharedConfig } from '../../../kit/theme';

interface QuestionProps extends Pick<
  ModalCardProps,
  'title' | 'desc' | 'children' | 'primaryClick' | 'hasPrimaryClickValidation'
> {
  isOpen?: boolean;
  confirm: string;
  /** Runs for "Cancel" and after the answer. */
  onClose: () => void;
  /** For a tap beside the card, which otherwise changes nothing. */
  onBeside?: () => void;
}

/** A card over the dimmed page that wants one of two answers. */
export const Question = ({ isOpen = true, confirm, onClose, onBeside, ...card }: QuestionProps) => (
  <ModalCard
    modalVisible={isOpen}
    modalBackground
    hasBorderRadius
    isNotHidden
    confirmButton={confirm}
    cancelButton={t('common.cancel')}
    cancelTextStyle={{ color: SharedConfig.Colors.primaryTextColor }}
    handleModal={isBeside => (isBeside ? onBeside?.() : onClose())}
    {...card}
  />
);
