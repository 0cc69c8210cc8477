export const TAB_BAR_H = 64;
export const DOCK_GAP = 10;
/** The least the bar keeps from the bottom edge. */
export const barPadding = (bottomInset: number): number => Math.max(bottomInset, 10);

/** What a tab screen leaves free under its content, so that the bar never covers it. */
export const tabBarSpace = (bottomInset: number, dockH = 0, extra = 28): number =>
  Math.round(barPadding(bottomInset) + TAB_BAR_H + (dockH > 0 ? dockH + DOCK_GAP : 0) + extra);
