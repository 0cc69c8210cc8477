/*
 * Draws one thali as a button with its dishes, name and count, and shows a yellow ring when the
 * parent sets glow. The plate keeps no game state: a press goes to onPress, and the parent passes
 * new dishes back. Its outer view carries zoneRef, so a drop can be matched to it.
 */
import { type ComponentRef, type Ref, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { dense, fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { lifeItemIn } from '../lifeMotion';
import { PLATE_DISHES, type ThaliRegion } from './thali';
import { ThaliPlateArt } from './ThaliArt';

interface PlateProps {
  region: ThaliRegion;
  dishes: readonly string[];
  /** The dish in hand belongs here, and that is no secret any more. */
  glow: boolean;
  calm: boolean;
  zoneRef: Ref<ComponentRef<typeof View>>;
  onPress: () => void;
}

export function Plate({ region, dishes, glow, calm, zoneRef, onPress }: PlateProps) {
  const glowing = useSharedValue(0);
  // The ring comes up in 250 ms and goes in 150; calm makes both instant.
  useEffect(() => {
    const duration = calm ? 0 : glow ? 250 : 150;
    glowing.set(withTiming(glow ? 1 : 0, { duration }));
  }, [glow, calm, glowing]);
  // Calm keeps the ring's size fixed; otherwise it swells to 1.06 with the fade.
  const ring = useAnimatedStyle(() => ({
    opacity: glowing.get(),
    transform: [{ scale: calm ? 1 : 1 + 0.06 * glowing.get() }],
  }));
  // collapsable is off so that Android keeps the native view, which it may otherwise flatten away,
  // leaving nothing to measure. The key on the art changes with the dish count, so the entrance
  // plays again after each placed dish.
  return (
    <View ref={zoneRef} collapsable={false} style={styles.place}>
      <PressScale
        accessibilityLabel={`${region.name} thali, ${dishes.length} ${dishes.length === 1 ? 'dish' : 'dishes'}${glow ? ', suggested plate' : ''}`}
        accessibilityHint="Places the current dish on this thali"
        feedback="none"
        onPress={onPress}
        style={styles.plate}
      >
        <View style={styles.disc}>
          <Animated.View style={[styles.ring, ring]} />
          <Animated.View key={dishes.length} entering={lifeItemIn(calm)}>
            <ThaliPlateArt region={region.id} dishes={dishes} size={100} />
          </Animated.View>
        </View>
        <Text {...fitLines(2, 0.8)} style={styles.name}>
          {region.name}
        </Text>
        <Text {...dense} style={[styles.count, glow && styles.suggested]}>
          {glow ? 'TRY THIS PLATE' : `${dishes.length}/${PLATE_DISHES} dishes`}
        </Text>
      </PressScale>
    </View>
  );
}

/**
 * The ring is 110 across in a 104 by 108 disc, so -3 and -1 centre it.
 */
const styles = StyleSheet.create({
  place: { flex: 1, minWidth: 0 },
  plate: { minHeight: 132, alignItems: 'center', gap: 1 },
  disc: { width: 104, height: 108, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', top: -1, left: -3, width: 110, height: 110, borderWidth: 5, borderColor: C.yellow, borderRadius: 55, backgroundColor: 'rgba(255,200,0,0.35)' },
  name: { fontFamily: F.black, fontSize: 14.5, lineHeight: 18, textAlign: 'center', color: C.white },
  count: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, color: 'rgba(255,255,255,0.75)' },
  suggested: { fontFamily: F.black, color: C.yellow },
});
