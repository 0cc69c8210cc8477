/*
 * Puts ThaliBoard into the shared LifeFrame with three how-to lines and one worked example.
 */
import { Text, View } from 'react-native';
import { C, F } from '@/ui/tokens';
import { LifeFrame } from '../frame/LifeFrame';
import { DishArt } from './ThaliArt';
import { ThaliBoard } from './ThaliBoard';

const STEPS = [
  'Three regional thalis are at the top.',
  'Drag each dish onto the thali it comes from (or tap the thali).',
  'Wrong plate? It bounces back. Try again, or tap Hint.',
];

/**
 * The name must match a dish in REGIONS exactly, or DishArt draws an empty box.
 */
const example = (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
    <DishArt name="Thepla" size={56} />
    <Text style={{ fontFamily: F.heavy, fontSize: 16, color: C.white }}>Thepla → Gujarati</Text>
  </View>
);

export const ThaliMatch = () => <LifeFrame game="thali-match" Board={ThaliBoard} steps={STEPS} example={example} />;
