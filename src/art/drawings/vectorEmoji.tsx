/*
 * Draws a handful of emoji as vectors and lets callers look them up by the emoji's text. Each
 * drawing is a function from an id to SVG nodes, and `vectorEmoji` wraps it into a memoised
 * component that owns the canvas and supplies the id. Gradients are declared under that id and
 * painted through `url(#…)`, so both places must use the same string. The map matches text
 * exactly, which is why the chili is entered both with and without its variation selector.
 */
import { type ComponentType, memo, type ReactNode, useId } from 'react';
import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';
import { Fade } from './Fade';
import { HIDDEN_ART } from '../hiddenArt';
import { circle } from './shapes';

interface VectorEmojiProps {
  /**
   * Side of the square canvas. The view box stays 36, so at the default 24 each grid unit is drawn
   * at two thirds.
   */
  size?: number;
}

/** One drawing on the 36 × 36 grid; `id` begins the ids of its gradients. */
function vectorEmoji(name: string, draw: (id: string) => ReactNode) {
  const VectorEmoji = memo(({ size = 24 }: VectorEmojiProps) => {
    // Each mounted copy gets its own id. With a fixed one, two copies of an emoji on one page
    // would declare the same gradient twice.
    const id = useId();
    return (
      <Svg width={size} height={size} viewBox="0 0 36 36" {...HIDDEN_ART}>
        {draw(id)}
      </Svg>
    );
  });
  // The memoised function is made inside a factory, so without this the drawings could not be told
  // apart in developer tools.
  VectorEmoji.displayName = name;
  return VectorEmoji;
}

const BROWN = '#78350F';

/**
 * The yellow disc takes the bare `id` for its gradient. A drawing that starts with it must add a
 * suffix for any further gradient.
 */
const face = (id: string) => (
  <>
    <Fade id={id} colors={['#FFE066', '#F59F00']} />
    <Circle cx={18} cy={18} r={16} fill={`url(#${id})`} />
  </>
);

/**
 * Later shapes cover earlier ones, so the dark mouth comes before the teeth and tongue that lie in
 * it. The tears use `${id}tear` because `face` already holds `id`, and one group fill colours both
 * of them.
 */
const VectorLaugh = vectorEmoji('VectorLaugh', (id) => (
  <>
    {face(id)}
    <Path d="M8 14.5c1.5-3.3 5-3.3 6.5 0M21.5 14.5c1.5-3.3 5-3.3 6.5 0" fill="none" stroke={BROWN} strokeWidth={2.5} strokeLinecap="round" />
    <Path d="M10 18.5h16a1.3 1.3 0 0 1 1.3 1.4C26.9 25.7 23 29.5 18 29.5s-8.9-3.8-9.3-9.6A1.3 1.3 0 0 1 10 18.5Z" fill={BROWN} />
    <Path d="M10.5 18.5h15v1.3a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2Z" fill="#FFF" />
    <Path d="M12.7 27.3c1-1.8 3-2.8 5.3-2.8s4.3 1 5.3 2.8c-1.4 1.4-3.2 2.2-5.3 2.2s-3.9-.8-5.3-2.2Z" fill="#F03E3E" />
    <Fade id={`${id}tear`} colors={['#74C0FC', '#1C7ED6']} to="diagonal" />
    <G fill={`url(#${id}tear)`}>
      <Path d="M7.8 16.2c.6 4.5-.9 8.3-4 8.3-2.1 0-3.4-1.6-3-3.6.5-2.7 3.5-3.8 7-4.7Z" />
      <Path d="M28.2 16.2c-.6 4.5.9 8.3 4 8.3 2.1 0 3.4-1.6 3-3.6-.5-2.7-3.5-3.8-7-4.7Z" />
    </G>
  </>
));

/**
 * Both heart eyes are one path, mirrored about x 18: the left starts at 11 and the right at 25.
 * Change them together, or the face turns lopsided.
 */
const VectorLove = vectorEmoji('VectorLove', (id) => (
  <>
    {face(id)}
    <Path
      d="M11 9.3C9.9 7.4 7.9 6.6 6.1 7.3c-2 .8-2.8 3-2 5 1.1 2.9 4.2 4.5 7 5.7 2.6-1.5 5.3-3.6 5.8-6.6.3-2.1-.9-4.1-3-4.4-1.2-.2-2.3.8-2.9 2.3ZM25 9.3c1.1-1.9 3.1-2.7 4.9-2 2 .8 2.8 3 2 5-1.1 2.9-4.2 4.5-7 5.7-2.6-1.5-5.3-3.6-5.8-6.6-.3-2.1.9-4.1 3-4.4 1.2-.2 2.3.8 2.9 2.3Z"
      fill="#E02424"
    />
    <Path d="M10.5 20.5h15a1.2 1.2 0 0 1 1.2 1.4C25.9 26.5 22.5 29.5 18 29.5s-7.9-3-8.7-7.6a1.2 1.2 0 0 1 1.2-1.4Z" fill={BROWN} />
    <Path d="M11 20.5h14v1a2 2 0 0 1-2 2H13a2 2 0 0 1-2-2Z" fill="#FFF" />
  </>
));

/**
 * The star is slightly transparent, so its white takes a tint from the ribbon and must be drawn
 * after it.
 */
const VectorBookmark = vectorEmoji('VectorBookmark', (id) => (
  <>
    <Fade id={id} colors={['#58CC02', '#2F9E44']} to="diagonal" />
    <Path d="M11.5 2.5h13a4.5 4.5 0 0 1 4.5 4.5v24.5a1.5 1.5 0 0 1-2.4 1.2L18 26.5l-8.6 6.2A1.5 1.5 0 0 1 7 31.5V7a4.5 4.5 0 0 1 4.5-4.5Z" fill={`url(#${id})`} />
    <Path d="M18 7.5l2 4.1 4.5.6-3.3 3.1.8 4.5-4-2.2-4 2.2.8-4.5-3.3-3.1 4.5-.6Z" fill="#FFF" opacity={0.9} />
  </>
));

/**
 * The teeth stop at 32.5, and the round cap of a stroke 2 wide adds 1. They end at 33.5, exactly
 * on the lower edge of the jaw; a longer or thicker stroke would stick out.
 */
const VectorSkull = vectorEmoji('VectorSkull', (id) => (
  <>
    <Fade id={id} colors={['#FFFFFF', '#D5D9DC']} />
    <Path
      d="M18 2.5C9.7 2.5 3.5 8.2 3.5 15.7c0 4.5 2 7.6 5.5 9.7v4.1a4 4 0 0 0 4 4h10a4 4 0 0 0 4-4v-4.1c3.5-2.1 5.5-5.2 5.5-9.7C32.5 8.2 26.3 2.5 18 2.5Z"
      fill={`url(#${id})`}
      stroke="#495057"
      strokeOpacity={0.35}
    />
    <G fill="#212529">
      <Ellipse cx={11.7} cy={17} rx={3.8} ry={4.3} />
      <Ellipse cx={24.3} cy={17} rx={3.8} ry={4.3} />
      <Path d="M18 21l2 3.8h-4Z" />
    </G>
    <Path d="M14 28.5v4M18 28.5v4M22 28.5v4" stroke="#495057" strokeWidth={2} strokeLinecap="round" />
  </>
));

/**
 * The bowl comes last because it hides the top of the stand, which begins at y 29 while the bowl
 * reaches down to 31. Flame and bowl have separate gradients, so only one of them can use the bare
 * `id`.
 */
const VectorDiya = vectorEmoji('VectorDiya', (id) => (
  <>
    <Fade id={`${id}flame`} colors={['#E02424', '#FF922B', '#FFF9DB']} at={[0, 0.6, 1]} to="up" />
    <Path d="M18 1c4 5 6.5 8.2 6.5 12.3 0 4-2.8 6.7-6.5 6.7s-6.5-2.7-6.5-6.7C11.5 9.2 14 6 18 1Z" fill={`url(#${id}flame)`} />
    <Path d="M12 29h12l2.2 4a1 1 0 0 1-.9 1.5H10.7a1 1 0 0 1-.9-1.5Z" fill="#92400E" />
    <Fade id={id} colors={['#FFE066', '#F59F00', '#B45309']} at={[0, 0.6, 1]} to="diagonal" />
    <Path d="M3 18.5c9.5 2.3 20.5 2.3 30 0 1-.2 1.8.6 1.6 1.6C33.3 26.8 26.8 31 18 31S2.7 26.8 1.4 20.1c-.2-1 .6-1.8 1.6-1.6Z" fill={`url(#${id})`} />
  </>
));

/**
 * The stem goes first: its foot at 26.5 8.5 lies inside the pod, which then covers the round end
 * of the stroke.
 */
const VectorChili = vectorEmoji('VectorChili', (id) => (
  <>
    <Path d="M26.5 8.5c-.5-3.5 1.5-6 5.5-5.5" fill="none" stroke="#2B8A3E" strokeWidth={2.5} strokeLinecap="round" />
    <Fade id={id} colors={['#FF6B6B', '#C92A2A']} to="diagonal" />
    <Path d="M21 8.7c3.5-2.7 9.3-1.4 10.7 2.7 1.2 3.5-.8 8.8-4.7 13C21.5 30.3 13 33.8 4.3 32.6c-1-.1-1-1.4-.1-1.7 7.3-2.2 11.6-6.1 13.5-12 1.2-3.8 1-8 3.3-10.2Z" fill={`url(#${id})`} />
  </>
));

const SKY = '#38BDF8';

/**
 * Flat colours only, so the id is not taken. The hand ends at 24 12, about 8.5 from the centre,
 * between the inner ring at 6 and the dashed one at 11.
 */
const VectorRadar = vectorEmoji('VectorRadar', () => (
  <>
    <Circle cx={18} cy={18} r={15} fill="#1E293B" />
    <G fill="none" stroke={SKY} strokeWidth={1.5}>
      <Path d={circle(18, 18, 11)} strokeDasharray="3 3" />
      <Circle cx={18} cy={18} r={6} />
    </G>
    <Path d="M18 18l6-6" stroke={SKY} strokeWidth={2} strokeLinecap="round" />
    <Circle cx={18} cy={18} r={2} fill={SKY} />
    <Circle cx={26} cy={16.5} r={1.7} fill="#58CC02" />
  </>
));

/** Emoji that have a drawing, exactly as they are typed. */
export const VECTOR_EMOJI: ReadonlyMap<string, ComponentType<VectorEmojiProps>> = new Map([
  ['😂', VectorLaugh],
  ['😍', VectorLove],
  ['🔖', VectorBookmark],
  ['💀', VectorSkull],
  ['🪔', VectorDiya],
  ['🌶\uFE0F', VectorChili],
  ['🌶', VectorChili],
  ['📡', VectorRadar],
]);
