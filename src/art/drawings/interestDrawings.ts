/*
 * Holds coloured pictures as plain data: each drawing is an array of path shapes on a 24 × 24
 * grid, each with a fill, a line or both. Small helpers build the shapes from a shared palette,
 * and the arrays are put together once, when the module loads, so the constants and helpers must
 * be declared above the table. Order within an array is paint order, so a body comes before the
 * details that lie on it and after the parts it should cover. No rendering happens here; whoever
 * draws a picture has to keep that order.
 */
import { box, BUBBLE, circle } from './shapes';

/**
 * Outline colour of `solid` and default colour of `line`, so a change here reaches nearly all
 * drawings. It also fills small dark details, such as the pupil in `eyes`.
 */
const INK = '#0E1A1F';
/**
 * Fill for dark bodies. It is a little lighter than INK, so the ink outline round a dark body can
 * still be told apart from it.
 */
const NIGHT = '#213641';
/**
 * Serves both as a body, where `solid` gives it an ink edge, and as a mark on a coloured body,
 * where it goes without one.
 */
const WHITE = '#FFFFFF';
const CREAM = '#FFF1D0';
const YELLOW = '#FFC21A';
const ORANGE = '#FD8A2B';
const RED = '#F3413F';
const PINK = '#F86BAC';
const PURPLE = '#9D71E0';
const BLUE = '#3EA2F5';
/**
 * The brighter '#8EE35A' in `robot`, `signal` and `laptop` is a separate literal, used there on
 * NIGHT. Changing GREEN leaves those marks alone. Other shades needed by a single drawing are
 * likewise written in place.
 */
const GREEN = '#55B82A';
const CLAY = '#C9743A';
const STEEL = '#C3D2D8';

/** A shape of a drawing on the 24 × 24 grid. */
export interface InterestShape {
  /**
   * Path data, possibly with several outlines in one string. `chat` joins three circles this way,
   * so they share one shape and one colour; dots that need different colours, like the lights of
   * `signal`, need a shape each.
   */
  d: string;
  /**
   * Absent on shapes from `line`, which consist of a stroke alone.
   */
  fill?: string;
  /**
   * Stroke colour, absent on shapes from `flat`. The helpers set it together with `width`, and a
   * shape written by hand should do the same.
   */
  line?: string;
  /**
   * Stroke width in grid units, centred on the path, so half of it falls on each side. `tube`
   * relies on this: for width 1.7 it draws an ink line of 3.5 and then a coloured one of 1.7 over
   * it, which leaves 0.9 of ink along both sides.
   */
  width?: number;
}

/**
 * The outline is centred on the edge, so it adds 0.55 all round: the 2.6 wide chimney of `house`
 * comes out 3.7 wide. A thicker edge takes a second shape. `eyes` ends with a line that repeats
 * the upper lid at width 1.7, so that path and the first one must change together.
 */
const solid = (fill: string, d: string): InterestShape => ({ d, fill, line: INK, width: 1.1 });
/**
 * Fill without an outline, for details inside a body where an ink edge would be too heavy. The
 * shape keeps its exact size, as no stroke is added round it.
 */
const flat = (fill: string, d: string): InterestShape => ({ d, fill });
/**
 * The width comes before the colour, so a coloured line has to state its width even when it is the
 * default, as in `line('M5.2 14.6h13.6', 1.3, CREAM)`. It returns one shape, whereas `tube`
 * returns an array of two and must be spread into a drawing.
 */
const line = (d: string, width = 1.3, color = INK): InterestShape => ({ d, line: color, width });
/** A coloured line with ink on both sides. */
const tube = (color: string, d: string, width: number): InterestShape[] => [line(d, width + 1.8), line(d, width, color)];

/**
 * After the first point the steps are relative, so changing the start moves the whole star. From
 * its tip at y = 11.9 it spans 2.4 + 0.4 + 1.8 + 2.6 = 7.2 and ends at 19.1, within the red body
 * of `film`. `ticket` repeats the same steps from another start, so an edit here doesn't reach it.
 */
const STAR = 'M12 11.9l1.2 2.4 2.6.4-1.9 1.8.5 2.6-2.4-1.2-2.4 1.2.5-2.6-1.9-1.8 2.6-.4Z';
/**
 * Two wisps of equal shape, 3.7 apart, running from y = 6 up to 2.4. They stop short of the drink
 * in `chai`, whose surface has its top at 8.6 - 1.8 = 6.8. `biryani` has its own three wisps.
 */
const STEAM = 'M9.3 6c-1-1.4.9-2.1 0-3.6M13 6c-1-1.4.9-2.1 0-3.6';

/** Things people love and roast, lowest shape first. */
export const INTEREST_DRAWINGS = {
  cassette: [
    solid(BLUE, box(2.5, 4.5, 19, 15, 2.5)),
    flat(CREAM, box(5, 7, 14, 7, 1.5)),
    solid(WHITE, circle(8.7, 10.5, 1.8)),
    solid(WHITE, circle(15.3, 10.5, 1.8)),
    line('M10.9 10.5h2.2'),
    solid(YELLOW, 'M7.2 19.5l1.4-3.3h6.8l1.4 3.3Z'),
  ],
  radio: [
    line('M7 7.5 17 2.7', 1.5),
    solid(ORANGE, box(2.5, 7, 19, 13, 2.5)),
    solid(CREAM, circle(8.4, 13.5, 3.7)),
    flat(INK, circle(8.4, 13.5, 1.2)),
    flat(CREAM, box(14, 9.6, 5.3, 2.8, 0.8)),
    line('M17.3 9.8v2.4', 1, RED),
    solid(YELLOW, circle(15.2, 16.2, 1.2)),
    solid(YELLOW, circle(18.4, 16.2, 1.2)),
  ],
  slipper: [
    solid(BLUE, 'M8.7 2.7c3-.9 5.6 1 5.9 4.2.2 2.3-.6 3.9-.5 6.2.1 2.2 1 3.6.4 5.8-.6 2.1-2.6 3.1-4.7 2.6-2.2-.5-3.3-2.4-3.2-4.5.1-2.3.9-3.6.6-5.9-.3-2.7-1.7-3.8-1.3-5.9.3-1.2 1.2-2.1 2.8-2.5Z'),
    ...tube(YELLOW, 'M6.9 12.2c.2-3 1.4-5 3.4-6.6 2 1.4 3.2 3.4 3.7 6.4', 1.5),
    line('M17.5 7l3-1.4M18 11.5h3.2M17.5 16l3 1.4'),
  ],
  chai: [
    line(STEAM),
    ...tube(ORANGE, 'M16.5 11.5h1.7a2.2 2.2 0 0 1 0 4.4h-2.4', 1),
    solid(ORANGE, 'M4.5 8.5h13.6l-1.5 10.6a2 2 0 0 1-2 1.7H8a2 2 0 0 1-2-1.7Z'),
    solid(CLAY, 'M4.5 8.6a6.8 1.8 0 1 0 13.6 0a6.8 1.8 0 1 0-13.6 0Z'),
    line('M6 14.5c3.3 1.2 7.3 1.2 10.6 0', 1.3, CREAM),
  ],
  cap: [
    solid(PURPLE, 'M6 11v5.4c1.4 1.7 3.5 2.5 6 2.5s4.6-.8 6-2.5V11Z'),
    solid(NIGHT, 'M12 4 22.3 9 12 14 1.7 9Z'),
    line('M12 9l7.7 1.4v5.2', 1.3, YELLOW),
    solid(YELLOW, circle(19.7, 17, 1.5)),
  ],
  noodles: [
    ...tube(CLAY, 'M9 10 17.5 2.6M12 10 20.5 5', 0.8),
    solid(YELLOW, 'M4.3 11.3c.4-2.7 2.2-3.6 3.9-2.6.9-1.8 3.3-1.9 4.3-.2 1.4-1.2 3.5-.6 3.9 1.1 1.6-.4 2.9.2 3.2 1.7Z'),
    solid(RED, 'M2.8 11h18.4c0 4.2-2 7.3-5 8.8v1.4H7.8v-1.4c-3-1.5-5-4.6-5-8.8Z'),
    line('M5.2 14.6h13.6', 1.3, CREAM),
  ],
  books: [
    solid(RED, box(4, 15.8, 16.5, 4.8, 1.3)),
    solid(YELLOW, box(5.5, 11, 14, 4.8, 1.3)),
    solid(BLUE, box(3, 6.2, 15.5, 4.8, 1.3)),
    line('M7 7.2v2.8M9 12v2.8M7.5 16.8v2.8', 1.2, WHITE),
    line('M12 4V2.3M15 4.2l1-1.4M9 4.2 8 2.8', 1.2),
  ],
  house: [
    solid(RED, 'M16.2 4h2.6v5h-2.6Z'),
    solid(CREAM, 'M5 10.5h14v9.3a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1Z'),
    solid(ORANGE, 'M12 2.8 22.2 11.4l-1.7 2L12 6.3l-8.5 7.1-1.7-2Z'),
    solid(BLUE, 'M9.8 20.8v-5a2.2 2.2 0 0 1 4.4 0v5Z'),
    flat(YELLOW, circle(12.9, 17.5, 0.6)),
  ],
  bottle: [
    solid(ORANGE, 'M10.2 5.2c0-2.1.6-3.3 1.8-3.3s1.8 1.2 1.8 3.3Z'),
    solid(WHITE, 'M8.3 8h7.4c1.2 1.4 1.8 2.8 1.8 4.6v6.3a2.6 2.6 0 0 1-2.6 2.6H9.1a2.6 2.6 0 0 1-2.6-2.6v-6.3c0-1.8.6-3.2 1.8-4.6Z'),
    flat('#FFD9A0', 'M7.1 13.5h9.8v5.2a2.1 2.1 0 0 1-2.1 2.2H9.2a2.1 2.1 0 0 1-2.1-2.2Z'),
    solid(PINK, box(7.8, 5, 8.4, 3.2, 1)),
    line('M14.7 12h2.6M14.7 14.8h2.6M14.7 17.6h2.6', 1.1),
  ],
  briefcase: [
    line('M8.5 7V5.2a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2V7', 1.7),
    solid(CLAY, box(2.3, 6.8, 19.4, 13.5, 2.5)),
    line('M2.6 12.2c5.9 2.4 12.9 2.4 18.8 0', 1.2),
    solid(YELLOW, box(10.2, 11.8, 3.6, 3.8, 0.9)),
  ],
  wallet: [
    solid(GREEN, 'M5.5 7.3 15.6 2.8l2.2 4.5Z'),
    solid(PURPLE, box(2.3, 7, 18.8, 13, 2.5)),
    line('M4.8 9.6h11', 1.1, '#D9C6F5'),
    solid(YELLOW, 'M15.4 11.3H22v4.6h-6.6a2.3 2.3 0 0 1 0-4.6Z'),
    flat(INK, circle(16.2, 13.6, 0.9)),
  ],
  film: [
    solid(WHITE, 'M3 6.9 19.9 2.6l.9 3.6L3.9 10.5Z'),
    flat(INK, 'M6.7 6l2.6-.7 1.8 2.9-2.6.7ZM12.2 4.6l2.6-.7 1.8 2.9-2.6.7Z'),
    solid(RED, box(3.3, 10.2, 17.4, 10.6, 2)),
    flat(YELLOW, STAR),
  ],
  boom: [
    solid(YELLOW, 'M12 1.6l2.3 4 4.2-1.9-.6 4.6 4.6.7-3.3 3.2 3.3 3.2-4.6.7.6 4.6-4.2-1.9-2.3 4-2.3-4-4.2 1.9.6-4.6-4.6-.7 3.3-3.2L1.5 9l4.6-.7-.6-4.6 4.2 1.9Z'),
    solid(RED, 'M12 6.8l1.3 2.4 2.6-.8-.8 2.6 2.4 1.2-2.4 1.2.8 2.6-2.6-.8-1.3 2.4-1.3-2.4-2.6.8.8-2.6-2.4-1.2 2.4-1.2-.8-2.6 2.6.8Z'),
    flat(WHITE, circle(12, 12.2, 1.6)),
  ],
  shades: [
    line('M2.2 8.8 4 6.2M21.8 8.8 20 6.2', 1.6),
    solid(NIGHT, 'M1.9 8.5h9v2.3c0 3.4-1.7 5.4-4.5 5.4S2 14.2 1.9 10.8Z'),
    solid(NIGHT, 'M13.1 8.5h9v2.3c-.1 3.4-1.8 5.4-4.5 5.4s-4.5-2-4.5-5.4Z'),
    line('M10.7 9.7c.8-.8 1.8-.8 2.6 0', 1.6),
    line('M4.3 10.6l1.9 2.7M15.5 10.6l1.9 2.7', 1.3, BLUE),
  ],
  palm: [
    solid(YELLOW, circle(17.3, 7, 3.7)),
    solid(CLAY, 'M10.4 20.5c.2-4.2 1-7.8 2.4-10.7l1.9.6c-1.2 3-1.7 6.2-1.7 10.1Z'),
    solid(GREEN, 'M13.6 10.6C12.4 5.2 8.4 2.2 3.4 3.6c.5 2 1.6 3.3 3.2 4.1-2 .4-3.5 1.8-4 4.2 4.3 1.6 8 1.2 11-1.3ZM13.6 10.6c1.7-4.6 5.6-6 9-3.6-.7 1.6-1.7 2.5-3 3 1.2 1 1.7 2.6 1.1 4.9-3.7.2-6.1-1.3-7.1-4.3Z'),
    line('M6.6 7.7c2.6 0 5 1 7 2.9 2-.9 4-1.1 6-.6', 1),
    solid(CREAM, 'M4 21.2c1-2 3.8-2.9 8-2.9s7 .9 8 2.9Z'),
  ],
  mask: [
    solid(YELLOW, 'M3.8 4.8c5.1 1.9 11.3 1.9 16.4 0v7.4c0 5-3.5 8.6-8.2 9.6-4.7-1-8.2-4.6-8.2-9.6Z'),
    line('M7 10.3c.9-1.2 2.5-1.2 3.4 0M13.6 10.3c.9-1.2 2.5-1.2 3.4 0', 1.5),
    solid(RED, 'M7.8 13.7h8.4c-.3 2.7-2 4.3-4.2 4.3s-3.9-1.6-4.2-4.3Z'),
  ],
  popcorn: [
    solid(CREAM, 'M5.2 10C3.5 8.4 4.6 5.7 6.8 6c.3-2.4 3-3.2 4.6-1.6 1.8-1.7 4.6-.6 4.9 1.6 2.4-.2 3.5 2.5 2 4Z'),
    solid(RED, 'M4.2 9.2h15.6L18 20.2a1.6 1.6 0 0 1-1.6 1.3H7.6A1.6 1.6 0 0 1 6 20.2Z'),
    flat(WHITE, 'M8.2 9.8h2.4l.4 11.1H9.2ZM13.4 9.8h2.4l-1 11.1H13Z'),
  ],
  cricket: [
    ...tube(RED, 'M15.8 8.2 20.6 3.4', 1.6),
    solid('#EDBB76', 'M14.4 7.2 16.8 9.6 8.7 19.4c-1.1 1.3-3 1.4-4.1.2s-1-3 .2-4.1Z'),
    solid(RED, circle(18, 17, 3.2)),
    line('M16 15.6c1.4.4 2.4 1.4 2.9 2.9', 1, WHITE),
  ],
  phone: [
    solid(NIGHT, box(6, 2, 12, 20, 2.8)),
    flat(PINK, box(7.7, 4.5, 8.6, 13.3, 1)),
    flat(WHITE, 'M12 14.3c-2.3-1.4-3.3-2.7-3.3-4.1 0-2 2.4-2.5 3.3-.8.9-1.7 3.3-1.2 3.3.8 0 1.4-1 2.7-3.3 4.1Z'),
    line('M11 19.9h2', 1.3, WHITE),
  ],
  robot: [
    line('M12 6V3.8'),
    solid(RED, circle(12, 3, 1.4)),
    solid(BLUE, 'M7.5 17.5h9v3.7h-9Z'),
    solid(YELLOW, box(1.8, 9.3, 3, 5, 1)),
    solid(YELLOW, box(19.2, 9.3, 3, 5, 1)),
    solid(STEEL, box(3.8, 5.8, 16.4, 12.2, 3.8)),
    flat(NIGHT, box(6.2, 8.4, 11.6, 6.2, 2.6)),
    flat('#8EE35A', `${circle(9.5, 11.3, 1.2)}${circle(14.5, 11.3, 1.2)}`),
  ],
  chat: [solid(BLUE, BUBBLE), flat(WHITE, `${circle(8, 10.5, 1.3)}${circle(12, 10.5, 1.3)}${circle(16, 10.5, 1.3)}`)],
  sparkle: [
    solid(YELLOW, 'M10 2.6c1.1 5.4 2.6 6.9 8 8-5.4 1.1-6.9 2.6-8 8-1.1-5.4-2.6-6.9-8-8 5.4-1.1 6.9-2.6 8-8Z'),
    solid(PURPLE, 'M18 13.6c.5 2.7 1.2 3.4 3.9 3.9-2.7.5-3.4 1.2-3.9 3.9-.5-2.7-1.2-3.4-3.9-3.9 2.7-.5 3.4-1.2 3.9-3.9Z'),
  ],
  newspaper: [
    solid(STEEL, 'M17 9h4.2v8.6a2.1 2.1 0 0 1-4.2 0Z'),
    solid(WHITE, 'M2.8 4h14.2v13.6c0 1.3.8 2.4 2 2.4H5.8a3 3 0 0 1-3-3Z'),
    solid(ORANGE, box(5.3, 10.2, 5, 4.6, 0.7)),
    line('M5.4 7.2h9', 1.9),
    line('M12.5 10.8h2M12.5 13.2h2M5.4 17.3h9', 1.1),
  ],
  signal: [
    line('M12 18.5v3.8', 2.4),
    solid(NIGHT, box(7.2, 2, 9.6, 17.3, 3.2)),
    flat(RED, circle(12, 5.8, 2)),
    flat(YELLOW, circle(12, 10.7, 2)),
    flat('#8EE35A', circle(12, 15.6, 2)),
  ],
  biryani: [
    line('M8.5 4.8c-1-1.3.8-1.9 0-3.2M12 4.4c-1-1.3.8-1.9 0-3.2M15.5 4.8c-1-1.3.8-1.9 0-3.2', 1.2),
    solid('#FFD25A', 'M4.6 12.6C5 8.7 8 6.4 12 6.4s7 2.3 7.4 6.2Z'),
    flat(GREEN, `${circle(9, 9.7, 0.9)}${circle(15.3, 10.6, 0.9)}`),
    flat(RED, `${circle(12.4, 8.6, 0.9)}${circle(7.6, 11.3, 0.8)}`),
    solid(CLAY, 'M2.6 12h18.8c-.2 4.2-2.4 7.2-5.6 8.6H8.2C5 19.2 2.8 16.2 2.6 12Z'),
    line('M5.3 15.2h13.4', 1.3, YELLOW),
  ],
  diya: [
    solid(ORANGE, 'M12 1.9c2.6 2.8 3.7 4.8 3.7 6.6a3.7 3.7 0 0 1-7.4 0c0-1.8 1.1-3.8 3.7-6.6Z'),
    flat(YELLOW, 'M12 6.2c1.2 1.3 1.7 2.1 1.7 3a1.7 1.7 0 0 1-3.4 0c0-.9.5-1.7 1.7-3Z'),
    solid(CLAY, 'M1.9 12.2c3 1.4 6.4 2 10.1 2s7.1-.6 10.1-2c-.6 5.3-4.4 8.6-10.1 8.6S2.5 17.5 1.9 12.2Z'),
    flat(YELLOW, `${circle(7.7, 16.7, 0.9)}${circle(12, 17.4, 0.9)}${circle(16.3, 16.7, 0.9)}`),
  ],
  suitcase: [
    line('M9 6.5V3.7h6v2.8', 1.7),
    flat(INK, `${circle(7.5, 20.9, 1.3)}${circle(16.5, 20.9, 1.3)}`),
    solid(GREEN, box(3.8, 6.3, 16.4, 14, 2.6)),
    line('M7.6 6.8v13M16.4 6.8v13', 1.2),
    solid(YELLOW, circle(12, 13.3, 2.4)),
  ],
  apps: [
    solid(RED, box(2.8, 2.8, 8.4, 8.4, 2.4)),
    solid(GREEN, box(12.8, 2.8, 8.4, 8.4, 2.4)),
    solid(BLUE, box(2.8, 12.8, 8.4, 8.4, 2.4)),
    solid(YELLOW, box(12.8, 12.8, 8.4, 8.4, 2.4)),
    flat(WHITE, 'M5.7 4.8 9.2 7l-3.5 2.2ZM15 5.6h4v2.8h-2L15.7 10V8.4H15Z'),
    line('M5.2 18.4V17M7 18.4v-2.8M8.8 18.4v-4', 1.2, WHITE),
    flat(RED, 'M17 19.2c-1.9-1.2-2.7-2.2-2.7-3.4 0-1.6 2-2 2.7-.6.7-1.4 2.7-1 2.7.6 0 1.2-.8 2.2-2.7 3.4Z'),
  ],
  gamepad: [
    solid(PURPLE, 'M8 5.2h8c2.4 0 4.3 1.6 4.9 3.9l1.2 5.5c.8 3.7-3.1 5.6-5.4 2.9l-1.8-1.9H9.1l-1.8 1.9C5 20.2 1.1 18.3 1.9 14.6l1.2-5.5C3.7 6.8 5.6 5.2 8 5.2Z'),
    line('M8.2 8.3v4.2M6.1 10.4h4.2', 2, WHITE),
    flat(YELLOW, circle(15, 12, 1.4)),
    flat(PINK, circle(17.5, 9.2, 1.4)),
  ],
  eyes: [
    solid(WHITE, 'M2.3 13.6C4.3 8.1 7.9 5.5 12 5.5s7.7 2.6 9.7 8.1c-2.4 4-5.7 6-9.7 6s-7.3-2-9.7-6Z'),
    solid(BLUE, circle(12, 12.9, 5.2)),
    flat(INK, circle(12, 12.9, 2.8)),
    flat(WHITE, `${circle(10.1, 10.4, 1.7)}${circle(14.2, 15.3, 0.9)}`),
    line('M2.3 13.6C4.3 8.1 7.9 5.5 12 5.5s7.7 2.6 9.7 8.1M5 8 3.2 5.6M19 8l1.8-2.4M12 5.5V2.7', 1.7),
  ],
  ghost: [
    solid('#D8CBF6', 'M4.2 20.8V10.7a7.8 7.8 0 0 1 15.6 0v10.1l-2.6-2.1-2.6 2.1-2.6-2.1-2.6 2.1-2.6-2.1Z'),
    flat(INK, `${circle(9.3, 10, 1.3)}${circle(14.7, 10, 1.3)}`),
    line('M9.2 13.9c2 1.5 4.4 1.2 6-.9', 1.5),
    line('M7.5 7.4l3 .8M16.5 7.4l-3 .8', 1.3),
  ],
  laptop: [
    solid(NIGHT, box(4, 4, 16, 12, 2)),
    line('M8.6 7.6 6.7 9.8l1.9 2.2M15.4 7.6l1.9 2.2-1.9 2.2M13 7l-2 5.6', 1.4, '#8EE35A'),
    solid(STEEL, 'M2 16.2h20l-1.1 3a1.4 1.4 0 0 1-1.3.9H4.4a1.4 1.4 0 0 1-1.3-.9Z'),
    line('M10 16.4h4', 1.3),
  ],
  headphones: [
    ...tube(PINK, 'M4.9 14.5v-2.6a7.1 7.1 0 0 1 14.2 0v2.6', 1.6),
    solid(PINK, box(2.2, 12.5, 5.8, 8.5, 2.3)),
    solid(PINK, box(16, 12.5, 5.8, 8.5, 2.3)),
    line('M5.1 15.2v3M18.9 15.2v3', 1.4, WHITE),
    line('M11 17.4v-4.6l2.7-.8', 1.4),
    flat(INK, circle(10.2, 17.5, 1.2)),
  ],
  megaphone: [
    solid(YELLOW, 'M5.8 14h3.6l1.3 5.4a1.3 1.3 0 0 1-1.3 1.6H8a1.3 1.3 0 0 1-1.3-1Z'),
    solid(ORANGE, 'M3.3 9h5.5l8.8-5.4v16L8.8 14H3.3a1.2 1.2 0 0 1-1.2-1.2v-2.6A1.2 1.2 0 0 1 3.3 9Z'),
    line('M8.8 9.2v4.6', 1.2),
    line('M20 8.4c1.5 1.9 1.5 4.4 0 6.3', 1.6),
  ],
  ticket: [
    solid(YELLOW, 'M3.5 6.5h17a1 1 0 0 1 1 1v2.6a2.2 2.2 0 0 0 0 4.4v2.6a1 1 0 0 1-1 1h-17a1 1 0 0 1-1-1v-2.6a2.2 2.2 0 0 0 0-4.4V7.5a1 1 0 0 1 1-1Z'),
    line('M8.3 7.5v1.6M8.3 11.4V13M8.3 15.4V17', 1.3),
    flat(RED, 'M14.8 8.4l1.2 2.4 2.6.4-1.9 1.8.5 2.6-2.4-1.2-2.4 1.2.5-2.6-1.9-1.8 2.6-.4Z'),
  ],
  hash: [...tube(BLUE, 'M9.6 3.8 7.6 20.2M16.4 3.8l-2 16.4M4.4 8.8h16M3.6 15.2h16', 1.7)],
  bag: [
    line('M8.3 9V6.7a3.7 3.7 0 0 1 7.4 0V9', 1.7),
    solid(PINK, 'M4.6 8h14.8l1.2 11.2a1.8 1.8 0 0 1-1.8 2H5.2a1.8 1.8 0 0 1-1.8-2Z'),
    line('M8.6 13.2c1 3 5.8 3 6.8 0', 1.5, WHITE),
  ],
  tag: [
    solid(ORANGE, 'M11.6 3h7.6A1.8 1.8 0 0 1 21 4.8v7.6L12.2 21.2a1.8 1.8 0 0 1-2.6 0l-6.8-6.8a1.8 1.8 0 0 1 0-2.6Z'),
    solid(WHITE, circle(16.9, 7.1, 1.6)),
    line('M8 12.8l3.2 3.2M10.8 10l3.2 3.2', 1.4, CREAM),
  ],
} satisfies Record<string, InterestShape[]>;

/**
 * The union of the drawing keys, so the table is the one place where names are listed. It works
 * because `satisfies` checks the shapes but keeps the literal keys; annotating the table as
 * Record<string, InterestShape[]> would widen this type to string. Adding a drawing extends the
 * union, and renaming one makes code that uses the old name fail to compile.
 */
export type InterestName = keyof typeof INTEREST_DRAWINGS;
