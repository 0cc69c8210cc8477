import { useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { RemovedGame } from '@/games/play/grid/RemovedGame';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const ChaiChase = screen(async () => (await import('@/games/quick/ChaiChase')).ChaiChase);

/** Games that share the address `/minigames/<id>`; each loads when it is opened. */
const MINI_SCREENS = new Map<string, ReactElement>([['chai-chase', <ChaiChase key="chai-chase" />]]);

export function MiniGame() {
  const { game } = useLocalSearchParams<{ game: string }>();
  return <Suspense fallback={null}>{MINI_SCREENS.get(game) ?? <RemovedGame />}</Suspense>;
}
