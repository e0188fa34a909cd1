import { Config } from '../core/config';
import { bearer, ExtraHeaderStore } from '../core/graphql';
import { isSuccess, refusedWith, send } from '../core/http';
import { watchSession } from '../core/session';
import { getAuthToken } from '../core/storage';
import type { HandledResponse } from '../core/types';

/** What became of a request, by the body of its reply. */
export function handleResponse({ data: body }: { data: any }): HandledResponse {
  const failed = (error: unknown) => ({ success: false, data: null, error });
  if (body?.errors?.length) return failed(body.errors);
  if (typeof body?.data !== 'object' || !body.data) return failed(['Something went wrong']);
  return body.data.error ? failed(body.data.error) : { success: true, data: body.data, error: null };
}

/**
 * Sends one GraphQL request and resolves to its outcome, whatever becomes of it. Values go into `variables`, never
 * into the text of the query.
 */
export async function ktRequest({
  url = Config.API_URL,
  method = 'GET',
  data,
}: {
  url?: string;
  method?: string;
  data?: { query: string; variables?: Record<string, unknown> };
}): Promise<HandledResponse> {
  try {
    const stopIfOver = watchSession();
    const headers = { ...ExtraHeaderStore.getAdditionalHeaders(), ...bearer(await getAuthToken()) };
    stopIfOver();
    const posted = { 'content-type': 'application/json' };
    const reply = await send(
      method === 'POST'
        ? { url, method, headers: { ...headers, ...posted }, body: JSON.stringify(data), timeout: 10000 }
        : { url, method, headers },
    );
    stopIfOver();
    if (!isSuccess(reply)) throw new Error(refusedWith(reply.status));
    return handleResponse(reply);
  } catch (e) {
    return handleResponse({ data: { errors: [(e as Error).message] } });
  }
}
