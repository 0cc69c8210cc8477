/** The side of the square canvas that fits an area. */
export function clampCanvas(width: number, height: number, min: number, max: number): number {
  const side = Math.floor(Math.min(width, height));
  return side > 0 ? Math.max(min, Math.min(max, side)) : min;
}

interface RoomArea {
  keyboardHeight: number;
  restInset: number;
  gap?: number;
  areaWidth: number;
  areaHeight: number;
  maxCanvas?: number;
  minCanvas?: number;
}

/** Where a game room's input and drawing canvas stand, with the keyboard open or closed. */
export function roomKeyboardLayout({
  keyboardHeight,
  restInset,
  gap = 0,
  areaWidth,
  areaHeight,
  maxCanvas = 520,
  minCanvas = 72,
}: RoomArea) {
  const keyboard = Math.max(0, keyboardHeight);
  const open = keyboard > 0;
  const canvasSize = clampCanvas(areaWidth, areaHeight, minCanvas, maxCanvas);
  return {
    open,
    inputBottom: (open ? keyboard : restInset) + gap,
    padBottom: open ? Math.max(0, keyboard - restInset) + gap : 0,
    canvasSize,
    /** The canvas draws in units of a thousandth of its side. */
    scale: canvasSize / 1000,
  };
}
