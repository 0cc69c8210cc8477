/*
 * Sets up the biryani game by handing LifeFrame the board, the written steps and a small example
 * row; it keeps no state of its own.
 */
import { View } from 'react-native';
import { Image } from '@/platform/image';
import { LifeFrame } from '../frame/LifeFrame';
import { ing } from './biryani';
import { BiryaniBoard } from './BiryaniBoard';
import { INGREDIENT_PICTURES } from './biryaniPictures';
import { ROLE_COLORS } from './roleColors';

const STEPS = [
  'Layer the handi from the bottom. Masala, then rice, crunch, herbs, perfume, and dough on the rim.',
  'Two pieces on the counter do not belong. Leave them out.',
  'Seal the handi, open it on the yellow steam, then dig the rice.',
];

/**
 * Built once when the module loads, as it depends on no props. The ids run from the bottom of the
 * pot to the rim, in the order that the first step tells.
 */
const example = (
  <View aria-hidden style={{ flexDirection: 'row', gap: 5 }}>
    {['rawchicken', 'rice', 'birista', 'mint', 'saffron', 'dough'].map((id) => (
      <View key={id} style={{ padding: 4, borderWidth: 3, borderRadius: 13, borderColor: ROLE_COLORS[ing(id).role].edge, backgroundColor: '#FFF6E6' }}>
        <Image source={INGREDIENT_PICTURES.get(id)?.piece} cachePolicy="memory-disk" style={{ width: 28, height: 28 }} />
      </View>
    ))}
  </View>
);

export const BiryaniBuilder = () => <LifeFrame game="biryani-builder" Board={BiryaniBoard} steps={STEPS} example={example} />;
