/*
 * Draws a heading with a menu button and one ResourceRow for each file. It holds two pieces of
 * state: the IDs of the unfolded rows and the place of the press that opened the menu. The rows
 * get all the section's props and report back through toggle, while the menu's entries are wrapped
 * so that each closes the list after its action. In edit mode a section without files offers a
 * button to add one.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { pressPlace, type PressPlace } from '../base/pressPlace';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { ActionListModal, type ActionListItem } from '../links/ActionListModal';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { ResourceRow, type ClassResource } from './ResourceRow';

export type { ClassResource } from './ResourceRow';

export interface ClassResourceSection {
  title?: string | null;
  pinned?: boolean | null;
  classResources?: { totalCount?: number | null; data?: ClassResource[] | null } | null;
}

export interface ResourceSectionProps {
  resourceData: ClassResourceSection;
  editMode?: boolean;
  pdfViewHandler?: (address: string, fileName?: string | null) => void;
  /** Also gets the stored key. */
  pdfDownloadAction?: (address: string, key: string) => void;
  resourceDeleteAction?: (id: ClassResource['ID']) => void;
  resourceEditAction?: (id: ClassResource['ID']) => void;
  addResourceAction?: () => void;
  sectionActionLists?: ActionListItem[] | null;
  primaryColor?: string;
  t?: (key: string) => string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The files that a class shares under one title. */
export function ResourceSection(props: ResourceSectionProps) {
  const { resourceData, editMode, sectionActionLists, primaryColor } = props;
  // Kept by ID and not by position, so an unfolded row stays with its file when the order changes.
  // Files that share an ID unfold together.
  const [expanded, setExpanded] = useState<ClassResource['ID'][]>([]);
  // Does two jobs: it anchors the menu, and its being set is what makes the menu visible.
  const [place, setPlace] = useState<PressPlace>();
  const closeList = () => setPlace(undefined);

  const files = resourceData.classResources?.data ?? [];
  // Compared with each row's place, counted from 1, to leave out the line below the last: with 3
  // of 3 the third row has none, but with 3 of 10, or no total, every row has one.
  const totalCount = resourceData.classResources?.totalCount;
  // Stands in the top row, or below it when the Pinned mark takes that place.
  const title = (
    <StyledText h3 role="heading" style={styles.title}>
      {resourceData.title ?? ''}
    </StyledText>
  );

  // Works on the state handed to the updater, so quick presses in a row don't undo each other: [1,
  // 2] toggled with 1 gives [2], and once more gives [2, 1].
  const toggle = (id: ClassResource['ID']) =>
    setExpanded(open => (open.includes(id) ? open.filter(other => other !== id) : [...open, id]));

  return (
    <View style={[styles.section, props.containerStyle]}>
      <View style={styles.row}>
        {resourceData.pinned ? (
          <View style={styles.pinned}>
            <Icon set="community" name="pin" size={20} color={INFORMATION} />
            <StyledText style={styles.pinnedText}>Pinned</StyledText>
          </View>
        ) : (
          title
        )}
        <Touch
          label={['More', resourceData.title].filter(Boolean).join(' for ')}
          onPress={event => setPlace(pressPlace(event))}
        >
          <Icon set="community" name="dots-horizontal" size={24} color={baseStyles.darkBlue} />
        </Touch>
      </View>
      {resourceData.pinned && title}

      {files.map((file, at) => (
        <ResourceRow
          key={`resource-${at}`}
          {...props}
          resource={file}
          hasLine={at + 1 !== totalCount}
          isOpen={expanded.includes(file.ID)}
          toggle={() => toggle(file.ID)}
        />
      ))}
      {editMode && !files.length && (
        <Touch onPress={props.addResourceAction} style={styles.add}>
          <Icon set="material" name="add-circle-outline" size={25} color={primaryColor} />
          <StyledText style={[styles.addText, { color: primaryColor }]}>
            {props.t?.('common.addResource') ?? 'Add Resource'}
          </StyledText>
        </Touch>
      )}

      <ActionListModal
        visible={!!place}
        nativeElement={place}
        containerWidth={170}
        leftOffset={20}
        topOffset={20}
        handleClose={closeList}
        actionLists={(sectionActionLists ?? []).map(action => ({
          ...action,
          // The action runs first; if it throws, the list stays open.
          onClickCB: () => {
            action.onClickCB();
            closeList();
          },
        }))}
      />
    </View>
  );
}

/**
 * Must stand above the styles, which read it while the module loads; the component reads it only
 * when it renders.
 */
const INFORMATION = baseStylesV2.baseColor.status.information;

const styles = StyleSheet.create({
  section: { padding: 16, backgroundColor: baseStyles.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 32,
  },
  title: { flexShrink: 1 },
  pinned: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  pinnedText: { fontFamily: baseStyles.latoRegular, fontSize: 14, color: INFORMATION },
  addText: { fontFamily: baseStyles.latoRegular, fontSize: 14 },
  add: { alignItems: 'center', justifyContent: 'center', gap: 6, padding: 16 },
});
