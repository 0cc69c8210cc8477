import { router } from 'expo-router';

/** Back, or to the hub where there is nothing behind. */
export const leaveCorner = (): void => (router.canGoBack() ? router.back() : router.replace('/couples'));
