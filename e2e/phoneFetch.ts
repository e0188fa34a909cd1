import { request } from 'node:http';

/** A phone's own `fetch` is part of its system; this one speaks for it. */
export const phoneFetch = (url: string, { method = 'GET', headers = {}, body }: any = {}) =>
  new Promise((resolve, reject) => {
    const sent = request(url, { method, headers }, reply => {
      let text = '';
      reply.setEncoding('utf8').on('data', chunk => (text += chunk));
      reply.on('end', () =>
        resolve({
          status: reply.statusCode,
          ok: reply.statusCode === 200,
          headers: new Map(Object.entries(reply.headers)),
          text: async () => text,
          json: async () => JSON.parse(text),
        }),
      );
    });
    sent.on('error', reject).end(body);
  });
