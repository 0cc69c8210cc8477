/*
 * Draws one of five small vector scenes and lets it fade and rise into place. The scene name picks
 * a ready-made group of shapes, drawn over a shared background of soft circles, a ground shadow
 * and sparkles. A single shared value drives the entrance, which starts again when the scene
 * changes and is skipped when motion should be reduced.
 */
import { memo, type ReactNode, useEffect } from 'react';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import type { CoupleScene } from './coupleScene';

interface CoupleIllustrationProps {
  scene?: CoupleScene;
  size?: number;
  /** Stands still whatever the phone says. */
  reduce?: boolean;
}

const ROSE = '#D9628F';
const PLUM = '#7B61D9';
const PINK = '#F49AC1';
const LILAC = '#B8A4FF';
/**
 * Spread onto shapes to give them the same pale outline. The const assertion keeps "round" as a
 * literal type, which the cap and join props ask for.
 */
const EDGE = { stroke: '#FFD9E9', strokeWidth: 2.4, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
/**
 * Drawn around the origin, not in a corner, so translate sets where it sits and scale grows it
 * around that spot. It is 20 units wide: with translate(100 46) scale(1.3) it spans 26, from x =
 * 87 to 113.
 */
const HEART = 'M0 8C-9 1-10-3-10-6C-10-11-3-12 0-6C3-12 10-11 10-6C10-3 9 1 0 8Z';

const arriving = { duration: 360, easing: Easing.out(Easing.cubic), ...knowsCalm };

/** A small scene of two, above a game or a card. */
export const CoupleIllustration = memo(function CoupleIllustration({ scene = 'together', size = 150, reduce = false }: CoupleIllustrationProps) {
  const phoneCalm = useCalm();
  // Either source is enough. The prop can only add stillness; passing false does not bring motion
  // back on a phone that asks for calm.
  const calm = phoneCalm || reduce;
  // Starts at the end state when calm, so the picture is there from the first frame instead of
  // waiting for the effect.
  const here = useSharedValue(calm ? 1 : 0);
  useEffect(() => {
    // Sets the value back before animating; without this a second scene would find it at 1 already
    // and have nowhere to move. When calm it jumps to 1, which also ends an entrance that is still
    // running.
    here.set(calm ? 1 : 0);
    if (!calm) here.set(withTiming(1, arriving));
  }, [scene, calm, here]);
  // Fades in while moving up from 8 below: at 0.5 the scene is half opaque and 4 lower than its
  // resting place. When calm there is no shift at all.
  const rising = useAnimatedStyle(() => ({ opacity: here.get(), transform: [{ translateY: calm ? 0 : (1 - here.get()) * 8 }] }));
  // The height follows the view box, 144 / 200 = 0.72, so the drawing fills its frame without
  // empty bands: a size of 150 gives a height of 108.
  return (
    <Animated.View style={[{ alignSelf: 'center', pointerEvents: 'none' }, rising]} {...HIDDEN_ART}>
      <Svg width={size} height={size * 0.72} viewBox="0 0 200 144">
        <Ellipse cx="100" cy="70" rx="87" ry="61" fill={PINK} opacity={0.08} />
        <Circle cx="155" cy="36" r="25" fill={LILAC} opacity={0.1} />
        <Ellipse cx="100" cy="127" rx="65" ry="6" fill="#000000" opacity={0.2} />
        <Path d="M29 31v12M23 37h12M172 83v10M167 88h10" opacity={0.6} {...EDGE} />
        {SCENES[scene]}
      </Svg>
    </Animated.View>
  );
});

/**
 * Built once when the module loads and reused by every instance, so nothing in here can depend on
 * props or theme. The Record type makes the compiler demand a picture for each scene name. Later
 * shapes cover earlier ones, so hair must follow heads and faces must follow hair. Eyes are
 * strokes 0.1 long whose round caps, at width 4, turn them into dots.
 */
const SCENES: Record<CoupleScene, ReactNode> = {
  together: (
    <>
      <Path d="M38 124C38 96 50 84 70 84S100 96 100 124Z" fill={ROSE} {...EDGE} />
      <Path d="M100 124C100 94 112 82 132 82S162 94 162 124Z" fill={PLUM} {...EDGE} />
      <Path d="M72 108Q100 118 128 106" fill="none" stroke="#E8BDA0" strokeWidth={8} strokeLinecap="round" />
      <Circle cx="72" cy="62" r="21" fill="#DDB394" {...EDGE} />
      <Circle cx="130" cy="60" r="21" fill="#B98668" {...EDGE} />
      <Path d="M50 66C46 40 62 36 74 37C90 38 96 50 93 62C88 52 78 52 70 51C62 52 56 56 50 66Z" fill="#3D283B" {...EDGE} />
      <Path d="M109 58C108 40 120 34 132 35C146 36 153 46 151 58C144 48 134 50 126 48C118 48 114 52 109 58Z" fill="#302332" {...EDGE} />
      <Path d="M66 64h.1M80 64h.1M124 62h.1M138 62h.1" stroke="#472F36" strokeWidth={4} strokeLinecap="round" />
      <Path d="M68 72Q73 76 78 72M126 70Q131 74 136 70" fill="none" stroke="#663D3D" strokeWidth={2.4} strokeLinecap="round" />
      <Path d={HEART} transform="translate(101 28)" fill={PINK} />
    </>
  ),
  letter: (
    <>
      <Rect x="69" y="22" width="62" height="55" rx="8" fill="#FFE0EC" {...EDGE} />
      <Path d={HEART} transform="translate(100 46) scale(1.3)" fill={ROSE} />
      <Path d="M43 62L100 96L157 62V111Q157 123 145 123H55Q43 123 43 111Z" fill={PLUM} {...EDGE} />
      <Path d="M45 119L84 88M155 119L116 88" fill="none" {...EDGE} />
    </>
  ),
  night: (
    <>
      <Path d="M150 16A24 24 0 1 0 176 48A20 20 0 0 1 150 16Z" fill="#F7CF99" />
      <Path d="M40 42H98Q108 42 108 52V74Q108 84 98 84H58L42 98V84H40Q30 84 30 74V52Q30 42 40 42Z" fill={ROSE} {...EDGE} />
      <Path d="M102 70H160Q170 70 170 80V102Q170 112 160 112H158V125L142 112H102Q92 112 92 102V80Q92 70 102 70Z" fill={PLUM} {...EDGE} />
      <Path d="M46 57H90M46 69H76M108 86H152M108 98H138" {...EDGE} />
    </>
  ),
  date: (
    <>
      <Path d="M66 106L58 126M134 106L142 126" stroke="#7A4E68" strokeWidth={7} strokeLinecap="round" />
      <Ellipse cx="100" cy="98" rx="70" ry="13" fill="#A36E8C" {...EDGE} />
      <Path d="M50 68H80V88Q80 95 73 95H57Q50 95 50 88Z" fill={PINK} {...EDGE} />
      <Path d="M120 68H150V88Q150 95 143 95H127Q120 95 120 88Z" fill={LILAC} {...EDGE} />
      <Path d="M50 74Q40 74 41 82Q42 88 50 87M150 74Q160 74 159 82Q158 88 150 87M60 60Q56 54 60 48M70 60Q66 54 70 48M130 60Q126 54 130 48M140 60Q136 54 140 48" fill="none" {...EDGE} />
      <Rect x="93" y="58" width="14" height="36" rx="4" fill="#FFF0D5" {...EDGE} />
      <Path d="M100 34Q112 46 100 56Q88 46 100 34Z" fill="#F7B786" />
    </>
  ),
  cards: (
    <>
      <G transform="rotate(-12 80 74)">
        <Rect x="46" y="28" width="67" height="91" rx="11" fill={PLUM} {...EDGE} />
      </G>
      <G transform="rotate(10 118 74)">
        <Rect x="85" y="27" width="67" height="94" rx="11" fill={ROSE} {...EDGE} />
        <Path d={HEART} transform="translate(118 62) scale(1.5)" fill="#FFE0EC" />
        <Path d="M102 92H134M108 103H128" {...EDGE} />
      </G>
    </>
  ),
};
