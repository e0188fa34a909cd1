/*
 * Offers the centre's own categories for the active child, or else the fixed list for technical
 * assistance.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { TitleBar } from '../../../frame/TitleBar';
import { useParams } from '../../../frame/useParams';
import { activeRelation, isChildAway } from '../../../state/selectors';
import { useAppSelector } from '../../../state/store';
import { pimCentreOf } from '../../chat/actions/categories';
import { technicalAssistance } from '../categories';
import { CategoryRows } from './CategoryRows';
import { CentreCategories } from './CentreCategories';

/** "Get in Touch": the ways to the centre of the child in view. */
export default function ParentInteraction() {
  const navigation = useNavigation();
  const { showOnlyTechnicalAssistance } = useParams<'ParentInteraction'>();
  // May be missing, in which case the title bar goes without a name. Its ID is the key of
  // `CentreCategories`, so a change of child mounts that part afresh and no unfolded row or open
  // question carries over.
  const child = useAppSelector(activeRelation);
  // A link opens this page, too.
  const isAway = useAppSelector(isChildAway);
  // The test for a child has to come first: `pimCentreOf` needs one, and the check also lets
  // TypeScript treat `child` as present where `hasCentre` is true.
  const hasCentre = !!child && !!pimCentreOf(child) && !isAway && !showOnlyTechnicalAssistance;
  return (
    <View style={styles.page}>
      <TitleBar
        title="Get in Touch"
        subtitle={child && getChildName(child)}
        onBack={() => navigation.goBack()}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {hasCentre ? (
          <CentreCategories key={child.child.ID} child={child} />
        ) : (
          <CategoryRows categories={technicalAssistance} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { gap: 12, padding: 20 },
});
