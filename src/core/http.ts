import { AppConstants } from './constants/app';
import { hearTime } from './dates';
import { isPage } from '../platform/answers';

export interface HttpRequest {
  url: string;
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  /** In milliseconds; without it the request takes as long as it takes. */
  timeout?: number;
  /** Names of members, at any depth of the reply, whose null says something else than their absence. */
  nulls?: string[];
}

export interface HttpReply<D = any> {
  status: number;
  headers: Record<string, string>;
  /** The JSON value of the body, or its text when it is no JSON. */
  data: D;
  /** The body is a text. */
  isText?: true;
}

// The texts shown to parents are looked up by these words.
export const NO_ANSWER = 'Network error: Network request failed';
export const UNREADABLE_REPLY = 'Network error: Unexpected end of JSON input';
export const refusedWith = (status: number) =>
  `Network error: Response not successful: Received status code ${status}`;

/** The backend is away, and whatever stands before it says so. */
export const isDown = (status?: number) =>
  status === AppConstants.SERVER_ERROR_STATUS_CODE || status === AppConstants.SERVICE_UNAVAILABLE_STATUS_CODE;

export const isSuccess = ({ status }: HttpReply) => status >= 200 && status < 300;

/**
 * Whether a failed request may have been carried out all the same: no answer came, none that can be read, or one that
 * speaks of trouble behind the door.
 */
export const isUnclear = (status = 0) => status < 300 || status >= 500;

/**
 * Sends one request. Any status is an answer; a request that gets none within its time is raised, and so is one that
 * gets a page.
 */
export async function send({ url, timeout, nulls, ...init }: HttpRequest): Promise<HttpReply> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Not every phone ends a request, or the reading of its reply, because it is told to.
  const isLate = new Promise<never>((_, reject) => {
    if (timeout !== undefined) timer = setTimeout(reject, timeout);
  });
  const answer = async () => {
    const asked = Date.now();
    const reply = await fetch(url, { ...init, signal: controller.signal });
    const answered = Date.now();
    const headers: Record<string, string> = {};
    reply.headers.forEach((value, name) => (headers[name] = value));
    const body = parse(await reply.text(), nulls);
    if (body.isText && isPage(headers['content-type'], body.data) && !isDown(reply.status))
      throw new Error(NO_ANSWER);
    // What was only asked for may have been kept on the way.
    if (init.method === 'POST' && !body.isText) hearTime(headers.date, asked, answered);
    return { status: reply.status, headers, ...body };
  };
  try {
    return await Promise.race([answer(), isLate]);
  } catch {
    controller.abort();
    throw new Error(NO_ANSWER);
  } finally {
    clearTimeout(timer);
  }
}

function parse(text: string, nulls?: string[]): Pick<HttpReply, 'data' | 'isText'> {
  try {
    return { data: withoutNulls(JSON.parse(text), nulls) };
  } catch {
    // Some phones hand over what has come until a connection broke.
    if (/^\s*[[{]/.test(text)) throw new Error(NO_ANSWER);
    return { data: text, ...(text.trim() && { isText: true }) };
  }
}

/**
 * The backend answers null for what isn't there; default values and optional members only know of what is left out.
 * A list of records loses its empty places. One of plain values keeps them: it may answer a list of questions.
 */
function withoutNulls(value: any, kept: string[] = []): unknown {
  if (Array.isArray(value)) {
    const isOfValues = value.some(entry => entry !== null && typeof entry !== 'object');
    return (isOfValues ? value : value.filter(entry => entry !== null)).map(entry =>
      withoutNulls(entry, kept),
    );
  }
  if (typeof value !== 'object' || value === null) return value;
  for (const [name, member] of Object.entries(value)) {
    if (member !== null) value[name] = withoutNulls(member, kept);
    else if (!kept.includes(name)) delete value[name];
  }
  return value;
}
