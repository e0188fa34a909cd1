import type { Known, Listed } from '../../core/types';

interface Named {
  ID?: number | string;
  label?: string | null;
  firstname?: string | null;
  lastname?: string | null;
}

export type BroadcastAttachment = Known<{
  ID: number;
  fkBroadcasting: number | string;
  /** The storage key; the text after its last "/" is the file's name. */
  fileKey: string;
  fileSize: number;
  presignedFileKey: string;
}>;

/** One recipient: the centre, the class or the child. */
export type BroadcastScope = Known<{
  ID: number;
  fkCentre: number;
  fkClass: number;
  fkChild: number;
  class: Named;
  child: Named;
  centre: Named;
}>;

export type BroadcastRecord = {
  /** A number from the GraphQL backend, 24 hexadecimal digits from the service. */
  ID: number | string;
} & Known<{
  subject: string;
  fkUser: number;
  /** HTML. */
  description: string;
  isRead: boolean;
  status: string;
  active: boolean;
  createdAt: string;
  updatedAt: string;
  publishedDate: string;
  from: string;
  broadcastingAttachments: Listed<BroadcastAttachment>;
  user: Named &
    Known<{
      imageKey: string;
      imageKeyPresignedURL: string;
      staffsByFkUser: Listed<Known<{ displayName: string }>>;
      userRoleRelations: Listed<{ role?: Known<{ name: string; label: string }> | null }>;
    }>;
  creator: Known<{ displayName: string }>;
  broadcastingScopes: Listed<BroadcastScope>;
  errCode: string;
}>;

/** Without an `ID` there is no announcement now. */
export type SystemAnnouncementRecord = Known<{
  ID: number;
  title: string;
  message: string;
  from: string;
  to: string;
}>;
