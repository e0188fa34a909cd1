/*
 * Asks whether the CDA belongs to the child or to a sibling, and holds no state of its own:
 * page.question decides whether the card is visible, the radio buttons write through setSibling,
 * and the two card buttons confirm or cancel through the page. The child's button compares
 * isSibling strictly with false, because undefined means that nothing is chosen yet and must leave
 * both buttons unchecked.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { RadioButton } from '../../../kit/base/RadioButton';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { StyledTextV2 } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';
import type { GiroPage } from './useGiroSetup';

/** Whose CDA shall pay. Only an answer closes it. */
export const OwnerDialog = ({ page }: { page: GiroPage }) => (
  <ModalCard
    modalVisible={!!page.question}
    title={t('giro.cdaGiroSetup')}
    handleModal={() => {}}
    hasBorderRadius
    confirmButton={t('common.confirm')}
    primaryClick={page.answerQuestion}
    cancelButton={t('common.cancel')}
    cancelButtonColor={SharedConfig.Colors.primaryColor}
    secondaryClick={page.cancelQuestion}
  >
    <StyledTextV2 h7 style={styles.text}>
      {t('giro.cdaBelongTo')}
    </StyledTextV2>
    <View role="radiogroup" aria-label={t('giro.cdaBelongTo')} style={styles.row}>
      <RadioButton
        label={page.childName}
        isChecked={page.question?.isSibling === false}
        onChecked={() => page.setSibling(false)}
        style={styles.child}
      />
      <RadioButton
        label="Sibling"
        isChecked={page.question?.isSibling}
        onChecked={() => page.setSibling(true)}
        style={styles.sibling}
      />
    </View>
  </ModalCard>
);

/**
 * The two buttons share the row's full width, 60 to 40, so widening one means narrowing the other.
 */
const styles = StyleSheet.create({
  text: { marginVertical: 16 },
  row: { flexDirection: 'row', marginBottom: 16 },
  child: { width: '60%' },
  sibling: { width: '40%' },
});
