/*
 * Shows `CustomWebView` in the gallery, with a button above it that switches between its two
 * looks: with the address, or as a survey without it and with grey icons. Closing is merely
 * logged, so the page stays where it is.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Config } from '../../core/config';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { baseStyles } from '../theme';
import { CustomWebView } from './CustomWebView';

// By its number: a bare "localhost" is searched for, as any single word.
const page = `${Config.FRESHCHAT_URL.replace('localhost', '127.0.0.1')}?from=a.gallery`;

const States: GalleryEntry['States'] = ({ log }) => {
  // Changes two props of the one view, whose `url` stays the same.
  const [isSurvey, setIsSurvey] = useState(false);
  return (
    <>
      <CommonButton
        type="secondary"
        name={isSurvey ? 'As a link' : 'As a survey'}
        handleClick={() => setIsSurvey(!isSurvey)}
      />
      <View style={{ height: 560, marginHorizontal: -16 }}>
        <CustomWebView
          url={page}
          hideWebViewUrl={isSurvey}
          iconColor={isSurvey ? baseStyles.textGrey66Color : undefined}
          closeWebView={() => log('closeWebView')}
        />
      </View>
    </>
  );
};

export default { name: 'CustomWebView', States } satisfies GalleryEntry;
