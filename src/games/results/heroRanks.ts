import type { MascotId } from '@/art/mascot/mascotIds';
import type { PodiumEntry } from './resultRecord';

/** One place of a game of several. */
export interface HeroRank {
  id: string;
  /** 1 for the first. */
  rank: number;
  name: string;
  score: string;
  me?: boolean;
  /** "BOT", or what was earned. */
  tag?: string;
  avatar?: string | null;
  mascot?: MascotId | null;
  /** In place of a picture, for those without an account. */
  chosen?: { emoji: string; color: string };
}

/** The record knows the faces of the first three, where the list has none. */
export const withFaces = (ranks: readonly HeroRank[], podium: readonly PodiumEntry[] = []): HeroRank[] =>
  ranks.map((row, i) => {
    const known = podium.find((entry) => entry?.name === row.name || (entry?.me && row.me)) ?? (podium[i]?.score === row.score ? podium[i] : undefined);
    return { ...row, avatar: row.avatar ?? known?.avatar, mascot: row.mascot ?? known?.mascot };
  });

/** The boxes hold three. Whoever shares the last of these places finds themselves on it. */
export function onPodium(ranks: readonly HeroRank[]): readonly HeroRank[] {
  const mine = ranks.find(({ me }, i) => me && i > 2);
  return mine && mine.rank === ranks[2]!.rank ? [ranks[0]!, ranks[1]!, mine] : ranks.slice(0, 3);
}
