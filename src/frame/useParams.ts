import { useRoute } from '@react-navigation/native';
import type { RouteName, Routes } from '../core/routes';

/** What the screen of this route was opened with. None of it is sure: a link names less than the app's own pages do. */
export const useParams = <Route extends RouteName>() =>
  (useRoute().params ?? {}) as Partial<NonNullable<Routes[Route]>>;
