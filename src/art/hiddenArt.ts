import { Platform } from 'react-native';

/** For drawings: the control around them carries the words. */
export const HIDDEN_ART =
  Platform.OS === 'web'
    ? ({ 'aria-hidden': true } as const)
    : ({ accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' } as const);

/** For the box round a drawing: spoken as one picture when it has a label, else not at all. */
export const spokenArt = (label?: string) => (label ? ({ accessible: true, accessibilityRole: 'image', accessibilityLabel: label } as const) : HIDDEN_ART);
