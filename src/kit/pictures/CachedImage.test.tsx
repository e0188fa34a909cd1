import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Config } from '../../core/config';
import { CachedImage } from './CachedImage';
import { retryPictures } from './retryPictures';

jest.mock('expo-image', () => ({ Image: 'Image' }));

const picture = () => screen.root.findByType('Image' as any);
const ofParent = (token?: string | null) => (
  <CachedImage
    source={`${Config.API_ENDPOINT}/display/resize/a.jpg`}
    authToken={token}
    style={{}}
    shouldHandleError
    defaultPhotoLocalAsset="broken"
  />
);

test('a protected picture waits for the token; one that failed comes back with a new token or on request', () => {
  render(ofParent());
  expect(picture().props.source).toBeNull();
  const fails = () => fireEvent(picture(), 'error');
  const bearer = () => picture().props.source.headers?.Authorization;

  screen.rerender(ofParent('old'));
  expect(bearer()).toBe('Bearer old');
  fails();
  expect(picture().props.source).toBe('broken');
  screen.rerender(ofParent('new'));
  expect(bearer()).toBe('Bearer new');
  fails();
  act(retryPictures);
  expect(bearer()).toBe('Bearer new');
});
