/*
 * Opens the route of a pressed hub card or row through pushOnce.
 */
import type { Href } from 'expo-router';
import { pushOnce } from '@/nav/pushOnce';

export const openPuzzle = (route: string): void => pushOnce(route as Href);
