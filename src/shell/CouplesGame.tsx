import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { GameComing } from './GameComing';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const CouplesStart = screen(async () => (await import('@/games/couples/hub/CouplesStart')).CouplesStart);
const OnePhoneTogether = screen(async () => (await import('@/games/couples/stage/OnePhoneTogether')).OnePhoneTogether);
const ChooseByLink = screen(async () => (await import('@/games/couples/games/ChooseByLink')).ChooseByLink);
const KitnaScreen = screen(async () => (await import('@/games/couples/games/KitnaScreen')).KitnaScreen);
const LikelyScreen = screen(async () => (await import('@/games/couples/games/LikelyScreen')).LikelyScreen);
const DailyLove = screen(async () => (await import('@/games/couples/games/DailyLove')).DailyLove);
const DateNight = screen(async () => (await import('@/games/couples/games/DateNight')).DateNight);
const FutureMapScreen = screen(async () => (await import('@/games/couples/games/FutureMapScreen')).FutureMapScreen);
const HeartbeatScreen = screen(async () => (await import('@/games/couples/games/HeartbeatScreen')).HeartbeatScreen);
const LateNight = screen(async () => (await import('@/games/couples/games/LateNight')).LateNight);
const TruthOrDare = screen(async () => (await import('@/games/couples/games/TruthOrDare')).TruthOrDare);
const YesNoMaybe = screen(async () => (await import('@/games/couples/games/YesNoMaybe')).YesNoMaybe);
const FantasyDate = screen(async () => (await import('@/games/couples/games/FantasyDate')).FantasyDate);
const CupRoulette = screen(async () => (await import('@/games/couples/sealed/CupRoulette')).CupRoulette);
const DeckForTwo = screen(async () => (await import('./DeckForTwo')).DeckForTwo);

/** Games for two that share the address `/couples/<screen>`; each loads when it is opened. */
const COUPLES_SCREENS = new Map<string, ReactElement>([
  ['start', <CouplesStart key="start" />],
  ['deck', <DeckForTwo key="deck" />],
  ['together', <OnePhoneTogether key="together" />],
  ['choose', <ChooseByLink key="choose" />],
  ['kitna', <KitnaScreen key="kitna" />],
  ['likely', <LikelyScreen key="likely" />],
  ['daily', <DailyLove key="daily" />],
  ['date-night', <DateNight key="date-night" />],
  ['future-map', <FutureMapScreen key="future-map" />],
  ['heartbeat', <HeartbeatScreen key="heartbeat" />],
  ['raat', <LateNight key="raat" />],
  ['truth', <TruthOrDare key="truth" />],
  ['envelope', <YesNoMaybe key="envelope" />],
  ['fantasy', <FantasyDate key="fantasy" />],
  ['cups', <CupRoulette key="cups" />],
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
