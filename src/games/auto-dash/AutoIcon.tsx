/*
 * Draws a small auto seen from behind out of plain vector shapes. The height follows from `size`
 * by the view box, so the default 34 gives about 36.4 and the proportions stay. Later shapes cover
 * earlier ones, which is why the wheels come first and the bumper last.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { C } from '@/ui/tokens';

/**
 * Every shape has this outline; only its width differs.
 */
const INK = '#0E1A1F';

/** The auto from behind, small. */
export const AutoIcon = ({ size = 34 }: { size?: number }) => (
  <Svg width={size} height={(size * 92) / 86} viewBox="0 0 86 92">
    <Rect x={7} y={70} width={13} height={20} rx={4} fill="#232634" stroke={INK} strokeWidth={3} />
    <Rect x={66} y={70} width={13} height={20} rx={4} fill="#232634" stroke={INK} strokeWidth={3} />
    <Path d="M11 49H75L77 74Q77 80 71 80H15Q9 80 9 74Z" fill={C.green} stroke={INK} strokeWidth={3} />
    <Rect x={14} y={56} width={10} height={9} rx={3} fill={C.red} stroke={INK} strokeWidth={2} />
    <Rect x={62} y={56} width={10} height={9} rx={3} fill={C.red} stroke={INK} strokeWidth={2} />
    <Path d="M12 50L15 16Q16 4 27 4H59Q70 4 71 16L74 50Z" fill={C.yellow} stroke={INK} strokeWidth={3} />
    <Rect x={24} y={18} width={38} height={20} rx={7} fill="#26304A" stroke={INK} strokeWidth={2.5} />
    <Rect x={13} y={78} width={60} height={6} rx={3} fill="#39404F" stroke={INK} strokeWidth={2.5} />
  </Svg>
);
