import { useEffect, useReducer, useState } from 'react';
import { StatusBar } from 'react-native';
import { CloseOff } from '../kit/base/CloseOff';
import { loadFonts } from '../kit/fonts';
import { AppContainer } from './navigation/AppContainer';
import { Appearance } from './navigation/lazyScreen';
import { Overlays } from './Overlays';
import { onRouteChange } from './routeWatcher';
import { prepare, startUp } from './startUp';

prepare();

export function App() {
  const [appearance, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => startUp(redraw), []);

  // A phone can't draw a text in a font that isn't there yet; without the fonts it uses its own.
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    loadFonts()
      .catch(() => {})
      .then(() => setHasFonts(true));
  }, []);
  // The start screen ends with the first move.
  const [isStarting, setStarting] = useState(true);

  if (!hasFonts) return null;
  return (
    <Appearance value={appearance}>
      {/* Dark signs are read on white and on each brand's colour; a dark phone would draw white ones. */}
      <StatusBar barStyle="dark-content" />
      <CloseOff>
        <AppContainer
          onStateChange={(previous, next) => {
            setStarting(false);
            onRouteChange(previous, next);
          }}
        />
      </CloseOff>
      <Overlays isStarting={isStarting} />
    </Appearance>
  );
}
