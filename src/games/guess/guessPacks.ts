export const GUESS_PACKS = [
  { id: 'office', title: 'Office Hours', emoji: '💼', blurb: 'Standups, stacks, chai breaks. Safe for work.', colors: ['#1CB0F6', '#3B5BDB'] },
  { id: 'college', title: 'Campus Life', emoji: '🎓', blurb: 'Fests, placements, midnight Maggi, viva panic.', colors: ['#FF6FB5', '#CE82FF'] },
  { id: 'india', title: 'Desi General', emoji: '🇮🇳', blurb: 'Cricket, ISRO, festivals, trains running late.', colors: ['#FF9600', '#FF4B4B'] },
] as const; // prettier-ignore

export type GuessPack = (typeof GUESS_PACKS)[number];
export type GuessPackId = GuessPack['id'];

export const packMeta = (id: string): GuessPack => GUESS_PACKS.find((pack) => pack.id === id) ?? GUESS_PACKS[0];

export const ROUND_CHOICES = [5, 8, 12] as const;
/** How long a question can run, in milliseconds. */
export const TIMER_CHOICES = [10_000, 20_000, 30_000] as const;
export const MAX_CUSTOM_QUESTIONS = 12;
