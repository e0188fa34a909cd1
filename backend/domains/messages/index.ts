/*
 * Serves the broadcasts to parents over two interfaces, GraphQL and REST, from one store. The type
 * of a broadcast's ID decides where it appears: numbers at GraphQL, strings at the service. Both
 * sides start from broadcastsFor, which keeps to the caller's own children, and then shape the
 * result with answered or serviceForm. Marking as read changes the stored record itself, so later
 * answers from the same data show it.
 */
import { refusal } from '../../core/auth';
import { presignedURL } from '../../core/presign';
import { listOf, paged, passes } from '../../core/query';
import type { Caller, Domain } from '../../core/types';
import { childrenOf } from '../children/relations';
import { seededBroadcasts, type Broadcast } from './records';

const typeDefs = `
  type BroadcastingAttachment { ID: Int!, fkBroadcasting: Int, fileKey: String, fileSize: Int }
  type BroadcastingAttachmentList { totalCount: Int, data: [BroadcastingAttachment!] }
  type BroadcastingScope { ID: Int!, fkCentre: Int, fkClass: Int, fkChild: Int, class: Class, child: Child, centre: Centre }
  type BroadcastingScopeList { totalCount: Int, data: [BroadcastingScope!] }
  type Staff { displayName: String }
  type StaffList { data: [Staff!] }
  type SenderRole { role: Role }
  type SenderRoleList { data: [SenderRole!] }
  type Sender { ID: Int!, firstname: String, lastname: String, imageKey: String, imageKeyPresignedURL: String
    staffsByFkUser: StaffList, userRoleRelations: SenderRoleList }
  type Broadcasting {
    ID: Int!, subject: String, fkUser: Int, description: String, isRead: Boolean, status: String, active: Boolean
    createdAt: Datetime, updatedAt: Datetime, publishedDate: Datetime, from: Datetime
    broadcastingAttachments: BroadcastingAttachmentList, user(filter: UserFilter): Sender, creator: Staff
    broadcastingScopes: BroadcastingScopeList
  }
  type BroadcastingList { totalCount: Int, data: [Broadcasting!] }
  input UserFilter { active: [Boolean!] }
  input BroadcastingFilter { ID: FilterOnField, status: FilterOnField }
  type SystemAnnouncement { ID: Int!, title: String, message: String, from: Datetime, to: Datetime }
  type Query {
    getBroadcasting(filter: BroadcastingFilter, pagination: Pagination, IDChild: Int): BroadcastingList
    getCurrentSystemAnnouncementV2(target: Int!): SystemAnnouncement
  }
  type Mutation { markBroadcastingAsRead(IDBroadcastings: [Int!]!, isRead: Boolean!): Boolean }
`;

/** What was sent to the caller's children, the newest first. */
function broadcastsFor(caller: Caller, service: boolean, child?: number): Broadcast[] {
  const mine = childrenOf(caller).map(({ ID }) => ID);
  return Object.values(caller.data.broadcasts)
    .filter(({ ID, children }) => {
      // The child must be the caller's even when one is asked for, so the ID of another family's
      // child gives an empty list. Without a child, or with 0, one match among the caller's
      // children is enough, and a broadcast to two siblings still appears once.
      const isOurs = children.some(each => mine.includes(each) && (!child || each === child));
      // The GraphQL schema declares ID as Int!, which a 24-digit string could not satisfy, so the
      // two kinds must not mix.
      return isOurs && (typeof ID === 'string') === service;
    })
    .sort((a, b) => b.publishedDate.localeCompare(a.publishedDate));
}

/**
 * Sender and attachments are taken out because the schema wants them in other shapes: the sender
 * appears both as user and as creator. The one stored date also stands for creation and update.
 */
const answered = ({ sender, attachments, publishedDate, ...broadcast }: Broadcast) => ({
  ...broadcast,
  active: true,
  fkUser: 900,
  publishedDate,
  createdAt: publishedDate,
  updatedAt: publishedDate,
  broadcastingAttachments: listOf(attachments.map(file => ({ ...file, fkBroadcasting: broadcast.ID }))),
  user: {
    ID: 900,
    ...sender,
    staffsByFkUser: { data: [sender] },
    userRoleRelations: { data: [{ role: { name: 'teacher', label: 'Teacher' } }] },
  },
  creator: sender,
  broadcastingScopes: listOf([]),
});

/** The fields that the service answers for a list's entry and for a single one alike. */
function serviceForm({ origin }: Caller, { ID, sender, attachments, ...broadcast }: Broadcast) {
  // The result is in two parts because the list nests the record under "broadcast" beside the
  // rest, while the single answer merges both into one object. They share no key, so the merge
  // loses nothing.
  const { subject, description, publishedDate, from, status, isRead } = broadcast;
  return {
    record: {
      id: ID,
      subject,
      description,
      publishedDate,
      createdAt: publishedDate,
      updatedAt: publishedDate,
      attachments: attachments.map(file => ({
        ...file,
        presignedFileKey: presignedURL(origin, file.fileKey),
      })),
      creatorFkUser: { ...sender, role_name: 'teacher', role_label: 'Teacher' },
    },
    around: { isRead, status, from: from || null, centre: { 12: 'Maple Grove' }, class: {}, child: {} },
  };
}

const domain: Domain = {
  typeDefs,
  open: ['getCurrentSystemAnnouncementV2'],
  resolvers: {
    Query: {
      getBroadcasting: (_: unknown, { filter, pagination, IDChild }: any, caller: Caller) => {
        // Filtering comes before paging, so that pages are cut from the matching broadcasts only.
        const found = broadcastsFor(caller, false, IDChild).filter(
          ({ ID, status }) => passes(ID, filter?.ID) && passes(status, filter?.status),
        );
        const { totalCount, data } = paged(found, pagination);
        return { totalCount, data: data.map(answered) };
      },
      getCurrentSystemAnnouncementV2: (_: unknown, _args: unknown, { data }: Caller) => {
        // The seed leaves the announcement null, so this query is refused until one is put into
        // the data.
        if (!data.announcement) throw refusal('No active system announcement');
        return data.announcement;
      },
    },
    Mutation: {
      markBroadcastingAsRead: (_: unknown, { IDBroadcastings, isRead }: any, caller: Caller) => {
        // The loop runs over what the caller may see, not over the given IDs, so unknown or
        // foreign ones are passed over silently and the answer is true all the same. The list
        // holds the stored objects themselves, which is why the assignment lasts.
        for (const each of broadcastsFor(caller, false))
          if (IDBroadcastings.includes(each.ID)) each.isRead = isRead;
        return true;
      },
    },
  },
  routes(app) {
    // Another family's broadcast and one that does not exist look the same here: both give
    // undefined.
    const one = (caller: Caller, id: string) => broadcastsFor(caller, true).find(({ ID }) => ID === id);

    app.get('/broadcast/v1/child/:child', c => {
      const caller = c.get('caller');
      // Only the list hides recalled broadcasts. The route for a single one still answers them,
      // with their status.
      const sent = broadcastsFor(caller, true, Number(c.req.param('child'))).filter(
        ({ status }) => status === 'sent',
      );
      const { totalCount, data } = paged(sent, c.req.query());
      const entries = data.map(broadcast => {
        const { record, around } = serviceForm(caller, broadcast);
        return { ...around, broadcast: record };
      });
      return c.json({ totalCount, data: entries });
    });

    app.get('/broadcast/v1/id/:id', c => {
      const caller = c.get('caller');
      const found = one(caller, c.req.param('id'));
      // A broadcast that is not found is told by errCode in the body; no error status is set.
      if (!found) return c.json({ errCode: 'ERR_REPO_DATA_NOT_FOUND' });
      const { record, around } = serviceForm(caller, found);
      return c.json({ ...record, ...around });
    });

    app.post('/broadcast/v1/read/:id', c => {
      const found = one(c.get('caller'), c.req.param('id'));
      // Unlike the GraphQL mutation, this can only set the mark, and its value tells whether the
      // broadcast was found.
      if (found) found.isRead = true;
      return c.json({ value: !!found });
    });
  },
  seed(data) {
    // Keyed by ID, so two records with the same ID would leave only the later one.
    data.broadcasts = Object.fromEntries(seededBroadcasts().map(each => [each.ID, each]));
    data.announcement = null;
  },
};
export default domain;
