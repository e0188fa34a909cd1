import type { Known } from '../../core/types';

export type { ChatChannel } from '../../platform/chat/types';

interface SubCategory {
  id: number;
  name: string;
  isShown?: boolean;
  ordering?: number;
}

export interface PimCentreCategory extends SubCategory {
  /** "high" opens a chat, anything else a form. */
  touchLevel?: string;
  mappedTo?: unknown;
  pimCentreSubCategory?: SubCategory[];
}

export const TOUCH_LEVEL = { HIGH: 'high', LOW: 'low' } as const;

/** What a parent may ask a centre, and how. */
export type PimCentreGetInTouchConfig = Known<{
  centreName: string;
  centreCode: string;
  parentInteraction: boolean;
  pimCentreCategory: PimCentreCategory[];
}>;

/** The chat user of an app user. */
export type UserSendbird = Known<{ ID: number; firstname: string; lastname: string; sendbirdID: string }>;

export type ChatParticipant = UserSendbird &
  Known<{ email: string; role: Known<{ label: string; name: string }> }>;

export interface ChatParticipants {
  classId: number | null;
  /** The child's parents. */
  users: ChatParticipant[];
  staff: ChatParticipant[];
}
