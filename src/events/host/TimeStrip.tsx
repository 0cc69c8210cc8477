/*
 * Draws the start times as a horizontal row of pills and scrolls to the chosen one. Each pill's
 * wrapper notes its x position on layout, and an effect reads that position after a short wait.
 * The chosen time belongs to the parent.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { fmtTime } from '../planDates';
import { SIDE } from './DayStrip';
import { Pill } from './formPieces';
import { startOf, TIME_SLOTS } from './planForm';

/**
 * Leaves part of the previous pill visible, as a sign that the row goes on to the left.
 */
const LEAD = 40;
const SETTLE_MS = 60;

interface TimeStripProps {
  day: number;
  time: number | null;
  onTime: (time: number) => void;
}

/** Start times; the chosen one comes into view. */
export function TimeStrip({ day, time, onTime }: TimeStripProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // A ref, since positions are needed only when scrolling and shouldn't cause a render.
  const offsets = useRef<Partial<Record<number, number>>>({});
  useEffect(() => {
    if (time === null) return;
    // The wait gives layout time to report positions. A pill at 300 scrolls to 260, one at 18
    // stays at 0, and an unmeasured one counts as 0. A newer choice within 60 ms cancels this
    // timer.
    const timer = setTimeout(() => scroller.current?.scrollTo({ x: Math.max(0, (offsets.current[time] ?? 0) - LEAD), animated: true }), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [day, time]);
  return (
    <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} style={styles.rail} contentContainerStyle={styles.strip}>
      {TIME_SLOTS.map((slot) => (
        <View key={slot} onLayout={({ nativeEvent }) => void (offsets.current[slot] = nativeEvent.layout.x)}>
          <Pill label={fmtTime(new Date(startOf({ day, time: slot })).toISOString())} on={slot === time} onPress={() => onTime(slot)} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rail: { marginHorizontal: -SIDE, flexGrow: 0 },
  strip: { gap: 8, paddingHorizontal: SIDE },
});
