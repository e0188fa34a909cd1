/*
 * Tells by the query, as in `?gallery`, whether the gallery is wanted; its code loads when first
 * drawn.
 */
import { lazy, Suspense } from 'react';
import { loadFonts } from '../kit/fonts';

export const isGallery = new URLSearchParams(window.location.search).has('gallery');
if (isGallery) loadFonts();

const Gallery = lazy(async () => ({ default: (await import('../kit/Gallery')).Gallery }));

export const GalleryPage = () => (
  <Suspense>
    <Gallery />
  </Suspense>
);
