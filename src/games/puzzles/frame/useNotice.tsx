/*
 * Keeps one short message in state and hands back both its element and the function that sets it.
 * The caller must render the element, which lies over its parent and lets touches through.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { C, F } from '@/ui/tokens';

const SHOWN_MS = 1500;

/** A word in passing over a board, and what says it. */
export function useNotice(): [notice: ReactNode, say: (text: string) => void] {
  // An object rather than a bare string, so saying the same words again is a new value and
  // restarts the time.
  const [said, setSaid] = useState<{ text: string }>();
  useEffect(() => {
    if (!said) return;
    const timer = setTimeout(() => setSaid(undefined), SHOWN_MS);
    // Without this the timer of an earlier message would cut the next one short.
    return () => clearTimeout(timer);
  }, [said]);
  const notice = said && (
    <Animated.View entering={FadeIn.duration(140)} exiting={FadeOut.duration(160)} accessibilityLiveRegion="polite" style={styles.toast}>
      <Text style={styles.text}>{said.text}</Text>
    </Animated.View>
  );
  return [notice, (text) => setSaid({ text })];
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    maxWidth: '90%',
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 22,
    backgroundColor: C.ink,
    pointerEvents: 'none',
  },
  text: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19, textAlign: 'center', color: C.white },
});
