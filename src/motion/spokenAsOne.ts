import { type AccessibilityRole, Platform } from 'react-native';

/** Props of an effect that a screen reader reads whole. A browser ignores the name of a plain element. */
export const spokenAsOne = (label: string, role: AccessibilityRole = 'text') =>
  ({
    accessible: true,
    accessibilityLabel: label,
    accessibilityRole: Platform.OS === 'web' && role === 'text' ? 'image' : role,
  }) as const;
