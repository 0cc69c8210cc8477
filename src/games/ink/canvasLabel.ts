/** What a screen reader says of the canvas. */
export const canvasLabel = (canDraw: boolean) => ({ accessible: true, role: 'img' as const, 'aria-label': canDraw ? 'Drawing canvas' : 'Live drawing' });
