import { router } from 'expo-router';

export const goEditProfile = (): void => router.push('/settings/profile');
