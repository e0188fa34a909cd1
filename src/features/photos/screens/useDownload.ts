import { useRef, useState } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { savePhotos } from '../../../core/media/download';
import { t } from '../../../i18n/t';
import { useBriefly } from '../../../kit/base/useBriefly';
import { useAppDispatch } from '../../../state/store';
import { servingAddresses, type SignedFile } from '../../home/actions/images';

const { ALL, INDIVIDUAL } = AppConstants;

export type Option = typeof ALL | typeof INDIVIDUAL;

/** From the options over the choice to the files; none of them while the parent only looks. */
type Step = 'options' | 'waiting' | 'choosing' | 'confirming' | 'saving';

interface Choice<Item> {
  step?: Step;
  option: Option;
  items: Item[];
  selected: readonly number[];
}

interface Source<Item> {
  /** Whose photos the screen shows: a choice goes with them. */
  key: string;
  /** Fetches all that can be chosen, with all its photos; nothing when it couldn't be had. */
  load: () => Promise<Item[] | undefined>;
  filesOf: (item: Item) => SignedFile[];
  /** Whether a tap, once all are selected, starts the selection anew. */
  startsAnewAfterAll?: boolean;
}

/** How a parent picks albums or photos and saves them on the phone. */
export function useDownload<Item extends { ID: number }>(source: Source<Item>) {
  const dispatch = useAppDispatch();
  const [latest, setLatest] = useState<{ key: string; choice: Choice<Item> }>();
  const [isDone, showDone] = useBriefly<boolean>();
  /** What the parent last did, at once: a second press may come before the next drawing. */
  const step = useRef<Step>(undefined);
  /** Changes with every new choice; what the former one waited for means nothing then. */
  const turn = useRef(0);
  const loading = useRef<Promise<Item[] | undefined>>(undefined);
  /** Of this choice, what is on the phone already. */
  const saved = useRef(new Set<SignedFile>());

  const none: Choice<Item> = { option: INDIVIDUAL, items: [], selected: [] };
  const choice = latest?.key === source.key ? latest.choice : none;
  const { items, option, selected } = choice;
  const chosen = items.filter(({ ID }) => selected.includes(ID));

  const change = (parts: Partial<Choice<Item>>) => {
    if ('step' in parts) step.current = parts.step;
    setLatest(now => ({
      key: source.key,
      choice: { ...(now?.key === source.key ? now.choice : none), ...parts },
    }));
  };

  return {
    ...choice,
    isAsking: choice.step === 'options' || choice.step === 'waiting',
    isChoosing: choice.step === 'choosing' || choice.step === 'confirming' || choice.step === 'saving',
    chosen,
    /** For some seconds after all of them are on the phone. */
    isDone,

    open() {
      turn.current++;
      saved.current = new Set();
      loading.current = source.load();
      change({ ...none, step: 'options' });
    },
    close() {
      turn.current++;
      change({ ...none, step: undefined });
    },
    setOption: (next: Option) => change({ option: next }),

    async confirmOption() {
      if (step.current !== 'options') return;
      const mine = turn.current;
      change({ step: 'waiting' });
      const found = await (loading.current ??= source.load());
      if (mine !== turn.current) return;
      if (!found) {
        loading.current = undefined;
        dispatch(showErrorMessage(true, t('error.defaultError')));
        change({ step: 'options' });
      } else if (option === ALL) {
        change({ items: found, selected: found.map(({ ID }) => ID), step: 'confirming' });
      } else {
        change({ items: found, step: 'choosing' });
      }
    },

    toggle({ ID }: Item) {
      if (step.current !== 'choosing') return;
      const isAnew = source.startsAnewAfterAll && option === ALL;
      const others = selected.filter(id => id !== ID);
      const next = others.length < selected.length ? others : [...selected, ID];
      change({ option: INDIVIDUAL, selected: isAnew ? [] : next });
    },

    askToSave: () => step.current === 'choosing' && change({ step: 'confirming' }),
    keepChoosing: () => step.current === 'confirming' && change({ step: 'choosing' }),

    async save() {
      if (step.current !== 'confirming') return;
      const mine = turn.current;
      change({ step: 'saving' });
      const held = saved.current;
      const isMissing = (file: SignedFile) => !held.has(file);
      const files = chosen.flatMap(source.filesOf).filter(isMissing);
      const addresses = await dispatch(servingAddresses(files));
      if (addresses) {
        const missing = await savePhotos(addresses);
        files.filter((_, at) => !missing.includes(addresses[at])).forEach(file => held.add(file));
      }
      const left = files.length ? chosen.filter(item => source.filesOf(item).some(isMissing)) : chosen;
      const isOver = !left.length;
      if (isOver) showDone(true);
      if (mine !== turn.current) return;
      // What couldn't be saved stays selected, for another try.
      change(
        isOver ? { ...none, step: undefined } : { step: 'choosing', selected: left.map(({ ID }) => ID) },
      );
    },
  };
}

export type Download<Item extends { ID: number }> = ReturnType<typeof useDownload<Item>>;
