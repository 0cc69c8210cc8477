/*
 * Draws call controls from a table of path lists on a 24 × 24 grid. The chosen name selects a
 * list, and each entry becomes one path in the icon's single colour, with its own line width and
 * fill. The names that callers may use are derived from the table, so a new entry there extends
 * both the type and the list.
 */
import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from './hiddenArt';
import { box, BUBBLE, HANDSET, SPEAKER } from './drawings/shapes';

interface Stroke {
  d: string;
  /**
   * In grid units, so it scales with the icon; 2 when left out.
   */
  width?: number;
  /** Opacity of the fill; without it there is none. */
  fill?: 0 | 1;
}

/**
 * Only the capsule takes the fill. The arc below it is an open line, and a fill would close it
 * into a solid bowl.
 */
const mic = (fill: 0 | 1): Stroke[] => [{ d: box(9, 2.5, 6, 11), fill }, { d: 'M5 11a7 7 0 0 0 14 0M12 18v3M8.5 21h7' }];
/**
 * Body and lens share the fill, so the on and off states differ in both.
 */
const video = (fill: 0 | 1): Stroke[] => [{ d: box(2.5, 6, 12.5, 12), fill }, { d: 'M18.5 10.9l3-2v6.2l-3-2Z', fill }];
/**
 * Comes last in the off drawings, which puts it on top of the outline.
 */
const SLASH: Stroke = { d: 'M3.5 3.5l17 17' };

/**
 * `satisfies` checks the entries yet keeps their literal keys, which `CallIconName` needs; a plain
 * `Record<string, Stroke[]>` annotation would widen it to any string.
 */
const DRAWINGS = {
  mic: mic(1),
  'mic-off': [...mic(0), SLASH],
  video: video(1),
  'video-off': [...video(0), SLASH],
  'flip-camera': [
    { d: 'M9.3 3.5h5.4a1.5 1.5 0 0 1 1.3.7l.9 1.3h1.1a3 3 0 0 1 3 3V17a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V8.5a3 3 0 0 1 3-3h1.1L8 4.2a1.5 1.5 0 0 1 1.3-.7Z' },
    { d: 'M8.3 12a3.8 3.8 0 0 1 6.6-1.9M15.3 8v2.3H13M15.7 13.6a3.8 3.8 0 0 1-6.6 1.9M8.7 17.6v-2.3H11', width: 1.7 },
  ],
  speaker: [{ d: SPEAKER, fill: 1 }, { d: 'M16.3 9a4.3 4.3 0 0 1 0 6M19 6.3a8 8 0 0 1 0 11.4' }],
  earpiece: [{ d: HANDSET }, { d: 'M14 7.5a2.5 2.5 0 0 1 2.5 2.5M14 3.5a6.5 6.5 0 0 1 6.5 6.5', width: 1.8 }],
  bluetooth: [{ d: 'M6.5 7.5l11 9L12 21V3l5.5 4.5-11 9' }],
  headset: [{ d: 'M4.5 15v-3a7.5 7.5 0 0 1 15 0v3' }, { d: box(3.5, 14, 3.5, 6, 1.5), fill: 1 }, { d: box(17, 14, 3.5, 6, 1.5), fill: 1 }],
  phone: [{ d: HANDSET, fill: 1 }],
  'phone-end': [{ d: 'M12 8c-4.1 0-7.4 1-9.2 2.8-1 1-1.1 2.4-.6 4l.4 1.1c.3.9 1.3 1.4 2.2 1.1l2.3-.8a2 2 0 0 0 1.3-1.9v-1.5a13 13 0 0 1 7.2 0v1.5a2 2 0 0 0 1.3 1.9l2.3.8c.9.3 1.9-.2 2.2-1.1l.4-1.1c.5-1.6.4-3-.6-4C19.4 9 16.1 8 12 8Z', fill: 1 }],
  accept: [{ d: HANDSET, fill: 1 }],
  minimise: [{ d: 'M5.5 9l6.5 6.5L18.5 9', width: 2.4 }],
  message: [{ d: BUBBLE }],
  hd: [{ d: box(2.5, 5, 19, 14, 3.5) }, { d: 'M6.8 9.3v5.4M10.6 9.3v5.4M6.8 12h3.8M13.6 9.3h1.2a2.7 2.7 0 0 1 0 5.4h-1.2Z', width: 1.8 }],
  check: [{ d: 'M4.5 12.5l5 5L19.5 7', width: 2.6 }],
} satisfies Record<string, Stroke[]>;

export type CallIconName = keyof typeof DRAWINGS;
export const CALL_ICON_NAMES = Object.keys(DRAWINGS) as CallIconName[];

interface CallIconProps {
  name?: CallIconName;
  size?: number;
  color?: string;
}

/** The call screens' own icons: white on discs, filled where a control is on. */
export const CallIcon = memo(function CallIcon({ name, size = 26, color = '#fff' }: CallIconProps) {
  // Without a name the list is empty and the icon keeps its space but shows nothing. Each `d` is
  // also the React key below, so a drawing must not repeat a path.
  const strokes: Stroke[] = (name && DRAWINGS[name]) ?? [];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round" {...HIDDEN_ART}>
      {strokes.map(({ d, width = 2, fill }) => (
        <Path key={d} d={d} strokeWidth={width} fill={fill === undefined ? 'none' : color} fillOpacity={fill} />
      ))}
    </Svg>
  );
});
