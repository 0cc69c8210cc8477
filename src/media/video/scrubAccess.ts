/** For what a finger drags: what a screen reader says and does in its place. */
export const scrubAccess = (value: string, step: (way: 1 | -1) => void, label = 'Position'): object => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityLabel: label,
  accessibilityValue: { text: value },
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
    step(nativeEvent.actionName === 'increment' ? 1 : -1),
});
