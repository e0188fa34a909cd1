/** What a part is painted with; the widget knows the colours. */
export type Paint = 'line' | 'solid' | 'card' | 'toy' | 'dark';

/**
 * One picture, in units that the widget doesn't scale. Size therefore only sets the canvas, and
 * changing it doesn't resize the paths: to make a picture smaller, its coordinates have to change.
 * PORTFOLIO, at 41 by 50, leaves 14 units free on the right of the 55 by 55 frame and 5 below. A
 * stroke 2 wide reaches one unit beyond its path on both sides, so keep stroked paths at least
 * that far from the edge.
 */
export interface Drawing {
  /** The canvas; 55 by 55 unless said. */
  size?: [width: number, height: number];
  /**
   * Painted from first to last, so order matters where parts overlap and have a fill: ENRICHMENT
   * puts the outer card first, then the inner one, then the toys on top, and the reverse order
   * would hide the toys. The widget uses the path as the React key, so the same path mustn't occur
   * twice in one drawing, not even with another paint.
   */
  parts: [paint: Paint, path: string][];
}

/**
 * Goes from the leftmost point to the rightmost in one half circle and back in another, because an
 * SVG arc that ends where it starts draws nothing. For circle(27.5, 27.5, 11) the path starts at
 * 16.5, 27.5, moves 22 to the right and then 22 back. It begins with an absolute M and closes
 * itself, so it can stand anywhere in a longer path.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

/**
 * Starts just right of the top left corner and runs clockwise, a straight side and a quarter
 * circle in turn. For box(11, 12, 33, 35, 3) it starts at 14, 12 and the straight sides are 27 and
 * 29 long. The radius may be at most half the shorter side: box(17.5, 8.5, 3, 9, 1.5) is right at
 * that limit, with no straight part at top and bottom, and gives a bar with round ends. Beyond it
 * the straight sides turn negative and the outline folds over itself. With r left at 0 the arcs
 * have no length and the corners are square.
 */
const box = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** A filled box with the tick cut out. */
const ticked = (x: number, y: number) =>
  `${box(x, y, 7, 7, 1)}M${x + 1.2} ${y + 3.7}l1.05 -1.05 .75 .75 1.75 -1.75 1.05 1.05 -2.8 2.8Z`;

/**
 * Meant for the "line" paint: the tick is an open stroke from 38.2, 14 by way of 40.2, 16 to 44,
 * 11.8, inside a box that spans 35 to 47 across and 8 to 20 down. In the filled box above, the
 * tick is a closed shape instead, since only a closed area can be cut out. The place is fixed, so
 * a figure that shares the drawing has to leave that corner free.
 */
const tickedCorner = `${box(35, 8, 12, 12, 2.5)}M38.2 14l2 2 3.8 -4.2`;

/** Head and shoulders; the shoulders end at the foot. */
const person = (x: number, y: number, r: number, foot: number, width = r * 3) =>
  `${circle(x, y, r)}M${x - width / 2} ${foot}v-1a${width / 2} ${width / 2} 0 0 1 ${width} 0v1Z`;

/**
 * Joins several shapes into one part, which gets one paint and becomes one Path. Each piece has to
 * begin with an absolute M, or it would be placed relative to the end of the one before. In a
 * "solid" part the pieces also affect each other: where two overlap, evenodd leaves a hole, so
 * shapes that should both stay filled mustn't touch or need parts of their own.
 */
const lines = (...paths: string[]) => paths.join('');

/** Flat shapes, one weight of line, round corners. */
export const menuDrawings = {
  ACCOUNT_AND_SETTING: {
    parts: [
      [
        'line',
        'M23.4 14.1L24 9.3H31L31.6 14.1 34 15.1 37.9 12.2 42.8 17.1 39.9 21 40.9 23.4 45.7 24V31L40.9 31.6 39.9 34 42.8 37.9 37.9 42.8 34 39.9 31.6 40.9 31 45.7H24L23.4 40.9 21 39.9 17.1 42.8 12.2 37.9 15.1 34 14.1 31.6 9.3 31V24L14.1 23.4 15.1 21 12.2 17.1 17.1 12.2 21 15.1Z',
      ],
      ['line', circle(27.5, 27.5, 5.5)],
    ],
  },
  CHILD_CHECK_IN_OUT: {
    parts: [
      ['line', 'M21 16V13a3 3 0 0 1 3 -3H42a3 3 0 0 1 3 3V42a3 3 0 0 1 -3 3H24a3 3 0 0 1 -3 -3V39'],
      ['line', 'M9 22H33M28 17l5 5 -5 5M33 33H9M14 28l-5 5 5 5'],
    ],
  },
  CLASS_ACTIVITY: {
    parts: [
      ['line', 'M32 10H13a3 3 0 0 0 -3 3V43a3 3 0 0 0 3 3H38a3 3 0 0 0 3 -3V24'],
      ['line', lines(box(16, 18, 13, 10, 1.5), 'M16 34H35M16 40H28')],
      ['solid', 'M39.5 8h3v5h5v3h-5v5h-3v-5h-5v-3h5Z'],
    ],
  },
  CLASS_ATTENDANCE: {
    parts: [
      ['line', box(11, 12, 33, 35, 3)],
      ['solid', lines(box(20, 8, 15, 8, 2.5), ticked(16, 20), ticked(16, 28.5), ticked(16, 37))],
      ['line', 'M27.5 23.5H38M27.5 32H38M27.5 40.5H38'],
    ],
  },
  EVENT: {
    parts: [
      ['line', lines(box(10, 13, 35, 33, 3), 'M10 22.5H45')],
      ['solid', lines(box(17.5, 8.5, 3, 9, 1.5), box(34.5, 8.5, 3, 9, 1.5))],
      [
        'solid',
        'M27.5 26L29.7 31 35.1 31.5 31 35.1 32.2 40.5 27.5 37.7 22.8 40.5 24 35.1 19.9 31.5 25.3 31Z',
      ],
    ],
  },
  GIRO: {
    parts: [
      ['line', circle(27.5, 27.5, 11)],
      [
        'line',
        'M31.5 24.3c-.4 -1.8 -1.9 -2.6 -4 -2.6 -2.4 0 -4 1.1 -4 2.9 0 4.2 8.2 1.7 8.2 5.9 0 1.8 -1.7 2.9 -4.2 2.9 -2.3 0 -3.9 -.9 -4.3 -2.8M27.5 19.5v16',
      ],
      [
        'line',
        'M9.9 23.6A18 18 0 0 1 42.2 17.2M42.8 10.5v7h-7M45.1 31.4A18 18 0 0 1 12.8 37.8M12.2 44.5v-7h7',
      ],
    ],
  },
  HELP_AND_SUPPORT: {
    parts: [
      ['line', circle(27.5, 27.5, 18.5)],
      ['line', 'M22 23a5.5 5.5 0 1 1 8.4 4.7c-1.9 1.2 -2.9 2.2 -2.9 4.6'],
      ['solid', circle(27.5, 37.5, 1.7)],
    ],
  },
  MY_ATTENDANCE: {
    parts: [['line', lines(person(22, 20, 6.5, 45, 26), tickedCorner)]],
  },
  PHOTO_ALBUM: {
    parts: [
      ['line', lines(box(8, 18, 32, 27, 3), 'M15 13a3 3 0 0 1 3 -3H44a3 3 0 0 1 3 3V34a3 3 0 0 1 -2 2.8')],
      ['solid', lines('M12 40.5L20 30l5 6 3.5 -4 7.5 8.5Z', circle(31, 25.5, 2.5))],
    ],
  },
  RESOURCES: {
    parts: [
      ['line', 'M17 25V11.5a2 2 0 0 1 2 -2H36a2 2 0 0 1 2 2V25M22.5 15.5h10M22.5 20.5h10'],
      [
        'line',
        'M10.5 25.5H44.5a2 2 0 0 1 2 2.4L43.9 43a3 3 0 0 1 -3 2.5H14.1a3 3 0 0 1 -3 -2.5L8.5 27.9a2 2 0 0 1 2 -2.4Z',
      ],
    ],
  },
  STAFF_ATTENDANCE: {
    parts: [
      ['line', lines(person(25, 20, 5.5, 45, 18), tickedCorner)],
      ['line', lines(circle(11, 26.5, 3.5), 'M11.5 45H5.5V40a6 6 0 0 1 6 -6h1')],
      ['line', lines(circle(39, 26.5, 3.5), 'M38.5 45h6V40a6 6 0 0 0 -6 -6h-1')],
    ],
  },
  STATEMENT_OF_ACCOUNT: {
    parts: [
      ['line', lines(box(19, 9, 28, 17, 2.5), 'M19 15H47')],
      ['line', box(8, 31, 5, 14, 1)],
      [
        'line',
        'M13 33.5c3 -2.5 6.5 -3 9.5 -1l3 1.5h5a2.5 2.5 0 0 1 0 5h-6M32.5 37.5l8.5 -4.5a2.6 2.6 0 0 1 2.8 4.3L32 44.5a6 6 0 0 1 -3 .8H13',
      ],
    ],
  },
  TEMPERATURE: {
    parts: [
      ['line', 'M16 30.5V14a5 5 0 0 1 10 0V30.5a8.5 8.5 0 1 1 -10 0ZM21 21V37'],
      ['line', lines(circle(41, 12.5, 3), 'M32 21.5h7M32 27.5h5M32 33.5h7')],
    ],
  },
  TRANSFER_AND_WITHDRAWAL: {
    parts: [
      ['line', lines(circle(18, 18, 10), circle(18, 15.5, 3), 'M11.5 25.5a6.8 6.8 0 0 1 13 0')],
      ['line', lines(circle(37, 37, 10), circle(37, 34.5, 3), 'M30.5 44.5a6.8 6.8 0 0 1 13 0')],
      ['line', 'M33 13h5a4 4 0 0 1 4 4v5.5M38.5 19l3.5 3.5 3.5 -3.5'],
      ['line', 'M22 42h-5a4 4 0 0 1 -4 -4v-5.5M9.5 36l3.5 -3.5 3.5 3.5'],
    ],
  },
  MY_PROFILE: {
    parts: [
      ['line', 'M15.5 42A18.8 18.8 0 1 1 39.5 42'],
      ['line', lines(circle(27.5, 22.5, 6.5), 'M15.5 45v-1a12 10 0 0 1 24 0v1')],
    ],
  },
  GUARDIANS: {
    size: [56, 55],
    parts: [
      ['line', lines(circle(15, 15.5, 5.5), 'M16 45H6V35a9 9 0 0 1 15 -6.7')],
      ['line', lines(circle(40, 15.5, 5.5), 'M39 45H49V35a9 9 0 0 0 -15 -6.7')],
      ['line', person(27.5, 30, 4, 45, 13)],
    ],
  },
  STAFF_HEALTH: {
    parts: [
      ['dark', person(21, 16, 5.5, 45, 17)],
      ['dark', circle(9.5, 29, 3.5)],
      ['solid', 'M5 45V40a4.5 4.5 0 0 1 6 -4.2V45Z'],
      ['dark', lines('M36 34V18a3.5 3.5 0 0 1 7 0V34a6 6 0 1 1 -7 0Z', circle(48, 13, 2))],
      ['line', 'M47 21h4M47 26h3M47 31h4'],
    ],
  },
  ABOUTUS: {
    parts: [
      [
        'line',
        'M12 9.5H43a4 4 0 0 1 4 4V34a4 4 0 0 1 -4 4H29l-8 7.5V38H12a4 4 0 0 1 -4 -4V13.5a4 4 0 0 1 4 -4Z',
      ],
      ['line', 'M25 22H27.5V31.5M24.5 31.5h6'],
      ['solid', circle(27.2, 16.8, 1.8)],
    ],
  },
  PORTFOLIO: {
    size: [41, 50],
    parts: [
      ['line', lines(box(4, 5, 33, 40, 3), 'M10.5 5V45')],
      ['line', lines(circle(20, 17, 4.5), 'M15.5 26.5H32', box(15.5, 31.5, 16.5, 8, 1.5))],
      ['solid', 'M28 5h5v11l-2.5 -2 -2.5 2Z'],
    ],
  },
  CALENDAR: {
    size: [50, 55],
    parts: [
      ['line', lines(box(7, 13, 36, 33, 3), 'M7 22.5H43')],
      ['solid', lines(box(14.5, 8.5, 3, 9, 1.5), box(32.5, 8.5, 3, 9, 1.5))],
      ['solid', [13.5, 22.5, 31.5].map(x => box(x, 27, 5, 5, 1) + box(x, 36, 5, 5, 1)).join('')],
    ],
  },
  ENRICHMENT: {
    parts: [
      ['card', box(7, 11, 41, 33, 3)],
      ['card', box(12, 16, 31, 23, 1.5)],
      ['toy', lines(circle(19, 31.5, 3.2), 'M27.5 19.5l4 6.5h-8Z', box(33, 28.5, 6, 6, 0.5))],
    ],
  },
  PARENT_INTERACTION: {
    parts: [
      ['card', lines(box(19, 9, 28, 20, 2.5), 'M20 10.5l13 9.5 13 -9.5')],
      [
        'card',
        'M11 21H32a3 3 0 0 1 3 3V36a3 3 0 0 1 -3 3H21l-6.5 6.5V39H11a3 3 0 0 1 -3 -3V24a3 3 0 0 1 3 -3Z',
      ],
      ['solid', lines(circle(15.5, 30, 1.7), circle(21.5, 30, 1.7), circle(27.5, 30, 1.7))],
    ],
  },
  CARE_JOURNAL: {
    parts: [
      ['line', lines(box(11, 9, 27, 37, 3), 'M8 16h6M8 23.7h6M8 31.3h6M8 39h6')],
      ['solid', lines(circle(21.5, 23, 1.7), circle(29.5, 23, 1.7))],
      ['line', 'M19.5 28.5a6.2 5.5 0 0 0 12 0M43 13a2.3 2.3 0 0 1 4.6 0V38l-2.3 6 -2.3 -6ZM43 18h4.6'],
    ],
  },
} satisfies Record<string, Drawing>;
