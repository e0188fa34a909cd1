import { readdirSync } from 'node:fs';
import path from 'node:path';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/**
 * Browser journeys see the twins of the phone's parts, and the app itself draws few of the kit's widgets. Here each one
 * is drawn as a phone does, with React Native's own components, and its sheets are opened.
 */
const kit = path.join(__dirname, '../src');
const entries = readdirSync(kit, { recursive: true, encoding: 'utf8' })
  .filter(file => file.endsWith('.gallery.tsx'))
  .sort();

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, left: 0, right: 0, bottom: 34 },
};

type Drawn = { type: string; children: (Drawn | string)[] | null };

/** A phone ends the app over a text that stands in no `Text`; the test's renderer doesn't mind. */
function looseTexts(drawn: Drawn | Drawn[] | string | null, parent = ''): string[] {
  if (typeof drawn === 'string') return /Text|TSpan/.test(parent) ? [] : [`${drawn} in ${parent}`];
  if (Array.isArray(drawn)) return drawn.flatMap(part => looseTexts(part, parent));
  return (drawn?.children ?? []).flatMap(part => looseTexts(part, drawn!.type));
}

const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 50)));

// Native parts that are missing here say so, each in its own way.
beforeAll(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation((async (_: string, know: (...size: number[]) => void) =>
      know(600, 840)) as unknown as typeof Image.getSize);
});

test.each(entries)('a phone draws %s', async file => {
  const { States } = jest.requireActual(path.join(kit, file)).default;
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <States log={() => {}} />
    </SafeAreaProvider>,
  );
  await settle();
  expect(looseTexts(screen.toJSON() as Drawn)).toEqual([]);

  for (const opener of screen.queryAllByRole('button', { name: /^(Open|For \w+)$/ })) {
    fireEvent.press(opener);
    await settle();
    expect(looseTexts(screen.toJSON() as Drawn)).toEqual([]);
  }
});
