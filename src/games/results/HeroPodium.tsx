/*
 * Draws up to three players on boxes that spring up from below, on a stage laid out in fixed
 * points and then scaled as a whole. The position in the array settles a player's column, face
 * size and delay, while the rank settles the height and colours of the box. In calm mode the boxes
 * stand there at once.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { MASCOT_STILL, mascotFor } from '@/art/mascot/MascotFace';
import { jSpring } from '@/motion/juice';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';
import { isCrowned } from './allTied';
import { ChosenFace } from './ChosenFace';
import type { HeroRank } from './heroRanks';

const WIDTH = 300;
/**
 * The tallest column needs 186 of these: box 74, face 92 less the overlap of 4, crown 38 less its
 * margin of 14.
 */
const HEIGHT = 192;
/**
 * The box slides this far up over the foot of the face, so that no gap shows between them.
 */
const OVERLAP = 4;

/**
 * Middle, left and right, by place. The delays run the other way: the third comes up after 40 ms
 * and the winner last, after 380.
 */
const STEPS = [
  { left: 98, width: 104, height: 74, face: 92, colour: '#FFC93C', shade: '#E08F00', delay: 380 },
  { left: 7, width: 94, height: 50, face: 76, colour: '#D9E4EC', shade: '#9FB2BF', delay: 200 },
  { left: 199, width: 94, height: 38, face: 72, colour: '#F0A468', shade: '#B4652A', delay: 40 },
] as const;

interface HeroPodiumProps {
  /** Best first. */
  best: readonly HeroRank[];
  /** The height that it may take. */
  room: number;
  width: number;
}

/** The best three on their boxes, the winner under a crown. */
export const HeroPodium = memo(function HeroPodium({ best, room, width }: HeroPodiumProps) {
  // The tightest limit wins. With 240 points of room and a width of 330 the limits are 1.25 and
  // 1.1, so the podium becomes 330 by about 211 points.
  const scale = Math.min(1.35, room / HEIGHT, width / WIDTH);
  // Two stand in the middle as well.
  const aside = best.length === 2 ? (WIDTH - STEPS[0].left - STEPS[0].width - STEPS[1].left) / 2 : 0;
  const crowned = isCrowned(best);
  // For two players aside is (300 - 98 - 104 - 7) / 2 = 45.5, which leaves 52.5 points free on
  // either side. It follows the scale in the list and so counts in unscaled points. A transform
  // doesn't change layout, hence the outer view with the scaled size.
  return (
    <View style={{ width: WIDTH * scale, height: HEIGHT * scale }} {...HIDDEN_ART}>
      <View style={[styles.stage, { transform: [{ scale }, { translateX: aside }] }]}>
        {/* The winner stands in front. */}
        {([1, 2, 0] as const).map((place) => best[place] && <Step key={best[place].id} player={best[place]} place={place} crowned={crowned} />)}
      </View>
    </View>
  );
});

function Step({ player, place, crowned }: { player: HeroRank; place: 0 | 1 | 2; crowned: boolean }) {
  // With two players on rank 1 both boxes are gold and 74 high, but the second keeps the left
  // column and the smaller face.
  const { left, width, face, delay } = STEPS[place];
  // Who shares a place stands as high.
  const { height, colour, shade } = STEPS[player.rank - 1] ?? STEPS[place];
  const calm = useCalm();
  // Starts at its end in calm mode, so not even the first frame shows an empty stage.
  const up = useSharedValue(calm ? 1 : 0);
  useEffect(() => up.set(calm ? 1 : withDelay(delay, withSpring(1, jSpring.pop))), [calm, delay, up]);
  // At 0 the column lies its box, its face and 40 points lower, 206 for a sole winner, where the
  // stage's hidden overflow cuts it off.
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: (1 - up.get()) * (height + face + 40) }] }));
  return (
    <Animated.View style={[styles.column, { left, width }, rising]}>
      {crowned && player.rank === 1 && <Crown />}
      <View style={{ marginBottom: -OVERLAP }}>
        {player.chosen ? (
          <ChosenFace {...player.chosen} size={face - 12} />
        ) : player.avatar ? (
          <Avatar seed={player.name} url={player.avatar} size={face - 12} ring={[colour, shade]} />
        ) : (
          <Image source={MASCOT_STILL[player.mascot ?? mascotFor(player.id)]} contentFit="contain" transition={0} style={{ width: face, height: face }} />
        )}
      </View>
      <View style={[styles.box, { height, backgroundColor: colour }]}>
        <View style={[styles.side, { backgroundColor: shade }]} />
        <View style={styles.shine} />
        <Text allowFontScaling={false} style={styles.place}>
          {player.rank}
        </Text>
      </View>
    </Animated.View>
  );
}

/**
 * The outline reaches x = 0 and half of its stroke lies outside that, so the viewBox begins at -3
 * to keep it whole.
 */
function Crown() {
  return (
    <Svg width={50} height={38} viewBox="-3 -3 50 38" style={styles.crown}>
      <Path d="M4 30 0 8l13 9L22 1l9 16 13-9-4 22Z" fill="#FFD84A" stroke={C.ink} strokeWidth={3.5} strokeLinejoin="round" />
      <Path d="M5 25.5h34l-.8 4.500H4.800Z" fill="#E89A00" />
      <Circle cx={22} cy={20} r={3.2} fill="#E0327C" stroke={C.ink} strokeWidth={2} />
    </Svg>
  );
}

/**
 * The scale has to start from the top left, or the stage would drift out of the outer view that
 * was sized for it.
 */
const styles = StyleSheet.create({
  stage: { width: WIDTH, height: HEIGHT, overflow: 'hidden', transformOrigin: 'top left' },
  column: { position: 'absolute', bottom: 0, alignItems: 'center' },
  crown: { marginBottom: -14, zIndex: 1, transform: [{ rotate: '-9deg' }] },
  box: {
    alignSelf: 'stretch',
    alignItems: 'center',
    overflow: 'hidden',
    borderWidth: 3,
    borderBottomWidth: 0,
    borderColor: C.ink,
    borderTopLeftRadius: 11,
    borderTopRightRadius: 11,
  },
  side: { position: 'absolute', top: 0, right: 0, bottom: 0, width: 7 },
  shine: { position: 'absolute', top: 0, left: 0, right: 0, height: 6, backgroundColor: 'rgba(255,255,255,0.45)' },
  place: { marginTop: 7, fontFamily: F.display, fontSize: 24, lineHeight: 27, color: C.ink },
});
