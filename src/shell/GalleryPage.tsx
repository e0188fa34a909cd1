/** The kit's gallery is a page for browsers; no app for phones carries it. */
export const isGallery = false;
export const GalleryPage = () => null;
