/*
 * Runs the image thunks against the real store with a replaced fetch, to check that the list of
 * all albums, the list by id and the open album are filled separately. The steps build on each
 * other, because the store keeps its state between them.
 */
import { activeChildFound } from '../../../state/coreSlices';
import { store } from '../../../state/store';
import { dispatchPhotoAlbum, fetchClassActivityImages } from './images';

test('a post asked for by its id leaves the list of albums alone, and its photos are the open album', async () => {
  const { dispatch, getState } = store;
  dispatch(activeChildFound({ value: { data: 1, error: null } }));
  const answer = (id: number) => {
    // The path decides the answer: posts as a list, pictures keyed by post id. Photo ids are ten
    // times the post id, so 20 can only belong to post 2.
    global.fetch = (async (path: string) => {
      const images = { [id]: { totalCount: 1, data: [{ id: 10 * id, url: `${id}.jpg` }] } };
      const data = path.includes('find-class-activities') ? [{ id }] : images;
      return new Response(JSON.stringify({ totalCount: 1, data }));
    }) as typeof fetch;
  };
  const idsOf = (list: 'activityImages' | 'activityImagesById' | 'photoAlbumLists') =>
    getState().classActivity[list].data?.map(({ ID }) => ID);

  answer(1);
  await dispatch(fetchClassActivityImages({ idChildren: [1] }));
  answer(2);
  // The page in imageFilter is what sends the photos on to the open album.
  const request = { idChildren: [1], classActivityId: 2, imageFilter: { page: 1 } };
  const found = await dispatch(fetchClassActivityImages(request, false, true));
  expect(found).toMatchObject({ data: { findClassActivities: { totalCount: 1, data: [{ ID: 2 }] } } });
  expect([idsOf('activityImages'), idsOf('activityImagesById')]).toEqual([[1], [2]]);
  expect(getState().classActivity.photoAlbumLists.data).toMatchObject([{ ID: 20, imagePath: '2.jpg' }]);

  await dispatch(dispatchPhotoAlbum());
  expect(idsOf('photoAlbumLists')).toEqual([]);
});
