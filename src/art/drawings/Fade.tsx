import { Defs, LinearGradient, Stop } from 'react-native-svg';

const ENDS = {
  down: { x1: '0', y1: '0', x2: '0', y2: '1' },
  up: { x1: '0', y1: '1', x2: '0', y2: '0' },
  diagonal: { x1: '0', y1: '0', x2: '1', y2: '1' },
};

interface FadeProps {
  /** Take it from `useId`: a browser loses a gradient whose id it finds first on a hidden screen. */
  id: string;
  colors: readonly string[];
  /** Where each colour stands, from 0 to 1; evenly spread without it. */
  at?: readonly number[];
  to?: keyof typeof ENDS;
}

/** A gradient over the bounds of whatever is painted with `url(#id)`. */
export function Fade({ id, colors, at, to = 'down' }: FadeProps) {
  return (
    <Defs>
      <LinearGradient id={id} {...ENDS[to]}>
        {colors.map((color, i) => (
          <Stop key={color} offset={String(at?.[i] ?? i / (colors.length - 1))} stopColor={color} />
        ))}
      </LinearGradient>
    </Defs>
  );
}
