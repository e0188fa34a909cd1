// Opens every tab and every tile of the menu as a parent would, presses what each offers, and says what went wrong where.
import { Hands, waysOut } from './hands';
import type { Phone } from './phone';
import { isButton, nameOf, seen, unreachable } from './touch';
import { within } from './view';

/** They end the session. */
const farewells = /sign out|login with omnigate/i;
/** Of a row of like buttons one is enough. */
const kindOf = (name: string) => name.replace(/\d+/g, '9');

export async function walk(phone: Phone) {
  const hands = new Hands(phone);
  let screens = 0;

  async function look() {
    screens++;
    const has = (view: RegExp) => hands.seen().some(({ name }) => view.test(name));
    // Some web pages say themselves when they are ready, and nothing runs them here.
    const isReady = () => !has(/ActivityIndicator|ProgressBar/) || has(/WebView/);
    if (!(await hands.comes(isReady))) phone.fault(`still loads: ${hands.texts().slice(0, 5).join(' | ')}`);
    for (const fault of unreachable(phone.views)) phone.fault(`button ${fault}`);
    for (const button of phone.isAndroid ? hands.buttons() : []) {
      const stop = [...within(button.children)].find(view => view.props.accessible && !isButton(view));
      if (stop) phone.fault(`TalkBack stops at "${nameOf(stop)}" inside "${nameOf(button)}" once more`);
    }
    if (hands.texts().includes("This page couldn't load.")) phone.fault("the page couldn't load");
  }

  /** Out of whatever is open, and along the path again. */
  async function goTo(path: string[]) {
    await hands.leave();
    for (const name of path) {
      if (!(await hands.comes(() => hands.press(name))))
        return phone.fault(`no way to "${name}" from ${hands.texts().slice(0, 5)}`);
    }
  }

  async function pressAll(path: string[], frame: string[]) {
    phone.place = path.join(' > ');
    await goTo(path);
    await look();
    const home = hands.texts().join();
    const tried = new Set([...frame, ...waysOut].map(kindOf));
    for (const name of hands.buttons().map(nameOf)) {
      const isGone = !hands.find(name); // the list has changed meanwhile
      if (isGone || tried.has(kindOf(name)) || farewells.test(name)) continue;
      tried.add(kindOf(name));
      phone.place = [...path, name].join(' > ');
      // Unless it has gone by then.
      if (!(await hands.comes(async () => (await hands.press(name)) || !hands.find(name))))
        phone.fault("can't be pressed");
      if (hands.texts().join() === home) continue;
      await look();
      await goTo(path);
    }
  }

  await phone.start();
  phone.place = 'sign-in';
  await hands.signIn(look);
  const tabs = hands
    .seen()
    .filter(({ props }) => String(props.testID).startsWith('Footer.'))
    .map(tab => nameOf(tab).split(',')[0]); // without its number of news
  if (tabs.length < 5) throw new Error(`the tab bar has only ${tabs}; the screen shows ${hands.texts()}`);
  const child = hands
    .buttons()
    .map(nameOf)
    .filter(name => name.startsWith('Switch child'));
  const frame = [...tabs, ...child, 'Notifications, 9 unread'];
  await hands.press('More options');
  const menu = hands.seen().filter(({ props }) => props.testID === 'MoreOptions.menu');
  const tiles = [...seen(menu)].filter(isButton).map(nameOf);
  if (tiles.length < 10) throw new Error(`the menu has only ${tiles}`);

  for (const tab of tabs.filter(name => name !== 'More options')) await pressAll([tab], frame);
  for (const tile of tiles) await pressAll(['More options', tile], frame);
  return { count: `${screens} screens`, faults: phone.faults };
}
