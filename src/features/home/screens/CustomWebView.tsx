import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../../frame/useParams';
import { CustomWebView as Browser } from '../../../kit/browser/CustomWebView';
import { goBack } from '../../../kit/NavigationUtils';

/** A web page that a link of the app names. Its address line shows what was asked for, wherever the page goes. */
export default function CustomWebView() {
  const navigation = useNavigation();
  const { url } = useParams<'CustomWebView'>();
  return (
    <Browser
      url={url}
      closeWebView={() => goBack(navigation)}
      useNavigationStateChange={false}
      followRedirects={false}
      tellsFailure
    />
  );
}
