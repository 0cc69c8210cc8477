import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * For an input that fades in: focuses it once its entrance is over. `autoFocus` won't do, a browser hides the input until
 * the entrance begins and focuses nothing hidden.
 */
export function useFocusAfter(entranceMs: number): RefObject<ComponentRef<typeof TextInput> | null> {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), entranceMs);
    return () => clearTimeout(timer);
  }, [entranceMs]);
  return input;
}
