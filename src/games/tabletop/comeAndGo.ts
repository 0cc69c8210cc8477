import { withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';

interface Passing {
  after?: number;
  in: number;
  stay: number;
  out: number;
  easing?: (t: number) => number;
}

const { reduceMotion } = knowsCalm;

/** From 0 to 1 and back, for a word that is to be read: also on phones that ask for less motion. */
export const comeAndGo = ({ after = 0, in: arriving, stay, out, easing }: Passing): number =>
  withDelay(
    after,
    withSequence(
      reduceMotion,
      withTiming(1, { duration: arriving, ...(easing && { easing }), ...knowsCalm }),
      withDelay(stay, withTiming(0, { duration: out, ...knowsCalm }), reduceMotion),
    ),
    reduceMotion,
  );
