/*
 * Ends a parent's profile with the identity number and one card for each child in the store. The
 * props other than `fkRelation` pass unchanged to `NRICUploadButton`, whose upload is switched off
 * here. Each card's relation is an ID that `getRelationship` turns into a name with the store's
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { getRelationship } from '../../../core/utils';
import { t } from '../../../i18n/t';
import { NRICUploadButton, type NRICUploadButtonProps } from '../../../kit/people/NRICUploadButton';
import { RelatedChildCard } from '../../../kit/people/RelatedChildCard';
import { baseStyles } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';

interface ProfileSectionsProps extends Pick<
  NRICUploadButtonProps,
  'nricNumber' | 'nricPlaceholder' | 'isNRICEdit'
> {
  /** Another parent's relation, which then stands on every card. */
  fkRelation?: number | null;
}

/** The end of a parent's profile: the masked identity number, and the signed-in parent's children. */
export function ProfileSections({ fkRelation, ...number }: ProfileSectionsProps) {
  const childList = useAppSelector(state => state.childList);
  const relationships = useAppSelector(state => state.allRelationship.data);
  // Undefined as long as the store holds no `guardianDetailsByNRIC`.
  const status = useAppSelector(state => state.guardian.guardianDetailsByNRIC?.nricStatus);
  // The test is for undefined alone, because null is a given value too: it means another parent
  // whose relation is not set. With `??` such a parent would be shown with the signed-in parent's
  // relation. For example, a prop of 3 beats a child's own 1 on each card, and without the prop
  // the 1 is used.
  return (
    <View style={styles.sections}>
      <NRICUploadButton
        translate={t}
        status={status}
        isUploadDisabled
        containerStyle={styles.section}
        {...number}
      />
      {childList.map(relation => (
        <RelatedChildCard
          key={relation.child.ID}
          translate={t}
          containerStyle={styles.section}
          childName={getChildName(relation)}
          relationship={
            getRelationship(fkRelation === undefined ? relation.fkRelation : fkRelation, relationships).name
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { borderTopWidth: 1, borderTopColor: baseStyles.platinumColor },
  section: { borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
});
