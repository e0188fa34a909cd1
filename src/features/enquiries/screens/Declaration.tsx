/*
 * Draws a checkbox bound to the enquiry's `acknowledgement`, and shows `problem` while the box is
 * unticked, though not before the field has been touched.
 */
import { View } from 'react-native';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { SharedConfig } from '../../../kit/theme';
import type { Enquiry } from '../useEnquiry';

interface Props {
  text: string;
  problem: string;
  /**
   * Asks for no more than the one field and its helpers, so forms with otherwise different values
   * can share this component.
   */
  enquiry: Pick<Enquiry<{ acknowledgement: boolean }>, 'values' | 'set' | 'isTouched'>;
}

/** What the parent has to tick before the form can go. */
export function Declaration({ text, problem, enquiry: { values, set, isTouched } }: Props) {
  const isTicked = values.acknowledgement;
  return (
    <View>
      <Checkbox
        isChecked={isTicked}
        label={text}
        iconColor={SharedConfig.Colors.primaryTextColor}
        onChecked={() => set('acknowledgement', !isTicked)}
      />
      {!isTicked && isTouched('acknowledgement') && <FormErrorMessageLabel errorMessage={problem} />}
    </View>
  );
}
