/*
 * Shows one guest of a reply as name, mobile number and relation, each marked when it fails its
 * check. It keeps no state: values come in with `guest`, changes leave through `onChange`, and the
 * errors are worked out anew on each render, so they follow the typing.
 */
import { StyleSheet, View } from 'react-native';
import type { ConfigCode } from '../../../core/types';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { guestErrors, type GuestCard } from '../replyDraft';

interface Props {
  title: string;
  guest: GuestCard;
  relations: ConfigCode[];
  isEditing: boolean;
  /**
   * Receives just the field that changed, as in `{ name: 'Ann' }`, which the caller has to merge
   * into its card.
   */
  onChange: (change: Partial<Pick<GuestCard, 'name' | 'mobilePhone' | 'fkRelation'>>) => void;
  onRemove: () => void;
}

/** One guest. Only a new one can be filled in; one that was saved can be taken off. */
export function GuestForm({ title, guest, relations, isEditing, onChange, onRemove }: Props) {
  // A card without an `id` has not been saved. This flag opens the fields, the dropdown and the
  // checks together, whereas the remove button goes by `isEditing` alone.
  const isNew = isEditing && !guest.id;
  // A saved guest is not checked, since its values can't be corrected here. The messages are
  // translation keys and pass through `t` before they are shown. A wrong relation has no message,
  // only a red underline.
  const errors = isNew ? guestErrors(guest, relations) : undefined;
  // Without a message this is undefined, and spreading undefined adds no property, so the field
  // keeps its usual colour.
  const colour = (message?: string) => (message ? { baseColor: status.error } : undefined);
  // The dropdown gets the description as `name`. The `ID` stays as it is, because it is what
  // `fkRelation` stores and what the selected option is found by; an unmatched one leaves nothing
  // selected.
  const options = relations.map(({ ID, description }) => ({ ID, name: description }));
  return (
    <View role="group" aria-label={title}>
      <View style={styles.head}>
        <StyledText h4 style={{ color: SharedConfig.Colors.primaryColor }}>
          {title}
        </StyledText>
        {isEditing && (
          <Touch label={`Remove ${title}`} onPress={onRemove}>
            <Icon set="material" name="clear" size={24} color={neutral.grey} />
          </Touch>
        )}
      </View>
      <TextField
        label={t('common.name')}
        value={guest.name}
        editable={isNew}
        onChangeText={name => onChange({ name })}
        {...colour(errors?.name)}
      />
      {!!errors?.name && <FormErrorMessageLabel field={t('common.name')} errorMessage={t(errors.name)} />}
      <TextField
        label={t('accountAndSettings.mobileNumber')}
        value={guest.mobilePhone}
        editable={isNew}
        keyboardType="phone-pad"
        onChangeText={mobilePhone => onChange({ mobilePhone })}
        {...colour(errors?.mobilePhone)}
      />
      {!!errors?.mobilePhone && (
        <FormErrorMessageLabel
          field={t('accountAndSettings.mobileNumber')}
          errorMessage={t(errors.mobilePhone)}
        />
      )}
      <View style={styles.relation}>
        <OVDropdown
          placeholder={t('common.relationshipToChild')}
          options={options}
          selectedOption={options.find(({ ID }) => ID === guest.fkRelation)}
          disabled={!isNew}
          handleChange={({ ID }) => onChange({ fkRelation: ID })}
          touchableContainerStyle={[
            styles.picker,
            { borderBottomColor: errors?.fkRelation ? status.error : neutral.grey },
          ]}
        />
      </View>
    </View>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  relation: { marginTop: 16 },
  picker: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
});
