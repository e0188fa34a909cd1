/*
 * Shows stickers in a sheet over a backdrop and keeps a draft of the choice, which reaches the
 * owner only on Done. Opening resets the draft and asks for page 1; scrolling near the end, or a
 * list too short to scroll, asks for the next page. The owner holds the stickers and adds each
 * page to them, while the sheet keeps count of the pages. Cancel, the backdrop and the system's
 * own request to close all take the same way out.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ModalProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Translate } from '../../../i18n/t';
import { Backdrop } from '../../../kit/base/Backdrop';
import { Window } from '../../../kit/base/Window';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { isNearBottom } from '../../../kit/lists/scrollPosition';
import { useScrollEnd } from '../../../kit/lists/useScrollEnd';
import { baseStyles } from '../../../kit/theme';
import { ModalHeader } from '../parts/ModalHeader';
import { Stickers, type Sticker, type StickerID } from './Stickers';
import { useAtStart } from '../parts/useAtStart';
import { useDecision } from '../parts/useDecision';
import { useSheetPages } from '../parts/useSheetPages';

export interface StickerModalProps {
  visible: boolean;
  t: Translate;
  /**
   * Asked for after `handleDone` as well as on Cancel, so the owner can hide the sheet here alone.
   */
  handleClose: () => void;
  handleDone: (picked: StickerID[]) => void;
  /** The owner adds that page to `stickers`. */
  loadStickerData?: (page: number) => unknown;
  stickers?: readonly Sticker[] | null;
  /** What is picked at each opening. */
  selectedStickers?: readonly StickerID[] | null;
  animation?: ModalProps['animationType'];
}

/**
 * One shared array, so "nothing picked" is the same value at each render. Never push to it.
 */
const NONE: StickerID[] = [];

/** Stickers over the lower half of the screen, to pick any number of. */
export function StickerModal({ visible, t, ...props }: StickerModalProps) {
  const { bottom } = useSafeAreaInsets();
  const selectedStickers = props.selectedStickers ?? NONE;
  const [picked, setPicked] = useState(selectedStickers);
  const [wasVisible, setWasVisible] = useState(visible);
  const [isRefreshing, setRefreshing] = useState(false);
  const page = useRef(1);
  // Setting state while rendering makes React start over before it shows anything, so a reopened
  // sheet doesn't flash the last draft, as it could with an effect. It runs only when `visible`
  // changes, so a new `selectedStickers` during picking doesn't undo the picks.
  if (wasVisible !== visible) {
    setWasVisible(visible);
    setPicked(selectedStickers);
  }

  // A page counts once it has loaded: if page 3 fails, the next request is for 3 again. `count`
  // shows whether a page brought anything, and asking stops when it didn't.
  const { load, loadNext, filling } = useSheetPages({
    pageRef: page,
    count: props.stickers?.length ?? 0,
    canLoadMore: visible,
    ask: (next = 1) => props.loadStickerData?.(next),
  });
  useAtStart(() => load(1), visible);

  // `finally` takes the spinner away after a failed load too; without it the spinner would stay.
  const refresh = async () => {
    setRefreshing(true);
    try {
      await load(1);
    } finally {
      setRefreshing(false);
    }
  };
  // Acts when a scroll has ended and not at each movement, and only near the bottom.
  const scrolling = useScrollEnd(({ nativeEvent }) => isNearBottom(nativeEvent) && loadNext(), undefined);

  const { close, decide } = useDecision(visible, () => {
    props.handleClose();
    setPicked(NONE);
  });
  // Hands over the choice first and closes second. The copy is needed because the draft may be the
  // owner's own readonly array, while `handleDone` takes one that can be altered.
  const done = () =>
    decide(() => {
      props.handleDone([...picked]);
      close();
    });
  // Makes a new array each time, with new picks last: pressing 3 in [3, 7] gives [7], and pressing
  // it again [7, 3].
  const toggle = (id: StickerID) =>
    setPicked(picked.includes(id) ? picked.filter(other => other !== id) : [...picked, id]);

  const title = t('common.addSticker', { defaultValue: 'Add Sticker' });
  return (
    <Window
      visible={visible}
      onRequestClose={close}
      animationType={props.animation ?? 'none'}
      aria-label={title}
    >
      <Backdrop color={baseStyles.modalColor} onPress={close} />
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <ModalHeader
          cancelText={t('common.cancelCapitalize')}
          headingText={title}
          submitText={t('common.done')}
          onCancel={close}
          onSubmit={done}
        />
        <ScrollView
          testID="stickers"
          tabIndex={0}
          scrollEventThrottle={16}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />}
          {...scrolling}
          {...filling}
        >
          <Stickers stickers={props.stickers} selectedStickers={picked} toggleSticker={toggle} />
        </ScrollView>
      </View>
    </Window>
  );
}

/**
 * The automatic top margin pushes the half-height sheet to the bottom edge.
 */
const styles = StyleSheet.create({
  sheet: {
    height: '50%',
    marginTop: 'auto',
    backgroundColor: baseStyles.white,
    borderTopLeftRadius: baseStyles.borderRadius10,
    borderTopRightRadius: baseStyles.borderRadius10,
  },
});
