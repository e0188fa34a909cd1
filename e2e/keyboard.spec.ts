/*
 * Takes one parent through replying to an event with key presses instead of clicks, and checks
 * where the focus lands as the page changes. The order of the steps matters, since several presses
 * go to whatever has the focus at that moment.
 */
import { expect, openFromMenu, test } from './app';

test('a parent who sees and taps nothing replies to an event', async ({ page, signIn }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const { keyboard } = page;
  await signIn();
  await openFromMenu(page, 'Events');
  await button(/Family picnic.*To RSVP/)
    .first()
    .press('Enter');
  await expect(page.getByRole('heading', { name: 'Family picnic' })).toBeFocused();
  await button('Yes').press('Enter');
  const [yes, no] = ['Yes', 'No'].map(name => page.getByRole('radio', { name }));
  await yes.press('Space');
  await expect(yes).toBeChecked();
  await expect(page.getByRole('alert').filter({ hasText: 'Name: Required' })).toBeVisible();
  // In a radio group an arrow key moves focus and choice together.
  await keyboard.press('ArrowRight');
  await expect(no).toBeFocused();
  await expect(no).toBeChecked();

  // Each button goes away as it is pressed, and what stands in its place has the focus.
  await button('SAVE RSVP').press('Enter');
  await expect(button('CHANGE RSVP')).toBeFocused();
  // Goes to no named button, so it relies on the focus just checked.
  await keyboard.press('Enter');
  await expect(button('No')).toBeFocused();
  await keyboard.press('Enter');
  await button('SAVE RSVP').press('Enter');
  await expect(page.getByRole('heading', { name: 'Events', exact: true })).toBeFocused();
});
