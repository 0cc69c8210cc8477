/**
 * Builds SVG path data as plain strings, for use as the `d` of a path. A circle takes two half
 * arcs, because an arc that ends where it starts draws nothing: `circle(18, 18, 11)` starts at 7
 * 18, runs 22 to the right and 22 back. `box` needs sides of at least twice `r`, or its straight
 * runs turn negative.
 */
export const circle = (cx: number, cy: number, r: number): string => `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

/** A box with the corners that all icons share. */
export const box = (x: number, y: number, width: number, height: number, r = 3): string =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** Shapes that the line icons and the call screen share. */
export const BUBBLE = 'M7 4h10a3.5 3.5 0 0 1 3.5 3.5v6A3.5 3.5 0 0 1 17 17h-5l-4.2 3.6c-.5.4-1.3.1-1.3-.6v-3A3.5 3.5 0 0 1 3.5 13.5v-6A3.5 3.5 0 0 1 7 4Z';
export const HANDSET = 'M8.3 3.5H5.8a2.3 2.3 0 0 0-2.3 2.5c.7 7.8 6.7 13.8 14.5 14.5a2.3 2.3 0 0 0 2.5-2.3v-2.5a2 2 0 0 0-1.5-1.9l-2.5-.7a2 2 0 0 0-2 .6l-.9 1a11.5 11.5 0 0 1-4.3-4.3l1-.9a2 2 0 0 0 .6-2l-.7-2.5a2 2 0 0 0-1.9-1.5Z';
export const SPEAKER = 'M4.5 9h2.2c.4 0 .8-.1 1.1-.4l3.5-3c.6-.5 1.7-.1 1.7.8v11.2c0 .9-1.1 1.3-1.7.8l-3.5-3c-.3-.3-.7-.4-1.1-.4H4.5a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1Z';
