/** Which system announcement the parent has dismissed, and on which day. */
export interface Dismissal {
  lastDismissedID?: number;
  dismissedDate?: string;
  dismissed?: boolean;
}

/** A dismissal holds for one announcement and one day. */
export const isDismissed = (record: Dismissal | false | null, ID: number, today: string): boolean =>
  !!record && record.dismissed === true && record.lastDismissedID === ID && record.dismissedDate === today;
