import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';
import { isSessionWindow } from '@/platform/browser';
import { useColors } from '@/ui/theme';

/** Where the pay page returns to. Whoever comes here by a link goes back to where they bought. */
export function CheckoutReturn() {
  const router = useRouter();
  useEffect(() => {
    if (isSessionWindow()) return;
    if (router.canGoBack()) router.back();
    else router.replace('/(tabs)/shop' as never);
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return <View style={{ flex: 1, backgroundColor: useColors().bg }} />;
}
