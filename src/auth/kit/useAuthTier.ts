import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardState } from '@/ui/keyboard';
import { AUTH_MAX_FONT_SCALE, authLayout, type AuthMode } from './layoutTiers';

/** The sizes of a form screen that fit the window as it is now. */
export function useAuthTier(mode: AuthMode = 'signin') {
  const { height, width, fontScale } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardState((state) => state.isVisible);
  return authLayout({ height, width, fontScale, insetTop: top, insetBottom: bottom, mode, keyboard });
}

/** What a form screen hands to its fields and buttons. */
export function useAuthSizes(mode?: AuthMode): { fieldH: number; buttonH: number; cap: number } {
  const { fieldH, buttonH } = useAuthTier(mode);
  return { fieldH, buttonH, cap: AUTH_MAX_FONT_SCALE };
}
