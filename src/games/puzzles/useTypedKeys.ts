import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** On a phone the keys on screen are all there are. */
export function useTypedKeys(_board: RefObject<ComponentRef<typeof View> | null>, _press: (key: string) => void): void {}
