/*
 * Draws the States of each staff gallery with the arrays among its widgets' props turned into
 * null, to show that the widgets survive a backend that answers null for a list. Both JSX runtimes
 * are mocked, so the swap happens while an element is created, before the widget sees its props. A
 * test passes when neither the first drawing nor a press on an opener throws.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

type Make = (type: unknown, props: Record<string, unknown>, ...rest: unknown[]) => unknown;

/** Whatever the gallery hands its widgets as a list, they get as the null that a backend may answer. */
function mockWithoutLists(make: Make): Make {
  return (type, props, ...rest) => {
    const isHandedIn = typeof type !== 'string' && new Error().stack!.split('\n')[2].includes('.gallery.tsx');
    const isList = ([name, value]: [string, unknown]) => name !== 'children' && Array.isArray(value);
    const given = isHandedIn
      ? Object.fromEntries(Object.entries(props).map(entry => (isList(entry) ? [entry[0], null] : entry)))
      : props;
    return make(type, given, ...rest);
  };
}

jest.mock('react/jsx-runtime', () => {
  const actual = jest.requireActual('react/jsx-runtime');
  return { ...actual, jsx: mockWithoutLists(actual.jsx), jsxs: mockWithoutLists(actual.jsxs) };
});
jest.mock('react/jsx-dev-runtime', () => {
  const actual = jest.requireActual('react/jsx-dev-runtime');
  return { ...actual, jsxDEV: mockWithoutLists(actual.jsxDEV) };
});

// Those that only other apps draw, with data that this one never sees.
const staff = path.join(__dirname, '../src/outward/staff');
const widgets = (readdirSync(staff, { recursive: true }) as string[]).filter(file =>
  file.endsWith('.gallery.tsx'),
);

// React tells of each failure here, too.
beforeAll(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));

const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 20)));

test.each(widgets)('%s stands without its lists', async file => {
  const { States } = jest.requireActual(path.join(staff, file)).default;
  const none = { x: 0, y: 0, width: 390, height: 844, top: 0, left: 0, right: 0, bottom: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame: none, insets: none }}>
      <States log={() => {}} />
    </SafeAreaProvider>,
  );
  await settle();
  for (const opener of screen.queryAllByRole('button', { name: /^(Open|For \w+)$/ })) {
    fireEvent.press(opener);
    await settle();
  }
});
