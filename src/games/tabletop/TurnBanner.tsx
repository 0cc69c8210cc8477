/*
 * Flies a card with the player's avatar in from the left, holds it over the board, then shrinks
 * and drops it while it fades. It plays when active turns from false to true, not while it stays
 * true. Five shared values make up the flight, started together in one effect and timed by delays.
 * The layer stays mounted between turns with opacity 0 and lets touches through to the board.
 */
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import type { MascotId } from '@/art/mascot/mascotIds';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { G, GT } from '@/games/rooms/lobby/gameLook';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { comeAndGo } from './comeAndGo';
import { to } from './to';

interface TurnBannerProps {
  /** My turn has begun. */
  active: boolean;
  me: { id: string; mascot: MascotId; photo: string | null };
  color: string;
  sub?: string;
}

/** Flies over the board once as my turn begins. */
export const TurnBanner = memo(function TurnBanner({ active, me, color, sub = 'Tap the dice 🎲' }: TurnBannerProps) {
  const calm = useCalm();
  // Starts false, so a banner that mounts in the middle of my turn plays as well.
  const was = useRef(false);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const scale = useSharedValue(1);
  const opacity = useSharedValue(0);
  const shine = useSharedValue(0);

  useEffect(() => {
    const begins = active && !was.current;
    // Has to be stored before the early return. Otherwise the end of a turn would go unnoticed and
    // the next one wouldn't count as a beginning.
    was.current = active;
    if (!begins) return;
    // The starting values are set before the animations, because the last flight left the card
    // small and 150 points down. In calm mode the card begins where it ends.
    x.set(calm ? 0 : -260);
    y.set(0);
    scale.set(calm ? 1 : 0.85);
    shine.set(0);
    // The fade-out begins after 120 + 760 = 880 ms, the same moment at which the drop below sets
    // in.
    opacity.set(comeAndGo(calm ? { in: 160, stay: 800, out: 200 } : { in: 120, stay: 760, out: 220 }));
    // Calm stops here, with the fade as its one animation.
    if (calm) return;
    x.set(withSpring(0, { damping: 15, stiffness: 190, mass: 1 }));
    // Pops from 0.85 to 1.04, waits 560 ms once that spring has come to rest, then shrinks to
    // 0.32. The wait counts from the end of the spring, so a change of damping or stiffness also
    // shifts the shrinking.
    scale.set(withSequence(withSpring(1.04, { damping: 9, stiffness: 220, mass: 1 }), withDelay(560, to(0.32, 260, Easing.in(Easing.cubic)))));
    y.set(withDelay(880, to(150, 240, Easing.in(Easing.quad))));
    // The gleam runs from 180 to 700 ms, while the card still stands.
    shine.set(withDelay(180, to(1, 520, Easing.inOut(Easing.quad))));
  }, [active, calm, x, y, scale, opacity, shine]);

  const flying = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  // The strip travels from -160 to 260 and is at 50 halfway. It is visible strictly between 0 and
  // 1, so it hides both before its run and after it.
  const sweeping = useAnimatedStyle(() => ({
    opacity: shine.get() > 0 && shine.get() < 1 ? 0.55 : 0,
    transform: [{ translateX: -160 + 420 * shine.get() }, { rotate: '20deg' }],
  }));
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      <Animated.View style={[styles.card, flying]}>
        <View style={[styles.ring, { borderColor: color }]}>
          <GameAvatar id={me.id} mascot={me.mascot} photo={me.photo} size={58} color={G.accent} active />
        </View>
        <View style={styles.words}>
          <Text {...fitOne(0.6)} style={[GT.displayL, { color: G.accent }]}>
            YOUR TURN
          </Text>
          <Text {...fitOne(0.8)} style={styles.sub}>
            {sub}
          </Text>
        </View>
        <Animated.View style={[styles.shine, sweeping]} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 12, right: 12, bottom: '14%', zIndex: 12, alignItems: 'center', pointerEvents: 'none' },
  card: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    paddingRight: 20,
    overflow: 'hidden',
    borderRadius: 24,
    borderWidth: 2,
    borderBottomWidth: 6,
    borderColor: G.accent,
    borderBottomColor: G.accentDark,
    backgroundColor: 'rgba(10,18,21,0.96)',
  },
  ring: { padding: 3, borderRadius: 40, borderWidth: 3 },
  words: { flexShrink: 1, minWidth: 0 },
  sub: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: G.text },
  shine: { position: 'absolute', top: -40, bottom: -40, left: 0, width: 46, backgroundColor: 'rgba(255,255,255,0.35)' },
});
