/*
 * Turns a role's name into a picture: a drawing from a fixed table where there is one, otherwise
 * an emoji as text. The drawings are elements built once when the module loads, and RolePicture
 * only looks one up and fits it into an Svg of the wanted size. They share the outline, and some
 * of them the crown or the sword, so a change to one of those shows in several pictures.
 */
import { memo, type ReactNode } from 'react';
import { Text } from 'react-native';
import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { ROLE_META } from '../chitGames';

/**
 * Spread after the fill of a shape. A prop written after the spread wins, which is how the small
 * heart and the star get a stroke of 3 instead of 4.
 */
const INK = { stroke: '#0E1A1F', strokeWidth: 4, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

/**
 * One outline for King, Queen and Ravana, told apart by colour alone. The jewels sit close to the
 * three peaks: the middle one at y 20 over the peak at 22, the outer two at 34 over peaks at 36.
 * Whoever moves a peak has to move its jewel too.
 */
const crown = (gold: string, band: string, jewel: string) => (
  <>
    <Path d="M20 82L12 36L33 54L50 22L67 54L88 36L80 82Z" fill={gold} {...INK} />
    <Path d="M20 82L18 68H82L80 82Z" fill={band} {...INK} />
    <Path d="M25 62L22 49L32 58" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    {[12, 50, 88].map((x) => (
      <Circle key={x} cx={x} cy={x === 50 ? 20 : 34} r={6} fill={jewel} {...INK} />
    ))}
  </>
);

/**
 * A plain element and not a function, since it needs no colours. The same element can stand in a
 * tree twice, as it does for Shatrughna: the second time it is mirrored, x becoming 100 - x, so
 * that the tip at 90 lands at 10 and the blades cross.
 */
const sword = (
  <>
    <Path d="M78 10L90 10L90 22L46 66L34 54Z" fill="#DCE6EA" {...INK} />
    <Path d="M84 16L44 56" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" />
    <Path d="M24 48L52 76L44 82L18 56Z" fill="#FFC23D" {...INK} />
    <Path d="M30 62L38 70L22 86L14 78Z" fill="#A8552B" {...INK} />
  </>
);

/**
 * Keys have to match the role strings letter for letter, as a miss falls through to the emoji.
 * Coordinates live in a box of 100 by 100. What comes later is painted on top, so outlines go
 * first and white glints mostly last. Pairs are mapped over their x values, such as the eyes of
 * the Thief at 31 and 69. Slap and Slow are no dealt roles: SlapPlay shows them beside the caller
 * and those who were late.
 */
const DRAWN: Partial<Record<string, ReactNode>> = {
  King: crown('#FFC23D', '#E0492F', '#1CB0F6'),
  Queen: (
    <>
      {crown('#FF8CC6', '#8E3FC4', '#FFE27A')}
      <Path d="M50 64Q38 54 43 47Q47 43 50 49Q53 43 57 47Q62 54 50 64Z" fill="#E0304A" {...INK} strokeWidth={3} />
    </>
  ),
  Police: (
    <>
      <Path d="M10 42Q16 18 50 16Q84 18 90 42L80 58H20Z" fill="#2B6CB8" {...INK} />
      <Path d="M20 58H80V70H20Z" fill="#1B3E6B" {...INK} />
      <Path d="M20 70H80Q72 88 50 88Q28 88 20 70Z" fill="#2A3742" {...INK} />
      <Path d="M50 26L55 37L67 38L58 46L61 57L50 51L39 57L42 46L33 38L45 37Z" fill="#FFC23D" {...INK} strokeWidth={3} />
      <Path d="M30 77Q38 82 46 83" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
  Thief: (
    <>
      <Path d="M86 46L98 34L96 52L99 64L84 58Z" fill="#5A3C8C" {...INK} />
      <Path d="M8 46Q28 24 50 38Q72 24 92 46Q92 76 68 74Q56 73 50 62Q44 73 32 74Q8 76 8 46Z" fill="#7A55BD" {...INK} />
      {[31, 69].map((x) => (
        <Ellipse key={x} cx={x} cy={54} rx={12} ry={10} fill="#FFFFFF" {...INK} />
      ))}
      {[36, 74].map((x) => (
        <Circle key={x} cx={x} cy={55} r={5} fill="#0E1A1F" />
      ))}
      <Path d="M16 42Q26 33 36 35" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
  Rama: (
    <>
      <Path d="M28 10L28 90" stroke="#0E1A1F" strokeWidth={4} />
      <Path d="M24 8Q84 16 84 50Q84 84 24 92L26 80Q70 74 70 50Q70 26 26 20Z" fill="#FFC23D" {...INK} />
      <Path d="M72 38H84V62H72Z" fill="#E0492F" {...INK} />
      <Path d="M8 46H78V54H8Z" fill="#A8552B" {...INK} />
      <Path d="M76 38L97 50L76 62Z" fill="#DCE6EA" {...INK} />
      <Path d="M4 38H14L22 50L14 62H4L10 50Z" fill="#1CB0F6" {...INK} />
    </>
  ),
  Sita: (
    <>
      <Path d="M50 84Q10 84 6 48Q28 46 50 84Z" fill="#F25CA8" {...INK} />
      <Path d="M50 84Q90 84 94 48Q72 46 50 84Z" fill="#F25CA8" {...INK} />
      <Path d="M50 84Q16 62 24 26Q48 36 50 84Z" fill="#FF8CC6" {...INK} />
      <Path d="M50 84Q84 62 76 26Q52 36 50 84Z" fill="#FF8CC6" {...INK} />
      <Path d="M50 86Q28 50 50 12Q72 50 50 86Z" fill="#FFC4E1" {...INK} />
      <Path d="M45 36Q40 50 44 62" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
  Lakshmana: (
    <>
      <Circle cx={50} cy={50} r={41} fill="#2B6CB8" {...INK} />
      <Circle cx={50} cy={50} r={28} fill="#FFC23D" {...INK} />
      <Circle cx={50} cy={50} r={11} fill="#E0492F" {...INK} />
      <Path d="M17 42Q22 24 38 17" stroke="#FFFFFF" strokeWidth={5} strokeLinecap="round" fill="none" />
    </>
  ),
  Bharata: (
    <>
      {[26, 74].map((x) => (
        <Path key={x} d={`M${x} 10Q${x + 20} 12 ${x + 16} 42Q${x + 12} 56 ${x + 15} 72Q${x + 14} 90 ${x} 90Q${x - 14} 90 ${x - 15} 72Q${x - 12} 56 ${x - 16} 42Q${x - 20} 12 ${x} 10Z`} fill="#C9773A" {...INK} />
      ))}
      {[26, 74].map((x) => (
        <Circle key={x} cx={x} cy={32} r={7} fill="#FFC23D" {...INK} />
      ))}
    </>
  ),
  Hanuman: (
    <>
      <Path d="M48 44L56 52L20 92L8 80Z" fill="#E0492F" {...INK} />
      <Circle cx={64} cy={36} r={27} fill="#FFC23D" {...INK} />
      <Path d="M42 20Q70 28 80 58M58 10Q80 18 90 42" stroke="#B8761B" strokeWidth={4} strokeLinecap="round" fill="none" />
      <Path d="M80 12L92 4L88 20Z" fill="#FFE27A" {...INK} />
      <Path d="M44 38Q44 28 50 22" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
  Shatrughna: (
    <>
      <G transform="translate(100 0) scale(-1 1)">{sword}</G>
      {sword}
    </>
  ),
  Jambavan: (
    <>
      <Path d="M50 44Q78 46 82 70Q82 90 64 86Q50 82 36 86Q18 90 18 70Q22 46 50 44Z" fill="#7A4A2B" {...INK} />
      {[[14, 40], [36, 22], [64, 22], [86, 40]].map(([x, y]) => (
        <Ellipse key={x} cx={x} cy={y} rx={10} ry={12} fill="#7A4A2B" {...INK} />
      ))}
      <Path d="M28 70Q30 58 42 54" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
  Ravana: crown('#7A55BD', '#2A3742', '#E0304A'),
  Slap: (
    <>
      <Path d="M34 76H72V94H34Z" fill="#1CB0F6" {...INK} />
      <Path d="M28 50V24Q28 17 34.5 17Q41 17 41 24V14Q41 7 47.5 7Q54 7 54 14V18Q54 11 60.5 11Q67 11 67 18V28Q67 22 73 22Q79 22 79 29V60Q79 80 60 80H46Q36 80 29 70L11 51Q8 44 14 41Q20 39 28 50Z" fill="#FFC23D" {...INK} />
      <Path d="M41 24V44M54 18V42M67 28V44" {...INK} />
    </>
  ),
  Slow: (
    <>
      <Path d="M14 66H36V80Q36 88 25 88Q14 88 14 80ZM50 66H72V80Q72 88 61 88Q50 88 50 80Z" fill="#6CCB3A" {...INK} />
      <Path d="M60 74Q70 68 68 50Q66 28 84 28Q98 30 98 44Q98 56 88 58Q86 78 70 78Z" fill="#6CCB3A" {...INK} />
      <Circle cx={86} cy={42} r={4} fill="#0E1A1F" />
      <Path d="M4 68Q4 24 39 24Q74 24 74 68Q74 76 66 76H12Q4 76 4 68Z" fill="#2E8B3D" {...INK} />
      <Path d="M30 38H48L54 52L48 64H30L24 52Z" fill="#FFC23D" {...INK} />
      <Path d="M12 54Q14 40 22 34" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
};

/** What a chit shows beside its word. */
export const RolePicture = memo(function RolePicture({ role, size }: { role: string; size: number }) {
  // Both props are a string and a number, so memo can compare them by value and skip the drawing
  // when a parent renders again.
  const drawn = DRAWN[role];
  // The emoji is set at 0.8 of the size in a line of the full size, so 30 gives a font of 24 in a
  // line of 30. Text then takes the same height as a drawing would. A role with no emoji of its
  // own gets the scroll.
  if (!drawn) {
    return (
      <Text selectable={false} allowFontScaling={false} style={{ fontSize: size * 0.8, lineHeight: size }}>
        {ROLE_META[role]?.emoji ?? '📜'}
      </Text>
    );
  }
  // The viewBox scales everything along, strokes too: at size 44 an outline of 4 comes out 1.76
  // wide. Very small sizes therefore thin the lines as well.
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" {...HIDDEN_ART}>
      {drawn}
    </Svg>
  );
});
