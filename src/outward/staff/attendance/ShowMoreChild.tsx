/*
 * Shows the current child as a row and, once pressed, a window listing all children to switch to.
 * The same row function draws both places. Choosing another child tells the caller its ID twice,
 * to select it and to fetch its data, and then closes the window. The selection belongs to the
 * caller and comes back as currentChild; only whether the window is open is kept here.
 */
import { useState, type ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { photoOf, type Pictured } from '../photoOf';
import { avatarStyles } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { BelowStatusBar } from '../parts/BelowStatusBar';
import { defaultAvatar } from './StaffAttendanceList';

export interface ChildEntry {
  child?: (Pictured & { ID?: number }) | null;
}

/**
 * Generic so that getChildName receives the caller's full entry type, not just the fields needed
 * here.
 */
export interface ShowMoreChildProps<Entry extends ChildEntry> {
  childData: Entry[] | null;
  currentChild: number;
  getChildName: (entry: Entry) => string;
  translate: Translate;
  /**
   * Drawn at the top of the window only; its back button closes the window.
   */
  headerComponent?: ComponentType<{
    routeName: string;
    backButton: () => void;
    enableCheckinCheckoutChild: boolean;
  }>;
  setCurrentChildId?: (id: number) => void;
  fetchPageData?: (id: number) => void;
}

/** The current child; pressed, it opens the list of all to switch to another. */
export function ShowMoreChild<Entry extends ChildEntry>({
  childData,
  currentChild,
  headerComponent: Header,
  ...props
}: ShowMoreChildProps<Entry>) {
  // Both hooks have to stay above the early return below, as React needs the same hooks in each
  // render.
  const { bottom } = useSafeAreaInsets();
  const [showMoreChild, setShowMoreChild] = useState(false);
  const close = () => setShowMoreChild(false);

  // An unknown currentChild, or a null list, leaves nothing to show, not even a way to open the
  // list.
  const selected = childData?.find(({ child }) => child?.ID === currentChild);
  if (!selected) return null;
  // Compared by reference, so the selected entry is left out here and can be put first: with
  // children 1, 2 and 3 and 2 selected, the list reads 2, 1, 3.
  const others = (childData ?? []).filter(entry => entry !== selected);

  const row = (entry: Entry) => {
    const id = entry.child?.ID;
    // Entries without a child or ID can't be selected, so they get no row. An ID of 0 is treated
    // the same way.
    if (!id) return null;
    const isCurrent = entry === selected;
    const press = () => {
      // Pressing the current child only opens or closes the window; nothing is fetched again.
      if (isCurrent) return setShowMoreChild(!showMoreChild);
      // The selection is reported before the fetch, and both callbacks are optional.
      props.setCurrentChildId?.(id);
      props.fetchPageData?.(id);
      close();
    };
    return (
      <Touch
        key={id}
        onPress={press}
        aria-expanded={isCurrent ? showMoreChild : undefined}
        style={[styles.row, isCurrent && showMoreChild && styles.marked]}
      >
        <CachedImage source={photoOf(entry.child) ?? defaultAvatar} style={avatarStyles.profileAvatar} />
        <StyledText h4 style={styles.name}>
          {props.getChildName(entry)}
        </StyledText>
        {isCurrent && (
          <Icon set="material" name={showMoreChild ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} size={24} />
        )}
      </Touch>
    );
  };

  // The space below the list is a button that closes the window. The list may shrink and scroll
  // but doesn't grow, so that button keeps at least its minimum height.
  return (
    <>
      {row(selected)}
      <Window
        visible={showMoreChild}
        onRequestClose={close}
        aria-label={props.translate('common.selectChildText')}
      >
        <View style={[styles.layer, { paddingBottom: bottom }]}>
          <BelowStatusBar style={{ backgroundColor: SharedConfig.Colors.primaryColor }}>
            {Header && (
              <Header
                routeName={props.translate('common.attendance')}
                backButton={close}
                enableCheckinCheckoutChild
              />
            )}
          </BelowStatusBar>
          <ScrollView bounces={false} style={styles.list}>
            {[selected, ...others].map(row)}
          </ScrollView>
          <Pressable role="button" aria-label="Close" style={styles.rest} onPress={close} />
        </View>
      </Window>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: baseStyles.white,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.shadowColor,
  },
  marked: { borderBottomColor: baseStyles.checkInOutBtnColor },
  name: { flex: 1 },
  layer: { flex: 1, backgroundColor: baseStyles.modalColor },
  list: { flexGrow: 0, flexShrink: 1 },
  rest: { flexGrow: 1, minHeight: 60 },
});
