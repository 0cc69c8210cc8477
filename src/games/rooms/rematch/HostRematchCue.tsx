import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { useTheme } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { asksOfOthers, rematchLine, useRematchAsks } from '../rematchAsks';

interface HostRematchCueProps {
  path: string;
  me: string;
  /** Ids of those who are still in the room. */
  here?: readonly string[];
  tone?: 'dark' | 'light';
  /** The host's own way to play again. */
  children: ReactNode;
}

/** Tells the host who wants another match, and makes the button beat while somebody waits. */
export function HostRematchCue({ path, me, here, tone = 'dark', children }: HostRematchCueProps) {
  const { colors, scheme } = useTheme();
  const asks = asksOfOthers(useRematchAsks(path), me, here);
  const line = rematchLine(asks);
  const active = useActive();
  const calm = useCalm();
  const beats = active && !calm && asks.count > 0;

  // Whoever asked before this was on screen makes no noise.
  const heard = useRef(asks.n);
  useEffect(() => {
    if (asks.n > heard.current && asks.last) {
      haptic.success();
      sfx.play('nudge');
      toast.info(rematchLine(asks), '🔁');
    }
    heard.current = asks.n;
  }, [asks]);

  const scale = useSharedValue(1);
  useEffect(() => {
    if (!beats) return;
    scale.set(withRepeat(withTiming(1.035, { duration: 520 }), -1, true));
    return () => {
      cancelAnimation(scale);
      scale.set(withTiming(1, { duration: 160 }));
    };
  }, [beats, scale]);
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  const onLight = scheme === 'light' ? colors.orangeDark : colors.orange;
  return (
    <View style={styles.box}>
      {line !== '' && (
        <Text aria-live="polite" style={[styles.line, { color: tone === 'dark' ? C.yellow : onLight }]}>
          {line}
        </Text>
      )}
      <Animated.View style={beating}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8 },
  line: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center' },
});
