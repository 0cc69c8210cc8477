import { useEffect } from 'react';
import { View } from 'react-native';
import { isSessionWindow } from '@/platform/browser';
import { goBack } from '@/ui/goBack';
import { useColors } from '@/ui/theme';
import { SHOP_TAB } from './shopPlaces';

/** Where the pay page returns to. Whoever comes here by a link goes back to where they bought. */
export function CheckoutReturn() {
  useEffect(() => {
    if (!isSessionWindow()) goBack(SHOP_TAB);
  }, []);
  return <View style={{ flex: 1, backgroundColor: useColors().bg }} />;
}
