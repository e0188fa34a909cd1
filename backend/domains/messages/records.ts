/*
 * Defines what a broadcast is, adds the broadcasts and the system announcement to the shared Data
 * type, and builds the records that a new world starts with. Each record states only what differs
 * from the defaults in make. Dates are given relative to today as days, hour and minute, so the
 * samples keep their age whenever they are built.
 */
import { timeFromToday as at } from '../../core/time';

export interface Broadcast {
  /** A number at the GraphQL backend, 24 hexadecimal digits at the service. */
  ID: number | string;
  /** Whose parents get it. */
  children: number[];
  subject: string;
  /**
   * HTML, so a plain ampersand in the text has to be written as an entity.
   */
  description: string;
  /** "sent", or "recalled" by the staff. */
  status: string;
  /**
   * One mark for the whole broadcast, not one for each child or parent.
   */
  isRead: boolean;
  sender: { firstname: string; lastname: string; displayName: string };
  /**
   * Lists are sorted by comparing this as text, so all records need the same format, with the
   * largest unit first.
   */
  publishedDate: string;
  /** When it is to be sent; empty for one that went out at once. */
  from: string;
  attachments: { ID: number; fileKey: string; fileSize: number }[];
}

/**
 * Merges with the interface declared in the core module, so that data.broadcasts is typed wherever
 * Data is used. The keys of the record are the IDs as text.
 */
declare module '../../core/types' {
  interface Data {
    broadcasts: Record<string, Broadcast>;
    announcement: { ID: number; title: string; message: string; from: string; to: string } | null;
  }
}

const principal = { firstname: 'Grace', lastname: 'Koh', displayName: 'Principal Grace' };
const teacher = { firstname: 'Wei', lastname: 'Lim', displayName: '' };

/**
 * The given fields are spread last and so replace the defaults. The children array is new for each
 * record, but the sender objects are shared, so changing one in place would change it for every
 * record that uses it.
 */
const make = (given: Partial<Broadcast> & Pick<Broadcast, 'ID' | 'subject'>): Broadcast => ({
  children: [1, 2],
  description: '<p>Dear parents,</p><p>thank you for your help.</p>',
  status: 'sent',
  isRead: true,
  sender: principal,
  publishedDate: at(-30, 10),
  from: '',
  attachments: [],
  ...given,
});

/**
 * A fixed start of 22 digits and a number padded to two make the 24: service(1) ends in "3b01".
 * Numbers above 99 would make the ID too long.
 */
const service = (n: number) => `65a1b2c3d4e5f60718293b${String(n).padStart(2, '0')}`;

/**
 * A function, so that every call reckons the dates afresh and returns new objects, untouched by
 * earlier read marks. The samples cover one child, both children, a recalled broadcast and one for
 * child 3 alone.
 */
export const seededBroadcasts = (): Broadcast[] => [
  make({
    ID: service(1),
    children: [2],
    subject: 'Visit to the farm',
    description:
      '<p><br></p><p>Dear parents of Bluebell,</p><p>next week we visit the farm. Please pack <b>a hat</b> and a ' +
      'bottle of water.</p><p>More about it: <a href="https://farm.example/visit">farm.example</a></p>',
    isRead: false,
    sender: teacher,
    publishedDate: at(0, 9, 5),
    attachments: [{ ID: 1, fileKey: 'broadcasts/1/Farm visit.pdf', fileSize: 48_300 }],
  }),
  make({
    ID: service(2),
    subject: 'Flu season',
    description: '<p>Please keep a child with a fever at home &amp; tell us by eight.</p>',
    isRead: false,
    publishedDate: at(-1, 21, 30),
  }),
  make({ ID: service(3), children: [1], subject: 'Bring a leaf', sender: teacher, publishedDate: at(-3, 8) }),
  make({ ID: service(4), subject: 'New menu', publishedDate: at(-6, 12), status: 'recalled' }),
  make({
    ID: service(5),
    subject: 'Lantern walk',
    description:
      '<p>Dear parents,</p><p>this is how the evening goes:</p><table><tr><th>Group</th><th>Meets at</th>' +
      '<th>Brings</th></tr><tr><td>Nursery</td><td rowspan="2">6.30 pm, at the gate</td><td>a lantern</td></tr>' +
      '<tr><td>Kindergarten</td><td>a lantern and a song</td></tr></table>',
    publishedDate: at(-8, 15),
  }),
  make({ ID: service(6), children: [1], subject: 'Swimming starts', publishedDate: at(-12, 9) }),
  make({ ID: service(7), children: [3], subject: 'Ready for school', publishedDate: at(-13, 9) }),
  make({ ID: 1, subject: 'Parking at the gate', publishedDate: at(-20, 9) }),
  make({ ID: 2, children: [1], subject: 'Nap time', sender: teacher, publishedDate: at(-25, 9) }),
  make({ ID: 3, children: [2], subject: 'Spare clothes', sender: teacher, publishedDate: at(-27, 9) }),
  make({ ID: 4, subject: 'Our new garden', publishedDate: at(-40, 9) }),
  make({ ID: 5, subject: 'Welcome to the new year', publishedDate: at(-60, 9) }),
];
