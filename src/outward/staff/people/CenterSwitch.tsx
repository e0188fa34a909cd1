/*
 * Lets the user change centre from a bar that opens a full-width list. The bar and the list share
 * the anchor from useAnchor: it is set while the list is open, and it also turns the arrow and
 * sizes the list. The choice itself belongs to the owner, who gets it through handleChangeCenter
 * and passes it back as selectedCenter.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { AnchoredMenu, useAnchor } from '../../../kit/base/AnchoredMenu';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';

export interface CenterOption {
  /**
   * Also tells the options apart: two with the same label would both be ticked.
   */
  label: string;
  /** Shown for the chosen centre. */
  code?: string;
}

export interface CenterSwitchProps<Option extends CenterOption> {
  list?: readonly Option[] | null;
  selectedCenter?: Option | null;
  handleChangeCenter: (option: Option) => void;
}

/**
 * Least height of one option, and the unit for the least height limit of the list.
 */
const ROW = 90;

/** The chosen centre's code in a bar of the brand's colour, over the list to choose from. */
export function CenterSwitch<Option extends CenterOption>(props: CenterSwitchProps<Option>) {
  const { selectedCenter, handleChangeCenter } = props;
  const list = props.list ?? [];
  const { field, anchor, open, close } = useAnchor();
  const { height } = useWindowDimensions();
  // Stands after the hooks, since React needs them called in the same order on each render,
  // whether or not there is a list.
  if (!list.length) return null;

  const handleChange = (option: Option) => {
    handleChangeCenter(option);
    close();
  };
  // Room between the bar's lower edge and the window's. In a window 800 high, a bar at 100 that is
  // 44 high leaves 656, so the list may grow to 636. A bar at 700 leaves 56, and the floor of two
  // rows, 180, holds instead.
  const below = anchor ? height - anchor.y - anchor.height : 0;

  return (
    <>
      <Touch
        ref={field}
        label={['Centre', selectedCenter?.code].filter(Boolean).join(' ')}
        aria-expanded={!!anchor}
        onPress={open}
        style={styles.header}
      >
        {!!selectedCenter?.code && (
          <StyledText style={[styles.code, { color: SharedConfig.Colors.secondaryTextColor }]}>
            {selectedCenter.code}
          </StyledText>
        )}
        <Icon set="ant" name={anchor ? 'up' : 'down'} size={18} color={baseStyles.white} />
      </Touch>
      <AnchoredMenu
        anchor={anchor}
        label="Centres"
        role="listbox"
        onClose={close}
        onBack={close}
        style={[styles.list, { maxHeight: Math.max(2 * ROW, below - 20) }]}
      >
        {list.map((option, at) => {
          // With no chosen centre this compares with undefined, so no option is ticked.
          const isChosen = option.label === selectedCenter?.label;
          return (
            <Touch
              key={at}
              role="option"
              aria-selected={isChosen}
              onPress={() => handleChange(option)}
              style={styles.option}
            >
              <StyledText style={[styles.label, isChosen && styles.chosen]}>{option.label}</StyledText>
              {isChosen && <Icon set="ant" name="check" size={20} color="green" />}
            </Touch>
          );
        })}
      </AnchoredMenu>
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, minWidth: 44 },
  code: { fontFamily: baseStyles.latoBold, fontSize: baseStyles.h3FontSize },
  list: { left: 0, width: '100%', borderRadius: 0 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: ROW,
    borderWidth: 0.5,
    borderColor: baseStyles.textGreyColor,
  },
  label: {
    fontFamily: baseStyles.latoBold,
    fontWeight: '700',
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.inputLabelColor,
  },
  chosen: { color: baseStyles.titleColor },
});
