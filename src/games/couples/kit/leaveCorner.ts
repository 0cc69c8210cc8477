import { router } from 'expo-router';
import { goBack } from '@/ui/goBack';

/** Back, or to the hub where there is nothing behind. */
export const leaveCorner = (): void => goBack('/couples');

/** To the hub when a game is over: back to it where it lies below, so that no second one is piled on it. */
export const toHub = (): void => router.dismissTo('/couples');
