import { Easing, FadeIn, Keyframe, ZoomIn } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';

/** Ways for things to come in, for the `entering` of an animated view. */

const cubicOut = Easing.out(Easing.cubic);
// A curve that shoots past its end by the same way on the phone and in a browser.
const backOut = Easing.bezier(1 / 3, 1.8, 2 / 3, 1);
const calmFade = (duration: number) => FadeIn.duration(duration).reduceMotion(knowsCalm.reduceMotion);

const popIn = () =>
  new Keyframe({
    0: { opacity: 0, transform: [{ translateY: 14 }, { scale: 0.94 }] },
    70: { opacity: 1, transform: [{ translateY: -2 }, { scale: 1.01 }], easing: cubicOut },
    100: { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
  }).duration(300);

/** For the members of a list, one after another. */
export const popInAt = (index: number, calm: boolean) => (calm ? calmFade(140) : popIn().delay(60 + 55 * index));

export const roundIn = new Keyframe({
  0: { opacity: 0, transform: [{ translateX: 36 }, { scale: 0.96 }] },
  60: { opacity: 1, transform: [{ translateX: -3 }, { scale: 1.005 }], easing: cubicOut },
  100: { opacity: 1, transform: [{ translateX: 0 }, { scale: 1 }], easing: Easing.inOut(Easing.quad) },
}).duration(320);
export const roundInCalm = calmFade(160);

const zoom = () => ZoomIn.duration(240).easing(backOut);
/** In calm mode callers fade in its place. */
export const popEnter = zoom();
export const popEnterAt = (index: number) => zoom().delay(45 * index);
