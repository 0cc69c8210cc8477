import { Easing, FadeIn, FadeInDown, FadeInRight, ZoomIn } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';

// In a browser the engine takes whatever came in by keyframes of our own out of the page's flow, so
// that the rest closes up over it. Its ready-made entrances come closest.

const cubicOut = Easing.bezier(1 / 3, 1, 2 / 3, 1);
const backOut = Easing.bezier(1 / 3, 1.8, 2 / 3, 1);
const calmFade = (duration: number) => FadeIn.duration(duration).reduceMotion(knowsCalm.reduceMotion);

export const popInAt = (index: number, calm: boolean) =>
  calm
    ? calmFade(140)
    : FadeInDown.duration(300)
        .easing(cubicOut)
        .delay(60 + 55 * index);

export const roundIn = FadeInRight.duration(320).easing(cubicOut);
export const roundInCalm = calmFade(160);

const zoom = () => ZoomIn.duration(240).easing(backOut);
export const popEnter = zoom();
export const popEnterAt = (index: number) => zoom().delay(45 * index);
