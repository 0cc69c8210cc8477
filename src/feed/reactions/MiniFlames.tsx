/*
 * Throws six small pieces out in a ring round an icon whenever the trigger changes. `MiniFlames`
 * decides whether there is anything to play, so an icon without a trigger costs no shared value or
 * animated piece. `Sparks` runs one progress value from 0 to 1, from which the pieces work out
 * their own place, size and opacity. At 1 they are invisible but stay mounted for the next round.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing, type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { DEFAULT_REACTION, type PostReaction, REACTION_META } from '@/core/posts/reactionRules';
import { useCalm } from '@/ui/calm';
import { BurstPiece, SPARKS, type Sticker, StickerPicture } from './BurstPiece';
import { stickerOf } from './stickers';

interface MiniFlamesProps {
  /** Every new value that is set plays it again. */
  trigger: unknown;
  /**
   * Side of the square that the ring flies in, centred on the icon.
   */
  size: number;
  iconSize: number;
  r?: PostReaction;
}

const PIECES = [0, 1, 2, 3, 4, 5];
const scatter = { duration: 560, easing: Easing.out(Easing.cubic) };

/** A small ring of sparks round an icon. Most of a feed's icons never need theirs. */
export function MiniFlames(props: MiniFlamesProps) {
  // `useCalm` has to stay on the left of `||`, so that the hook runs on every render.
  return useCalm() || !props.trigger ? null : <Sparks {...props} />;
}

function Sparks({ trigger, size, iconSize, r = DEFAULT_REACTION }: MiniFlamesProps) {
  // Starts at the end, where the pieces are invisible, so nothing flashes before the effect runs.
  const p = useSharedValue(1);
  useEffect(() => {
    // Back to the start first: after an earlier round the value is already 1 and would have
    // nowhere to go.
    p.set(0);
    p.set(withTiming(1, scatter));
  }, [trigger, p]);
  // Negative when the ring is larger than the icon: 22 and 52.8 give -15.4 on both sides.
  const offset = (iconSize - size) / 2;
  return (
    <View style={[styles.box, { left: offset, top: offset, width: size, height: size }]}>
      {PIECES.map((i) => (
        <MiniFlame key={i} i={i} p={p} size={size} src={stickerOf(r)} color={REACTION_META[r].color} />
      ))}
    </View>
  );
}

interface MiniFlameProps {
  i: number;
  p: SharedValue<number>;
  size: number;
  src: Sticker;
  color: string;
}

const MiniFlame = memo(function MiniFlame({ i, p, size, src, color }: MiniFlameProps) {
  // The pieces lie 60 degrees apart, starting a little clockwise of the top.
  const angle = (i * 2 * Math.PI) / PIECES.length - Math.PI / 2 + 0.3;
  // Pieces 0 and 3 are stickers, opposite each other. Of the sparks, 1 and 5 take the reaction's
  // colour, 2 and 4 one from `SPARKS`.
  const isSticker = i % 3 === 0;
  const w = isSticker ? 12 : 6;
  const flying = useAnimatedStyle(() => {
    // Opacity climbs to 1 over the first fifth and then falls evenly to 0; the two formulas meet
    // at 0.2.
    const now = p.get();
    return {
      opacity: now >= 1 ? 0 : now < 0.2 ? 5 * now : (1 - now) * 1.25,
      transform: [
        { translateX: Math.cos(angle) * 0.42 * size * now },
        { translateY: Math.sin(angle) * 0.42 * size * now },
        { scale: 0.4 + 0.6 * now },
        { rotate: isSticker ? '0deg' : '45deg' },
      ],
    };
  });
  return (
    <BurstPiece x={size / 2} y={size / 2} w={w} color={isSticker ? undefined : i % 2 === 1 ? color : SPARKS[i % 3]} style={flying}>
      {isSticker && <StickerPicture src={src} size={w} />}
    </BurstPiece>
  );
});

const styles = StyleSheet.create({ box: { position: 'absolute', pointerEvents: 'none' } });
