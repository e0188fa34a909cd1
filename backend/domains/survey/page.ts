/*
 * Shows a one-question form whose script posts to the page's own address, so the child and `by` in
 * the link reach the server, then puts a thank-you in place of the form.
 */
import { page } from '../../core/page';

export const surveyPage = page(
  'Survey',
  `<h1>How are we doing?</h1>
  <form>
    <p><label><input type="radio" name="answer" required> Very well</label></p>
    <p><label><input type="radio" name="answer"> Could be better</label></p>
    <button>Submit</button>
  </form>
  <script>
    document.forms[0].onsubmit = async event => {
      event.preventDefault();
      await fetch(location.href, { method: 'POST' });
      document.forms[0].outerHTML = '<p>Thank you for your answers.</p>';
    };
  </script>`,
);
