/*
 * Keeps the state behind a web page with an address field, back and forward steps and a popup
 * menu. A link's text becomes an address through `upgradeURL`, and `showAddress` puts it in the
 * field and, if it is a web address, in the page. The page's own moves come back through
 * `handleNavigation` to the same function. The menu works on the field's address, not the page's.
 */
import { setStringAsync } from 'expo-clipboard';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Linking, type GestureResponderEvent } from 'react-native';
import { pressPlace, type PressPlace } from '../base/pressPlace';
import type { CustomWebViewProps } from './CustomWebView';
import { expandUrl } from './expandUrl';
import type { PageControls, PageState } from './PageView';
import { isWebAddress, upgradeURL } from './webAddress';

const keep = async (address: string) => address;

export function useCustomWebView({
  url,
  useNavigationStateChange = true,
  followRedirects = true,
}: CustomWebViewProps) {
  const page = useRef<PageControls>(null);
  const [shownAddress, setShownAddress] = useState('');
  const [pageAddress, setPageAddress] = useState('');
  const [can, setCan] = useState({ goBack: false, goForward: false });
  const [popupPlace, setPopupPlace] = useState<PressPlace>();

  // Whatever stands in the field, the page stays where it is until that is a web address.
  const openPage = (address: string) => {
    if (isWebAddress(address)) setPageAddress(address);
  };
  const showAddress = (address: string) => {
    setShownAddress(address);
    openPage(address);
  };

  // `showAddress` is new on each render; as an effect event it doesn't make the effect below run
  // again.
  const showFirst = useEffectEvent(showAddress);
  useEffect(() => {
    if (!url) return;
    // A slow answer for an earlier `url`, or one after unmounting, must not replace what shows
    // now.
    let isLatest = true;
    upgradeURL(url, followRedirects ? expandUrl : keep).then(
      address => isLatest && showFirst(address),
      () => {},
    );
    return () => void (isLatest = false);
  }, [url, followRedirects]);

  const handleLoaded = ({ canGoBack, canGoForward }: PageState) =>
    setCan({ goBack: canGoBack, goForward: canGoForward });

  const handleNavigation = (state: PageState) => {
    if (!useNavigationStateChange) return;
    showAddress(state.url);
    handleLoaded(state);
  };

  const closePopup = () => setPopupPlace(undefined);
  const togglePopup = (event: GestureResponderEvent) => {
    const place = pressPlace(event);
    setPopupPlace(shown => (shown ? undefined : place));
  };

  const actionLists = [
    {
      text: 'Open in Browser',
      onClickCB: () => {
        closePopup();
        // The field may hold text that is no web address; then the press only closes the popup.
        if (isWebAddress(shownAddress)) Linking.openURL(shownAddress).catch(() => {});
      },
    },
    {
      text: 'Copy Link',
      onClickCB: () => {
        closePopup();
        setStringAsync(shownAddress).catch(() => {});
      },
    },
  ];

  return {
    page,
    shownAddress,
    pageAddress,
    can,
    popupPlace,
    actionLists,
    showAddress,
    handleNavigation,
    handleLoaded,
    togglePopup,
    closePopup,
  };
}
