import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What holds on the frame thread, drawn again only as that changes. */
export function useCrossed(holds: () => boolean): boolean {
  const [crossed, setCrossed] = useState(false);
  useAnimatedReaction(holds, (now, before) => {
    if (now !== (before ?? false)) scheduleOnRN(setCrossed, now);
  });
  return crossed;
}
