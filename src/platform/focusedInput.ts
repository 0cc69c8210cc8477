import { TextInput } from 'react-native';

/** The field that somebody is writing in. */
export const focusedInput = (): object | null => TextInput.State.currentlyFocusedInput() ?? null;
