import { type ComponentRef, type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';
import { focusedInput } from '@/platform/focusedInput';

/** Takes what is typed on a real keyboard while the board is in front. */
export function useTypedKeys(board: RefObject<ComponentRef<typeof View> | null>, press: (key: string) => void): void {
  const pressed = useEffectEvent((event: KeyboardEvent) => {
    const shown = board.current as unknown as Element | null;
    const meant = !event.defaultPrevented && !event.ctrlKey && !event.metaKey && !event.altKey;
    if (!meant || !shown || shown.closest('[inert]') || focusedInput()) return;
    const focused = document.activeElement;
    if (focused instanceof HTMLButtonElement) {
      if (event.key === 'Enter') return;
      // Else the next Enter would press the button that was tapped last.
      focused.blur();
    }
    press(event.key);
  });
  useEffect(() => {
    window.addEventListener('keydown', pressed);
    return () => window.removeEventListener('keydown', pressed);
  }, []);
}
