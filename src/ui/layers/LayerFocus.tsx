import { type ComponentRef, type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { focusWithin, rememberFocus } from '@/platform/layerFocus';

/** While it is mounted the focus belongs to the layer; then it returns to where it came from. */
export function LayerFocus({ layer }: { layer: RefObject<ComponentRef<typeof View> | null> }) {
  // Remembered before a field of the layer can take it.
  const [giveBack] = useState(rememberFocus);
  useEffect(() => {
    focusWithin(layer.current);
    return giveBack;
  }, [layer, giveBack]);
  return null;
}
