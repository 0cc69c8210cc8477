/** Nearly opaque over the status bar, gone by the middle of the header; only a "#RRGGBB" colour can fade. */
export const scrimStops = (color: string): [string, string, string] =>
  /^#[0-9a-f]{6}$/i.test(color) ? [`${color}fa`, `${color}eb`, `${color}00`] : [color, color, color];
