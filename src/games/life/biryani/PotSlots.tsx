/*
 * Lays labels and touch areas over the pot, one for each place, using the same band geometry that
 * draws the layers. An empty place names the role it needs, and a filled one names its ingredient
 * and can be tapped out until it is locked. The build comes from the parent, and a tap only
 * reports its slot. The places have no wrapper of their own, so they must be put inside a pot of
 * the same width to line up.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInUp, useAnimatedStyle, useSharedValue, withRepeat, withTiming, ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { type BiryaniStyle, ing, PROMPTS, ROLES } from './biryani';
import type { Build } from './build';
import { bandHeight, bandTop, POT_BOX } from './BiryaniPot';

interface PotSlotsProps {
  build: Build;
  style: BiryaniStyle;
  width: number;
  calm: boolean;
  paused: boolean;
  onRemove: (slot: number) => void;
}

/** From one layer's lock to the next, in milliseconds. */
export const LOCK_STEP = 85;

/** What stands in each place of the pot; a tap lifts a layer out. */
export function PotSlots({ build, style, width, calm, paused, onRemove }: PotSlotsProps) {
  const unit = width / POT_BOX.w;
  const places = style.layers.length;
  // The lowest empty place, or -1 when the pot is full; then no prompt is shown and the pulse
  // stops.
  const next = build.pot.indexOf(null);
  const beating = next >= 0 && !calm && !paused;
  const pulse = useSharedValue(1);
  // Set to 1 first, so the pulse swings between 1 and 0.45 and the prompt is fully visible when it
  // rests. The effect depends on beating and not on next, so the pulse runs on when the prompt
  // moves to another place.
  useEffect(() => {
    pulse.set(1);
    if (beating) pulse.set(withRepeat(withTiming(0.45, { duration: 640, easing: Easing.inOut(Easing.quad) }), -1, true));
  }, [beating, pulse]);
  const pulsing = useAnimatedStyle(() => ({ opacity: pulse.get() }));

  return build.pot.map((id, slot) => {
    // The role comes from the order and not from what was put in, so pot, locked and the style's
    // layers must be of equal length.
    const { role } = ing(style.layers[slot]!);
    const locked = build.locked[slot]!;
    // With 5 places a band is 33.2 high, so slot 0 has its top at 284 - 33.2 = 250.8 on the board
    // and at 186.8 inside the pot box. The left of 62 already counts from the box's edge.
    const place = { top: (bandTop(slot, places) - POT_BOX.y) * unit, left: 62 * unit, width: 196 * unit, height: bandHeight(places) * unit };
    if (id === null) {
      const isNext = slot === next;
      return (
        <View key={slot} accessible accessibilityLabel={`Empty layer ${slot + 1}, needs ${ROLES[role]}`} style={[styles.slot, place]}>
          <Animated.Text {...fitOne(0.7)} style={[styles.role, isNext && styles.next, isNext && pulsing]}>
            {isNext ? PROMPTS[role] : ROLES[role]}
          </Animated.Text>
        </View>
      );
    }
    // From here on the name is that of the piece in the pot, right or wrong. Filling a place swaps
    // a plain view for an animated one, so React mounts it anew and the entrance plays.
    const { name } = ing(id);
    return (
      <Animated.View key={slot} entering={calm ? FadeIn.duration(120) : FadeInUp.duration(200)} style={[styles.place, place]}>
        <PressScale
          accessibilityLabel={locked ? `Layer ${slot + 1}: ${name}, locked in` : `Layer ${slot + 1}: ${name}, tap to take it out`}
          disabled={locked || paused}
          feedback="none"
          onPress={() => onRemove(slot)}
          style={styles.slot}
        >
          <View style={[styles.tag, locked && styles.locked]}>
            {locked && (
              <Animated.View entering={calm ? FadeIn.duration(80) : ZoomIn.delay(LOCK_STEP * slot).duration(160)}>
                <Icon name="check" size={13} color={C.white} weight="bold" />
              </Animated.View>
            )}
            <Text {...fitOne(0.65)} style={styles.name}>
              {name}
            </Text>
          </View>
        </PressScale>
      </Animated.View>
    );
  });
}

/**
 * In an empty place the array puts the computed box after slot, so its sizes win over the 100%.
 * Inside a filled place, slot fills the box around it.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute' },
  slot: { position: 'absolute', width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  role: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 16, color: 'rgba(255,236,210,0.6)' },
  next: { fontFamily: F.black, fontSize: 14.5, lineHeight: 18, color: C.yellow },
  tag: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 9, paddingVertical: 1, borderRadius: 10, backgroundColor: 'rgba(43,18,8,0.78)' },
  locked: { backgroundColor: '#2A7608' },
  name: { flexShrink: 1, fontFamily: F.black, fontSize: 12, lineHeight: 16, color: C.white },
});
