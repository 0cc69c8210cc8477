import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';

const screen = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }));

const CouplesStart = screen(async () => (await import('@/games/couples/hub/CouplesStart')).CouplesStart);
const OnePhoneTogether = screen(async () => (await import('@/games/couples/together/OnePhoneTogether')).OnePhoneTogether);

/** Games for two that share the address `/couples/<screen>`; each loads when it is opened. */
const COUPLES_SCREENS = new Map<string, ReactElement>([
  ['start', <CouplesStart key="start" />],
  ['together', <OnePhoneTogether key="together" />],
]);

export function CouplesGame() {
  // Not `game`: links to the start name a game after the question mark.
  const { screen: name } = useLocalSearchParams<{ screen: string }>();
  const couples = COUPLES_SCREENS.get(name);
  return couples ? <Suspense fallback={null}>{couples}</Suspense> : <Redirect href={'/couples' as Href} />;
}
