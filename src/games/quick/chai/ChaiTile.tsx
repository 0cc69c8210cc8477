/*
 * Draws one cell as cup or chilli and passes touches up by index; whether a touch was right is
 * decided by the parent. Being memoised, a tile renders again only when its own props change,
 * which is why the parent gives tiles without the cup a steady round of 0. Effects start from the
 * rising counters hitK and missK, so they still play after the cup has left the cell.
 */
import { memo, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { Easing, ZoomIn } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Burst } from '@/motion/feedback/Burst';
import { FlyText } from '@/motion/feedback/FlyText';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { useSquashPop } from '@/motion/feedback/useSquashPop';
import { Image } from '@/platform/image';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { CHAI_ART } from './chaiArt';

/**
 * All props but onTap are plain values, so memo can compare them.
 */
interface ChaiTileProps {
  i: number;
  isCup: boolean;
  size: number;
  /** Counts the cups on the cup's cell, and is 0 elsewhere. */
  round: number;
  /**
   * Drops the cup's entrance; the other effects do not read it.
   */
  calm: boolean;
  paused: boolean;
  /**
   * Sets off the squash, the burst and the flying points.
   */
  hitK: number;
  /**
   * Sets off the shake.
   */
  missK: number;
  /** Of the last catch. */
  pts: number;
  onTap: (i: number) => void;
}

/**
 * The back easing overshoots the full size before it settles. Built once and shared by the tiles.
 */
const popping = ZoomIn.duration(200).easing(Easing.out(Easing.back(2)));
const PARTY = ['☕', '✨'];

/** One spot: the cup, or a chilli that hopes to be taken for one. */
export const ChaiTile = memo(function ChaiTile({ i, isCup, size, round, calm, paused, hitK, missK, pts, onTap }: ChaiTileProps) {
  const shaking = useHitShake(missK, 8);
  const squashing = useSquashPop(hitK, 1.18);
  // The finger's first touch counts. Screen readers press without one.
  const touched = useRef(false);
  // Judging at the touch spares the player the time it takes to lift the finger.
  const touch = () => {
    touched.current = true;
    onTap(i);
  };
  const press = () => {
    // After a finger's touch, this press is the end of the same tap and must not count twice. With
    // no touch before it, it is the tap.
    if (!touched.current) onTap(i);
    touched.current = false;
  };
  // The middle column, cells 1, 4 and 7, gets the other picture, so a cell's chilli looks the same
  // all round.
  const chilli = i % 3 === 1 ? CHAI_ART.sly : CHAI_ART.chilli;
  // At a size of 100 the cup is 62 and a chilli 52. The upper limits leave room for the word
  // below.
  const art = isCup ? Math.min(66, size * 0.62) : Math.min(56, size * 0.52);
  return (
    <Animated.View style={[{ width: size, height: size }, shaking]}>
      <Animated.View style={[styles.fill, squashing]}>
        <PressScale
          accessibilityLabel={isCup ? 'Catch the chai cup' : `Chilli at spot ${i + 1}, avoid`}
          feedback="none"
          disabled={paused}
          unstable_pressDelay={0}
          onPressIn={touch}
          onPress={press}
          style={[styles.cell, isCup && styles.cup]}
        >
          <Animated.View key={round} entering={isCup && !calm ? popping : undefined} style={styles.content} {...HIDDEN_ART}>
            <Image source={isCup ? CHAI_ART.cup : chilli} contentFit="contain" transition={0} style={{ width: art, height: art }} />
            <Text allowFontScaling={false} style={[styles.word, isCup && styles.catch]}>
              {isCup ? 'CATCH!' : 'SPICY'}
            </Text>
          </Animated.View>
        </PressScale>
      </Animated.View>
      <Burst trigger={hitK} emojis={PARTY} count={10} size={6} radius={0.8 * size} />
      <FlyText trigger={hitK} text={`+${pts}`} size={24} rise={0.7 * size} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cell: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: 'rgba(255,255,255,0.12)',
    backgroundColor: 'rgba(255,241,223,0.1)',
  },
  cup: { borderColor: '#C98500', backgroundColor: C.yellow },
  content: { alignItems: 'center', gap: 2 },
  word: { fontFamily: F.black, fontSize: 10.5, letterSpacing: 0.8, color: 'rgba(255,255,255,0.66)' },
  catch: { fontSize: 12, color: C.ink },
});
