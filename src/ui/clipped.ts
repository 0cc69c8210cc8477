import { Platform, type ViewStyle } from 'react-native';

/** Cuts off what sticks out. A browser scrolls what is merely hidden, to show a control that gets the focus. */
export const clipped: ViewStyle = { overflow: Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden' };
