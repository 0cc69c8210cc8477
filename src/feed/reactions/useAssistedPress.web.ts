interface AssistedPress {
  press: () => void;
  hold?: () => void;
}

/** For a control made of gestures: what the keyboard and a screen reader do in their place. */
export const useAssistedPress = ({ press, hold }: AssistedPress): object => ({
  tabIndex: 0,
  // A click without a pointer; the others are the gestures' own.
  onClick: (event: MouseEvent) => {
    if (event.detail === 0) press();
  },
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Enter') press();
    else if (hold && (event.key === 'ArrowUp' || event.key === 'ArrowDown')) hold();
    else return;
    event.preventDefault();
  },
});
