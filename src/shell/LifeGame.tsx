/*
 * Picks the game named by the `game` parameter from a map built once at module load. Each entry
 * pairs an id with a loader that imports the game and returns its named export, and `GameComing`
 * stands in while the screen suspends.
 */
import { useLocalSearchParams } from 'expo-router';
import { Suspense } from 'react';
import { TabRedirect } from '@/nav/TabRedirect';
import { GameComing } from './GameComing';
import { gameScreen } from './gameScreen';

/** Games that share the address `/life/<id>`. */
const LIFE_SCREENS = new Map([
  gameScreen('algorithm-says', async () => (await import('@/games/life/feed/AlgorithmSays')).AlgorithmSays),
  gameScreen('biryani-builder', async () => (await import('@/games/life/biryani/BiryaniBuilder')).BiryaniBuilder),
  gameScreen('chai-rush', async () => (await import('@/games/life/chai/ChaiRush')).ChaiRush),
  gameScreen('slang-decoder', async () => (await import('@/games/life/slang/SlangDecoder')).SlangDecoder),
  gameScreen('reel-or-real', async () => (await import('@/games/life/reel/ReelOrReal')).ReelOrReal),
  gameScreen('swiggy-or-cook', async () => (await import('@/games/life/swiggy/SwiggyOrCook')).SwiggyOrCook),
  gameScreen('thali-match', async () => (await import('@/games/life/thali/ThaliMatch')).ThaliMatch),
  gameScreen('trend-timeline', async () => (await import('@/games/life/timeline/TrendTimeline')).TrendTimeline),
]);

export function LifeGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  // The match is exact: 'chai-rush' opens its game, while 'Chai-Rush' or a missing id gives
  // undefined and leads to the play tab.
  const life = LIFE_SCREENS.get(game);
  return life ? <Suspense fallback={<GameComing />}>{life}</Suspense> : <TabRedirect href="/(tabs)/play" />;
}
