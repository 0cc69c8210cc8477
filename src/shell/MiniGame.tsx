/*
 * Shows the game named by the `game` parameter, from a map built once at module load. Each loader
 * imports one module and picks out its named export, so renaming a game's component means changing
 * it here as well.
 */
import { useLocalSearchParams } from 'expo-router';
import { Suspense } from 'react';
import { RemovedGame } from '@/games/play/grid/RemovedGame';
import { GameComing } from './GameComing';
import { gameScreen } from './gameScreen';

/** Games that share the address `/minigames/<id>`. */
const MINI_SCREENS = new Map([
  gameScreen('auto-dash', async () => (await import('@/games/auto-dash/AutoDash')).AutoDash),
  gameScreen('catch-the-food', async () => (await import('@/games/catch-the-food/CatchTheFood')).CatchTheFood),
  gameScreen('chai-chase', async () => (await import('@/games/quick/ChaiChase')).ChaiChase),
  gameScreen('quick-maths', async () => (await import('@/games/quick/QuickMaths')).QuickMaths),
  gameScreen('pattern-pro', async () => (await import('@/games/quick/PatternPro')).PatternPro),
  gameScreen('memory-masala', async () => (await import('@/games/quick/MemoryMasala')).MemoryMasala),
  gameScreen('beat-drop', async () => (await import('@/games/quick/BeatDrop')).BeatDrop),
  gameScreen('squish-masti', async () => (await import('@/games/squish-masti/SquishMasti')).SquishMasti),
  gameScreen('tak-tak-type', async () => (await import('@/games/tak-tak-type/TakTakType')).TakTakType),
  gameScreen('word-flight', async () => (await import('@/games/word-flight/WordFlight')).WordFlight),
]);

export function MiniGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  // An id that isn't in the map shows `RemovedGame` at the same address, without a redirect. It
  // sits inside the same `Suspense`, which shows `GameComing` while a game's code loads.
  return <Suspense fallback={<GameComing />}>{MINI_SCREENS.get(game) ?? <RemovedGame />}</Suspense>;
}
