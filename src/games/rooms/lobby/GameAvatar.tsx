import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { MASCOT_ANIMATED, MASCOT_STILL, type MascotId } from '@/art/mascot/MascotFace';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { alpha, G, SEAT_GLYPH, type SeatPattern } from './gameLook';

interface GameAvatarProps {
  id: string;
  mascot: MascotId;
  photo?: string | null;
  size?: number;
  /** Of the ring. */
  color?: string;
  pattern?: SeatPattern;
  /** It is their turn, or they are looked at. */
  active?: boolean;
  bot?: boolean;
  offline?: boolean;
  /** A face to pull for a moment; a new number pulls it again. */
  mood?: MascotId | null;
  moodKey?: number;
}

const MOOD_MS = 1800;
const SPRING_BACK = { damping: 9, stiffness: 260, mass: 1 };

/** A player as every game shows them. */
export const GameAvatar = memo(function GameAvatar({
  id,
  mascot,
  photo,
  size = 44,
  color = G.accent,
  pattern,
  active = false,
  bot = false,
  offline = false,
  mood,
  moodKey = 0,
}: GameAvatarProps) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  const pulled = useMood(mood, moodKey);

  const jumps = pulled !== null && !calm;
  useEffect(() => {
    if (jumps) scale.set(withSequence(withTiming(1.18, { duration: 120 }), withSpring(1, SPRING_BACK)));
  }, [jumps, moodKey, scale]);
  const jumping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  const face = pulled ?? mascot;
  const moves = !calm && !offline && (active || pulled !== null);
  const inner = size - 6;
  const badge = Math.max(16, size * 0.36);
  return (
    <Animated.View aria-hidden accessibilityElementsHidden importantForAccessibility="no-hide-descendants" style={[{ width: size, height: size }, jumping]}>
      <View
        style={[
          styles.ring,
          { width: size, height: size, borderRadius: size / 2, borderColor: color, borderWidth: active ? 3 : 2, backgroundColor: alpha(color, 0.2) },
          offline && styles.offline,
        ]}
      >
        {photo && !pulled && !bot ? (
          <Avatar seed={id} url={photo} size={inner} />
        ) : (
          <Image
            recyclingKey={id} // The old face stays until the new one has come.
            source={(moves ? MASCOT_ANIMATED : MASCOT_STILL)[face]}
            contentFit="contain"
            cachePolicy="memory"
            style={{ width: inner, height: inner }}
          />
        )}
      </View>
      {pattern && (
        <View style={[styles.badge, { width: badge, height: badge, borderRadius: badge / 2, backgroundColor: color }]}>
          <Text allowFontScaling={false} style={[styles.mark, { fontSize: Math.max(9, size * 0.2) }]}>
            {SEAT_GLYPH[pattern]}
          </Text>
        </View>
      )}
      {bot && (
        <View style={styles.bot}>
          <Text allowFontScaling={false} style={styles.botWord}>
            BOT
          </Text>
        </View>
      )}
    </Animated.View>
  );
});

/** The face that is being pulled. */
function useMood(mood: MascotId | null | undefined, key: number): MascotId | null {
  const [over, setOver] = useKeyedState(`${mood}/${key}`, false);
  useEffect(() => {
    if (!mood || !key) return;
    const timer = setTimeout(() => setOver(true), MOOD_MS);
    return () => clearTimeout(timer);
  }, [mood, key, setOver]);
  return mood && key && !over ? mood : null;
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  offline: { opacity: 0.45 },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: G.bgBottom,
  },
  mark: { fontFamily: F.black, color: G.bgBottom, includeFontPadding: false },
  bot: { position: 'absolute', top: -4, left: -4, paddingHorizontal: 4, paddingVertical: 1, borderRadius: 6, backgroundColor: G.cyan },
  botWord: { fontFamily: F.black, fontSize: 8, letterSpacing: 0.5, color: G.bgBottom },
});
