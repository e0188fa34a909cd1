import type { ScreenTable } from '../../core/routes';

export const photoScreens = {
  Photos: { link: 'OVMoreOptionRoutes/Photos', load: () => import('./screens/Photos') },
  AlbumDetails: {
    link: 'OVMoreOptionRoutes/AlbumDetails/:childID/:eventID',
    load: () => import('./screens/AlbumDetails'),
  },
  Resources: { link: 'OVMoreOptionRoutes/Resources', load: () => import('./screens/Resources') },
  PDFViewer: {
    link: 'OVMoreOptionRoutes/PDFViwer', // so spelt in the links that are out there
    load: () => import('./screens/PDFView'),
  },
  Portfolio: { link: 'OVMoreOptionRoutes/Portfolio', load: () => import('./screens/Portfolio') },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface PhotoParams {
  /** A link names only the event. */
  AlbumDetails: { album?: { ID: number | string }; showEventAlbums?: boolean; eventID?: number | string };
  PDFViewer: { documentData: { documentUri?: string; documentName?: string; stored?: string } };
}
