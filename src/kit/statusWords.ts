/*
 * Turns a status into a label and a colour; an unknown one keeps its own text and gets the draft
 * colour.
 */
import { baseStylesV2 } from './theme';

const { success, warning, draft } = baseStylesV2.baseColor.status;
const STATUSES: Record<string, { label: string; color: string }> = {
  in_progress: { label: 'In Progress', color: warning },
  pending: { label: 'Pending', color: warning },
  completed: { label: 'Complete', color: success },
};
/**
 * Looks at own keys only: 'constructor' would otherwise be found on the prototype.
 */
const statusOf = (status: string) => (Object.hasOwn(STATUSES, status) ? STATUSES[status] : undefined);

export const translateStatusText = (status: string): string => statusOf(status)?.label ?? status;
export const translateStatusColor = (status: string): string => statusOf(status)?.color ?? draft;
