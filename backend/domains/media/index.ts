/*
 * Serves stored files over HTTP and hands out presigned addresses for them. Each route cuts the
 * storage key out of its address with keyIn, makes the checks it has, and passes the key to serve,
 * which asks fileFor for the content and answers with the whole or a range. Uploads go into
 * data.files, where fileFor finds them on the next request.
 */
import type { Context } from 'hono';
import { isSigned, presignedURL } from '../../core/presign';
import type { Caller, Domain } from '../../core/types';
import { fileFor } from './files';

/** The storage key in an address: all that follows so many parts of the path. */
const keyIn = (path: string, parts: number) =>
  decodeURIComponent(
    path
      .split('/')
      .slice(parts + 1)
      .join('/'),
  ).replace(/^\/+/, '');

function serve(c: Context, key: string) {
  const file = fileFor(c.get('caller').data, key);
  if (!file) return c.text('NoSuchKey', 404);
  const { content, type } = file;
  const headers = { 'content-type': type, 'accept-ranges': 'bytes', 'cache-control': 'max-age=3600' };
  // Phones play a video only from a server that sends it in pieces.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
  // A missing range, one of another form such as "bytes=-500", or one that starts past the end
  // gets the whole file with 200.
  if (!from || Number(from) >= content.length) return c.body(new Uint8Array(content), 200, headers);
  // The end of a range is included: "bytes=0-1" means two bytes, so subarray gets end + 1. An end
  // past the file is drawn back to its last byte.
  const end = Math.min(to ? Number(to) : Infinity, content.length - 1);
  return c.body(new Uint8Array(content.subarray(Number(from), end + 1)), 206, {
    ...headers,
    'content-range': `bytes ${from}-${end}/${content.length}`,
  });
}

const domain: Domain = {
  typeDefs: 'type Query { s3PathToPresignedURLS(urls: [String!]!): [String!] }',
  resolvers: {
    Query: {
      s3PathToPresignedURLS: (_: unknown, { urls }: { urls: string[] }, { origin }: Caller) =>
        urls.map(key => presignedURL(origin, key)),
    },
  },
  routes(app) {
    app.get('/media/*', c => serve(c, keyIn(c.req.path, 1)));
    app.get('/cdn/*', c => serve(c, keyIn(c.req.path, 1)));

    app.get('/bucket/*', c => {
      const key = keyIn(c.req.path, 1);
      const query = c.req.query();
      if (query['X-Amz-Signature'] && !isSigned('GET', key, query)) return c.text('Request has expired', 403);
      return serve(c, key);
    });
    app.put('/bucket/*', async c => {
      const key = keyIn(c.req.path, 1);
      // The signature must be made for PUT and this key; one made for reading doesn't open an
      // upload.
      if (!isSigned('PUT', key, c.req.query())) return c.text('AccessDenied', 403);
      const content = Buffer.from(await c.req.arrayBuffer());
      const type = c.req.header('content-type') ?? 'application/octet-stream';
      // Kept as base64 text, which fileFor decodes; a second upload under the same key replaces
      // the first.
      c.get('caller').data.files[key] = { type, base64: content.toString('base64') };
      return c.body(null, 200);
    });

    // Four parts are skipped here: api, display, mode and size. The last two don't affect the
    // picture.
    app.get('/api/display/:mode/:size/*', c =>
      c.get('caller').me ? serve(c, keyIn(c.req.path, 4)) : c.text('unauthorized', 401),
    );
    app.get('/image-service/resize', c => {
      // The query holds a size and then a whole presigned address, as in "540x0/http…". The size
      // is dropped, and the signature is checked against the inner address.
      const address = (c.req.query('key') ?? '').replace(/^\d+x\d+\//, '');
      if (!URL.canParse(address)) return c.text('Bad key', 400);
      const { pathname, searchParams } = new URL(address);
      const key = keyIn(pathname, 1);
      if (!isSigned('GET', key, Object.fromEntries(searchParams))) return c.text('Request has expired', 403);
      return serve(c, key);
    });
  },
  seed(data) {
    // Uploads, by storage key.
    data.files = {};
  },
};
export default domain;
