import { TextInput } from 'react-native';

/** The field that somebody is writing in. */
export const focusedInput = () => TextInput.State.currentlyFocusedInput();
