import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';

/** An open hand: stop. */
export const Hand = ({ size = 18, color }: { size?: number; color: string }) => (
  <Svg width={size} height={size} viewBox="-1 0 20 20" {...HIDDEN_ART}>
    <Path
      d="M5 11V5a1.5 1.5 0 0 1 3 0V3a1.5 1.5 0 0 1 3 0v2a1.5 1.5 0 0 1 3 0v7c0 4-2 7-5.5 7S3 16 1.5 12.5c-.7-1.6 1.5-2.6 2.5-1Z"
      fill={`${color}33`}
      stroke={color}
      strokeWidth={1.9}
      strokeLinejoin="round"
    />
  </Svg>
);
