import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { late } from '../base/late';
import { AlertText } from '../notices/AlertText';
import { baseStyles } from '../theme';

const PdfPages = late(() => import('./PdfPages'));

/** A document's pages over all the room there is. */
export function PdfView({ uri, onLoaded }: { uri: string; onLoaded?: () => void }) {
  const [outcome, setOutcome] = useState<{ uri: string; failed: boolean }>();
  const done = outcome?.uri === uri ? outcome : undefined;

  return (
    <View style={styles.room}>
      <PdfPages
        uri={uri}
        onLoaded={() => {
          setOutcome({ uri, failed: false });
          onLoaded?.();
        }}
        onFailed={() => setOutcome({ uri, failed: true })}
      />
      {(!done || done.failed) && (
        <View style={styles.over}>
          {done ? (
            <AlertText style={styles.failure}>This document can’t be shown.</AlertText>
          ) : (
            <ActivityIndicator size="large" color={baseStyles.darkBlue} aria-label="Loading" />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, width: '100%', backgroundColor: baseStyles.lightGreyColor },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  failure: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.ceramicGrey,
  },
});
