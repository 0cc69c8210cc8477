import { AccessibilityInfo, type View } from 'react-native';
import type { ComponentRef } from 'react';

/** Leads a screen reader's user to what they are asked for now. */
export const readerFocus = (view: ComponentRef<typeof View>): void => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
