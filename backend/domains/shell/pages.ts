/*
 * Builds the HTML of the support chat and of the enrichment site, each with its script inline. The
 * chat is one string made at load time and talks to no server: its script echoes the message and
 * adds a fixed reply. The enrichment page is built per request because its heading depends on the
 * tab. Its script polls for the cookie every 200 ms, posts to `/enrichment/session`, and reports
 * to the React Native web view if there is one, else to the parent frame.
 */
import { page } from '../../core/page';

/**
 * The script writes messages through `textContent`, so markup typed by the user shows up as plain
 * text.
 */
export const chatPage = page(
  'Support chat',
  `<h1>How can we help?</h1>
  <div id="talk"><p>Hello! Ask us anything about the app.</p></div>
  <form><input name="text" aria-label="Message" required> <button>Send</button></form>
  <script>
    const say = text => document.getElementById('talk').append(Object.assign(document.createElement('p'), { textContent: text }));
    document.forms[0].onsubmit = event => {
      event.preventDefault();
      say(event.target.text.value);
      event.target.reset();
      say('Thank you. We will reply within a day.');
    };
  </script>`,
);

/**
 * Headings by the tab in the URL. `enrichmentPage` falls back to `programs`, so that key must
 * stay: `/enrichment/foo` is headed "Programmes".
 */
const titles: Record<string, string> = {
  programs: 'Programmes',
  myclasses: 'My classes',
  payment: 'Payments',
};

/**
 * The enrichment site: waits for the cookie that the app sets, trades it for a session, then tells the app that it
 * is done, which child it shows and, on request, what to download.
 */
export const enrichmentPage = (tab: string) =>
  page(
    'Enrichment',
    `<h1>${titles[tab] ?? titles.programs}</h1>
    <p id="who">Signing in…</p>
    <button id="files" hidden>Download the programme</button>
    <p><a href="mailto:enrichment@example.com">Write to us</a></p>
    <script>
      const above = document.referrer ? new URL(document.referrer).origin : location.origin;
      const tell = message => {
        const text = JSON.stringify(message);
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
        else if (parent !== window) parent.postMessage(text, above);
      };
      const enter = async () => {
        if (!document.cookie.includes('epUserToken=')) return setTimeout(enter, 200);
        const reply = await fetch('/enrichment/session', { method: 'POST' });
        const session = await reply.json();
        document.getElementById('who').textContent = reply.ok ? 'Welcome, ' + session.name : 'Please sign in again.';
        tell({ isFinishedExchangeToken: true });
        if (!reply.ok) return;
        if (session.childID) tell({ epChildID: session.childID });
        const files = document.getElementById('files');
        files.hidden = false;
        files.onclick = () => tell({ listfilesUrl: JSON.stringify(session.files) });
      };
      enter();
    </script>`,
  );
