import { createContext, useEffect, useReducer, useRef, useState, type RefObject } from 'react';
import type { ScrollView, View } from 'react-native';

type Messages = Set<RefObject<View | null>>;

/** The messages that a form shows, wherever in it they stand. */
export const FormMessages = createContext<Messages | undefined>(undefined);

/** How often a form was refused, and what to call when it is: `[refusals, refuse]`. `CustomKeyboard` wants the first. */
export const useRefusals = () => useReducer((count: number) => count + 1, 0);

/** Room for the field that the message belongs to. */
const ABOVE = 120;

const topOf = (message: View | null, content: View) =>
  new Promise<number>(resolve => {
    if (message)
      message.measureLayout(
        content,
        (_, top) => resolve(top),
        () => resolve(Infinity),
      );
    else resolve(Infinity);
  });

/** Scrolls to the first message whenever the form was refused once more. */
export function useFirstMessage(refusals = 0) {
  const scroller = useRef<ScrollView>(null);
  const [messages] = useState<Messages>(() => new Set());

  useEffect(() => {
    if (!refusals) return;
    // React Native's types don't know the one reference to the content that phones can measure by.
    const page = scroller.current as (ScrollView & { getInnerViewRef(): View | null }) | null;
    const content = page?.getInnerViewRef();
    if (!content) return;
    void Promise.all([...messages].map(({ current }) => topOf(current, content))).then(tops => {
      const first = Math.min(...tops);
      if (first < Infinity) page?.scrollTo({ y: Math.max(0, first - ABOVE) });
    });
  }, [refusals, messages]);

  return { scroller, messages };
}
