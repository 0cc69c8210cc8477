import type { LinkPressHandlers } from './linkTap';

const HOLD_MS = 500;

/** A piece of text hears only clicks in a browser; the rest of a press comes from the pointer. */
export function inlinePress({ onPressIn, onPressOut, onPress, onLongPress }: LinkPressHandlers): object {
  let holding: ReturnType<typeof setTimeout> | undefined;
  const letGo = () => clearTimeout(holding);
  return {
    onPress,
    onPointerDown: () => {
      onPressIn();
      if (onLongPress) holding = setTimeout(onLongPress, HOLD_MS);
    },
    onPointerUp: () => {
      letGo();
      onPressOut();
    },
    onPointerCancel: letGo,
    onPointerLeave: letGo,
    tabIndex: 0,
    onKeyDown: ({ key }: KeyboardEvent) => {
      if (key === 'Enter') onPress();
    },
  };
}
