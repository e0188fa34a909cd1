import { useNavigation, useRoute } from '@react-navigation/native';
import { CustomWebView as Browser } from '../../../kit/browser/CustomWebView';
import { goBack } from '../../../kit/NavigationUtils';

/** A web page that a link of the app names. Its address line shows what was asked for, wherever the page goes. */
export default function CustomWebView() {
  const navigation = useNavigation<any>();
  const { url } = (useRoute().params ?? {}) as { url?: string };
  return (
    <Browser
      url={url}
      closeWebView={() => goBack(navigation)}
      useNavigationStateChange={false}
      followRedirects={false}
    />
  );
}
