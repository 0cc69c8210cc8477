/*
 * Builds the shape of one running figure out of simple solids in a single Geo, and lists the
 * joints that move it. The bone number is set before each group of shapes and stays in force until
 * it is set again, so trunk and head both hang on the torso. The same U_ numbers pick the joints
 * when the figure is posed.
 */
import { Geo, rect } from '@/games/stage3d/toon/Geo';
import { C } from './colours';
import { makeJoints } from './joints';

export const U_ROOT = 0;
export const U_TORSO = 1;
/** Each pair: the left one, then the right one. */
export const U_ARM = 2;
export const U_LEG = 4;

/**
 * The rows stand in the order of the U_ numbers: root, torso, two arms, two legs. Change one and
 * the other must follow.
 */
export const uncleJoints = () =>
  makeJoints([[-1, 0, 0, 0], [0, 0, 0.82, 0], [1, -0.34, 0.52, 0], [1, 0.34, 0.52, 0], [0, -0.16, 0.82, 0], [0, 0.16, 0.82, 0]]); // prettier-ignore

const SKIN = '#95562F';
const VEST = '#FFF6E2';
const LUNGI = '#3C74D0';
const HAIR = '#F1F4F6';

function trunk(g: Geo): void {
  g.profile([[0, -0.06], [0.3, -0.04], [0.37, 0.14], [0.35, 0.4], [0.25, 0.58], [0, 0.68]], [], VEST, 14); // prettier-ignore
  g.profile([[0, -0.34], [0.36, -0.34], [0.4, -0.1], [0.385, 0.08], [0, 0.1]], [], LUNGI, 14); // prettier-ignore
  for (let k = -1; k < 2; k++) g.card(rect(0.05, 0.34), [0.22 * k, -0.12, 0.405 - 0.06 * k * k, 0, 0.5 * k], '#7FB0F5', { line: 0 });
  g.box(0.16, 0.62, 0.07, [0.2, 0.36, 0.31, -0.28, 0.35], C.red, { r: 0.02 }); // The towel on his shoulder.
  // The towel leans by 0.28, whose tangent is about 0.29, so the stripes step back with height to
  // stay on it: depth 0.39, 0.338, 0.286.
  for (const y of [0.2, 0.38, 0.56]) g.card(rect(0.15, 0.025), [0.2, y, 0.39 - 0.29 * (y - 0.2), -0.28, 0.35], C.white, { line: 0 });
}

function head(g: Geo): void {
  for (const x of [-0.235, 0.235]) g.ball(0.05, 0.07, 0.05, [x, 0.86, 0], SKIN, 7);
  g.ball(0.235, 0.26, 0.225, [0, 0.9, 0], SKIN, 12).ball(0.25, 0.085, 0.235, [0, 0.82, 0.025], HAIR, 12);
  g.ball(0.06, 0.03, 0.01, [-0.08, 1.08, 0.14, -0.8, 0, 0.4], '#D99A6C', 7, { line: 0, flat: true });
}

/** The canteen's uncle from behind: bald, in his vest, with the ladle. */
export function uncleGeo(): Geo {
  const g = new Geo();
  g.bone = U_TORSO;
  trunk(g);
  head(g);
  for (const side of [0, 1]) {
    g.bone = U_ARM + side;
    g.cap(0.1, 0.2, [0, -0.12, 0], SKIN).cap(0.08, 0.16, [0, -0.36, 0], SKIN).ball(0.09, 0.09, 0.09, [0, -0.52, 0], SKIN, 8);
    if (side) g.cyl(0.025, 0.025, 0.6, [0, -0.58, -0.3, Math.PI / 2], '#C9CED6', 6).ball(0.13, 0.09, 0.13, [0, -0.56, -0.66], '#DCE5EC', 9);
    g.bone = U_LEG + side;
    g.cap(0.09, 0.36, [0, -0.42, 0], SKIN).box(0.18, 0.1, 0.32, [0, -0.76, -0.05], C.deep, { r: 0.03 });
  }
  return g;
}
