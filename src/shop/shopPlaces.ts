import type { Href } from 'expo-router';

export const SHOP_TAB = '/(tabs)/shop' as Href;
