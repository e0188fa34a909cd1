import type { Known } from '../../core/types';

export type NotificationRecord = {
  /** A number from the GraphQL backend, 24 hexadecimal digits from the service. */
  ID: number | string;
} & Known<{
  channel: string;
  content: Known<{ title: string; body: string }>;
  read: boolean;
  /** Which screen a tap opens. */
  navigate: string;
  /** "YYYY-MM-DD HH:mm:ss", on the clocks of the schools. */
  createdAt: string;
  meta: Known<{ iconType: string; deepLink: string }>;
}>;

export type NotificationCount = Known<{ totalCountRead: number; totalCountUnRead: number }>;
