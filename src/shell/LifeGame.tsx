import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const SlangDecoder = screen(async () => (await import('@/games/life/slang/SlangDecoder')).SlangDecoder);
const AlgorithmSays = screen(async () => (await import('@/games/life/feed/AlgorithmSays')).AlgorithmSays);
const ChaiRush = screen(async () => (await import('@/games/life/chai/ChaiRush')).ChaiRush);
const ReelOrReal = screen(async () => (await import('@/games/life/reel/ReelOrReal')).ReelOrReal);
const TrendTimeline = screen(async () => (await import('@/games/life/timeline/TrendTimeline')).TrendTimeline);

/** Games that share the address `/life/<id>`; each loads when it is opened. */
const LIFE_SCREENS = new Map<string, ReactElement>([
  ['algorithm-says', <AlgorithmSays key="algorithm-says" />],
  ['chai-rush', <ChaiRush key="chai-rush" />],
  ['slang-decoder', <SlangDecoder key="slang-decoder" />],
  ['reel-or-real', <ReelOrReal key="reel-or-real" />],
  ['trend-timeline', <TrendTimeline key="trend-timeline" />],
]);

export function LifeGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  const life = LIFE_SCREENS.get(game);
  return life ? <Suspense fallback={null}>{life}</Suspense> : <Redirect href={'/play' as Href} />;
}
