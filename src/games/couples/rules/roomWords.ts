import { poseForStars } from '@/games/results/resultTone';
import { percent } from './basics';
import { DUO_AWAY_MS, DUO_INSTINCT_MS, type DuoMode } from './duo';

/** The line above a duo card. Where both answer at once, both read the same. */
export function turnPrompt(mode: DuoMode, role: 'answerer' | 'guesser', answerer: string): string {
  if (mode === 'both') return 'Your pick. Kept secret until the reveal';
  if (mode === 'sort') return 'Swipe: right = yes, left = no, up = maybe';
  if (mode === 'seal') return role === 'answerer' ? 'Seal up to 2 dares for your partner' : `Your turn: seal 2 dares for ${answerer}`;
  return role === 'answerer' ? 'About you: your real answer' : `Guess ${answerer}'s answer`;
}

// oxlint-disable-next-line max-params -- Who does what, and how far they are.
export function waitLine(mode: DuoMode, phase: 'answer' | 'guess', name: string, done: number, total: number): string {
  const guessing = mode === 'guess' && phase === 'guess';
  const doing = { seal: 'sealing dares', sort: 'sorting the cards', both: 'answering', guess: guessing ? 'guessing' : 'answering' }[mode];
  return `@${name} is ${doing}… ${Math.min(done, total)}/${total}`;
}

/** How the result climbs, card by card. */
export const meterSteps = (marks: readonly boolean[]): number[] =>
  marks.map((_, i) => percent(marks.slice(0, i + 1).filter(Boolean).length, marks.length));

/** Why a round was called off, said to the one who reads it. */
export function noticeLine(notice: string | null | undefined, nameOf: (id: string) => string, myId: string): string | undefined {
  if (!notice?.startsWith('timeout')) return undefined;
  const away = notice.split(':')[1];
  if (!away) return 'The round was called off. Start again when you are both here.';
  if (away === myId) return 'You were away too long, so the round was called off. Start again!';
  return `${nameOf(away)} didn't come back in time, so the round was called off.`;
}

/** After a game, once somebody wants another one: the host picks it. */
export const wantsAnother = (notice: string | null): boolean => !!notice?.startsWith('another:');

export function anotherLine(notice: string | null, partner: string, myId: string, isHost: boolean): string | undefined {
  if (notice?.startsWith('declined:')) return notice === `declined:${myId}` ? undefined : `${partner} said “Not tonight”. Something else, maybe?`;
  if (!wantsAnother(notice)) return undefined;
  if (!isHost) return `${partner} picks the next game.`;
  return notice === `another:${myId}` ? undefined : `${partner} wants another game. Your pick!`;
}

/** Both in the server's time. */
export const awayLeft = (since: number, now: number): number => Math.max(0, Math.ceil((since + DUO_AWAY_MS - now) / 1000));

export const instinctLeft = (since: number, now: number): number => Math.min(1, Math.max(0, 1 - (now - since) / DUO_INSTINCT_MS));

export const mmss = (seconds: number): string => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

export const duoPose = poseForStars;
