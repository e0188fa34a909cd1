/*
 * Shows either the children to choose from or one survey form in a web view. An empty form address
 * means the list, which gets the remaining props unchanged; any other address is opened.
 */
import { CustomWebView } from '../../../kit/browser/CustomWebView';
import { baseStylesV2 } from '../../../kit/theme';
import { ShowChildPSS, type ShowChildPSSProps } from './ShowChildPSS';

interface SurveyPagesProps extends ShowChildPSSProps {
  /** The form that is open; without one, the children to choose from. */
  form: string;
  closeForm: () => void;
}

export default function SurveyPages({ form, closeForm, ...list }: SurveyPagesProps) {
  if (!form) return <ShowChildPSS {...list} />;
  return (
    <CustomWebView
      url={form}
      closeWebView={closeForm}
      hideWebViewUrl
      useNavigationStateChange={false}
      iconColor={baseStylesV2.baseColor.neutral.grey}
    />
  );
}
