export interface HttpRequest {
  url: string;
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  /** In milliseconds; without it the request takes as long as it takes. */
  timeout?: number;
}

export interface HttpReply<D = any> {
  status: number;
  headers: Record<string, string>;
  /** The JSON value of the body, or its text when it is no JSON. */
  data: D;
}

// The texts shown to parents are looked up by these words.
export const NO_ANSWER = 'Network error: Network request failed';
export const UNREADABLE_REPLY = 'Network error: Unexpected end of JSON input';
export const refusedWith = (status: number) =>
  `Network error: Response not successful: Received status code ${status}`;

export const isSuccess = ({ status }: HttpReply) => status >= 200 && status < 300;

/**
 * Whether a failed request may have been carried out all the same: no answer came, none that can be read, or one that
 * speaks of trouble behind the door.
 */
export const isUnclear = (status = 0) => status < 300 || status >= 500;

/** Sends one request. Any status is an answer; only a request that gets none within its time is raised. */
export async function send({ url, timeout, ...init }: HttpRequest): Promise<HttpReply> {
  const controller = new AbortController();
  const timer = timeout ? setTimeout(() => controller.abort(), timeout) : undefined;
  try {
    const reply = await fetch(url, { ...init, signal: controller.signal });
    const headers: Record<string, string> = {};
    reply.headers.forEach((value, name) => (headers[name] = value));
    return { status: reply.status, headers, data: parse(await reply.text()) };
  } catch {
    throw new Error(NO_ANSWER);
  } finally {
    clearTimeout(timer);
  }
}

function parse(text: string): unknown {
  try {
    return withoutNulls(JSON.parse(text));
  } catch {
    return text;
  }
}

/**
 * The backend answers null for what isn't there; default values and optional members only know of what is left out.
 * A list of records loses its empty places. One of plain values keeps them: it may answer a list of questions.
 */
function withoutNulls(value: any): unknown {
  if (Array.isArray(value)) {
    const isOfRecords = value.some(entry => entry && typeof entry === 'object');
    return (isOfRecords ? value.filter(entry => entry !== null) : value).map(withoutNulls);
  }
  if (typeof value !== 'object' || value === null) return value;
  for (const [name, member] of Object.entries(value)) {
    if (member === null) delete value[name];
    else if (typeof member === 'object') value[name] = withoutNulls(member);
  }
  return value;
}
