import type { BroadcastRecord, BroadcastScope } from './types';

const KINDS = ['centre', 'class', 'child'] as const;

/** The service names the recipients in three maps, from id to label. */
const scopesOf = (entry: any): BroadcastScope[] =>
  KINDS.flatMap(kind =>
    Object.entries<string>(entry[kind] ?? {}).map(([ID, label]) => ({
      [kind]: { ID, label, ...(kind === 'child' && { firstname: label }) },
    })),
  );

/**
 * A broadcast of the service as the GraphQL backend writes it. An entry of a list keeps what staff wrote in its
 * `broadcast`, beside what concerns this parent.
 */
export function mapBroadcastFromMS(entry: any): BroadcastRecord {
  const { broadcast = entry, isRead = false } = entry;
  const { subject, description, createdAt, updatedAt, publishedDate } = broadcast;
  const { creatorFkUser: sender = {}, attachments = [] } = broadcast;
  return {
    ...entry,
    subject,
    description,
    createdAt,
    updatedAt,
    publishedDate,
    ID: broadcast.id,
    isRead,
    broadcastingAttachments: { data: attachments, totalCount: attachments.length },
    broadcastingScopes: { data: scopesOf(entry) },
    user: {
      ...entry.creatorFkUser,
      firstname: sender.firstname ?? '',
      lastname: sender.lastname ?? '',
      userRoleRelations: { data: [{ role: { name: sender.role_name, label: sender.role_label } }] },
    },
    creator: sender,
  };
}

/** Without a sender the backend's broadcast isn't for parents. */
export const filterBroadcasts = (broadcasts: BroadcastRecord[] = []) =>
  broadcasts.filter(({ user }) => user && Object.keys(user).length > 0);
