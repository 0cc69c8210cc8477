import { usePathname } from 'expo-router';
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { DOUBLE_TAP_MS, useArrivalTouch } from './useArrivalTouch';

/** About a fingertip, to each side. */
const REACH = 24;

let touched = { left: 0, top: 0 };

export function noteTouch({ nativeEvent }: GestureResponderEvent): void {
  const finger = nativeEvent.changedTouches[0];
  if (finger) touched = { left: finger.pageX - REACH, top: finger.pageY - REACH };
}

const useMoves = create(() => 0);

/** For a tap that moves its own button away from under the finger, or that the next one takes back. */
export const guardDoubleTap = (): void => useMoves.setState((moves) => moves + 1, true);

function LastTouch() {
  const [place] = useState(() => touched);
  return useArrivalTouch(true, DOUBLE_TAP_MS) === 'none' && <View style={[styles.spot, place]} />;
}

/** The second half of a double tap isn't meant for what the first one has brought under the finger, another screen above all. */
export const DoubleTapGuard = () => <LastTouch key={`${usePathname()} ${useMoves()}`} />;

const styles = StyleSheet.create({
  // Nobody sees the colour. Without one, phones leave the view out or let gestures through it.
  spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH, backgroundColor: '#00000001' },
});
