/*
 * Walks one presigned address through the running backend: reading, tampering, uploading, and
 * reading the upload back directly and through the resize route. The order matters, as the first
 * read expects a generated picture and the later ones the uploaded text.
 */
import { presignedURL } from '../../core/presign';
import { testBackend } from '../../testing';

const { ask, signIn, url } = testBackend();

test('a presigned address opens its own file only, and takes an upload only when made for one', async () => {
  await signIn();
  // The umlaut and the space check that the key survives encoding and decoding unchanged.
  const key = 'class/12/ä photo.jpg';
  const [address] = (await ask('query ($k: [String!]!) { s3PathToPresignedURLS(urls: $k) }', { k: [key] }))
    .data.s3PathToPresignedURLS;
  const picture = await fetch(address);
  expect([picture.status, picture.headers.get('content-type')]).toEqual([200, 'image/png']);
  // The signature still belongs to the old key, so the changed one is refused.
  expect((await fetch(address.replace('photo', 'other'))).status).toBe(403);
  expect((await fetch(address, { method: 'PUT', body: 'x' })).status).toBe(403);

  const upload = { method: 'PUT', body: 'mine', headers: { 'content-type': 'text/plain' } };
  expect((await fetch(presignedURL(url(), key, 'PUT'), upload)).status).toBe(200);
  expect(await (await fetch(address)).text()).toBe('mine');
  const resized = `${url()}/image-service/resize?key=540x0/${encodeURIComponent(address)}`;
  expect(await (await fetch(resized)).text()).toBe('mine');
  // A plain fetch carries no sign-in, which this route demands.
  expect((await fetch(`${url()}/api/display/resize/540x0/${encodeURI(key)}`)).status).toBe(401);
});
