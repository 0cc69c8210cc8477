import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { cancelCallRing } from '@/core/push/push';
import { ringFromParams } from '@/core/push/pushRules';
import { goBack } from '@/ui/goBack';
import { useColors } from '@/ui/theme';
import { showRing } from '../incomingCall';

/** Where the notice of a call leads: it rings over whatever is there. */
export function IncomingRoute() {
  const params = useLocalSearchParams();
  const arrive = useEffectEvent(() => {
    const ring = ringFromParams(params, Date.now());
    if (ring) {
      void cancelCallRing(ring.code);
      showRing(ring);
    }
    goBack('/(tabs)');
  });
  useEffect(() => arrive(), []);
  return <View style={{ flex: 1, backgroundColor: useColors().bg }} />;
}
