/*
 * Navigates to the route of a snapshot, passing its params along if there are any.
 */
import type { Href } from 'expo-router';
import { pushOnce } from '@/nav/pushOnce';
import type { GameSnapshot } from './snapshot';

export const openSnapshot = ({ route, params }: GameSnapshot): void =>
  pushOnce((params ? { pathname: route, params } : route) as Href);
