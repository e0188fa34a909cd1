import { useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { Heard } from '../base/Heard';
import { useSpoken } from '../base/spoken';
import { StyledTextV2 } from '../StyledText';
import { FormMessages } from './useFirstMessage';

interface FormErrorMessageLabelProps {
  errorMessage: string;
  /** The field's name, where the message doesn't say whose it is. */
  field?: string;
}

/** What is wrong with a field. A refused form scrolls to the first of them. */
export function FormErrorMessageLabel({ errorMessage, field }: FormErrorMessageLabelProps) {
  const messages = useContext(FormMessages);
  const place = useRef<View>(null);
  useSpoken(field ? `${field}: ${errorMessage}` : errorMessage);
  useEffect(() => {
    messages?.add(place);
    return () => void messages?.delete(place);
  }, [messages]);
  return (
    <View ref={place} role="alert" accessible>
      {!!field && <Heard>{`${field}: `}</Heard>}
      <StyledTextV2 h8 style={{ color: 'red' }}>
        {errorMessage}
      </StyledTextV2>
    </View>
  );
}
