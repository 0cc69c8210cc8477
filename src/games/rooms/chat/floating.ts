interface Flight {
  /** How high in the end. */
  up: number;
  sway: number;
  big: number;
  calm: boolean;
}

/** Where and how large a rising thing is at `t`, 0 to 1; `hidden` until it starts. */
export function floating(t: number, { up, sway, big, calm }: Flight, hidden = true) {
  'worklet';
  const size = t < 0.12 ? 0.4 + 6 * t : 1.12 - 0.2 * t;
  return {
    opacity: hidden && t === 0 ? 0 : Math.min(1, (1 - t) / 0.25),
    transform: [{ translateY: -t * up }, { translateX: sway }, { scale: big * (calm ? 1 : size) }],
  };
}
