import { router } from 'expo-router';

export const openGiveaway = (id: string): void => router.push({ pathname: '/giveaway/[id]', params: { id } });
