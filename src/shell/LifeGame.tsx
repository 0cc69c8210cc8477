import { useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { TabRedirect } from '@/nav/TabRedirect';
import { GameComing } from './GameComing';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const SlangDecoder = screen(async () => (await import('@/games/life/slang/SlangDecoder')).SlangDecoder);
const AlgorithmSays = screen(async () => (await import('@/games/life/feed/AlgorithmSays')).AlgorithmSays);
const BiryaniBuilder = screen(async () => (await import('@/games/life/biryani/BiryaniBuilder')).BiryaniBuilder);
const ChaiRush = screen(async () => (await import('@/games/life/chai/ChaiRush')).ChaiRush);
const ReelOrReal = screen(async () => (await import('@/games/life/reel/ReelOrReal')).ReelOrReal);
const SwiggyOrCook = screen(async () => (await import('@/games/life/swiggy/SwiggyOrCook')).SwiggyOrCook);
const ThaliMatch = screen(async () => (await import('@/games/life/thali/ThaliMatch')).ThaliMatch);
const TrendTimeline = screen(async () => (await import('@/games/life/timeline/TrendTimeline')).TrendTimeline);

/** Games that share the address `/life/<id>`; each loads when it is opened. */
const LIFE_SCREENS = new Map<string, ReactElement>([
  ['algorithm-says', <AlgorithmSays key="algorithm-says" />],
  ['biryani-builder', <BiryaniBuilder key="biryani-builder" />],
  ['chai-rush', <ChaiRush key="chai-rush" />],
  ['slang-decoder', <SlangDecoder key="slang-decoder" />],
  ['reel-or-real', <ReelOrReal key="reel-or-real" />],
  ['swiggy-or-cook', <SwiggyOrCook key="swiggy-or-cook" />],
  ['thali-match', <ThaliMatch key="thali-match" />],
  ['trend-timeline', <TrendTimeline key="trend-timeline" />],
]);

export function LifeGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  const life = LIFE_SCREENS.get(game);
  return life ? <Suspense fallback={<GameComing />}>{life}</Suspense> : <TabRedirect href="/(tabs)/play" />;
}
