import { useToday } from '../../core/clock';
import { useAppSelector } from '../../state/store';

/** The parent's children with the records of today; nothing while nobody knows who has come and left. */
export function useChildrenToday() {
  const today = useToday();
  const { allChildByParent, day } = useAppSelector(state => state.childCheckInOut);
  return day === today ? allChildByParent : undefined;
}
