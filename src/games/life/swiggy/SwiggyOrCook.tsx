/*
 * Mounts SwiggyBoard in the shared LifeFrame, along with three how-to lines and a small example
 * picture.
 */
import { Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { LifeFrame } from '../frame/LifeFrame';
import { CookDeliveryArt } from './CookDeliveryArt';
import { SwiggyBoard } from './SwiggyBoard';

/**
 * The amounts are typed out, so they must be changed by hand along with START_WALLET (3000) and
 * MONTH_DAYS (10) in swiggy.ts.
 */
const STEPS = [
  'You have ₹3,000 (play money) for a 10-day month.',
  'Swipe left to cook, right to order. Ordering costs more but lifts your mood.',
  'Keep both your wallet and your mood alive. No game over, ever.',
];

const example = (
  <View style={{ alignItems: 'center', gap: 6 }}>
    <CookDeliveryArt size={150} />
    <Text style={{ fontFamily: F.semi, fontSize: 13.5, color: 'rgba(255,255,255,0.75)' }}>Swipe left to cook · right to order</Text>
  </View>
);

export const SwiggyOrCook = () => <LifeFrame game="swiggy-or-cook" Board={SwiggyBoard} steps={STEPS} example={example} />;
