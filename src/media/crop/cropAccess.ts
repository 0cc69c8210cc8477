import type { CropMove } from './useCropGestures';

const LABELS: Record<CropMove, string> = {
  in: 'Zoom in',
  out: 'Zoom out',
  left: 'Move the photo left',
  right: 'Move the photo right',
  up: 'Move the photo up',
  down: 'Move the photo down',
};

/** For a photo that fingers move: what a screen reader does in their place. */
export const cropAccess = (nudge: (move: CropMove) => void): object => ({
  accessible: true,
  accessibilityActions: Object.entries(LABELS).map(([name, label]) => ({ name, label })),
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) => nudge(nativeEvent.actionName as CropMove),
});
