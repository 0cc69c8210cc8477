/*
 * Turns the route's params into a ring for the shared store and leaves at once, so all it ever
 * draws is a plain background.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { cancelCallRing } from '@/core/push/push';
import { ringFromParams } from '@/core/push/pushRules';
import { phoneTime, serverNow } from '@/core/serverClock';
import { goBack } from '@/ui/goBack';
import { useColors } from '@/ui/theme';
import { showRing } from '../incomingCall';

/** Where the notice of a call leads: it rings over whatever is there. */
export function IncomingRoute() {
  const params = useLocalSearchParams();
  const arrive = useEffectEvent(() => {
    const ring = ringFromParams(params, serverNow());
    if (ring) {
      void cancelCallRing(ring.code);
      // Ringing measures a ring's age with Date.now(), so the time has to be on the phone's clock.
      showRing({ ...ring, at: phoneTime(ring.at) });
    }
    // Reached without a ring too, so bad params don't strand anyone on the empty view.
    goBack('/(tabs)');
  });
  useEffect(() => arrive(), []);
  return <View style={{ flex: 1, backgroundColor: useColors().bg }} />;
}
