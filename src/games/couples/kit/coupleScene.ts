export type CoupleScene = 'night' | 'date' | 'letter' | 'cards' | 'together';

const SCENES: readonly (readonly [RegExp, CoupleScene])[] = [
  [/night|raat|talk/i, 'night'],
  [/date|fantasy/i, 'date'],
  [/daily|envelope|love card/i, 'letter'],
  [/truth|dare|sealed|connection|cups|choose/i, 'cards'],
];

/** The scene that fits a title or a path. */
export const coupleScene = (text: string): CoupleScene => SCENES.find(([words]) => words.test(text))?.[1] ?? 'together';
