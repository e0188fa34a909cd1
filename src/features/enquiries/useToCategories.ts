import { useNavigation } from '@react-navigation/native';
import type { StackNavigation } from '../../core/routes';

/** Leads back to where the parent chose what to write about; a link may have left that out. */
export function useToCategories(): () => void {
  const navigation = useNavigation<StackNavigation>();
  return () => navigation.popTo('ParentInteraction', undefined, { merge: true });
}
