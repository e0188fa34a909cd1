import { useSyncExternalStore } from 'react';
import { onReturn } from '../platform/returns';
import { DATE_FORMAT_IS } from './constants/app';
import { now, type Dayjs } from './dates';

const MINUTE = 60_000;

const listeners = new Set<() => void>();
let stop = () => {};

/** Speaks at the turn of each minute, and at a return: a phone stops the timers of an app that is away. */
function start() {
  let timer: ReturnType<typeof setTimeout>;
  const speak = () => {
    clearTimeout(timer);
    timer = setTimeout(speak, MINUTE - (now().valueOf() % MINUTE));
    listeners.forEach(hear => hear());
  };
  const forget = onReturn(speak);
  speak();
  return () => {
    clearTimeout(timer);
    forget();
  };
}

function listen(hear: () => void) {
  if (!listeners.size) stop = start();
  listeners.add(hear);
  return () => {
    listeners.delete(hear);
    if (!listeners.size) stop();
  };
}

const today = () => now().format(DATE_FORMAT_IS);
const minute = () => Math.floor(now().valueOf() / MINUTE);

/** Which day it is, as "YYYY-MM-DD". Whoever asks is drawn anew at midnight, and at a return on another day. */
export const useToday = (): string => useSyncExternalStore(listen, today);

/** The time, for ages such as "10m". Whoever asks is drawn anew with each minute. */
export function useNow(): Dayjs {
  useSyncExternalStore(listen, minute);
  return now();
}
