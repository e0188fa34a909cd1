import type { LocalNotification } from './pushTypes';

type Listener = (data: any) => void;
const listeners = new Set<Listener>();
const strips = new Map<string, HTMLElement>();
/** A phone keeps it in the tray; here it would only lie on the page. */
const SHOWN_FOR = 10_000;

const tray = () => {
  const known = document.getElementById('notifications');
  if (known) return known;
  const made = document.createElement('div');
  made.id = 'notifications';
  made.setAttribute('role', 'status');
  made.style.cssText =
    'position:fixed;z-index:99999;top:8px;left:8px;right:8px;display:grid;gap:8px;pointer-events:none;' +
    'max-width:420px;margin:0 auto';
  document.body.append(made);
  return made;
};

/** Draws a strip at the top of the page, title and text, which can be pressed. */
export async function showNotification({ id, title, body, data }: LocalNotification): Promise<void> {
  const strip = document.createElement('button');
  strip.style.cssText =
    'pointer-events:auto;cursor:pointer;text-align:left;font:15px/1.35 system-ui,sans-serif;color:#1c1c1e;' +
    'background:#fff;border:0;border-radius:14px;padding:12px 16px;box-shadow:0 4px 20px rgba(0,0,0,.25)';
  const heading = document.createElement('strong');
  const text = document.createElement('div');
  heading.textContent = title;
  text.textContent = body;
  text.style.cssText = 'display:-webkit-box;-webkit-box-orient:vertical;-webkit-line-clamp:4;overflow:hidden';
  strip.append(heading, text);
  // One of the same id takes the place of the other, as it does on a phone.
  const key = id || String(Math.random());
  await cancelNotification(key);
  strips.set(key, strip);
  tray().append(strip);
  const timer = setTimeout(() => void cancelNotification(key), SHOWN_FOR);
  strip.onclick = () => {
    clearTimeout(timer);
    void cancelNotification(key);
    listeners.forEach(listener => listener(data));
  };
}

export function onNotificationPress(press: Listener): () => void {
  listeners.add(press);
  return () => void listeners.delete(press);
}

/** A page never starts from one: they go with it. */
export const getStartNotification = async (): Promise<{ id: string; data: any } | null> => null;

export const clearNotifications = async (): Promise<void> =>
  void (await Promise.all([...strips.keys()].map(cancelNotification)));

export async function cancelNotification(id: string): Promise<void> {
  strips.get(id)?.remove();
  strips.delete(id);
}
