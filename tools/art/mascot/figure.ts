import { at, freshId, outlined } from '../svg';
import { type BodyLook, TONES, type Tone, type ToneName, body, turned } from './body';
import { type FaceLook, face } from './face';
import { type Arm, type Foot, type Side, arm, foot } from './limbs';
import { type Thing, things } from './things';
import { ON_HEAD } from './wear';

/**
 * The grid is 240 by 240: the body is centred on x 120, the feet stand on y 234, light comes from
 * the upper left.
 */

type Character = FaceLook & BodyLook & { tone?: ToneName };

export type Look = Character & {
  scale?: number;
  /** How high it is in the air. */
  hop?: number;
  lean?: number;
  feet?: Foot[];
  ground?: Thing[];
  behind?: Thing[];
  held?: Thing[];
  over?: Thing[];
  around?: Thing[];
} & Partial<Record<Side, Arm>>;

const SIDES: Side[] = ['left', 'right'];
const STANDING: Foot[] = [[90, 216], [150, 216]];

const worn = ({ wear = [] }: FaceLook, tone: Tone) =>
  wear.map((name) => (name in ON_HEAD ? ON_HEAD[name as keyof typeof ON_HEAD](tone) : '')).join('');

/** The whole character. */
export const figure = (look: Look): string =>
  outlined(5, () => {
    const { scale = 1, hop = 0, lean = 0, feet = STANDING } = look;
    const tone = TONES[look.tone ?? 'orange'];
    const id = freshId();
    const leaning = (inside: string) => `<g transform="rotate(${lean} 120 210)">${inside}</g>`;
    const arms = SIDES.map((side) => look[side] && arm(side, look[side], tone, id + side));
    const character = [
      leaning(things(look.behind)),
      ...feet.map((one) => foot(one, tone)),
      leaning([body(look, tone, id), face(look, tone), worn(look, tone), things(look.held), ...arms, things(look.over)].join('')),
    ].join('');
    return things(look.ground) + at(120 * (1 - scale), 234 * (1 - scale) - hop, character, { sx: scale }) + things(look.around);
  });

export type HeadLook = Character & {
  /** What flies round a head that stands alone. */
  extra?: Thing[];
  /** For pictures that move: turn in degrees, height above the ground, and how flat it is pressed. */
  tilt?: number;
  lift?: number;
  squash?: number;
};

/** Head and face alone, for tokens, reactions and avatars. */
export const head = (look: HeadLook): string =>
  outlined(6.5, () => {
    const { tilt = 0, lift = 0, squash = 0 } = look;
    const tone = TONES[look.tone ?? 'orange'];
    const front = face({ zoom: 1.1, ...look }, tone);
    const inside = [
      body(look, tone, freshId()),
      look.spin === undefined ? front : turned(look.spin, 120, 52, front),
      worn(look, tone),
      things(look.extra),
    ].join('');
    if (!tilt && !lift && !squash) return inside;
    return `<g transform="translate(120 ${208 - lift}) rotate(${tilt}) scale(${1 + squash / 2} ${1 - squash}) translate(-120 -208)">${inside}</g>`;
  });

/** The build for 32 points and less: a line twice as heavy and a larger face. */
export const tinyHead = (look: Character): string =>
  outlined(10, () => {
    const tone = TONES[look.tone ?? 'orange'];
    const front = face({ ...look, look: [0, 2], zoom: 1.28, blush: 0 }, tone);
    return body({ ...look, tail: look.tail === false ? false : 0 }, tone, freshId()) + front;
  });
