/**
 * Holds the notification pictures by name, each as one path with the size at which it is shown.
 * Many are put together from a shared ground, a disc or a calendar leaf, with a sign joined on to
 * the same path. They count on being filled with the evenodd rule, under which each further level
 * of nesting switches between filled and empty. That is why a sign on the disc comes out as a
 * hole, while a sign in the open middle of the leaf comes out solid.
 */
interface Drawing {
  size: [width: number, height: number];
  /** Side of the square that the path is drawn in, where that isn't the size. */
  box?: number;
  path: string;
}

/**
 * Fills the 17 by 17 canvas to its edges. It runs from the top to the bottom and back in two half
 * circles, as one arc can't end at its own start.
 */
const disc = 'M8.5 0a8.5 8.5 0 1 0 0 17a8.5 8.5 0 1 0 0-17Z';
/**
 * The sign has to stay within the disc: a piece reaching outside would be filled there rather than
 * cut out.
 */
const onDisc = (path: string): Drawing => ({ size: [17, 17], path: disc + path });

/**
 * A sheet 17 wide and 19 high with two rings on top. The second outline opens its middle, from 2
 * to 15 across and from 7 to 17 down.
 */
const leaf =
  'M3 0h2v2h7V0h2v2h1a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2H2a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h1ZM2 7v10h13V7Z';
/**
 * The sign has to fit in the open middle of the leaf. Where it ran into the border, it would cut a
 * hole in it.
 */
const onCalendar = (path: string): Drawing => ({ size: [17, 19], path: leaf + path });

/**
 * A diagonal cross in one closed outline of twelve points, reaching 4.1 from the centre each way.
 * For the closure, centred on 8.5, 12.2, that is from 8.1 to 16.3 down, inside the leaf's opening
 * of 7 to 17. Being one outline, it has no overlap in the middle for evenodd to leave empty.
 */
const cross = (x: number, y: number) =>
  `M${x - 2.9} ${y - 4.1}l2.9 2.9 2.9-2.9 1.2 1.2-2.9 2.9 2.9 2.9-1.2 1.2-2.9-2.9-2.9 2.9-1.2-1.2 2.9-2.9-2.9-2.9Z`;

/**
 * A circle round x, y that turns into a hole or a solid dot depending on what surrounds it. In the
 * pending icon, a radius of 6.7 inside the disc's 8.5 leaves a ring 1.8 wide, and the hands drawn
 * within that hole are solid again.
 */
const eye = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

/** Flat shapes in one colour; what lies inside another one is cut out of it. */
export const notificationDrawings: Record<string, Drawing> = {
  alert: onDisc('M7.5 3.6h2v6.2h-2ZM7.5 11.4h2v2h-2Z'),
  approved: onDisc('M7.2 12.8L3.4 9l1.3-1.3 2.5 2.5 5.1-5.1 1.3 1.3Z'),
  rejected: onDisc(cross(8.5, 8.5)),
  cancel: onDisc('M4 7.5h9v2H4Z'),
  pending: onDisc(`${eye(8.5, 8.5, 6.7)}M7.7 4.2h1.6v4l3 1.8-.8 1.4-3.8-2.3Z`),
  event: onCalendar(
    'M8.5 8.2L9.5 10.7L12.2 10.9L10.1 12.6L10.8 15.3L8.5 13.8L6.2 15.3L6.9 12.6L4.8 10.9L7.5 10.7Z',
  ),
  closure: onCalendar(cross(8.5, 12.2)),
  scheduled: onCalendar('M4 9h2v2H4ZM7.5 9h2v2h-2ZM11 9h2v2h-2ZM4 13h2v2H4ZM7.5 13h2v2h-2Z'),
  announcement: {
    size: [17, 17],
    box: 24,
    path: 'M2 9h5l10-6v18L7 15H2ZM4 16.5h4l1.7 5.5H6ZM19 8.5h3v7h-3Z',
  },
  bus: {
    size: [16, 19],
    path: `M3 0h10a3 3 0 0 1 3 3v12l-1 1v2a1 1 0 0 1-1 1h-1.5a1 1 0 0 1-1-1v-2h-7v2a1 1 0 0 1-1 1H2a1 1 0 0 1-1-1v-2l-1-1V3a3 3 0 0 1 3-3ZM2 4v5h12V4Z${eye(3.6, 12.5, 1.3)}${eye(12.4, 12.5, 1.3)}`,
  },
  document: {
    size: [15, 17],
    path: 'M4.5 0H11l4 4v8a1.5 1.5 0 0 1-1.5 1.5h-9A1.5 1.5 0 0 1 3 12V1.5A1.5 1.5 0 0 1 4.5 0ZM10 1.4V5h3.6ZM0 3.5h1.6v11.9H12V17H1.5A1.5 1.5 0 0 1 0 15.5Z',
  },
  health: {
    size: [16, 17],
    path: `M5 0a2.5 2.5 0 0 1 2.5 2.5v6.9a4.2 4.2 0 1 1-5 0V2.5A2.5 2.5 0 0 1 5 0ZM4.2 3.5V10a2.8 2.8 0 1 0 1.6 0V3.5ZM10 1.5h6v1.8h-6ZM10 5h4v1.8h-4ZM10 8.5h6v1.8h-6Z`,
  },
  photo: {
    size: [17, 17],
    path: 'M5 0h10.5A1.5 1.5 0 0 1 17 1.5V11a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 11V1.5A1.5 1.5 0 0 1 5 0ZM5.5 10.5H15l-3.2-4.6-2.4 3.2-1.6-1.9ZM0 3.5h1.7v11.8H13V17H1.5A1.5 1.5 0 0 1 0 15.5Z',
  },
  promotion: {
    size: [21, 17],
    path: `M0 1h21v5a2.5 2.5 0 0 0 0 5v5H0v-5a2.5 2.5 0 0 0 0-5Z${eye(7.6, 5.6, 1.6)}${eye(13.4, 11.4, 1.6)}M13.2 4l1.4 1.2-6.8 7.8-1.4-1.2Z`,
  },
  return: {
    size: [23, 23],
    path: 'M9.5 3.5v4H15a5.7 5.7 0 0 1 0 11.4H7v-2.3h8a3.4 3.4 0 0 0 0-6.8H9.5v4L3 8.6Z',
  },
  default: {
    size: [15, 18],
    path: 'M7.5 0a1.3 1.3 0 0 1 1.3 1.3v.8A5 5 0 0 1 12.5 7v5l2.5 2.5v.5H0v-.5L2.5 12V7a5 5 0 0 1 3.7-4.9v-.8A1.3 1.3 0 0 1 7.5 0ZM5.5 16h4a2 2 0 0 1-4 0Z',
  },
};
