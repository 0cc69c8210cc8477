import { type Href, router } from 'expo-router';

export const openPuzzle = (route: string): void => router.push(route as Href);
