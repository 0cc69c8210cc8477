import { Platform } from 'react-native';

/** For drawings: the control around them carries the words. */
export const HIDDEN_ART =
  Platform.OS === 'web'
    ? ({ 'aria-hidden': true } as const)
    : ({ accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' } as const);
