import { Easing } from 'react-native-reanimated';
import { Api } from '@/core/rest/Api';
import { celebrate } from '@/motion/Confetti';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';

/** How the couples' corner moves: slower than the rest of the app, and never loud. */
export const CALM = { duration: 240, easing: Easing.out(Easing.cubic), ...knowsCalm };

export const selectHaptic = (): void => haptic.tick();
export const lightHaptic = (): void => haptic.tap();

/** The layer of the app itself knows calm mode. */
export const hearts = (): void => celebrate({ emojis: ['💗', '💜', '🤍'], count: 18 });

/** Only the game and how many rounds; nobody waits for it. */
export function awardXp(game: string, rounds: number): void {
  Api.gameComplete(game, rounds).catch(() => {});
}
