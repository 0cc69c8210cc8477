/*
 * Counts whole seconds upwards while a run plays and shows them as minutes and seconds: 75 reads
 * 1:15.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';

/** How long a run has lasted, for those without an end. */
export function PlayClock({ running, turnKey }: { running: boolean; turnKey: unknown }) {
  const [seconds, setSeconds] = useKeyedState(turnKey, 0);
  // Stopping clears the interval but leaves the count, and running again begins a full new second
  // before the next step.
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setSeconds((old) => old + 1), 1000);
    return () => clearInterval(timer);
  }, [running, turnKey, setSeconds]);
  return (
    <Text {...dense} numberOfLines={1} accessibilityLabel={`${seconds} seconds played`} style={{ fontFamily: F.display, fontSize: 18, color: C.white }}>
      {Math.floor(seconds / 60)}:{String(seconds % 60).padStart(2, '0')}
    </Text>
  );
}
