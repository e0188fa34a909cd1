// Opens every tab and every tile of the menu as a parent would, and says what went wrong where.
import { Hands } from './hands';
import type { Phone } from './phone';
import { isButton, nameOf, seen, unreachable } from './touch';

export async function walk(phone: Phone) {
  const hands = new Hands(phone);
  const look = () => {
    for (const fault of unreachable(phone.views)) phone.fault(`button ${fault}`);
    const texts = hands.texts();
    if (texts.includes("This page couldn't load.")) phone.fault("the page couldn't load");
    const has = (view: RegExp) => hands.seen().some(({ name }) => view.test(name));
    // Some web pages say themselves when they are ready, and nothing runs them here.
    if (has(/ActivityIndicator|ProgressBar/) && !has(/WebView/)) {
      phone.fault(`still loads: ${texts.slice(0, 5).join(' | ')}`);
    }
  };
  const open = async (name: string, place = name) => {
    phone.place = place;
    if (!(await hands.press(name))) phone.fault(`"${name}" can't be pressed`);
    look();
  };

  await phone.start();
  await hands.signIn(look);
  phone.place = 'signed in';
  const tabs = hands.seen().filter(({ props }) => String(props.testID).startsWith('Footer.'));
  if (tabs.length < 5)
    throw new Error(`the tab bar has only ${tabs.map(nameOf)}; the screen shows ${hands.texts()}`);
  for (const tab of tabs) await open(nameOf(tab));

  await open('More options');
  const menu = () => hands.seen().filter(({ props }) => props.testID === 'MoreOptions.menu');
  const tiles = [...seen(menu())].filter(isButton).map(nameOf);
  if (tiles.length < 10) throw new Error(`the menu has only ${tiles}`);
  for (const tile of tiles) {
    await open(tile, `More options > ${tile}`);
    if (menu().length) phone.fault('nothing opens');
    for (let tries = 0; tries < 3 && !menu().length; tries++) await hands.back();
    if (!menu().length) {
      phone.fault('no way back to the menu');
      await hands.press('More options');
    }
  }
  return tabs.length + tiles.length;
}
