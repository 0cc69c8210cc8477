import { router } from 'expo-router';
import { isOpen } from '@/nav/toRoom';
import { topStack } from '@/nav/topStack';
import { goBack } from '@/ui/goBack';

/** Back, or to the hub where there is nothing behind. */
export const leaveCorner = (): void => goBack('/couples');

/** To the hub when a game is over: back to it where it lies below, so that no second one is piled on it. */
export function toHub(): void {
  if (!isOpen('/couples')) {
    // A game that has a tile of its own on Play has its rules below it, and nobody wants to go back to them.
    const pages = topStack()?.routes ?? [];
    const ofCorner = pages.length - 1 - pages.findLastIndex(({ name }) => !name.startsWith('couples'));
    if (ofCorner > 1) router.dismiss(ofCorner - 1);
  }
  router.dismissTo('/couples');
}
