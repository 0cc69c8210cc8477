import type { ComponentRef, RefObject } from 'react';
import type { TextInput } from 'react-native';

const GONE_MS = 50;

/** For a field under a sheet that is just closing: what is covered can't take the focus. */
export const focusUncovered = (input: RefObject<ComponentRef<typeof TextInput> | null>): void =>
  void setTimeout(() => input.current?.focus(), GONE_MS);
