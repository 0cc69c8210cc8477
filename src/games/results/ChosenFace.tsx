import { View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import type { HeroRank } from './heroRanks';

/** Whoever plays on somebody else's phone, as they chose to look. */
export const ChosenFace = ({ emoji, color, size }: NonNullable<HeroRank['chosen']> & { size: number }) => (
  <View style={{ width: size, height: size, borderRadius: size / 2, alignItems: 'center', justifyContent: 'center', backgroundColor: color }}>
    <Emoji e={emoji} size={0.62 * size} />
  </View>
);
