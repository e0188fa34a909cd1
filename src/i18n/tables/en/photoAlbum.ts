/**
 * English texts for looking at photo albums and downloading them. The names in double braces are
 * slots to be filled in: `albumCount` and `fileCount` for albums, `photoCount` for single photos.
 * `pictures` and `photos` read alike but are separate keys.
 */
export const photoAlbum = {
  photoAlbums: 'Photo Albums',
  noPhotosYet: 'You do not have any photos.',
  pictures: 'Photos',
  photos: 'Photos',
  downloadOptions: 'Select Download Options:',
  selectIndividual: 'Download Individual Album',
  selectAll: 'Download All Albums',
  download: 'Download',
  albumDownload: 'Download selected photo album(s)',
  imageDownload: 'Download selected photos',
  albumDownloadSubtitle:
    'You have selected {{albumCount}} album(s) which has a total of {{fileCount}} file(s). Please press Confirm to proceed.',
  imageDownloadSubtitle: 'You have selected {{photoCount}} photo(s). Please press Confirm to proceed.',
  dwnldAlbums: 'The selected albums have been downloaded successfully.',
  albumDownloadMsg: 'Ensure WiFI is turned on as data usage might be high during download',
};
