export const photoScreens = {
  Photos: () => import('./screens/Photos'),
  AlbumDetails: () => import('./screens/AlbumDetails'),
  Resources: () => import('./screens/Resources'),
  PDFViewer: () => import('./screens/PDFView'),
  Portfolio: () => import('./screens/Portfolio'),
};
