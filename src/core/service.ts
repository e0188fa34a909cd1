import { Config } from './config';
import { bearer, refreshToken } from './graphql';
import { isSuccess, isUnclear, refusedWith, send, UNREADABLE_REPLY, type HttpReply } from './http';
import { watchSession } from './session';
import { getAuthToken } from './storage';

interface ServiceConfig {
  method?: string;
  /** Relative to the client's base URL. */
  url?: string;
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
  data?: unknown;
}

interface ServiceOptions {
  baseURL?: string;
  headers?: Record<string, string>;
  timeout?: number;
  /** As in `HttpRequest`. */
  nulls?: string[];
}

/** What a service call raises; `response` is there when the service answered. */
export class ServiceFailure extends Error {
  /** The service may have done what it was asked. */
  isUnclear: boolean;
  constructor(
    message: string,
    /** The request without its bearer token, so that it may be logged. */
    public config: ServiceConfig,
    public response?: HttpReply,
  ) {
    super(message);
    this.isUnclear = isUnclear(response?.status);
  }
}

const JSON_HEADERS = { 'Content-Type': 'application/json', Accept: 'application/json' };

function queryText(params: Record<string, unknown> = {}): string {
  const pairs = Object.entries(params).flatMap(([name, value]) =>
    Array.isArray(value) ? value.map(one => [`${name}[]`, one]) : [[name, value]],
  );
  const given = pairs.filter(([, value]) => value !== undefined && value !== null);
  return given.length
    ? '?' + given.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
    : '';
}

const EXPIRED = 401;

/**
 * A client of one REST service. It sends the bearer token, and a call whose token had expired once more with a new
 * one: the service has done nothing then. No other call is repeated.
 */
export function makeServiceClient(options: ServiceOptions = {}) {
  const {
    baseURL = '',
    headers: common,
    timeout,
    nulls,
  } = { headers: JSON_HEADERS, timeout: 15000, ...options };

  async function call<D>({ method = 'get', url = '', headers, params, data }: ServiceConfig) {
    const config = { method, url, headers: { ...common, ...headers }, params, data };
    const stopIfOver = watchSession();
    const ask = async (token: string | null) => {
      stopIfOver();
      const answer = await send({
        url: baseURL + url + queryText(params),
        method: method.toUpperCase(),
        headers: { ...config.headers, ...bearer(token) },
        body: data === undefined ? undefined : JSON.stringify(data),
        timeout,
        nulls,
      }).catch((e: Error) => new ServiceFailure(e.message, config));
      stopIfOver();
      if (answer instanceof ServiceFailure) throw answer;
      return answer;
    };
    const token = await getAuthToken();
    let reply = await ask(token);
    if (token && reply.status === EXPIRED) {
      await refreshToken(token);
      reply = await ask(await getAuthToken());
    }
    if (!isSuccess(reply)) throw new ServiceFailure(refusedWith(reply.status), config, reply);
    // Some calls are answered without a body, none with a text.
    if (reply.isText) throw new ServiceFailure(UNREADABLE_REPLY, config, reply);
    return reply as HttpReply<D>;
  }

  return {
    get: <D = any>(url: string, params?: Record<string, unknown>) => call<D>({ url, params }),
    post: <D = any>(url: string, data?: unknown) => call<D>({ method: 'post', url, data }),
    put: <D = any>(url: string, data?: unknown) => call<D>({ method: 'put', url, data }),
    delete: <D = any>(url: string, config?: ServiceConfig) => call<D>({ ...config, method: 'delete', url }),
    /** Resolves to the body alone, and raises the body of a refusal. */
    request: <D = any>(config: ServiceConfig): Promise<D> =>
      call<D>(config).then(
        ({ data }) => data,
        failure => {
          throw failure.response?.data ?? failure;
        },
      ),
  };
}

export type ServiceClient = ReturnType<typeof makeServiceClient>;

export const childReqBase = () => makeServiceClient({ baseURL: Config.CHILD_MS_API_URL });
export const userReqBase = () => makeServiceClient({ baseURL: Config.USER_MS_API_URL });

export const CHILD_SERVICE_ENDPOINT = {
  GET_CURRENT_CHILD_LEVEL_BY_CHILD_IDS: '/child-level/get-current-child-level-by-child-ids',
  GET_LEVEL_BY_CHILD_IDS: '/child-level/get-level-by-child-ids',
  GET_CHILD_LEVEL_AT_BY_CHILD_IDS: '/child-level/get-child-level-at-by-child-ids',
  GET_CHILD_CLASS_AT_BY_CHILD_IDS: '/child-class/get-child-class-at-by-child-ids',
  FIND_ALL_CHILDREN_BY_PARENT: '/find-all-children-by-parent',
  GET_CHILD_BY_CHILD_ID_LIST: '/get-by-child-ids',
} as const;

export const USER_SERVICE_ENDPOINT = {
  GET_CHILD_RELATIONS_BY_CHILD_IDS: '/child-relations/get-by-child-ids',
  GET_USER_BY_ID_LIST: '/get-by-ids',
} as const;
