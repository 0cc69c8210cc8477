import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { focusedInput } from '@/platform/focusedInput';

/**
 * For an input that comes in with its sheet or row: focuses it once the entrance is over, unless somebody writes in another
 * one by then. `autoFocus` won't do, a browser hides the input until the entrance begins and focuses nothing hidden.
 */
export function useFocusAfter(entranceMs: number): RefObject<ComponentRef<typeof TextInput> | null> {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useEffect(() => {
    const before = focusedInput();
    const timer = setTimeout(() => {
      const now = focusedInput();
      if (!now || now === before) input.current?.focus();
    }, entranceMs);
    return () => clearTimeout(timer);
  }, [entranceMs]);
  return input;
}
