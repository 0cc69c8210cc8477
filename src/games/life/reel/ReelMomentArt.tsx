/*
 * Draws the picture that belongs to a moment's text. The text is first mapped to a picture name;
 * names found in the table here are drawn as scenes on a shared backdrop, and the rest go to
 * AlgorithmArt. Scenes inherit a white, rounded stroke of 3 from the group around them, so a shape
 * only states where it differs.
 */
import { memo, type ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { AlgorithmArt } from '../art/AlgorithmArt';
import { momentPicture, type ReelScene } from './reel';

/**
 * Functions rather than finished elements, since the main colour is known only when drawing. The
 * Record type makes the compiler ask for an entry for each ReelScene. Coordinates refer to a box
 * of 160 by 130.
 */
const SCENES: Readonly<Record<ReelScene, (color: string) => ReactNode>> = {
  // Later shapes cover earlier ones, so the order matters: head, ears, muzzle, and then nose,
  // mouth and eyes.
  dog: (color) => (
    <>
      <Path d="M54 44Q58 28 80 28 102 28 106 44L108 74Q106 104 80 104 54 104 52 74Z" fill={color} />
      <Path d="M56 34Q36 30 34 56 34 76 46 78 54 70 55 48ZM104 34Q124 30 126 56 126 76 114 78 106 70 105 48Z" fill="#7A4A2B" />
      <Ellipse cx={80} cy={84} rx={19} ry={15} fill="#FFF9EC" />
      <Path d="M73 76H87L80 84Z" fill="#0E1A1F" />
      <Path d="M80 84V90M71 90Q76 96 80 90 84 96 89 90" fill="none" stroke="#0E1A1F" />
      <Path d="M62 60Q67 65 72 60M88 60Q93 65 98 60" fill="none" stroke="#0E1A1F" />
    </>
  ),
  // Ignores the colour and keeps its natural browns. The ears come first so that the head hides
  // their inner halves.
  monkey: () => (
    <>
      <Circle cx={48} cy={64} r={13} fill="#E8B98A" />
      <Circle cx={112} cy={64} r={13} fill="#E8B98A" />
      <Circle cx={80} cy={66} r={34} fill="#8A5A3B" />
      <Path d="M80 52Q92 40 102 52 108 66 100 74 100 94 80 94 60 94 60 74 52 66 58 52 68 40 80 52Z" fill="#F3D0A6" />
      <Circle cx={69} cy={61} r={4} fill="#0E1A1F" strokeWidth={0} />
      <Circle cx={91} cy={61} r={4} fill="#0E1A1F" strokeWidth={0} />
      <Path d="M70 79Q80 89 90 79M77 71H78M82 71H83" fill="none" stroke="#0E1A1F" />
    </>
  ),
  // The legs begin at 98, inside the body, which is painted after them and covers their tops.
  pigeon: () => (
    <>
      <Path d="M76 98V108M88 98V108M70 108H80M84 108H94" fill="none" stroke="#FF9A62" />
      <Path d="M50 46Q50 26 68 28 82 30 84 52 106 58 132 88L108 90Q100 100 80 100 54 98 50 72Z" fill="#8FA3B8" />
      <Path d="M51 56Q64 62 84 53L86 66Q68 76 51 68Z" fill="#4FA38B" strokeWidth={0} />
      <Path d="M74 74Q94 66 116 86 94 94 80 88Z" fill="#C3D0DD" />
      <Path d="M50 42 36 47 50 51Z" fill="#FFCE32" />
      <Circle cx={63} cy={41} r={5} fill="#FF9A3D" strokeWidth={0} />
      <Circle cx={63} cy={41} r={2.4} fill="#0E1A1F" strokeWidth={0} />
    </>
  ),
  // Horns and ears go under the head, but the patch goes over it, without a stroke so that it
  // reads as a marking and not as a part.
  cow: () => (
    <>
      <Path d="M58 38Q44 34 46 20 56 30 68 32ZM102 38Q116 34 114 20 104 30 92 32Z" fill="#FFE0A6" />
      <Path d="M54 46Q36 38 32 52 40 64 56 58ZM106 46Q124 38 128 52 120 64 104 58Z" fill="#B9744A" />
      <Path d="M56 40Q80 24 104 40L100 84Q80 96 60 84Z" fill="#FFF9EC" />
      <Path d="M86 34Q104 34 103 50L101 66Q86 66 86 50Z" fill="#B9744A" strokeWidth={0} />
      <Ellipse cx={80} cy={88} rx={27} ry={16} fill="#FFB3C4" />
      <Circle cx={69} cy={57} r={4} fill="#0E1A1F" strokeWidth={0} />
      <Circle cx={92} cy={57} r={4} fill="#0E1A1F" strokeWidth={0} />
      <Path d="M71 86V89M89 86V89M73 97Q80 101 87 97" fill="none" stroke="#0E1A1F" />
    </>
  ),
  // The pale front has no stroke either, so only the body carries an outline.
  hamster: () => (
    <>
      <Circle cx={56} cy={40} r={12} fill="#FFB3C4" />
      <Circle cx={104} cy={40} r={12} fill="#FFB3C4" />
      <Path d="M46 72Q44 36 80 36 116 36 114 72 112 104 80 104 48 104 46 72Z" fill="#F0A95B" />
      <Path d="M80 62Q92 66 106 72 108 98 80 98 52 98 54 72 68 66 80 62Z" fill="#FFF9EC" strokeWidth={0} />
      <Circle cx={66} cy={60} r={4.4} fill="#0E1A1F" strokeWidth={0} />
      <Circle cx={94} cy={60} r={4.4} fill="#0E1A1F" strokeWidth={0} />
      <Path d="M77 72H83L80 76ZM80 76V82M73 82Q77 86 80 82 83 86 87 82" fill="none" stroke="#0E1A1F" />
    </>
  ),
  // The middle candle and its flame reach 4 higher than the outer two.
  party: (color) => (
    <>
      <Path d="M46 66H114V104H46Z" fill={color} />
      <Path d="M46 76Q54 88 63 76 71 88 80 76 89 88 97 76 106 88 114 76M62 66V50M80 66V46M98 66V50" fill="none" />
      <Path d="M62 44Q57 38 62 32 67 38 62 44ZM80 40Q75 34 80 28 85 34 80 40ZM98 44Q93 38 98 32 103 38 98 44Z" fill="#FFD84A" />
    </>
  ),
  // Lines need fill none here and elsewhere, as SVG otherwise fills even an open path with black.
  screen: (color) => (
    <>
      <Rect x={57} y={24} width={46} height={82} rx={9} fill={color} />
      <Path d="M73 53V77L91 65Z" fill="#FFFFFF" />
      <Path d="M46 46H34M44 62H28M46 78H36M114 46H126M116 62H132M114 78H124" fill="none" />
    </>
  ),
  // The pillow follows the bed in order to lie on top of it.
  rest: (color) => (
    <>
      <Path d="M30 42V104M130 104V78Q130 70 120 70H30V92H130" fill={color} />
      <Rect x={36} y={54} width={32} height={18} rx={8} fill="#FFFFFF" />
      <Path d="M86 56H98L86 44H98M108 42H117L108 33H117" fill="none" />
    </>
  ),
  // The sign on the coin overrides the white stroke with brown, to stand out on yellow.
  money: (color) => (
    <>
      <Path d="M34 48 104 34V48" fill={color} />
      <Rect x={34} y={48} width={86} height={54} rx={9} fill={color} />
      <Circle cx={102} cy={76} r={18} fill="#FFCE32" />
      <Path d="M95 67H109M95 73H109M97 67Q107 67 106 73 105 79 97 78L106 87" fill="none" stroke="#7A4800" />
    </>
  ),
  // The roof line runs from 34 to 126 and so overhangs the walls, which span 44 to 116.
  home: (color) => (
    <>
      <Path d="M44 60V104H116V60L80 32Z" fill={color} />
      <Path d="M34 66 80 30 126 66M60 104V78H78V104" fill="none" />
      <Rect x={89} y={72} width={17} height={17} rx={2} fill="#FFE58A" />
    </>
  ),
};

interface ReelMomentArtProps {
  text: string;
  size?: number;
  color?: string;
}

/**
 * All props are plain strings and numbers, so memo skips the redraw when the board renders again
 * for a peek or a toast.
 */
export const ReelMomentArt = memo(function ReelMomentArt({ text, size = 144, color = '#FF79B8' }: ReelMomentArtProps) {
  const picture = momentPicture(text);
  // The check does not narrow the type by itself, hence the casts. The text's length serves as
  // variant, so the same text gives the same one each time.
  if (!(picture in SCENES)) return <AlgorithmArt cat={picture as Exclude<typeof picture, ReelScene>} size={size} variant={text.length} />;
  // The height follows from the box: the default size of 144 gives 117, so nothing is stretched.
  return (
    <Svg width={size} height={(size * 130) / 160} viewBox="0 0 160 130" {...HIDDEN_ART}>
      <Rect x={8} y={6} width={144} height={116} rx={30} fill={color} fillOpacity={0.14} />
      <Circle cx={128} cy={30} r={15} fill={color} fillOpacity={0.2} />
      <Ellipse cx={80} cy={109} rx={50} ry={6} fill="#000000" fillOpacity={0.2} />
      <G stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M24 28H32M28 24V32M134 92H142M138 88V96" fill="none" />
        {SCENES[picture as ReelScene](color)}
      </G>
    </Svg>
  );
});
