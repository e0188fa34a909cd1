/*
 * Reads from the address's query whether the gallery is wanted, and only then asks for its fonts.
 */
import { late } from '../kit/base/late';
import { loadFonts } from '../kit/fonts';

export const isGallery = new URLSearchParams(window.location.search).has('gallery');
if (isGallery) loadFonts();

export const GalleryPage = late(async () => ({ default: (await import('../kit/Gallery')).Gallery }));
