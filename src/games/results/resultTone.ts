/*
 * Turns the bare numbers of a result into a mood. standingOf settles the place and the size of the
 * field, toneOf makes a tone of them, and poseFor and tauntTier translate that tone for the mascot
 * and the taunts, looking at score against best only where the tone alone doesn't decide.
 */
import type { PodiumEntry, PoseName, ResultShare, ResultTone } from './resultRecord';

interface Standing {
  /** None for a game without places. */
  place: number | null;
  field: number;
  ranked: boolean;
}

/** Which place the player took, and of how many. After a draw nobody took any. */
export function standingOf({ rank, players, tied }: ResultShare, podium: readonly PodiumEntry[]): Standing {
  const mine = podium.findIndex(({ me }) => me);
  // An explicit rank wins; otherwise the position in the podium counts, so the entries must come
  // best first.
  const place = tied ? null : (rank ?? (mine < 0 ? null : mine + 1));
  // Takes the largest number known: rank 3 without players or podium still means a field of 3.
  const field = Math.max(players ?? 0, podium.length, place ?? 0);
  return { place, field, ranked: !!place && field > 1 };
}

export function toneOf(result: ResultShare): ResultTone {
  if (result.privacy === 'private') return 'private';
  if (result.tied) return 'solo';
  const { place, field, ranked } = standingOf(result, (result.podium ?? []).filter(Boolean));
  if (place && ranked) {
    if (place === 1) return 'champ';
    if (place >= field) return 'last';
    // The middle place counts as a win: third of 5 wins as ceil(5 / 2) is 3, third of 4 loses.
    return place <= Math.ceil(field / 2) ? 'win' : 'loss';
  }
  if (result.newBest) return 'best';
  return result.score === 0 ? 'last' : 'solo';
}

type Score = number | string | null | undefined;

/** How a score compares with the best so far; nothing without both. */
function ratio(score: Score, best: number | null | undefined): number | null {
  const scored = Number(score);
  // Null, zero and text such as "12 pts" give no ratio, which poseFor then reads as 1.
  return scored && best && best > 0 ? scored / best : null;
}

export function poseFor(tone: ResultTone, place?: number | null, score?: Score, best?: number | null): PoseName {
  switch (tone) {
    case 'champ':
      return 'champ';
    case 'win':
      return place === 2 ? 'comeback' : 'veera';
    case 'loss':
      return 'karuna';
    case 'last':
      return place ? 'raudra' : 'bhayanaka';
    case 'best':
      return 'adbhuta';
    case 'private':
      return 'shringara';
    default: {
      const share = ratio(score, best) ?? 1;
      if (share >= 0.8) return 'veera';
      if (share >= 0.5) return 'hasya';
      return share >= 0.25 ? 'karuna' : 'raudra';
    }
  }
}

const STAR_POSES: readonly PoseName[] = ['bhayanaka', 'karuna', 'cheeky', 'hasya', 'veera', 'champ'];

/** The pose for a rating of 0 to 5 stars. */
export const poseForStars = (stars: number): PoseName => STAR_POSES[Math.min(5, Math.max(0, Math.round(stars) || 0))]!;

export type TauntTier = 'legend' | 'strong' | 'casual' | 'oops' | 'private';

const TONE_TIERS: Partial<Record<ResultTone, TauntTier>> = {
  private: 'private',
  champ: 'legend',
  best: 'legend',
  win: 'strong',
  last: 'oops',
  loss: 'casual',
};

export function tauntTier(tone: ResultTone, score?: number | null, best?: number | null): TauntTier {
  const known = TONE_TIERS[tone];
  if (known) return known;
  // Unlike in ratio, a score of 0 is compared here and ends up "casual".
  if (score == null || !best || best <= 0) return 'strong';
  return score / best >= 0.8 ? 'strong' : 'casual';
}
