import type { IconName } from '@/art/iconNames';
import type { MascotId } from '@/art/mascot/mascotIds';

/** How a round ended. Every game hands this one record to the result screen, the card and whatever is shared. */
export interface ResultShare {
  /** Its id in the catalogue. */
  gameId: string;
  gameName?: string;
  emoji?: string;
  /** The card carries no emoji. */
  plain?: boolean;
  /** `private` for games of two: no score, no places, no board. */
  privacy?: string;
  score?: number | string;
  /** Under the big number; "POINTS" unless said. */
  scoreLabel?: string;
  /** The player's best before this round. */
  best?: number;
  newBest?: boolean;
  /** 1 for the first. */
  rank?: number;
  players?: number;
  /** All share the first place: nobody has won. */
  tied?: boolean;
  /** The top places, first place first. */
  podium?: readonly PodiumEntry[];
  pose?: PoseName;
  headline?: string;
  sub?: string;
  stats?: readonly ResultStat[];
  roast?: string;
  /** The code of the live room that it was played in. */
  code?: string;
  /** The game's own words for sharing, often an emoji grid. */
  text?: string;
  /** Shared in place of a challenge link. */
  link?: string;
  accent?: string;
}

export interface PodiumEntry {
  name?: string | null;
  /** 1 for the first, and for all who share that place; without it the order counts. */
  rank?: number;
  score?: number | string;
  /** Whoever holds the phone. */
  me?: boolean;
  avatar?: string | null;
  mascot?: MascotId | null;
}

export interface ResultStat {
  label: string;
  value?: number | string;
}

export type ResultTone = 'champ' | 'win' | 'loss' | 'last' | 'best' | 'private' | 'solo';

export type PoseName =
  | 'champ'
  | 'veera'
  | 'comeback'
  | 'cheeky'
  | 'hasya'
  | 'adbhuta'
  | 'shringara'
  | 'karuna'
  | 'raudra'
  | 'bhayanaka';

export interface ResultCardContent {
  tone: ResultTone;
  pose: PoseName;
  kicker: string;
  headline: string;
  sub?: string;
  rankLabel: string | null;
  bigStat: { value: string; label: string } | null;
  podium: PodiumEntry[];
  stats: { label: string; value: number | string; icon: IconName }[];
  roast: string | null;
  challenge: string;
  layout: 'podium' | 'hero';
  gameName: string;
  emoji: string;
}
