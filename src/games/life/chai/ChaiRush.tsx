/*
 * Puts the chai board into the shared life-game frame, together with the instructions and a sample
 * order for it to show.
 */
import { Text, View } from 'react-native';
import { C, F } from '@/ui/tokens';
import { LifeFrame } from '../frame/LifeFrame';
import { ChaiArt } from './ChaiArt';
import { ChaiBoard } from './ChaiBoard';

const STEPS = [
  'Each customer shows an order: a chai, an add-in and a snack.',
  'Tap one from each row. The cup is served by itself.',
  'Fast, correct orders earn bigger tips. Wrong ones still get served, just smaller tips.',
];

/**
 * Built once when the module loads. It is hidden from screen readers, as it only pictures what the
 * steps say in words.
 */
const example = (
  <View aria-hidden style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <ChaiArt id="cutting" size={60} />
    <Text style={{ fontFamily: F.black, fontSize: 22, color: C.white }}>+</Text>
    <ChaiArt id="adrak" size={54} />
    <Text style={{ fontFamily: F.black, fontSize: 22, color: C.white }}>+</Text>
    <ChaiArt id="samosa" size={60} />
  </View>
);

export const ChaiRush = () => <LifeFrame game="chai-rush" Board={ChaiBoard} steps={STEPS} example={example} />;
