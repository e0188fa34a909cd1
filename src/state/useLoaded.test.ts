/*
 * Runs `useLoaded` in a rendered hook over a small store made of React state, and checks which
 * pages it asks for and what it shows meanwhile. `open` keeps back each request until the test
 * answers it by its place in `requests`, so a test decides the order of answers, failures and
 * visits. `away` moves the clock and calls the app's state listeners, which is how data grow old
 * here without waiting.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, useState, type PropsWithChildren } from 'react';
import { AppState } from 'react-native';
import { useLoaded } from './useLoaded';

interface Held {
  owner?: object;
  data?: string[];
}

/**
 * Its recorded calls are where `away` finds the listeners to call.
 */
const appStates = jest.spyOn(AppState, 'addEventListener');

/** The app is put away, and taken out again so many minutes later. */
async function away(minutes: number) {
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  await act(async () => {
    for (const [state, at] of [
      ['background', 0],
      ['active', minutes],
    ] as const) {
      // The time is set before the listeners hear of the state, since they and what they set off
      // read `Date.now`.
      clock.mockReturnValue(start + at * 60_000);
      appStates.mock.calls.forEach(([, hear]) => hear(state));
    }
  });
  // Only after `act` has run the effects: the hook handles a return in an effect, and has to read
  // the later time there.
  clock.mockRestore();
}

/** A screen over a store; its requests wait until the test answers them, with nothing for a failure. */
function open(child: number, { held: initial = {}, isFresh }: { held?: Held; isFresh?: () => boolean } = {}) {
  const requests: { child: number; page: number; answer: (came?: string[]) => Promise<void> }[] = [];
  const screen = renderHook(
    ({ child }: { child: number }) => {
      const [held, setHeld] = useState<Held>(initial);
      // A new object at each render, so the hook can only tell owners apart by their content.
      const owner = { child };
      const load = (page: number) =>
        new Promise<string[] | undefined>(resolve => {
          const answer = (came?: string[]) =>
            act(async () => {
              if (came) {
                // Page 1 replaces the list and later pages are added to it. `owner` is that of the
                // render that asked, so a late answer is stored under the former child.
                setHeld(({ data = [] }) => ({ owner, data: page > 1 ? [...data, ...came] : came }));
              }
              resolve(came);
            });
          requests.push({ child, page, answer });
        });
      return useLoaded({ owner, held, load, isFresh, perPage: 2 });
    },
    { initialProps: { child } },
  );
  return {
    screen,
    requests,
    asked: () => requests.map(({ child, page }) => `${child}.${page}`).join(' '),
    shown: () => [screen.result.current.state, screen.result.current.data?.join('')],
    choose: (other: number) => screen.rerender({ child: other }),
    // The promise is dropped, as waiting for it would hang until the test answers the request.
    run: (what: 'loadMore' | 'reload') => act(async () => void screen.result.current[what]()),
  };
}

test('a first load that failed is not an empty list, and is tried again on the spot', async () => {
  const { requests, shown, run, asked } = open(1);
  expect(shown()).toEqual(['loading', undefined]);
  await requests[0].answer();
  expect(shown()).toEqual(['failed', undefined]);
  // Nothing is known yet, so the end of the list asks for nothing; only `reload` does.
  await run('loadMore');
  expect(asked()).toBe('1.1');
  await run('reload');
  expect(shown()).toEqual(['loading', undefined]);
  await requests[1].answer(['a']);
  expect(shown()).toEqual(['known', 'a']);
});

test('pages come one at a time, a failed one again, until there are no more', async () => {
  const { requests, shown, run, asked } = open(1);
  await requests[0].answer(['a']);
  await run('loadMore');
  // Ignored, because page 2 is still under way.
  await run('loadMore');
  await requests[1].answer();
  expect(shown()).toEqual(['known', 'a']);
  // The failure left the count at page 1, so 1 + 1 asks for page 2 again.
  await run('loadMore');
  await requests[2].answer(['b']);
  await run('loadMore');
  await requests[3].answer([]);
  await run('loadMore');
  expect(asked()).toBe('1.1 1.2 1.2 1.3');
  expect(shown()).toEqual(['known', 'ab']);
});

test('an empty list is asked for once, however often its end is reached', async () => {
  const { requests, shown, run, asked } = open(1);
  await requests[0].answer([]);
  for (let times = 0; times < 5; times++) await run('loadMore');
  expect(asked()).toBe('1.1');
  expect(shown()).toEqual(['known', '']);
});

test('another child chosen midway: a late answer about the former one neither shows nor counts', async () => {
  const { requests, shown, choose, asked, screen } = open(1);
  const { reload } = screen.result.current;
  choose(2);
  // This `reload` belongs to child 1 while the screen shows child 2, so it returns without asking.
  await act(reload);
  expect(asked()).toBe('1.1 2.1');
  await requests[0].answer(['ann']);
  expect(shown()).toEqual(['loading', undefined]);
  await requests[1].answer();
  expect(shown()).toEqual(['failed', undefined]);
  choose(1);
  // Known at once, though page 1 is being asked for again: the late answer was stored for this
  // child.
  expect(shown()).toEqual(['known', 'ann']);
});

test('what an earlier run left shows at once; it is refreshed unless fresh, and an outage leaves it', async () => {
  const held = { owner: { child: 1 }, data: ['a', 'b', 'c', 'd'] };
  const stale = open(1, { held });
  expect(stale.shown()).toEqual(['known', 'abcd']);
  await stale.requests[0].answer();
  expect(stale.shown()).toEqual(['known', 'abcd']);

  const fresh = open(1, { held, isFresh: () => true });
  await fresh.run('loadMore');
  // Four entries at two a page make two pages held, so the next is page 3.
  expect(fresh.asked()).toBe('1.3');
});

test('a covered screen asks for another child only once the parent comes back to it', async () => {
  let isFocused = true;
  let focus = () => {};
  const navigation: any = {
    isFocused: () => isFocused,
    addListener: (_: string, hear: () => void) => ((focus = hear), () => {}),
  };
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(NavigationContext.Provider, { value: navigation }, children);
  const load = jest.fn(async () => undefined);
  const screen = renderHook(
    ({ child }: { child: number }) => useLoaded({ owner: { child }, held: {}, load }),
    {
      initialProps: { child: 1 },
      wrapper,
    },
  );
  await act(async () => {});
  isFocused = false;
  // Neither child is asked for while the screen is covered; the focus below then asks for child 3
  // alone.
  for (const child of [2, 3]) screen.rerender({ child });
  expect(load).toHaveBeenCalledTimes(1);
  isFocused = true;
  await act(async () => focus());
  expect(load).toHaveBeenCalledTimes(2);
});

test('a return to the app asks again, behind what is shown; a failure leaves all as it was', async () => {
  const { requests, shown, run, asked } = open(1);
  await requests[0].answer(['a']);
  // One minute is within the two that an unread first page is kept; 600 are not.
  await away(1);
  expect(asked()).toBe('1.1');
  await away(600);
  expect(asked()).toBe('1.1 1.1');
  await requests[1].answer();
  expect(shown()).toEqual(['known', 'a']);
  await run('loadMore');
  // Having read on to page 2 extends the two minutes to 30, so the ten below ask for nothing.
  await requests[2].answer(['b']);
  // A short break isn't worth the place that the parent has read to.
  await away(10);
  expect(asked()).toBe('1.1 1.1 1.2');
  await away(600);
  await requests[3].answer(['new']);
  expect(shown()).toEqual(['known', 'new']);
});

test('a list that has begun anew goes on with its second page, though it was drawn before', async () => {
  const { requests, run, asked, screen } = open(1);
  await requests[0].answer(['a']);
  await run('loadMore');
  await requests[1].answer(['b']);
  await away(35);
  // Taken while page 2 still counts as reached. Once page 1 has come anew, the same function must
  // ask for page 2, not 3.
  const { loadMore } = screen.result.current;
  await requests[2].answer(['a']);
  await act(async () => void loadMore());
  expect(asked()).toBe('1.1 1.2 1.1 1.2');
});

// Neither case counts as reading on: the first page 2 was fetched to fill the window, the second
// was empty. The list is thus kept for two minutes, and ten bring a new request.
test.each([
  ['fetched more to fill its window', { isFilling: true }, ['b']],
  ['had no more', undefined, []],
])('a list that %s has no place to lose, and brings the news after a short break', async (_, how, came) => {
  const { requests, asked, screen } = open(1);
  await requests[0].answer(['a']);
  await act(async () => void screen.result.current.loadMore(how));
  await requests[1].answer(came);
  await away(10);
  expect(asked()).toBe('1.1 1.2 1.1');
});
