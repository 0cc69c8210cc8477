export interface PagerAccess {
  label: string;
  pages: number;
  step: (by: 1 | -1) => void;
  open: () => void;
}

/** For a pager made of gestures: what a screen reader says and does in their place. */
export const pagerAccess = ({ label, pages, step, open }: PagerAccess): object => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityLabel: label,
  accessibilityHint:
    pages > 1 ? 'Swipe left or right for more photos. Double tap to open.' : 'Double tap to open',
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }, { name: 'activate' }],
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) => {
    if (nativeEvent.actionName === 'increment') step(1);
    else if (nativeEvent.actionName === 'decrement') step(-1);
    else open();
  },
});
