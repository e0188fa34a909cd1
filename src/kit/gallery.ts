import type { ComponentType } from 'react';

/** `X.gallery.tsx` beside each widget: the widget in its states, for people to see and tests to press. */
export interface GalleryEntry {
  name: string;
  States: ComponentType<{ log: (event: string, value?: unknown) => void }>;
}
