/**
 * In milliseconds, without a word of bytes that come or go. A phone calls sent what it still holds back for a slow
 * network, which is the whole of a photo.
 */
const SILENCE = { coming: 30_000, going: 60_000 };

/** Waits for a transfer for as long as bytes flow; one that has fallen silent is stopped, which makes it fail. */
export async function whileAlive<Answer>(
  bytes: keyof typeof SILENCE,
  begin: (alive: () => void) => { answer: Promise<Answer>; stop: () => void },
): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const alive = () => {
    clearTimeout(timer);
    timer = setTimeout(() => stop(), SILENCE[bytes]);
  };
  const { answer, stop } = begin(alive);
  alive();
  return answer.finally(() => clearTimeout(timer));
}

/** A page for people is no answer of the school's: Wi-Fi that wants a sign-in puts one in its place, and so do proxies. */
export const isPage = (type = '', text = ''): boolean =>
  /html/i.test(type) || /^\s*<(!doctype|html)/i.test(text);
