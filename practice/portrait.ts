/*
 * Draws a portrait as a PNG from simple shapes. Each sample takes the colour of the last shape in
 * `PUPIL` that covers it, so the order of that list is the depth. The first shape covers
 * everything, which guarantees that a colour is found.
 */
import { type Colour, png } from './files';

interface Shape {
  colour: Colour;
  covers: (x: number, y: number) => boolean;
}

const ellipse =
  (cx: number, cy: number, rx: number, ry: number) =>
  (x: number, y: number): boolean =>
    ((x - cx) / rx) ** 2 + ((y - cy) / ry) ** 2 <= 1;

const SKIN: Colour = [141, 85, 54];
const HAIR: Colour = [38, 26, 24];
const SHIRT: Colour = [255, 255, 255];
const LIP: Colour = [250, 240, 232];

/**
 * The ellipse spans y from 75 to 101, but `PUPIL` paints only what lies below 91, which leaves a
 * flat top and a curved bottom.
 */
const smile = ellipse(80, 88, 17, 13);

/** A smiling pupil in a white shirt, in a square of 160, the nearest shape last. */
const PUPIL: Shape[] = [
  { colour: [120, 190, 214], covers: () => true },
  { colour: SHIRT, covers: ellipse(80, 168, 58, 42) },
  { colour: SKIN, covers: ellipse(80, 122, 15, 22) },
  { colour: HAIR, covers: ellipse(80, 62, 45, 42) },
  { colour: SKIN, covers: ellipse(39, 80, 8, 11) },
  { colour: SKIN, covers: ellipse(121, 80, 8, 11) },
  { colour: SKIN, covers: ellipse(80, 79, 40, 43) },
  { colour: HAIR, covers: (x, y) => y < 52 && ellipse(80, 62, 44, 40)(x, y) },
  { colour: HAIR, covers: ellipse(65, 75, 4.5, 5.5) },
  { colour: HAIR, covers: ellipse(95, 75, 4.5, 5.5) },
  { colour: LIP, covers: (x, y) => y > 91 && smile(x, y) },
];

/** Each point is looked at in four places, so that edges are smooth. */
export function portrait(): Promise<Uint8Array<ArrayBuffer>> {
  return png(160, 160, (column, row) => {
    const seen = [0.25, 0.75].flatMap((dx) =>
      [0.25, 0.75].map((dy) => PUPIL.findLast(({ covers }) => covers(column + dx, row + dy))!.colour),
    );
    // An edge point with two samples of skin and two of hair gets (141 + 141 + 38 + 38) / 4 = 89.5
    // as its first part.
    const mean = (part: 0 | 1 | 2) => seen.reduce((total, colour) => total + colour[part], 0) / seen.length;
    return [mean(0), mean(1), mean(2)];
  });
}
