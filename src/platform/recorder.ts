/** What the monitoring and analytics services would have received, kept in the page for tests to read. */
type Recorded =
  | { message: string; context: Record<string, unknown>; level: string }
  | { view: string; context?: Record<string, unknown> }
  | { key: string; is: 'started' | 'stopped'; view?: string }
  | { userAction: string; name: string; context: Record<string, unknown> }
  | { action: string; params: Record<string, unknown> }
  | { flag: string; treatment: string };

declare global {
  var __monitoring: Recorded[] | undefined;
}

export const record = (entry: Recorded) => void (globalThis.__monitoring ??= []).push(entry);
