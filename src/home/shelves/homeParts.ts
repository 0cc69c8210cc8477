import { type ComponentType, lazy } from 'react';
import { PointsChip } from '@/games/boards/points/PointsChip';
import { BuzzRow } from './BuzzRow';
import { PlansShelf } from './PlansShelf';
import { RadarHero } from './RadarHero';

/** What other areas show on Home: each arrives here with its area. Games come with their own code, behind the first posts. */

const GameInvites = lazy(async () => ({ default: (await import('@/games/play/HomeInvites')).HomeInvites }));
const FavouriteGames = lazy(async () => ({ default: (await import('@/games/play/FavouriteGamesShelf')).FavouriteGamesShelf }));

interface HomeShelf {
  key: string;
  Shelf: ComponentType;
  /** The screen that it leads to. The shelf is offered once the app has it. */
  opens: string;
  /** Belongs to the first picture of the screen; the others follow it. */
  atOnce?: boolean;
}

interface HomeParts {
  /** The user's points; the small form stands beside the level bar where the row is too narrow. */
  Points?: ComponentType<{ fallback: number; size: 'md' | 'sm' }>;
  /** Between the level bar and the feeds, in this order. */
  shelves: readonly HomeShelf[];
}

export const HOME_PARTS: HomeParts = {
  Points: PointsChip,
  shelves: [
    { key: 'match', Shelf: RadarHero, opens: '/radar', atOnce: true },
    { key: 'buzz', Shelf: BuzzRow, opens: '/(tabs)/buzz' },
    { key: 'invites', Shelf: GameInvites, opens: '/(tabs)/play' },
    { key: 'games', Shelf: FavouriteGames, opens: '/(tabs)/play' },
    { key: 'plans', Shelf: PlansShelf, opens: '/events' },
  ],
};
