import { type Href, router } from 'expo-router';
import type { GameSnapshot } from './snapshot';

export const openSnapshot = ({ route, params }: GameSnapshot): void =>
  router.push((params ? { pathname: route, params } : route) as Href);
