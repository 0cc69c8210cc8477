const COLOURS = ['#FFC800', '#1CB0F6', '#58CC02', '#FF6FB5', '#CE82FF', '#FF9600'] as const;

/** The same for a name on every phone. */
export function markerColour(name: string): string {
  let hash = 0;
  for (let i = 0; i < name.length; i += 1) hash = (Math.imul(hash, 31) + name.charCodeAt(i)) >>> 0;
  return COLOURS[hash % COLOURS.length]!;
}
