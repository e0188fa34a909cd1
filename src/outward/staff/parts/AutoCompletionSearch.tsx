/*
 * Draws a search row that is a pressable pill while closed and a text field while open. The owner
 * decides which: a press on the pill only calls searchToggle, and Cancel only asks for closing
 * through changeToggle. Typed text goes to the owner and is kept here as well.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '../../../kit/base/SearchInput';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { SearchPill } from './SearchPill';
import { useGiven } from './useGiven';

export interface AutoCompletionSearchProps {
  /** Open. Who shows the row decides it. */
  toggleTxtInpt?: boolean;
  searchPlaceHolder?: string;
  showCancel?: boolean;
  handleSearch?: (text: string) => void;
  searchTxt?: string;
  /** Null outside a modal: then the field has the whole row. */
  modalProp?: object | null | false;
  isStaffDashboard?: boolean;
  searchToggle?: () => void;
  changeToggle?: () => void;
  /** Another value builds the row anew. */
  forceUpdate?: unknown;
}

export function AutoCompletionSearch({ forceUpdate, ...props }: AutoCompletionSearchProps) {
  // Leaving modalProp out counts as being in a modal, because only null or false turns it off. It
  // sets the left padding and, while there is no search text, the field's share of the row.
  const { handleSearch, searchTxt = '', modalProp = {} } = props;
  const [text, setText] = useGiven(searchTxt);
  const [built, setBuilt] = useState({ forceUpdate, count: 0 });
  // Set during rendering, so the row is rebuilt before it is shown. Going from 'a' to 'b' raises
  // the count from 0 to 1, and the new key mounts the row afresh. The text is kept outside the
  // keyed view and survives. Object.is also matches NaN with itself, which keeps this from
  // looping.
  if (!Object.is(built.forceUpdate, forceUpdate)) setBuilt({ forceUpdate, count: built.count + 1 });

  const search = (next: string) => {
    handleSearch?.(next);
    setText(next);
  };
  // The owner gets the reset text before it is asked to close the row.
  const cancel = () => {
    handleSearch?.('');
    props.changeToggle?.();
  };

  return (
    <View key={built.count} style={[styles.row, { paddingLeft: modalProp ? 20 : 5 }]}>
      <View style={{ flex: modalProp || searchTxt ? 0.8 : 1 }}>
        {props.toggleTxtInpt ? (
          <SearchInput autoFocus magnifier="none" value={text} onChangeText={search} style={styles.input} />
        ) : (
          <SearchPill
            text={props.searchPlaceHolder || 'Search'}
            magnifier={props.isStaffDashboard ? 'end' : 'start'}
            magnifierColor={props.isStaffDashboard ? baseStylesV2.baseColor.neutral.navy : undefined}
            onPress={() => props.searchToggle?.()}
          />
        )}
      </View>
      {props.showCancel && (
        <Touch onPress={cancel} style={styles.cancel}>
          <StyledText style={[styles.cancelText, { color: SharedConfig.Colors.primaryColor }]}>
            Cancel
          </StyledText>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 55,
    width: '100%',
    backgroundColor: baseStyles.white,
  },
  input: { backgroundColor: baseStyles.lightGreyColor },
  cancel: { flex: 0.2, minWidth: 60, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  cancelText: { fontFamily: baseStyles.latoBold, fontSize: baseStyles.bodyFontSize, fontWeight: '600' },
});
