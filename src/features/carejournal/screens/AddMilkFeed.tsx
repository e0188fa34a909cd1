/*
 * Draws the milk form from page.form and reports the chosen type and the typed amount to
 * page.change, one field at a time. The page owns the values, the lock and the remark limit.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { TextField } from '../../../kit/forms/TextField';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { Choice, type FormProps, Halves, Label, RemarkField, TimeField, Title } from './fields';

/**
 * The amount stays text without its unit: 'ml' is drawn beside the input, and the confirmation
 * adds its own. The numeric keyboard doesn't keep out pasted letters or a decimal point, so
 * isMilkAmountValid still has to judge the text. TextField gets an empty label because the visible
 * one is drawn separately and can turn pale; aria-label still names the field for screen readers.
 */
export const AddMilkFeed = ({ page }: FormProps) => (
  <>
    <Title>{t('careJournal.addMilkFeed')}</Title>
    <TimeField page={page} label={t('careJournal.feedTime')} />
    <Halves>
      <Choice
        label={t('careJournal.milkType')}
        options={page.milkTypesData}
        selected={page.form.milkType}
        isLocked={page.isLocked}
        onChange={milkType => page.change({ milkType })}
      />
      <View style={styles.half}>
        <Label label={t('careJournal.milkAmount')} isPale={page.isLocked} />
        <TextField
          label=""
          aria-label={t('careJournal.milkAmount')}
          labelHeight={0}
          placeholder="Input"
          placeholderTextColor={baseColor.neutral.grey}
          keyboardType="numeric"
          editable={!page.isLocked}
          value={page.form.milkAmount}
          onChangeText={milkAmount => page.change({ milkAmount })}
          style={[styles.amount, page.isLocked && styles.locked]}
          renderRightAccessory={() => (
            <StyledText style={[styles.unit, page.isLocked && styles.pale]}>
              {t('careJournal.mlText', { defaultValue: 'ml' })}
            </StyledText>
          )}
        />
      </View>
    </Halves>
    <RemarkField page={page} limit={page.remarkCharacterCount} />
  </>
);

const { font, baseColor, fontSize } = baseStylesV2;

const styles = StyleSheet.create({
  half: { flex: 1 },
  amount: { fontSize: fontSize.size14, minHeight: 36 },
  unit: { ...font.h8, color: baseColor.neutral.darkGrey },
  locked: { color: baseColor.neutral.darkGrey },
  pale: { color: baseColor.neutral.lightGrey },
});
