import { registerRootComponent } from 'expo';
import { Provider } from 'react-redux';
import { ExtraHeaderStore } from '../core/graphql';
import { Config } from '../core/config';
import { handleSendbirdPN } from '../features/notifications/actions/push';
import { getUserAgent } from '../platform/device';
import { TapGuard } from '../kit/base/TapGuard';
import { handleBackgroundPush } from '../platform/push';
import { store } from '../state/store';
import { App } from './App';
import { GalleryPage, isGallery } from './GalleryPage';
import { registerApp } from './registerApp';

ExtraHeaderStore.setAdditionalHeader('User-Agent', getUserAgent());
ExtraHeaderStore.setAdditionalHeader('X-Source', Config.APP_NAME);
ExtraHeaderStore.setAdditionalHeader('X-App', Config.BUNDLE_ID);
registerApp();
// The phone shows a school's notice by itself, and nothing is opened before the parent taps.
handleBackgroundPush(async message => void (await handleSendbirdPN(message)));

/** The store restores itself meanwhile: the first drawing doesn't wait for it. */
const StoreProviderRoot = () => (
  <Provider store={store as any}>
    <TapGuard>{isGallery ? <GalleryPage /> : <App />}</TapGuard>
  </Provider>
);

registerRootComponent(StoreProviderRoot);
