import { StyledTextV2 } from '../StyledText';

export const FormErrorMessageLabel = ({ errorMessage }: { errorMessage: string }) => (
  <StyledTextV2 h8 style={{ color: 'red' }}>
    {errorMessage}
  </StyledTextV2>
);
