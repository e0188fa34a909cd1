/*
 * Defines the shape of a stored post and makes the feed's example content. makePosts works
 * everything out from a post's index by remainders, then overwrites a few posts with special
 * cases; makeMigratedPosts builds a small second set with fewer fields. Nothing is random, so the
 * same count within the same hour gives the same posts. Posts hold just the ids of teachers, tags,
 * domains and learning goals, and readers look the rest up in the lists exported here.
 */
import { dayFromToday, present, timeText } from '../../core/time';

export interface PostImage {
  ID: number;
  key: string;
  type: string;
  caption: string;
  statusProcess: string;
}

export interface Post {
  ID: number;
  type: string;
  status: string;
  title: string;
  description: string;
  interpretation: string;
  link: string;
  pinned: boolean;
  /**
   * Starts with the day in ten characters and sorts by time as text; filtering and ordering in
   * postsFor rely on both.
   */
  publishedAt: string;
  displayDate: string | null;
  fkClass: number;
  /** Who posted it. */
  fkUser: number;
  children: number[];
  images: PostImage[];
  /** Ids of the users who like it. */
  likes: number[];
  tags: number[];
  /**
   * An entry may name just one of the two; the other is then answered as null.
   */
  areas: { domain?: number; learningGoal?: number }[];
  learningGoals: number[];
}

declare module '../../core/types' {
  interface Data {
    posts: Record<string, Post>;
  }
}

export const teachers = [
  { ID: 501, firstname: 'Joy', lastname: 'Lee', displayName: 'Teacher Joy', fkClass: 21 },
  { ID: 502, firstname: 'Arun', lastname: 'Pillai', displayName: '', fkClass: 22 },
].map(teacher => ({ ...teacher, imageKey: `people/${teacher.ID}.png` }));

export const tags = [
  { ID: 1, name: 'Outdoor' },
  { ID: 2, name: 'Art' },
  { ID: 3, name: 'Festival' },
];
export const domains = [
  { ID: 1, title: 'Language and Literacy' },
  { ID: 2, title: 'Discovery of the World' },
  { ID: 3, title: 'Motor Skills' },
];
export const learningGoals = [
  { ID: 11, title: 'Listen for information and enjoyment' },
  { ID: 12, title: 'Show an interest in the world around' },
  { ID: 13, title: 'Coordinate hand and eye' },
];

const stories = [
  ['A garden on the window sill', 'We planted beans in cotton wool and drew what we think will happen.'],
  ['Boats that float', 'Cork, paper or clay? We built three boats and tried them all in the big tub.'],
  ['Painting to music', 'Slow music made long blue lines, fast music made dots all over the paper.'],
  ['The tallest tower', 'Twenty-one blocks, and it stood until we sang the last verse.'],
  ['Colours of the market', 'We sorted fruit by colour, counted it and then ate the counting material.'],
  ['Rainy day, big puddles', 'Boots on! We measured puddles with our steps.'],
  ['Story corner', 'Everybody brought a book from home and told a friend why they like it.'],
];

const long =
  ' First we talked about what we know already. Then everybody chose a partner and a place to work.' +
  ' There was a lot to negotiate: who holds, who pours, who writes it down.' +
  ' In the end each pair showed the others what they had found out, and the others asked questions.' +
  ' Tomorrow we go on from here, so please send old cardboard boxes if you have any.';

const types = ['post', 'album', 'varnelle', 'post', 'child_at_work', 'album', 'child_work_sample'];
const isObservation = (type: string) => type !== 'post' && type !== 'album';

/**
 * Photo ids stay distinct between posts up to 100 photos each: post 1005 has 100500, 100501 and so
 * on.
 */
const photosOf = (ID: number, count: number): PostImage[] =>
  Array.from({ length: count }, (_, n) => ({
    ID: ID * 100 + n,
    key: `class/activity/${ID}-${n + 1}.jpg`,
    type: 'image/jpeg',
    caption: n === 0 ? 'Hard at work' : '',
    statusProcess: 'success',
  }));

/** So many posts over three weeks, the newest first, in turn for the first two children and their classes. */
export function makePosts(count: number): Record<string, Post> {
  // The gap between two posts: 30240 / 60 = 504 minutes, or 8.4 hours.
  const minutes = (21 * 24 * 60) / count;
  // By the full hour, so that a family made anew has the same posts.
  const hour = Math.floor(present().getTime() / 3_600_000) * 3_600_000;
  const all = Array.from({ length: count }, (_, index): Post => {
    // The newest post gets the highest id: of 60, index 0 is 1060 and index 59 is 1001.
    const ID = 1000 + count - index;
    const both = index % 10 === 9;
    const teacher = teachers[index % 2];
    const type = types[index % types.length];
    // Steps of 3 through 7 stories meet each story once in seven posts. As types has seven entries
    // too, a story comes with the same type each time.
    const [title, description] = stories[(index * 3) % stories.length];
    // The extra 20 minutes put even index 0 before the full hour, so no post lies in the future.
    const publishedAt = new Date(hour - (index * minutes + 20) * 60_000);
    // Index 5 as an example: an album of 3 + 5 = 8 photos by teacher 502 about child 2, liked by
    // user 102 alone, without tags.
    return {
      ID,
      type,
      status: 'published',
      title,
      description: index % 4 === 1 ? description + long : description,
      interpretation: isObservation(type)
        ? '<p>Tries, looks again and <b>changes the plan</b>: a careful observer.</p>'
        : '',
      link: '',
      pinned: false,
      publishedAt: timeText(publishedAt),
      displayDate: index % 3 ? timeText(publishedAt).slice(0, 10) + ' 00:00:00' : null,
      fkClass: teacher.fkClass,
      fkUser: teacher.ID,
      children: both ? [1, 2] : [1 + (index % 2)],
      images: photosOf(ID, type === 'album' ? 3 + (index % 6) : index % 3),
      likes: [102, 103, 104].slice(0, index % 4),
      tags: index % 3 === 0 ? [1 + (index % tags.length)] : [],
      areas: isObservation(type) ? [{ domain: 1 + (index % 3) }, { learningGoal: 11 + (index % 3) }] : [],
      learningGoals: isObservation(type) ? [11 + (index % 3)] : [],
    };
  });

  // Skips an index that does not exist, so a small count makes fewer special cases instead of
  // failing.
  const change = (index: number, changes: Partial<Post>) => all[index] && Object.assign(all[index], changes);
  change(2, {
    title: 'Watch it bounce',
    images: [
      { ID: 1, key: 'class/activity/ball.mp4', type: 'video/mp4', caption: '', statusProcess: 'success' },
    ],
  });
  change(4, { title: 'Menu for the month', link: '/media/class/menu.pdf' });
  change(6, { status: 'draft', title: 'Not finished yet' });
  change(7, { status: 'rejected', title: 'Not for parents' });
  // Two good photos and a failed one, which is taken from a row of three so that its id 102
  // differs from 100 and 101.
  change(8, { images: [...photosOf(1, 2), { ...photosOf(1, 3)[2], statusProcess: 'fail' }] });
  // With 60 posts these are index 56 and 55, over 19 days old, so only being pinned brings them to
  // the front. The first is about child 1, the second about child 2.
  change(count - 4, { pinned: true, title: 'Please label water bottles' });
  change(count - 5, { pinned: true, title: 'Please bring a sun hat' });
  // Object keys that are whole numbers come out ascending, so the newest-first order is lost here
  // and postsFor has to sort again.
  return Object.fromEntries(all.map(post => [post.ID, post]));
}

/** Observations from the former system; only one brand's app asks for them. */
export const makeMigratedPosts = () =>
  Object.fromEntries(
    [2, 5, 9, 14, 18].map((days, index) => {
      const ID = 9001 + index;
      const publishedAt = timeText(new Date(dayFromToday(-days).getTime() + 11 * 3_600_000));
      const [title, description] = stories[index];
      // There are no likes, tags, areas or learningGoals here; activityOf answers them as 0 or
      // empty lists.
      const post = {
        ID,
        type: 'varnelle',
        status: 'published',
        title: `${title} (earlier observation)`,
        description,
        interpretation: '',
        link: '',
        pinned: false,
        publishedAt,
        fkUser: 501,
        children: [1 + (index % 2)],
        images: photosOf(ID, 1),
      };
      return [ID, post];
    }),
  );
