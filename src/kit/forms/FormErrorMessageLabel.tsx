import { useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSpoken } from '../base/spoken';
import { StyledTextV2 } from '../StyledText';
import { FormMessages } from './useFirstMessage';

/** What is wrong with a field. A refused form scrolls to the first of them. */
export function FormErrorMessageLabel({ errorMessage }: { errorMessage: string }) {
  const messages = useContext(FormMessages);
  const place = useRef<View>(null);
  useSpoken(errorMessage);
  useEffect(() => {
    messages?.add(place);
    return () => void messages?.delete(place);
  }, [messages]);
  return (
    <View ref={place} role="alert">
      <StyledTextV2 h8 style={{ color: 'red' }}>
        {errorMessage}
      </StyledTextV2>
    </View>
  );
}
