import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

type Canvas = RefObject<ComponentRef<typeof View> | null>;

/** A phone leaves a finger to the canvas under it. */
export const useOwnTouch = (_draws: boolean): Canvas | undefined => undefined;
