import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { callDurationLabel } from '@/chat/messages/callLines';
import { dense } from '@/ui/fitText';

/** How long the two have been talking. */
export function CallTimer({ startedAt, style }: { startedAt: number | null; style?: StyleProp<TextStyle> }) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (startedAt === null) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [startedAt]);
  if (startedAt === null) return null;
  return (
    <Text {...dense} role="timer" style={style}>
      {callDurationLabel(Math.max(0, now - startedAt))}
    </Text>
  );
}
