/*
 * Holds a table of short looping pictures, each with a title, search tags and a function from time
 * to SVG markup. `reaction` builds most of them from a person, a phrase and a movement, `chai` is
 * drawn by hand, and `clip` borrows the drawing of an entry in `CLIPS`. The functions depend on
 * `t` alone, so frames can be drawn in any order.
 */
import { C } from '@/ui/tokens';
import { dots } from './backdrops';
import { CLIPS } from './clips';
import { bust, type Face, glass, lookOf, steam, words } from './figures';

interface Gif {
  title: string;
  /** What else finds it. */
  tags: string;
  height: number;
  /** The picture at a time from 0 to 1; the end meets the beginning. */
  draw: (t: number) => string;
}

/**
 * `times` must be whole for the loop to close: the sine is then 0 at both 0 and 1. With 2 the
 * first peak comes at t = 0.125.
 */
const wave = (t: number, times = 1) => Math.sin(t * times * 2 * Math.PI);

interface Reaction {
  says: string;
  tags: string;
  colour: string;
  /**
   * Number for `lookOf`, so the same person appears in each frame.
   */
  who: number;
  face: Face;
  /** How the person moves. */
  move: (t: number) => string;
  ink?: string;
}

const reaction = ({ says, tags, colour, who, face, move, ink = '#fff' }: Reaction): Gif => ({
  title: says,
  tags,
  height: 360,
  // Only the bust is inside the moving group, so the words stay still. The chest ends at 372, 12
  // below the frame, so the 12-unit nod of `yes` doesn't lift its edge into view.
  draw: (t) =>
    `<path fill="${colour}" d="M0 0h360v360H0Z"/>${dots(360, 360, '#ffffff33')}<g transform="${move(t)}">${bust(180, 372, lookOf(who), face, 3.6)}</g>${words(180, 66, says, 46, { fill: ink, display: true })}`,
});

const chai: Gif = {
  title: 'Chai?',
  tags: 'tea break cutting tapri',
  height: 360,
  // The glass tilts 5 degrees either way about a point near its base at 326, so it rocks instead
  // of swinging.
  draw: (t) =>
    `<path fill="${C.yellow}" d="M0 0h360v360H0Z"/>${dots(360, 360, '#ffffff66')}${words(180, 74, 'Chai?', 56, { display: true })}<g transform="rotate(${wave(t) * 5} 180 330)">${glass(180, 326, 13)}</g><g opacity="${0.7 + wave(t) * 0.3}">${steam(180, 146 - t * 10, 3)}</g>`,
};

/**
 * An unknown name throws while the module loads, because `GIFS` is built at once.
 */
const clip = (name: string, title: string, tags: string): Gif => ({ title, tags, height: CLIPS[name]!.height, draw: CLIPS[name]!.draw });

/** What the local stand-in for a GIF service has on offer. */
export const GIFS: Record<string, Gif> = {
  yes: reaction({ says: 'Haan ji', tags: 'yes ok agree nod', colour: C.green, who: 4, face: 'happy', move: (t) => `translate(0 ${wave(t, 2) * 12})` }),
  no: reaction({ says: 'Bilkul nahi', tags: 'no never nope', colour: C.red, who: 9, face: 'flat', move: (t) => `translate(${wave(t, 2) * 18} 0)` }),
  what: reaction({ says: 'KYA?!', tags: 'what wow shocked omg', colour: C.purple, who: 2, face: 'shocked', move: (t) => `translate(180 372) scale(${1.1 + wave(t) * 0.1}) translate(-180 -372)` }),
  told: reaction({ says: 'Bola tha', tags: 'told you so smirk savage', colour: C.blue, who: 6, face: 'smirk', move: (t) => `rotate(${wave(t) * 5} 180 372)` }),
  sleepy: reaction({ says: 'Monday…', tags: 'sleepy tired bored zzz', colour: '#2B3350', who: 12, face: 'asleep', move: (t) => `rotate(${8 + wave(t) * 7} 180 372)` }),
  clap: reaction({ says: 'Wah wah', tags: 'clap bravo lol haha happy', colour: C.pink, who: 15, face: 'happy', move: (t) => `translate(0 ${-Math.abs(wave(t, 2)) * 26})` }),
  chai,
  loading: clip('loading', 'Bas do minute', 'wait loading late'),
  vanish: clip('vanish', 'Who took the last momo?', 'food momo gone'),
  ride: clip('ride', 'On my way', 'auto coming traffic'),
};
