/*
 * Draws one match as a round picture with a percentage badge, centred on the spot the layout gave
 * it, and lets its halo flare up as the radar beam passes. The beam's angle comes in as a shared
 * value owned by the scope, so the halo follows it without a React render per frame. A tap hands
 * the whole suggestion back through `onPick`.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, ZoomIn } from 'react-native-reanimated';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, tierFor } from '@/ui/tokens';
import { MysteryAvatar, mysteryColor } from './MysteryAvatar';
import type { Blip } from './radarRules';

interface BlipViewProps {
  blip: Blip;
  sweep: SharedValue<number>;
  onPick: (match: MatchSuggestion) => void;
}

/** Degrees for which a halo glows after the beam has passed. */
const AFTERGLOW = 90;
const HALO = 9;

/**
 * Keeps the username out of the spoken label until the match is revealed, just as the picture
 * does.
 */
function spoken({ sg, pct }: Blip): string {
  if (sg.revealed) return `${pct}% match with @${sg.username}. Open match card`;
  return `Mystery match, ${pct}%. ${sg.top_reason ?? ''}. Open to see how to reveal`;
}

export const BlipView = memo(function BlipView({ blip, sweep, onPick }: BlipViewProps) {
  const { sg, pct, angle, size, x, y } = blip;
  const calm = useCalm();
  const { colors } = tierFor(sg.label);
  const flare = useAnimatedStyle(() => {
    // The double modulo keeps the result from 0 up to 360, since `%` is negative for negative
    // input. With the beam at 20 and the blip at 350, -330 becomes 30 degrees passed, so the glow
    // is 1 - 30/90, about 0.67, and the opacity 0.75.
    const passed = (((sweep.get() - angle) % 360) + 360) % 360;
    const glow = !calm && passed < AFTERGLOW ? 1 - passed / AFTERGLOW : 0;
    return { opacity: 0.25 + 0.75 * glow, transform: [{ scale: 1 + 0.35 * glow }] };
  });
  const color = sg.revealed ? colors[0] : mysteryColor(sg.id);
  // `x` and `y` are a centre, so half the size is taken off for left and top. The entrance waits 2
  // ms per degree: a blip at 170 appears after 340 ms, so blips pop up clockwise.
  return (
    <Animated.View entering={calm ? undefined : ZoomIn.duration(260).delay(Math.round(2 * angle))} style={[styles.place, { left: x - size / 2, top: y - size / 2, width: size, height: size }]}>
      <Animated.View style={[styles.halo, { borderRadius: size }, sg.revealed ? { borderWidth: 3, borderColor: color } : styles.hidden, flare]} />
      <PressScale scaleTo={0.9} hitSlop={10} accessibilityRole="button" accessibilityLabel={spoken(blip)} onPress={() => onPick(sg)}>
        {sg.revealed ? <Avatar seed={sg.username} url={sg.avatar_url} size={size} ring={colors} /> : <MysteryAvatar seed={sg.id} size={size} />}
        <View style={styles.badgePlace}>
          <View style={[styles.badge, { borderColor: color }]}>
            <Text allowFontScaling={false} style={styles.pct}>
              {pct}%
            </Text>
          </View>
        </View>
      </PressScale>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  halo: { position: 'absolute', left: -HALO, right: -HALO, top: -HALO, bottom: -HALO, pointerEvents: 'none' },
  hidden: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.35)' },
  badgePlace: { position: 'absolute', left: -8, right: -8, bottom: -7, alignItems: 'center', pointerEvents: 'none' },
  badge: { paddingHorizontal: 7, borderRadius: 10, borderWidth: 1.5, backgroundColor: C.ink },
  pct: { fontFamily: F.black, fontSize: 11, lineHeight: 15, color: C.white },
});
