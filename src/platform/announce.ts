import { AccessibilityInfo } from 'react-native';

/** Tells a screen reader's user what changed without a word on the screen. */
export const announce = (words: string): void => AccessibilityInfo.announceForAccessibility(words);
