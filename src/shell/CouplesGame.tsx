import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { Suspense } from 'react';
import { GameComing } from './GameComing';
import { gameScreen } from './gameScreen';

/** Games for two that share the address `/couples/<screen>`. */
const COUPLES_SCREENS = new Map([
  gameScreen('start', async () => (await import('@/games/couples/hub/CouplesStart')).CouplesStart),
  gameScreen('deck', async () => (await import('./DeckForTwo')).DeckForTwo),
  gameScreen('together', async () => (await import('@/games/couples/stage/OnePhoneTogether')).OnePhoneTogether),
  gameScreen('choose', async () => (await import('@/games/couples/games/ChooseByLink')).ChooseByLink),
  gameScreen('kitna', async () => (await import('@/games/couples/games/KitnaScreen')).KitnaScreen),
  gameScreen('likely', async () => (await import('@/games/couples/games/LikelyScreen')).LikelyScreen),
  gameScreen('daily', async () => (await import('@/games/couples/games/DailyLove')).DailyLove),
  gameScreen('date-night', async () => (await import('@/games/couples/games/DateNight')).DateNight),
  gameScreen('future-map', async () => (await import('@/games/couples/games/FutureMapScreen')).FutureMapScreen),
  gameScreen('heartbeat', async () => (await import('@/games/couples/games/HeartbeatScreen')).HeartbeatScreen),
  gameScreen('raat', async () => (await import('@/games/couples/games/LateNight')).LateNight),
  gameScreen('truth', async () => (await import('@/games/couples/games/TruthOrDare')).TruthOrDare),
  gameScreen('envelope', async () => (await import('@/games/couples/games/YesNoMaybe')).YesNoMaybe),
  gameScreen('fantasy', async () => (await import('@/games/couples/games/FantasyDate')).FantasyDate),
  gameScreen('cups', async () => (await import('@/games/couples/sealed/CupRoulette')).CupRoulette),
]);

/** Where a game went that is no more. */
const MOVED = new Map([['scratch', '/couples/start?game=cups']]);

export function CouplesGame() {
  const params = useLocalSearchParams<{ screen: string }>();
  // Not `game`: links to the start name a game after the question mark.
  const { screen: name } = params;
  const couples = COUPLES_SCREENS.get(name);
  if (!couples) return <Redirect href={(MOVED.get(name) ?? '/couples') as Href} />;
  // A partner's answer may come to the screen that still shows the question: each link begins anew.
  return (
    <Suspense key={JSON.stringify(params)} fallback={<GameComing />}>
      {couples}
    </Suspense>
  );
}
