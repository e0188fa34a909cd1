/*
 * Checks which source CachedImage hands to the image element as tokens, failures and addresses
 * change. Nothing is really loaded: each test renders, fires an error by hand where it needs one,
 * and reads the element's props again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Config } from '../../core/config';
import { CachedImage } from './CachedImage';
import { retryPictures } from './retryPictures';

// A plain host element keeps the props as they were given, so they can be read and its error event
// fired.
jest.mock('expo-image', () => ({ Image: 'Image' }));

/**
 * Looked up anew on each call, since a rerender or a new key may replace the element.
 */
const picture = () => screen.root.findByType('Image' as any);
/**
 * The authToken prop is present even when undefined, which is what makes a protected picture wait.
 */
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

test('a picture that is signed anew stays as it is, and one that failed is asked for by its new address', () => {
  const signed = (date: string) => `https://s3/a.jpg?X-Amz-Date=${date}&X-Amz-Signature=s`;
  const resized = (date: string) =>
    `${Config.IMAGE_SERVICE_MS_URL}/resize?key=540x0/${encodeURIComponent(signed(date))}`;
  for (const address of [signed, resized]) {
    const shown = (date: string) => <CachedImage source={address(date)} style={{}} />;
    render(shown('1'));
    const first = picture().props.source;
    screen.rerender(shown('2'));
    expect(picture().props.source).toBe(first);
    fireEvent(picture(), 'error');
    expect(picture().props.source).toMatchObject({ uri: address('2'), cacheKey: first.cacheKey });
    expect(first.cacheKey).not.toMatch(/X-Amz/);
  }
});
