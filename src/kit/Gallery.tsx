/** A browser shows the kit at `/?gallery`; no app for phones does. */
export const Gallery = () => null;
