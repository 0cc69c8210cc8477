import type { Href } from 'expo-router';
import { goBack } from '@/ui/goBack';

/** Back, or to a place of the game's own where there is no way back. */
export const exitRoom = (fallbackHref: string): void => goBack(fallbackHref as Href);
