import { usePathname } from 'expo-router';
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';

/** About a fingertip, to each side. */
const REACH = 24;

let touched = { left: 0, top: 0 };

export function noteTouch({ nativeEvent }: GestureResponderEvent): void {
  const finger = nativeEvent.changedTouches[0];
  if (finger) touched = { left: finger.pageX - REACH, top: finger.pageY - REACH };
}

function LastTouch() {
  const [place] = useState(() => touched);
  // A phone leaves out a view that shows nothing, unless it is told not to.
  return useArrivalTouch(true, DOUBLE_TAP_MS) === 'none' && <View collapsable={false} style={[styles.spot, place]} />;
}

/** A screen may change between the two halves of a double tap: the second one isn't meant for what lies there now. */
export const DoubleTapGuard = () => <LastTouch key={usePathname()} />;

const styles = StyleSheet.create({ spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH } });
