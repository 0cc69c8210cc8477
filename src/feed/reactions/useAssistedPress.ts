interface AssistedPress {
  press: () => void;
  hold?: () => void;
  holdLabel?: string;
}

/** For a control made of gestures: what a screen reader does in their place. */
export const useAssistedPress = ({ press, hold, holdLabel }: AssistedPress): object => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }, ...(hold ? [{ name: 'longpress', label: holdLabel }] : [])],
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) => {
    if (nativeEvent.actionName === 'longpress') hold?.();
    else press();
  },
});
