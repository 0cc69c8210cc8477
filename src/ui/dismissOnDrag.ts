import { Platform } from 'react-native';

/** For lists beside a field. In a browser every scroll would count as a drag, and take the focus from the field. */
export const DISMISS_ON_DRAG = Platform.OS === 'web' ? 'none' : 'on-drag';
