import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { callDurationLabel } from '@/chat/messages/callLines';
import { dense } from '@/ui/fitText';

/** Longer than a slow phone needs for a page. */
const PATIENCE_MS = 20_000;

/** How long the two have been talking. */
export function CallTimer({ startedAt, style }: { startedAt: number | null; style?: StyleProp<TextStyle> }) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (startedAt === null) return;
    let waits = false;
    const tick = () => {
      waits = false;
      setNow(Date.now());
    };
    // React would begin a page that it is just drawing anew at each tick, on a slow phone for ever.
    const timer = setInterval(() => {
      if (typeof requestIdleCallback !== 'function') return tick();
      if (waits) return;
      waits = true;
      requestIdleCallback(tick, { timeout: PATIENCE_MS });
    }, 1000);
    return () => clearInterval(timer);
  }, [startedAt]);
  if (startedAt === null) return null;
  return (
    <Text {...dense} role="timer" style={style}>
      {callDurationLabel(Math.max(0, now - startedAt))}
    </Text>
  );
}
