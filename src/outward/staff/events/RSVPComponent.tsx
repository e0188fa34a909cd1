/*
 * Draws an optional title and a strip of tabs that scrolls sideways, each with a label and a
 * count. The component holds no selection: a press reports the tab's value, and the mark moves
 * only when the parent passes that value back.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;

export interface RSVPTabItem<Value = string> {
  value: Value;
  label: string;
  totalCount?: number;
}

export interface RSVPComponentProps<Value = string> {
  list?: readonly RSVPTabItem<Value>[] | null;
  title?: string;
  /** The active tab's value. Without one no tab takes a press. */
  activeComponent?: Value | null;
  handleClick: (value: Value) => void;
}

export function RSVPComponent<Value = string>(props: RSVPComponentProps<Value>) {
  const { title, activeComponent, handleClick } = props;
  // A missing or null list is treated as an empty one, and then the strip with its bottom line is
  // left out entirely.
  const list = props.list ?? [];
  return (
    <>
      {!!title && <StyledText style={styles.title}>{title}</StyledText>}
      {list.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} role="tablist" style={styles.strip}>
          {list.map(({ value, label, totalCount }, at) => {
            // The active value has to be truthy. With number values, an active 0 would mark no tab
            // and disable them all, whereas an active 7 that no tab has marks none but leaves each
            // one open to a press.
            const isActive = !!activeComponent && value === activeComponent;
            const color = isActive ? neutral.darkestGrey : neutral.grey;
            return (
              <Touch
                key={at}
                role="tab"
                aria-selected={isActive}
                disabled={!activeComponent}
                onPress={() => handleClick(value)}
                style={[
                  styles.tab,
                  isActive
                    ? { borderBottomWidth: 5, borderBottomColor: SharedConfig.Colors.primaryColor }
                    : styles.round,
                ]}
              >
                <StyledText style={[styles.label, { color }]}>{label}</StyledText>
                <StyledText style={[styles.count, { color }]}>{totalCount}</StyledText>
              </Touch>
            );
          })}
        </ScrollView>
      )}
    </>
  );
}

const text = { fontFamily: baseStyles.latoRegular, fontWeight: '400' } as const;

/**
 * A horizontal ScrollView would otherwise grow into spare height, which flexGrow 0 on the strip
 * prevents. Only inactive tabs get the round corners, so the active tab's underline stays
 * straight.
 */
const styles = StyleSheet.create({
  title: { fontFamily: baseStyles.latoSemiBold, fontSize: baseStyles.h4FontSize },
  strip: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: neutral.lighterGrey },
  tab: { alignItems: 'center', minWidth: 60, minHeight: 50, paddingHorizontal: 15, paddingVertical: 5 },
  round: { borderRadius: baseStyles.borderRadius30 },
  label: { ...text, fontSize: baseStyles.inputFontSize },
  count: { ...text, fontSize: baseStyles.navTitleFontSize },
});
