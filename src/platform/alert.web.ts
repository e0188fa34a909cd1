/**
 * Builds a modal dialog with a title, a message and an OK button, and takes it off the page once
 * closed.
 */
const BOX =
  'border:0;border-radius:12px;padding:20px;width:270px;text-align:center;font:16px Lato,sans-serif';
const BUTTON =
  'margin-top:16px;min-width:88px;min-height:44px;border:0;border-radius:8px;font:inherit;cursor:pointer';

/** React Native's alert does nothing in a browser. A dialog of the page stands above every other layer. */
export function showAlert(title: string, message = ''): void {
  const dialog = document.createElement('dialog');
  const heading = document.createElement('strong');
  const text = document.createElement('p');
  const button = document.createElement('button');
  // As text content, markup in a title or message is shown as plain characters.
  heading.textContent = title;
  text.textContent = message;
  text.style.margin = '8px 0 0';
  button.textContent = 'OK';
  dialog.style.cssText = BOX;
  button.style.cssText = BUTTON;
  dialog.setAttribute('aria-label', title);
  button.onclick = () => dialog.close();
  // Tied to the close event because the Escape key closes the dialog without the button.
  dialog.onclose = () => dialog.remove();
  dialog.append(heading, text, button);
  // Comes before `showModal`, which throws for a dialog outside the document.
  document.body.append(dialog);
  dialog.showModal();
}
