export const photoScreens = {
  Photos: () => import('./screens/Photos'),
  AlbumDetails: () => import('./screens/AlbumDetails'),
  Resources: () => import('./screens/Resources'),
  PDFViewer: () => import('./screens/PDFView'),
  Portfolio: () => import('./screens/Portfolio'),
};

/** What these screens take besides `Opening`. */
export interface PhotoParams {
  /** A link names only the event. */
  AlbumDetails: { album?: { ID: number | string }; showEventAlbums?: boolean; eventID?: number | string };
  PDFViewer: { documentData: { documentUri?: string; documentName?: string } };
}
