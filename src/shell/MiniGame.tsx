import { useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { RemovedGame } from '@/games/play/grid/RemovedGame';
import { GameComing } from './GameComing';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const AutoDash = screen(async () => (await import('@/games/auto-dash/AutoDash')).AutoDash);
const CatchTheFood = screen(async () => (await import('@/games/catch-the-food/CatchTheFood')).CatchTheFood);
const ChaiChase = screen(async () => (await import('@/games/quick/ChaiChase')).ChaiChase);
const QuickMaths = screen(async () => (await import('@/games/quick/QuickMaths')).QuickMaths);
const PatternPro = screen(async () => (await import('@/games/quick/PatternPro')).PatternPro);
const MemoryMasala = screen(async () => (await import('@/games/quick/MemoryMasala')).MemoryMasala);
const BeatDrop = screen(async () => (await import('@/games/quick/BeatDrop')).BeatDrop);
const SquishMasti = screen(async () => (await import('@/games/squish-masti/SquishMasti')).SquishMasti);
const TakTakType = screen(async () => (await import('@/games/tak-tak-type/TakTakType')).TakTakType);
const WordFlight = screen(async () => (await import('@/games/word-flight/WordFlight')).WordFlight);

/** Games that share the address `/minigames/<id>`; each loads when it is opened. */
const MINI_SCREENS = new Map<string, ReactElement>([
  ['auto-dash', <AutoDash key="auto-dash" />],
  ['catch-the-food', <CatchTheFood key="catch-the-food" />],
  ['chai-chase', <ChaiChase key="chai-chase" />],
  ['quick-maths', <QuickMaths key="quick-maths" />],
  ['pattern-pro', <PatternPro key="pattern-pro" />],
  ['memory-masala', <MemoryMasala key="memory-masala" />],
  ['beat-drop', <BeatDrop key="beat-drop" />],
  ['squish-masti', <SquishMasti key="squish-masti" />],
  ['tak-tak-type', <TakTakType key="tak-tak-type" />],
  ['word-flight', <WordFlight key="word-flight" />],
]);

export function MiniGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  return <Suspense fallback={<GameComing />}>{MINI_SCREENS.get(game) ?? <RemovedGame />}</Suspense>;
}
