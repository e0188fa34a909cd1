/*
 * Finds the gallery files below `src`, loads each one when it is first drawn, and shows its states
 * under a heading. The query in the address decides which entries pass the filter. Every entry is
 * given the same `log`, whose lines are displayed only when one entry was asked for by name. The
 * bare import of `later` runs its `addTexts`, so that widgets drawn here find those texts as well.
 */
import { lazy, Suspense, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import '../i18n/tables/en/later';
import type { GalleryEntry } from './gallery';
import { StyledText } from './StyledText';
import { baseStyles } from './theme';

type Context = { (path: string): Promise<{ default: GalleryEntry }>; keys(): string[] };
/**
 * The bundler reads these arguments while building, so they have to be literals. In `lazy` mode a
 * call with a path returns a promise of that file.
 */
const files: Context = (require as any).context('..', true, /\.gallery\.tsx$/, 'lazy');

/**
 * Turns `./kit/album/AlbumLayout.gallery.tsx` into `AlbumLayout`. The folder is dropped, so file
 * names must differ across folders: the result serves as React key and as filter.
 */
const nameOf = (path: string) => path.replace(/^.*\//, '').replace('.gallery.tsx', '');

/**
 * `lazy` wants a module whose default is a component, hence the wrapping of `States`. This stays
 * outside `Gallery`, since a `lazy` made during a render would be a new component each time and
 * lose its state.
 */
const entries = files.keys().map(path => ({
  name: nameOf(path),
  States: lazy(async () => ({ default: (await files(path)).default.States })),
}));

/** All widgets at `/?gallery`; one alone, with a log of what it reports, at `/?gallery=NAME`. */
export function Gallery() {
  // Null without the parameter and empty for `/?gallery`; both let all entries through.
  const name = new URLSearchParams(window.location.search).get('gallery');
  const [lines, setLines] = useState<string[]>([]);
  // Appending to `before` keeps lines that are logged in quick succession. `log('updateIndex', 3)`
  // adds `updateIndex 3`; without a value the event stands alone.
  const log = (event: string, value?: unknown) =>
    setLines(before => [...before, value === undefined ? event : `${event} ${JSON.stringify(value)}`]);

  return (
    <SafeAreaProvider>
      <ScrollView style={styles.page} contentContainerStyle={styles.content} role="main">
        {entries
          .filter(entry => !name || entry.name === name)
          .map(({ name: title, States }) => (
            <View key={title} style={[styles.entry, !!name && styles.alone]}>
              <StyledText h3 role="heading">
                {title}
              </StyledText>
              <Suspense fallback={null}>
                <States log={log} />
              </Suspense>
            </View>
          ))}
        {!!name && (
          <View testID="log" role="log" style={styles.log}>
            {lines.map((line, at) => (
              <Text key={at}>{line}</Text>
            ))}
          </View>
        )}
      </ScrollView>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: baseStyles.bgColor },
  content: { flexGrow: 1 },
  alone: { flexGrow: 1 },
  entry: { padding: 16, gap: 12, borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  log: { padding: 16 },
});
