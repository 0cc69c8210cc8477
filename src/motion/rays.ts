const kept = new Map<string, string>();

/** A fan of rays as wide as the gaps between them, in a square of this size. */
export function raysPath(size: number, rays: number): string {
  const key = `${size}/${rays}`;
  let path = kept.get(key);
  if (path === undefined) {
    const radius = size / 2;
    const rim = (turns: number) => {
      const angle = turns * 2 * Math.PI;
      return `${radius + radius * Math.cos(angle)} ${radius + radius * Math.sin(angle)}`;
    };
    path = Array.from(
      { length: rays },
      (_, i) => `M${radius} ${radius}L${rim((i - 0.25) / rays)}L${rim((i + 0.25) / rays)}Z`,
    ).join('');
    kept.set(key, path);
  }
  return path;
}
