import type { StyleProp, TextStyle } from 'react-native';
import { late } from '../base/late';

export interface HtmlTextProps {
  html: string;
  onLinkPress?: (address: string) => void;
  textStyle?: StyleProp<TextStyle>;
  linkColor?: string;
  /** Between paragraphs; they run together without it. */
  paragraphGap?: number;
}

// What reads HTML is large, and loads with the first text that needs it.
const load = () => import('./HtmlBody');

/** An HTML fragment as native text, tables and pictures. */
export const HtmlText = late<HtmlTextProps>(async () => ({ default: (await load()).HtmlBody }));

/** Only its words, in one line; stands inside a text. */
export const HtmlWords = late<{ html: string }>(async () => ({ default: (await load()).HtmlWords }), {
  failed: () => null,
});

/** Else the first such text pushes down what stands below it, on a slow connection under the parent's finger. */
export const preloadHtml = () => Promise.all([HtmlText.preload(), HtmlWords.preload()]);
