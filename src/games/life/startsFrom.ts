import type { FadeInDown, FadeInRight } from 'react-native-reanimated';

type Entrance = InstanceType<typeof FadeInDown> | InstanceType<typeof FadeInRight>;
type Shift = { translateX: number } | { translateY: number };

/** An entrance over a distance of one's own. */
export const startsFrom = (entrance: Entrance, shift: Shift): Entrance =>
  entrance.withInitialValues({ opacity: 0, transform: [shift as never] }) as Entrance;
