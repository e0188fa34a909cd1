/*
 * Lays a spinner over the pages until they report an outcome, and a button to try again when that
 * is a failure. `PdfPages` stays mounted underneath the whole time, since it is what does the
 * loading. Its two callbacks write `outcome`, and the covers follow from that alone.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { late } from '../base/late';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { AlertText } from '../notices/AlertText';
import { baseStyles } from '../theme';

const PdfPages = late(() => import('./PdfPages'));

const FAILURE = 'This document can’t be shown.';

/** A document's pages over all the room there is. */
export function PdfView({ uri, onLoaded }: { uri: string; onLoaded?: () => void }) {
  // Kept with its address, so that a late answer for an earlier document doesn't count. A failure
  // may also follow a success: in the browser a page can fail to draw after the file has loaded.
  const [outcome, setOutcome] = useState<{ uri: string; failed: boolean }>();
  // Serves as the key of `PdfPages`: a new number throws the failed one away and mounts another,
  // which loads the same address from the start.
  const [tries, setTries] = useState(0);
  // A changed `uri` makes this undefined in the same render, so the spinner is back without any
  // reset.
  const done = outcome?.uri === uri ? outcome : undefined;

  return (
    <View style={styles.room}>
      <PdfPages
        key={tries}
        uri={uri}
        onLoaded={() => {
          setOutcome({ uri, failed: false });
          onLoaded?.();
        }}
        onFailed={() => setOutcome({ uri, failed: true })}
      />
      {!done && (
        <View style={[styles.over, styles.loading]}>
          <ActivityIndicator size="large" color={baseStyles.darkBlue} aria-label="Loading" />
        </View>
      )}
      {done?.failed && (
        <Touch
          label={FAILURE}
          style={styles.over}
          onPress={() => {
            // Without this the old failure would go on covering the new try, since its address is
            // the same.
            setOutcome(undefined);
            setTries(tries + 1);
          }}
        >
          <Icon set="material" name="refresh" size={32} color={baseStyles.ceramicGrey} />
          <AlertText style={styles.failure}>{FAILURE}</AlertText>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, width: '100%', backgroundColor: baseStyles.lightGreyColor },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 8 },
  loading: { pointerEvents: 'none' },
  failure: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.ceramicGrey,
  },
});
