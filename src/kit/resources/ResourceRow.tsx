/*
 * Draws one file of a section in two forms. Outside edit mode a press on the name opens the file
 * and the button beside it downloads it; in edit mode that button instead unfolds a panel with
 * open, delete and edit. The row holds no state: the section passes isOpen and toggle, and its own
 * props come through as the callbacks, which get the address or the ID.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import type { ResourceSectionProps } from './ResourceSection';

export interface ClassResource {
  ID: number | string;
  title?: string | null;
  /** The stored key or address. */
  uRL?: string | null;
  preSignedUrl?: string | null;
  filename?: string | null;
}

/**
 * Takes the section's props too, so the section can spread them and a callback added there reaches
 * the row by itself.
 */
interface ResourceRowProps extends ResourceSectionProps {
  resource: ClassResource;
  hasLine: boolean;
  isOpen: boolean;
  toggle: () => void;
}

export function ResourceRow({ resource, hasLine, isOpen, toggle, editMode, ...actions }: ResourceRowProps) {
  const { ID, uRL, filename } = resource;
  // An empty title counts as missing, as does an empty filename: '' with 'menu.pdf' shows
  // menu.pdf, and with neither the row reads Document.
  const title = resource.title || filename || 'Document';
  // The signed address is preferred; without one the stored value is passed on, and with neither
  // the handlers get an empty string.
  const address = resource.preSignedUrl || uRL || '';
  // Stays undefined without a handler, so the name is drawn as plain text and the panel's file
  // button is disabled.
  const view = actions.pdfViewHandler && (() => actions.pdfViewHandler!(address, filename));
  const name = <StyledText style={styles.text}>{title}</StyledText>;

  // The panel needs editMode as well as isOpen, because the section keeps its open IDs when edit
  // mode ends.
  return (
    <View style={hasLine && styles.line}>
      <View style={styles.row}>
        {view && !editMode ? (
          <Touch onPress={view} style={styles.name}>
            {name}
          </Touch>
        ) : (
          <View style={styles.name}>{name}</View>
        )}
        {editMode ? (
          <Touch label={`Edit row of ${title}`} aria-expanded={isOpen} onPress={toggle}>
            <Icon set="community" name={isOpen ? 'chevron-up' : 'chevron-down'} size={25} />
          </Touch>
        ) : (
          <Touch label={`Download ${title}`} onPress={() => actions.pdfDownloadAction?.(address, uRL ?? '')}>
            <Icon set="community" name="download" size={20} color={baseStyles.darkBlue} />
          </Touch>
        )}
      </View>
      {editMode && isOpen && (
        <View style={styles.edit}>
          <Touch onPress={view} disabled={!view} style={styles.file}>
            <Icon set="material" name="attach-file" size={20} color={baseStyles.darkBlue} />
            <StyledText numberOfLines={2} style={[styles.text, styles.fileName]}>
              {filename || address}
            </StyledText>
          </Touch>
          <Touch
            label={`Delete ${title}`}
            onPress={() => actions.resourceDeleteAction?.(ID)}
            style={styles.circle}
          >
            <Icon set="community" name="trash-can" size={20} color={baseStyles.darkBlue} />
          </Touch>
          <Touch
            label={`Edit ${title}`}
            onPress={() => actions.resourceEditAction?.(ID)}
            style={styles.circle}
          >
            <Icon set="material" name="edit" size={20} color={baseStyles.darkBlue} />
          </Touch>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48 },
  name: { flex: 1, minHeight: 44, justifyContent: 'center' },
  text: { fontFamily: baseStyles.latoRegular, fontSize: 14, color: baseStyles.veryDarkGray },
  edit: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 10,
    paddingBottom: 12,
  },
  file: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    padding: 10,
    borderRadius: baseStyles.borderRadius8,
    backgroundColor: baseStyles.lightGreyColor,
  },
  fileName: { flex: 1 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.lightGreyColor,
  },
});
