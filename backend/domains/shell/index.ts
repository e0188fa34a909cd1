/*
 * Serves the support chat and enrichment pages and the two small endpoints behind them. The
 * enrichment page posts to the session route once the `epUserToken` cookie is there, and
 * `identify` turns that cookie into a person. The chat part keeps its push tokens in
 * `chatDevices`, which `seed` has to create before the delete route can use it.
 */
import { getCookie } from 'hono/cookie';
import { GraphQLError } from 'graphql';
import { identify } from '../../core/auth';
import { presignedURL } from '../../core/presign';
import type { Domain } from '../../core/types';
import { chatPage, enrichmentPage } from './pages';

const domain: Domain = {
  routes(app) {
    app.delete('/pim/v1/sendbird/remove-device-token', async c => {
      const { token } = await c.req.json();
      const { chatDevices } = c.get('caller').data;
      // Deleting a token that is not listed changes nothing, so a repeated call gets the same
      // answer.
      delete chatDevices[token];
      return c.json({ value: true });
    });

    app.get('/chat', c => c.html(chatPage));

    app.post('/enrichment/session', c => {
      const { data, origin } = c.get('caller');
      const person = identify(data, getCookie(c, 'epUserToken'));
      // `identify` returns its error instead of throwing it, hence the test; the 401 makes the
      // page show "Please sign in again."
      if (person instanceof GraphQLError) return c.json({ message: person.message }, 401);
      // Integer keys come out in ascending order, so this is the lowest child id. Key "3" is sent
      // as 43; with no children the answer is 0, which the page does not pass on to the app.
      const [child] = Object.keys(person.children);
      return c.json({
        name: person.firstname,
        // The site counts its children on its own.
        childID: child ? Number(child) + 40 : 0,
        files: [presignedURL(origin, 'enrichment/Programme.pdf')],
      });
    });
    app.get('/enrichment/:tab?', c => c.html(enrichmentPage(c.req.param('tab') ?? 'programs')));
  },
  seed(data) {
    // Push tokens that the chat knows.
    data.chatDevices = {};
    // Sets one field of `schoolConfig`, so that object must exist before this seed runs.
    data.schoolConfig.about_us_image_url = '{backend}/media/about-us.png';
  },
};
export default domain;
