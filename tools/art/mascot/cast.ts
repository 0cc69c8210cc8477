/*
 * Holds poses and faces as rows of data that `figure` and `head` turn into SVG. Rows of type
 * `Look` describe a whole figure with arms, feet and things; rows of type `HeadLook` describe a
 * head alone. Where eyes or brows come as a pair, the left one stands first. Rows share pieces
 * such as `hug`, `ON_HIP` and `GAMING`, so a change to one of these moves several pictures. The
 * constants are read while the module loads: `GREETINGS` must stay below `GAMING`, and `SQUAD`
 * below `GREETINGS`, or loading throws.
 */
import type { MascotId } from '@/art/mascot/mascotIds';
import type { RankMascot } from '@/art/mascot/rankMascots';
import type { Rasa } from '@/art/mascot/rasas';
import type { HeadLook, Look } from './figure';
import type { Arm, Side } from './limbs';

/**
 * Every picture is a row: what is left out takes the resting form. Hair speaks first, since it still
 * reads when the face is ten pixels wide; then brows, eyes, mouth, hands.
 */

type Arms = Record<Side, Arm>;

/** Hands that meet round something held in front of the belly. */
const hug = (gap = 56, y = 204, hand?: Arm['hand']): Arms => ({
  left: { via: [20, y], to: [120 - gap, y], turn: -4, hand, flip: true },
  right: { via: [220, y], to: [120 + gap, y], turn: 184, hand },
});
/**
 * The right arm mirrors the left one about x 120: 12 becomes 228, 56 becomes 184, and the turn
 * becomes 180 minus itself, so -14 gives 194. `hug` follows the same rule with -4 and 184. Keep to
 * it when you move a hand, or the two hips no longer match. The rows below take one side from here
 * and pose the other arm themselves: `veera` has the right one, while `attitude`, `signup-wave`
 * and `COVER` have the left one. An edit to the left arm therefore shows in three pictures at
 * once.
 */
const ON_HIP: Arms = {
  left: { via: [12, 176], to: [56, 200], turn: -14 },
  right: { via: [228, 176], to: [184, 200], turn: 194 },
};

/**
 * Picks the names in `Rasa` that contain a hyphen: `my-posts` is one, `hasya` is not. `MOODS`
 * takes the names without a hyphen and `POSES` those with one, so between them the two tables
 * cover the whole union and share no key. Both are full records, which means that a name added to
 * `Rasa` fails the type check until it has a row. The hyphen alone decides which table asks for
 * that row, so a mood with a hyphen in its name would be demanded by `POSES`.
 */
type Profile = Extract<Rasa, `${string}-${string}`>;

/**
 * `scale` shrinks a figure towards (120,234), so the feet keep to the ground, and `hop` then lifts
 * it. `bhayanaka` has scale 0.8 and hop 36: its ground line lands at 234 · 0.8 + 46.8 - 36 = 198.
 * Things in `ground` and `around` stay outside this transform, which is why the slippers remain at
 * y 216 while the feet leave them. Things in `behind`, `held` and `over` shrink, rise and lean
 * along with the body, so their places are given as for the full size. An empty `feet` draws none;
 * leaving it out gives the standing pair.
 */
export const MOODS: Record<Exclude<Rasa, Profile>, Look> = {
  hasya: { eyes: 'squeeze', brows: [9, -8, 8], mouth: 'laugh', look: [0, -14], blush: 0.8, lean: 7, tail: 4, scale: 0.95, feet: [[92, 216], [160, 206, -18]],
    left: { via: [16, 196], to: [72, 200], turn: -10, hand: 'open', flip: true }, right: { via: [218, 170], to: [204, 132], turn: -76, hand: 'open' }, around: [['tear', 32, 104, { turn: -60 }], ['tear', 206, 86, { turn: 60, sx: 0.9 }]] },
  karuna: { hair: 'limp', eyes: 'wet', brows: [3, -32, 4], mouth: 'wobble', look: [0, -5], tail: 26, feet: [[97, 216], [143, 216]],
    left: { via: [34, 206], to: [84, 200], hand: 'point', flip: true }, right: { via: [206, 206], to: [156, 200], turn: 180, hand: 'point' }, over: [['tear', 76, 160, { sx: 0.9 }]] },
  bhayanaka: { hair: 'spooked', eyes: 'shock', brows: [10, -26, 5], mouth: 'scream', look: [0, -3], tail: 40, scale: 0.8, hop: 36,
    left: { via: [22, 206], to: [56, 184], turn: -62, hand: 'open', flip: true }, right: { via: [218, 206], to: [184, 184], turn: -118, hand: 'open' },
    feet: [[90, 225, 14, true], [150, 225, -14, true]], ground: [['slipper', 92, 216], ['slipper', 150, 216]], around: [['tear', 28, 92, { sx: 0.9 }], ['tear', 214, 86, { sx: 0.9 }]] },
  veera: { hair: 'swept', eyes: 'open', brows: [-2, 16, 8], mouth: 'smirk', tail: false, behind: [['cape', 120, 166]], lean: -3, scale: 0.95, left: { via: [16, 158], to: [26, 108], turn: -84 }, right: ON_HIP.right },
  adbhuta: { hair: 'asking', eyes: 'wide', brows: [9, -6, 10], mouth: 'o', look: [3, -4], blush: 0.7, tail: 16, scale: 0.97,
    left: { via: [22, 200], to: [34, 160], turn: -110, hand: 'open' }, right: { via: [222, 170], to: [212, 128], turn: -80, hand: 'point' },
    around: [['spark', 214, 66, { sx: 1.1 }], ['spark', 32, 86, { sx: 0.8 }], ['spark', 54, 44, { sx: 0.55 }]] },
  shanta: { hair: 'candle', eyes: 'calm', brows: [1, -4, 8], mouth: 'smile', look: [0, -18], blush: 0.7, feet: [], tail: false, behind: [['diyaBack', 120, 196]],
    left: { via: [40, 214], to: [109, 195], turn: -76, hand: 'flat', flip: true }, right: { via: [200, 214], to: [131, 195], turn: -104, hand: 'flat' }, over: [['diya', 120, 196]] },
  shringara: { hair: 'heart', eyes: 'happy', brows: [2, -8, 8], mouth: 'grin', look: [0, -12], blush: 1, held: [['heart', 120, 204, { sx: 1.8 }]], ...hug(44, 206, 'flat') },
  raudra: { tone: 'furious', hair: 'blaze', eyes: 'fierce', brows: [-5, 24, 6], mouth: 'snarl', lean: -3, tail: 12, scale: 0.95, feet: [[90, 216], [150, 216, 0, true]],
    held: [['chappal', 216, 84, { turn: 14 }]], left: { via: [14, 172], to: [28, 204], turn: 84 }, right: { via: [224, 164], to: [212, 122], turn: -80 }, around: [['puff', 26, 112, { sx: -0.9, sy: 0.9 }]] },
  bibhatsa: { tone: 'queasy', hair: 'recoil', eyes: ['squeeze', 'sly'], brows: [[-2, 10, 6], [5, -10, 8]], mouth: 'bleh', look: [-6, -2], lean: -7, tail: 14, scale: 0.93,
    over: [['sock', 224, 112, { turn: -4, sx: -0.88, sy: 0.95 }]], left: { via: [24, 178], to: [38, 142], turn: -96, hand: 'open' }, right: { via: [212, 164], to: [200, 110], turn: -14, hand: 'point' }, around: [['fume', 202, 62], ['fume', 224, 54, { sx: -1, sy: 1 }]] },
  attitude: { eyes: 'shades', brows: [[-1, 4, 6], [9, -6, 10]], mouth: 'smirk', tail: 16, left: ON_HIP.left, right: { via: [236, 130], to: [206, 82], turn: -130 }, held: [['comb', 180, 52, { turn: 42 }]] },
};

/** The photo poses hold their lens or print round (120,154): that is where the app's flash goes off. */
export const POSES: Record<Profile, Look> = {
  'my-posts': { eyes: 'open', brows: [[0, 0, 8], [7, -4, 10]], mouth: 'grin', held: [['pencil', 214, 154, { turn: 4 }]], around: [['bubble', 39, 48]],
    left: { via: [18, 170], to: [28, 128], turn: -80, hand: 'point' }, right: { via: [206, 184], to: [206, 164], turn: -40 } },
  'other-posts': { eyes: 'open', brows: [5, -14, 6], mouth: 'flat', look: [-4, -3], around: [['bubble', 38, 44, { dots: true }]],
    left: { via: [40, 212], to: [37, 172], turn: -140, hand: 'open' }, right: { via: [200, 212], to: [203, 172], turn: -40, hand: 'open', flip: true } },
  'my-photos': { eyes: ['wink', 'open'], brows: [[2, 0, 8], [4, -4, 10]], mouth: 'none', look: [0, -38], held: [['camera', 120, 156, { sx: 0.86 }]], ...hug(50, 174) },
  'other-photos': { eyes: 'open', brows: [[2, 0, 8], [6, -6, 10]], mouth: 'none', look: [0, -38], held: [['polaroid', 120, 166, { turn: -4, sx: 0.86 }]], ...hug(46, 188) },
  'my-videos': { eyes: 'open', brows: [[0, 6, 8], [7, -4, 10]], mouth: 'grin', look: [-9, 0], tail: 10, held: [['clapper', 194, 116, { sx: 0.74, turn: 5 }]],
    left: { via: [8, 184], to: [22, 142], turn: -8, hand: 'thumb', flip: true }, right: { via: [224, 184], to: [202, 156], turn: -88 } },
  'other-videos': { eyes: 'cinema', brows: [8, -6, 9], mouth: 'o', look: [10, -14], tail: 20, held: [['popcorn', 78, 198]],
    left: { via: [14, 200], to: [46, 210], turn: -10, flip: true }, right: { via: [230, 180], to: [210, 136], turn: -84, hand: 'open' } },
};

/**
 * Three things that belong together: the pad, two hands at x 64 and 176 to hold it, and a face
 * moved up by 12 to leave room for it. Rows spread this last, so it wins over a `look`, `held`,
 * `left` or `right` written earlier in the same row. The spread replaces the whole `held` list and
 * doesn't add to it: a row that needs a second thing in its hands has to list the pad again after
 * the spread. The `Pick` type keeps other fields, such as a tone or a mouth, from slipping in and
 * overriding a player's own.
 */
const GAMING: Pick<Look, 'look' | 'held' | Side> = { look: [0, -12], held: [['pad', 120, 202]], ...hug(56, 206) };

/**
 * `satisfies` checks each row against `Look` but keeps the exact keys, so `SQUAD` can read
 * `signin-game` by name and a misspelt key fails the type check. An annotation as `Record<string,
 * Look>` would let any string through. `SQUAD` puts that same row in front, at x 108 and full
 * size, so a change to its face or hands shows in the group picture as well. In `signup-wave` the
 * negative lean turns the body anticlockwise about (120,210), away from the raised right hand; the
 * feet are drawn outside that turn and stay flat.
 */
export const GREETINGS = {
  'signin-game': { eyes: ['open', 'wink'], brows: [[2, 0, 8], [6, -6, 10]], mouth: 'grin', ...GAMING },
  'signup-wave': { eyes: 'open', brows: [6, -6, 9], mouth: 'grin', blush: 0.7, lean: -3, left: ON_HIP.left, right: { via: [224, 160], to: [212, 108], turn: -72, hand: 'open' } },
} satisfies Record<string, Look>;

/** Stands on the cover of whoever has no picture there. */
export const COVER: Look = {
  eyes: 'happy', brows: [4, -6, 9], mouth: 'grin', blush: 0.8, lean: -4, scale: 0.95, tail: 22, left: ON_HIP.left,
  right: { via: [236, 194], to: [217, 152], turn: -92 }, held: [['chai', 216, 126, { turn: 8, sx: 1.1 }]], around: [['steam', 204, 74], ['steam', 220, 70, { sx: 0.8 }]],
};

/** Two who laugh at the same things; one of them nobody knows yet. */
export const MATCH: [look: HeadLook, x: number, y: number, scale: number][] = [
  [{ tone: 'purple', hair: 'asking', eyes: 'shades', brows: [[-1, 4, 6], [8, -6, 10]], mouth: 'laugh', blush: 0.8, tilt: -7 }, 192, 10, 1.05],
  [{ eyes: 'squeeze', brows: [6, -8, 8], mouth: 'laugh', blush: 0.8, tilt: 8, tail: false }, -14, 10, 1.05],
];

/** Back to front: a figure, where it stands and its size. */
export const SQUAD: [look: Look, x: number, y: number, scale: number][] = [
  [{ tone: 'green', hair: 'crop', eyes: 'open', brows: [[4, 8, 8], [6, 8, 8]], mouth: 'tongue', wear: ['headphones'], ...GAMING }, -12, 33, 0.86],
  [{ tone: 'purple', hair: 'bun', eyes: 'happy', brows: [5, -6, 8], mouth: 'grin', wear: ['glasses'], blush: 0.8, ...GAMING }, 262, 33, 0.86],
  [GREETINGS['signin-game'], 108, 0, 1],
];

/** The numbered faces of players; reactions use seven of them. */
export const FACES: Record<MascotId, HeadLook> = {
  '01-cheeky': { eyes: ['open', 'wink'], brows: [[0, 2, 8], [6, -6, 10]], mouth: 'tongue' },
  '02-starstruck': { eyes: 'star', brows: [6, -8, 9], mouth: 'grin', blush: 0.8 },
  '03-grinning': { eyes: 'open', brows: [3, -4, 8], mouth: 'grin' },
  '04-affectionate': { hair: 'heart', eyes: 'heart', brows: [4, -6, 9], mouth: 'grin', blush: 1 },
  '05-winking': { eyes: ['wink', 'open'], brows: [[0, 0, 7], [7, -4, 10]], mouth: 'smirk' },
  '06-cool': { eyes: 'shades', brows: [[0, 4, 6], [9, -6, 10]], mouth: 'smirk' },
  '07-laughing': { eyes: 'squeeze', brows: [6, -8, 8], mouth: 'laugh', blush: 0.8, extra: [['tear', 50, 152, { turn: 30 }], ['tear', 192, 152, { turn: -30 }]] },
  '08-sad': { hair: 'limp', eyes: 'wet', brows: [3, -32, 4], mouth: 'wobble', extra: [['tear', 78, 176]] },
  '09-angry': { tone: 'furious', hair: 'blaze', eyes: 'fierce', brows: [-5, 24, 6], mouth: 'snarl' },
  '10-silly': { hair: 'recoil', eyes: ['wide', 'squeeze'], brows: [[7, -4, 10], [0, 6, 6]], mouth: 'bleh' },
  '11-sleepy': { hair: 'limp', eyes: 'tired', brows: [3, -10, 6], mouth: 'o' },
  '12-surprised': { hair: 'spooked', eyes: 'shock', brows: [8, -10, 8], mouth: 'o' },
  '13-sarcastic': { eyes: 'sly', brows: [[0, 8, 5], [10, -8, 10]], mouth: 'smirk' },
  '14-confident': { hair: 'swept', eyes: 'open', brows: [-2, 16, 8], mouth: 'smirk' },
  '15-shy': { hair: 'crop', eyes: 'wet', brows: [4, -26, 5], mouth: 'kiss', blush: 1 },
  '16-nervous': { hair: 'crop', eyes: 'shock', brows: [6, -26, 5], mouth: 'snarl', extra: [['tear', 186, 112, { sx: 0.9 }]] },
  '17-unimpressed': { eyes: 'sly', brows: [-2, 0, 2], mouth: 'flat' },
  '18-bow-happy': { hair: 'bun', eyes: 'happy', brows: [3, -6, 8], mouth: 'grin', wear: ['bow'], blush: 0.9 },
  '19-bold-happy': { hair: 'blaze', eyes: 'open', brows: [0, 12, 8], mouth: 'laugh' },
  '20-peaceful': { hair: 'candle', eyes: 'calm', brows: [1, -4, 8], mouth: 'smile', blush: 0.7 },
};

/** On the leaderboard: the first three, and whoever has no picture or no name there. */
export const RANKS: Record<RankMascot, HeadLook> = {
  'rank-1': { tone: 'gold', hair: 'blaze', eyes: 'star', brows: [6, -8, 9], mouth: 'laugh', blush: 0.8 },
  'rank-2': { tone: 'silver', hair: 'swept', eyes: 'open', brows: [-2, 12, 8], mouth: 'grin', blush: 0.7 },
  'rank-3': { tone: 'bronze', hair: 'quiff', eyes: ['open', 'wink'], brows: [[2, 0, 8], [6, -6, 10]], mouth: 'smirk', blush: 0.7 },
  green: { tone: 'green', hair: 'crop', eyes: 'open', brows: [3, -4, 8], mouth: 'grin', blush: 0.7 },
  blue: { tone: 'blue', hair: 'asking', eyes: 'sly', brows: [[0, 4, 8], [8, -6, 10]], mouth: 'smirk' },
  purple: { tone: 'purple', hair: 'bun', eyes: 'happy', brows: [4, -6, 8], mouth: 'tongue', blush: 0.8 },
};

/**
 * A reaction has no drawing of its own, just the key of a row in `FACES`. Whoever edits
 * `19-bold-happy` also changes `like`, and a reaction gets another face by pointing to another
 * key. `satisfies` makes sure that each value is a real `MascotId`, so an id that is renamed or
 * removed there fails the type check here, while the seven keys stay known by name to the code
 * that reads them. The seven ids differ from one another, so no two reactions look alike; nothing
 * in the types enforces that.
 */
export const REACTIONS = {
  love: '04-affectionate',
  laugh: '07-laughing',
  like: '19-bold-happy',
  wow: '12-surprised',
  sad: '08-sad',
  angry: '09-angry',
  savage: '06-cool',
} satisfies Record<string, MascotId>;

/** By seed: any tone, hair, wear and face. */
export const AVATARS: Record<string, HeadLook> = {
  Zoya: { tone: 'pink', hair: 'limp', eyes: 'open', brows: [3, -4, 8], mouth: 'smile', wear: ['jhumkas', 'bindi'], blush: 1 },
  Arjun: { hair: 'quiff', eyes: 'open', brows: [[1, 4, 8], [9, -6, 10]], mouth: 'smirk', wear: ['glasses'] },
  Meera: { tone: 'purple', hair: 'candle', eyes: 'happy', brows: [2, -6, 8], mouth: 'grin', wear: ['gajra', 'jhumkas'], blush: 0.9 },
  Kabir: { tone: 'gold', hair: 'candle', eyes: 'open', brows: [0, 6, 8], mouth: 'none', wear: ['turban', 'moustache'] },
  Isha: { hair: 'bun', eyes: ['open', 'wink'], brows: [4, -4, 8], mouth: 'tongue', wear: ['hibiscus', 'bindi'], blush: 0.9 },
  Dev: { tone: 'blue', hair: 'crop', eyes: 'sly', brows: [[0, 4, 8], [5, -4, 8]], mouth: 'smirk', wear: ['headphones'] },
  Tara: { tone: 'blue', hair: 'crop', eyes: 'open', brows: [3, -6, 8], mouth: 'grin', wear: ['braid', 'tikka'], blush: 0.9 },
  Rohan: { hair: 'candle', eyes: ['wink', 'open'], brows: [[0, 0, 7], [4, -4, 8]], mouth: 'grin', wear: ['cap'] },
  Anaya: { tone: 'green', hair: 'heart', eyes: 'happy', brows: [3, -6, 8], mouth: 'smile', wear: ['hoop', 'freckles'], blush: 0.8 },
  Vikram: { tone: 'purple', hair: 'quiff', eyes: 'shades', brows: [[0, 4, 6], [8, -6, 10]], mouth: 'none', wear: ['moustache'] },
  Sana: { tone: 'green', hair: 'limp', eyes: 'calm', brows: [1, -4, 8], mouth: 'smile', wear: ['hibiscus', 'jhumkas'], blush: 0.9 },
  Aarav: { hair: 'spooked', eyes: 'wide', brows: [7, -6, 9], mouth: 'grin', wear: ['freckles', 'scarf'] },
  Neha: { tone: 'gold', hair: 'bun', eyes: 'open', brows: [5, -4, 8], mouth: 'smirk', wear: ['glasses', 'hoop'] },
  Kunal: { tone: 'blue', hair: 'recoil', eyes: 'open', brows: [[8, -6, 10], [0, 6, 8]], mouth: 'tongue', wear: ['freckles'] },
  Riya: { tone: 'pink', hair: 'crop', eyes: 'star', brows: [5, -6, 8], mouth: 'grin', wear: ['bow'], blush: 0.9 },
  Aditya: { tone: 'green', hair: 'quiff', eyes: 'sly', brows: [[0, 6, 6], [9, -8, 10]], mouth: 'smirk', wear: ['scarf'] },
  Pooja: { hair: 'limp', eyes: 'happy', brows: [3, -6, 8], mouth: 'grin', wear: ['gajra', 'bindi', 'jhumkas'], blush: 0.9 },
  Rahul: { tone: 'green', hair: 'candle', eyes: 'happy', brows: [2, -4, 8], mouth: 'laugh', wear: ['cap'] },
  Kavya: { tone: 'purple', hair: 'bun', eyes: 'wide', brows: [7, -6, 9], mouth: 'smile', wear: ['tikka', 'jhumkas'], blush: 0.9 },
  Yash: { tone: 'blue', hair: 'blaze', eyes: 'open', brows: [-1, 14, 8], mouth: 'laugh' },
  Diya: { tone: 'pink', hair: 'candle', eyes: 'calm', brows: [1, -4, 8], mouth: 'smile', wear: ['tikka', 'hoop'], blush: 1 },
  Ishaan: { tone: 'gold', hair: 'spooked', eyes: 'shades', brows: [5, -4, 8], mouth: 'grin' },
  Myra: { tone: 'pink', hair: 'heart', eyes: ['open', 'wink'], brows: [4, -4, 8], mouth: 'kiss', wear: ['glasses'], blush: 1 },
  Reyansh: { tone: 'purple', hair: 'crop', eyes: 'open', brows: [3, 4, 8], mouth: 'tongue', wear: ['headphones', 'scarf'] },
};
