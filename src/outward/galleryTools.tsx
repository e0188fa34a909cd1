import { useRef, useState, type ComponentProps } from 'react';
import { CommonButton } from '../kit/buttons/CommonButton';
import type { GalleryEntry } from '../kit/gallery';

type Log = ComponentProps<GalleryEntry['States']>['log'];
type Answer = (...args: any[]) => unknown;

const LATE = 300;

/** Callbacks tell the log what they were given, several arguments as a list; that there was a press goes without saying. */
function withoutPresses(args: unknown[]) {
  const told = args.filter(arg => !(arg as { nativeEvent?: object } | undefined)?.nativeEvent);
  while (told.length && told.at(-1) === undefined) told.pop();
  return told.length > 1 ? told : told[0];
}

/**
 * Callbacks for a widget in the gallery. `tell` logs a call and answers at once, `load` takes its time, `save` does too
 * and can fail: `failNext` is the button that refuses the next one.
 */
export function useCallbacks(log: Log) {
  const isRefused = useRef(false);
  const [willFail, setWillFail] = useState(false);
  const arm = (refuse: boolean) => {
    isRefused.current = refuse;
    setWillFail(refuse);
  };

  const tell =
    (name: string, answer?: Answer) =>
    (...args: any[]): any => {
      log(name, withoutPresses(args));
      return answer?.(...args);
    };

  const load =
    (name: string, answer?: Answer) =>
    async (...args: any[]): Promise<any> => {
      log(name, withoutPresses(args));
      await new Promise(resolve => setTimeout(resolve, LATE));
      return answer?.(...args);
    };

  const save =
    (name: string, answer?: Answer) =>
    async (...args: any[]): Promise<any> => {
      const refused = isRefused.current;
      arm(false);
      return load(name, refused ? () => Promise.reject(new Error(`${name} was refused`)) : answer)(...args);
    };

  const failNext = (
    <CommonButton
      type={willFail ? 'primary' : 'secondary'}
      name="Fail the next save"
      handleClick={() => arm(true)}
    />
  );
  return { tell, load, save, failNext };
}

/**
 * A sheet's way in: a button for each subject ("For Ann"), or one that says "Open". The sheet stays mounted behind them,
 * hidden until the first press.
 */
export function useOpeners<Subject = undefined>(subjects?: Record<string, Subject>) {
  const names = Object.keys(subjects ?? { Open: undefined });
  const [chosen, setChosen] = useState(names[0]);
  const [visible, setVisible] = useState(false);
  const openers = names.map(name => (
    <CommonButton
      key={name}
      type="secondary"
      name={name}
      handleClick={() => {
        setChosen(name);
        setVisible(true);
      }}
    />
  ));
  return { subject: subjects?.[chosen] as Subject, visible, hide: () => setVisible(false), openers };
}

/** A screen's navigator, which only tells what it was asked. */
export const navigatorFor = ({ tell }: Pick<ReturnType<typeof useCallbacks>, 'tell'>) => ({
  navigate: tell('navigate'),
  goBack: tell('goBack'),
  isFocused: () => true,
  getState: () => ({ index: 0, routes: [{ name: 'Gallery', key: 'Gallery' }] }) as any,
});
