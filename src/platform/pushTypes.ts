/** A push message as it arrives. A school's notice names a link and a child; a chat's carries its own payload. */
export interface PushMessageData {
  messageId?: string;
  notification?: { title?: string; body?: string; data?: Record<string, any> };
  data?: Record<string, any>;
}

export interface LocalNotification {
  id: string;
  title: string;
  body: string;
  /** What a press hands back, unchanged. */
  data: unknown;
  /** Android lets the parent silence each of these on its own. */
  channel: { id: string; name: string };
  /** The address of a round picture beside the text. */
  icon?: string;
  /** Milliseconds since 1970; shown as the time of the notification. */
  timestamp?: number;
}
