/*
 * Shows a child's head row and, once it is unfolded, the tags, activity icons and schedule below
 * it. The card keeps one piece of state, whether it is unfolded. ChildAvatar draws the button for
 * it and asks for the flip through expandCard, so state goes down and the press comes back up. The
 * lower part is unmounted while folded, not hidden, so state kept inside it does not outlive a
 * fold.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CareJournalTags } from '../../../kit/carejournal/CareJournalTags';
import { ChildAvatar } from './ChildAvatar';
import { ChildCareActivitiesIcons } from './ChildCareActivitiesIcons';
import { ScheduleListing } from './ScheduleListing';

export interface CareJournalChildCardProps {
  childImageUrl?: string;
  childName?: string;
  childAge?: string;
  careJournalStatus?: string;
  /**
   * A tag is keyed by its id, or by its place when it has none. Null gives an unfolded card with
   * an empty tag row.
   */
  tagData?: readonly { id?: number | string; name?: string }[] | null;
}

/** Invented, and the same for every child: this card must never stand on a screen that tells of a real one. */
const sample = {
  milkData: [
    { status: 'UPCOMING', time: '10: 00 AM' },
    { status: '', time: '9: 00 AM' },
    { status: 'PARENT', time: '8: 00 AM' },
  ],
  feedData: [
    { status: 'DUE', time: '10: 00 AM' },
    { status: '', time: '11: 00 AM' },
  ],
  diapperData: [
    { status: '', time: '10: 00 AM' },
    { status: 'upcoming', time: '11: 00 AM' },
  ],
  napData: [
    { status: '', time: '10: 00 AM' },
    { status: 'upcoming', time: '11: 00 AM' },
  ],
};

export function CareJournalChildCard({ tagData, ...props }: CareJournalChildCardProps) {
  const [expanded, setExpanded] = useState(false);
  return (
    <View>
      <View style={styles.head}>
        <ChildAvatar
          imageUrl={props.childImageUrl}
          title={props.childName}
          subTitle={props.childAge}
          careJournalStatus={props.careJournalStatus}
          expanded={expanded}
          expandCard={() => setExpanded(!expanded)}
        />
      </View>
      {expanded && (
        <>
          <View style={styles.tags}>
            {tagData?.map(({ id, name }, at) => (
              <CareJournalTags key={id ?? at} name={name} />
            ))}
          </View>
          <View style={styles.icons}>
            <ChildCareActivitiesIcons />
          </View>
          <ScheduleListing {...sample} />
        </>
      )}
    </View>
  );
}

/**
 * The head's 80 leaves 15 to spare around the picture, which ChildAvatar draws 65 high.
 */
const styles = StyleSheet.create({
  head: { height: 80, justifyContent: 'center' },
  tags: { flexDirection: 'row' },
  icons: { marginTop: 20, marginBottom: 30 },
});
