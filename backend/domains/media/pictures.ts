/*
 * Makes the images that the app asks for by key, painting them from a few shapes so that no image
 * files are needed. A picture is a list of layers, each a colour with a shape, and the order
 * counts: grounds stand first and details last. Positions are fractions of the height, so a 720 by
 * 540 picture is about 1.33 wide and has its middle near 0.66, while a square one has it at 0.5.
 * pictureFor looks for a fixed picture under the key's last part, and otherwise turns the whole
 * key into a number that picks a face or a tinted scene. Finished buffers stay in one map for the
 * life of the process.
 */
import { all, box, circle, type Layer, paint, stroke, triangle } from './paint';

const ink = '#334d5e';
/**
 * The lengths of these two lists, five and six, are part of the reckoning in pictureFor: the limit
 * of 30 for faces holds only while both divide it.
 */
const grounds = ['#fde8cf', '#d9eef7', '#e3f3dc', '#f6dfe6', '#e6e2f5'];
const strong = ['#ee8a4a', '#4f9fc4', '#6fb26a', '#d9708f', '#8b7cc8', '#f2c14e'];

/**
 * A scene asks for its colours by number and never knows the tint. draw supplies the function, so
 * one drawing comes out in six colourings.
 */
type Scene = (colour: (n: number) => string) => Layer[];

/**
 * The two hills are circles with centres below the lower edge: the first has its centre at 1.35
 * and a radius of 0.75, so only the arc from 0.6 downwards shows.
 */
const hills: Scene = colour => [
  ['#f2c14e', circle(0.76, 0.27, 0.1)],
  ['#ffffff', circle(0.3, 0.24, 0.06)],
  ['#ffffff', circle(0.38, 0.21, 0.08)],
  ['#ffffff', circle(0.47, 0.24, 0.06)],
  [colour(1), circle(0.25, 1.35, 0.75)],
  [colour(2), circle(1.05, 1.5, 0.85)],
  [ink, stroke(0.98, 0.66, 0.98, 0.52, 0.02)],
  ['#6fb26a', circle(0.98, 0.46, 0.1)],
];

/**
 * Blocks are 0.2 wide at steps of 0.21, which leaves a thin gap. The lower row ends at 0.84, where
 * the floor begins, and the roof ends at 0.425, just above the upper row's top at 0.43.
 */
const blocks: Scene = colour => [
  ['#d8c3a5', box(0.66, 0.95, 1.4, 0.22)],
  [colour(1), box(0.45, 0.74, 0.2, 0.2, 0.02)],
  [colour(2), box(0.66, 0.74, 0.2, 0.2, 0.02)],
  [colour(3), box(0.87, 0.74, 0.2, 0.2, 0.02)],
  [colour(4), box(0.56, 0.53, 0.2, 0.2, 0.02)],
  [colour(5), box(0.77, 0.53, 0.2, 0.2, 0.02)],
  [colour(2), triangle(0.665, 0.24, 0.24, 0.185)],
];

const flowers: Scene = colour => [
  ['#6fb26a', box(0.66, 1, 1.4, 0.24)],
  ...[0.36, 0.67, 0.98].flatMap((x, index): Layer[] => {
    // The middle flower stands lower: y is 0.42, 0.52 and 0.42.
    const y = 0.42 + (index % 2) * 0.1;
    const petals = [0, 1, 2, 3, 4, 5].map((n): Layer => {
      // Six petals at steps of 60 degrees. Their centres are 0.075 from the middle and as far from
      // each other, so petals of radius 0.05 overlap into a closed ring.
      const turn = (n * Math.PI) / 3;
      return [colour(index + 1), circle(x + Math.cos(turn) * 0.075, y + Math.sin(turn) * 0.075, 0.05)];
    });
    // The stem comes first so that the petals hide its upper end, and the yellow heart last so
    // that it covers the gap between the petals.
    return [['#4c8a4a', stroke(x, y, x, 0.92, 0.018)], ...petals, ['#f2c14e', circle(x, y, 0.045)]];
  }),
];

const boat: Scene = colour => [
  ['#f2c14e', circle(0.25, 0.24, 0.09)],
  ['#4f9fc4', box(0.66, 0.95, 1.4, 0.36)],
  [colour(1), triangle(0.72, 0.22, 0.36, 0.4)],
  [ink, stroke(0.72, 0.2, 0.72, 0.72, 0.014)],
  [colour(2), box(0.7, 0.73, 0.5, 0.1, 0.05)],
  ['#79bcd8', stroke(0.2, 0.88, 0.4, 0.88, 0.02)],
  ['#79bcd8', stroke(0.85, 0.92, 1.1, 0.92, 0.02)],
];

const paints: Scene = colour => [
  ['#ffffff', box(0.66, 0.5, 0.92, 0.68, 0.03)],
  [colour(1), circle(0.5, 0.44, 0.12)],
  [colour(2), circle(0.72, 0.56, 0.15)],
  [colour(3), stroke(0.36, 0.72, 0.98, 0.68, 0.04)],
  [colour(4), stroke(0.86, 0.28, 0.96, 0.5, 0.04)],
  [ink, stroke(1.02, 0.86, 1.2, 0.5, 0.03)],
  [colour(5), stroke(1.0, 0.9, 1.03, 0.84, 0.045)],
];

const school: Scene = colour => [
  ['#f2c14e', circle(0.2, 0.2, 0.08)],
  ['#6fb26a', box(0.66, 1, 1.4, 0.3)],
  ['#ffffff', box(0.66, 0.66, 0.8, 0.4)],
  [colour(0), triangle(0.66, 0.2, 1, 0.28)],
  [colour(1), box(0.66, 0.73, 0.14, 0.26, 0.02)],
  ...[0.36, 0.5, 0.82, 0.96].map((x): Layer => [colour(5), box(x, 0.64, 0.09, 0.11, 0.01)]),
  ['#4c8a4a', circle(0.14, 0.76, 0.1)],
  ['#4c8a4a', circle(1.2, 0.74, 0.12)],
];

/**
 * A key's number picks from this list by position, so a new order or length gives most keys
 * another picture. The school is left out, being drawn only for "about-us.png".
 */
const scenes = [hills, blocks, flowers, boat, paints];

function portrait(seed: number): Layer[] {
  const skin = ['#f3cfae', '#e4b18a', '#c98f66'][seed % 3];
  // The lowest bit is shifted away because it already decides on long hair. Seed 7 gives skin 1,
  // hair 3 % 3 = 0, long hair, ground 2 and clothes 1.
  const hair = ['#3b2f2f', '#5a4032', '#222a33'][(seed >>> 1) % 3];
  const long = seed % 2 === 1;
  // Long hair lies behind the clothes and the head. The smile comes from overlap: the red circle
  // reaches from 0.48 to 0.59, and the skin-coloured box after it hides everything above 0.54.
  return [
    [grounds[seed % grounds.length], all],
    ...(long ? ([[hair, box(0.5, 0.5, 0.5, 0.5, 0.2)]] as Layer[]) : []),
    [strong[seed % strong.length], circle(0.5, 1.08, 0.34)],
    [hair, circle(0.5, 0.4, 0.235)],
    [skin, circle(0.5, 0.47, 0.2)],
    ['#c8605a', circle(0.5, 0.535, 0.055)],
    [skin, box(0.5, 0.5, 0.13, 0.08)],
    [ink, circle(0.43, 0.46, 0.018)],
    [ink, circle(0.57, 0.46, 0.018)],
  ];
}

/** A doorway and an arrow through it, in white for a coloured button. */
function doorway(x: number, jamb: number, arrow: number): Layer[] {
  // The door's two short edges run from x to the jamb, and arrow is the x of the arrow's tip, with
  // the tail 0.52 to its left. With a jamb at 0.88 the arrow runs from 0.12 to 0.64 into the door;
  // with one at 0.12 it runs from 0.40 to 0.92 out of it.
  const line = (...ends: [number, number, number, number]): Layer => ['#ffffff', stroke(...ends, 0.08)];
  return [
    line(x, 0.12, jamb, 0.12),
    line(jamb, 0.12, jamb, 0.88),
    line(jamb, 0.88, x, 0.88),
    line(arrow - 0.52, 0.5, arrow, 0.5),
    line(arrow - 0.2, 0.3, arrow, 0.5),
    line(arrow - 0.2, 0.7, arrow, 0.5),
  ];
}

/** A sign in white on a disc. */
const outcome = (colour: string, sign: Layer[1][]) =>
  paint([[colour, circle(0.5, 0.5, 0.48)], ...sign.map((shape): Layer => ['#ffffff', shape])], 270, 270);

/** The bank's logo is its name, in letters of five rows. */
const bankName = () =>
  ['### ### ##  ###', '# # #   # # #', '# # #   ##  #', '# # #   # # #', '### ### ##  ###'].flatMap(
    (row, y) =>
      [...row].flatMap((dot, x): Layer[] =>
        dot === '#' ? [[ink, box(0.38 + x * 0.16, 0.18 + y * 0.16, 0.17, 0.17)]] : [],
      ),
  );

/** Pictures that the app asks for by name. */
const named: Record<string, () => Buffer> = {
  'iconDown.png': () =>
    paint(
      [
        [ink, stroke(0.25, 0.4, 0.5, 0.65, 0.09)],
        [ink, stroke(0.5, 0.65, 0.75, 0.4, 0.09)],
      ],
      66,
      66,
    ),
  'buttonClose.png': () =>
    paint(
      [
        [ink, circle(0.5, 0.5, 0.48)],
        ['#ffffff', stroke(0.34, 0.34, 0.66, 0.66, 0.08)],
        ['#ffffff', stroke(0.66, 0.34, 0.34, 0.66, 0.08)],
      ],
      99,
      99,
    ),
  'icon-album.png': () =>
    paint(
      [
        [ink, box(0.58, 0.42, 0.76, 0.6, 0.08)],
        ['#ffffff', box(0.58, 0.42, 0.6, 0.44, 0.04)],
        [ink, triangle(0.58, 0.36, 0.44, 0.24)],
        [ink, stroke(0.1, 0.3, 0.1, 0.88, 0.08)],
        [ink, stroke(0.1, 0.88, 0.78, 0.88, 0.08)],
      ],
      90,
      90,
    ),
  'Icon_Missing attendance.png': () =>
    paint(
      [
        ['#e7ac08', circle(0.5, 0.5, 0.48)],
        ['#ffffff', stroke(0.5, 0.26, 0.5, 0.56, 0.12)],
        ['#ffffff', circle(0.5, 0.74, 0.07)],
      ],
      60,
      60,
    ),
  'iconSuccess.png': () =>
    paint(
      [
        ['#12b886', circle(0.5, 0.5, 0.48)],
        ['#ffffff', stroke(0.29, 0.52, 0.44, 0.67, 0.08)],
        ['#ffffff', stroke(0.44, 0.67, 0.72, 0.36, 0.08)],
      ],
      99,
      99,
    ),
  'giroSuccess.png': () =>
    outcome('#12b886', [stroke(0.29, 0.52, 0.44, 0.67, 0.08), stroke(0.44, 0.67, 0.72, 0.36, 0.08)]),
  'giroPending.png': () =>
    outcome('#e7ac08', [stroke(0.5, 0.5, 0.5, 0.26, 0.08), stroke(0.5, 0.5, 0.68, 0.6, 0.08)]),
  'giroUnsuccessful.png': () =>
    outcome('#c80000', [stroke(0.34, 0.34, 0.66, 0.66, 0.08), stroke(0.66, 0.34, 0.34, 0.66, 0.08)]),
  'ocbc.png': () => paint(bankName(), 300, 100),
  'checkin.png': () => paint(doorway(0.5, 0.88, 0.64), 240, 240),
  'checkout.png': () => paint(doorway(0.5, 0.12, 0.92), 240, 240),
  'default_broken_image.png': () =>
    paint(
      [
        ['#eef1f3', all],
        ['#b9c4cc', box(0.665, 0.5, 0.5, 0.38, 0.03)],
        ['#eef1f3', box(0.665, 0.5, 0.45, 0.33, 0.02)],
        ['#b9c4cc', circle(0.54, 0.42, 0.04)],
        ['#b9c4cc', triangle(0.72, 0.42, 0.3, 0.22)],
      ],
      720,
      540,
    ),
  'frontcase.png': () => frontOfCard(),
  'nric_default_photo_card.png': () => frontOfCard(),
  'backcase.png': () =>
    card([
      ['#b9c4cc', box(0.8, 0.28, 1.2, 0.12)],
      ...[0.5, 0.66].map((y): Layer => ['#b9c4cc', stroke(0.32, y, 1.1, y, 0.05)]),
    ]),
  'holiday_cover.png': () => draw(boat, 1, 720, 690),
  'about-us.png': () => draw(school, 1, 720, 540),
};

/**
 * The tint moves every colour number along by the same amount, so numbers from 0 to 5 stay
 * distinct: with tint 3, colour(1) is strong[4] and colour(4) is strong[1]. The table of named
 * pictures uses this constant before its declaration, which works only because its entries are
 * functions called later.
 */
const draw = (scene: Scene, tint: number, width: number, height: number) =>
  paint(
    [[grounds[tint % grounds.length], all], ...scene(n => strong[(n + tint) % strong.length])],
    width,
    height,
  );

/** The outline of an identity card. */
const card = (content: Layer[]) =>
  paint(
    [['#7d8d98', box(0.8, 0.5, 1.3, 0.88, 0.08)], ['#ffffff', box(0.8, 0.5, 1.24, 0.82, 0.06)], ...content],
    480,
    300,
  );

const frontOfCard = () =>
  card([
    ['#b9c4cc', circle(0.42, 0.4, 0.1)],
    ['#b9c4cc', box(0.42, 0.66, 0.26, 0.2, 0.1)],
    ...[0.34, 0.5, 0.66].map((y): Layer => ['#b9c4cc', stroke(0.74, y, 1.14, y, 0.05)]),
  ]);

/**
 * A rolling hash: "a" gives 7 * 31 + 97 = 314. The shift by zero keeps it a whole number from 0 to
 * 2^32 - 1, so the remainders taken from it are never negative.
 */
const numberOf = (text: string) =>
  [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7);

const drawn = new Map<string, Buffer>();
/**
 * Paints on the first request only. File names, "face n" and "scene n n" share the map without
 * clashing, and since there are 30 faces and 30 scenes at most, it cannot grow with the number of
 * keys.
 */
const once = (name: string, draw: () => Buffer) => {
  if (!drawn.has(name)) drawn.set(name, draw());
  return drawn.get(name)!;
};

/** A picture for any name, always the same for the same one. */
export function pictureFor(key: string): Buffer {
  const name = key.split('/').at(-1)!;
  // Only an own property counts, so a key that ends in "constructor" does not reach what every
  // object inherits. The folder plays no part here, whereas the number below is made from the
  // whole key.
  if (Object.hasOwn(named, name)) return once(name, named[name]);
  const seed = numberOf(key);
  // 30 is a multiple of every cycle in portrait (2, 3, 5 and 6), so the remainder yields the same
  // face as the full number would and keeps the cache small.
  if (/^(children|people|guardians)\/\d+\.png$/.test(key))
    return once(`face ${seed % 30}`, () => paint(portrait(seed % 30), 240, 240));
  // The tint comes from the quotient, so that it does not depend on the scene: 47 gives scene 2
  // and tint 9 % 6 = 3, and 52 gives scene 2 again with tint 4.
  const [which, tint] = [seed % scenes.length, Math.floor(seed / scenes.length) % strong.length];
  return once(`scene ${which} ${tint}`, () => draw(scenes[which], tint, 720, 540));
}
