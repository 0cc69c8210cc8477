import { router } from 'expo-router';
import { leaveTarget } from '@/nav/leaveTarget';

export const leaveScreen = (): void => (leaveTarget(router.canGoBack()) === 'back' ? router.back() : router.replace('/(tabs)'));
