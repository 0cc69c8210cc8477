/** Where videos stopped, the latest ones only; what had hardly begun or was nearly over starts anew. */
export function createPositionMemory(cap = 60) {
  const positions = new Map<string, number>();
  return {
    save(id: string, seconds: number, duration = 0): void {
      if (!id) return;
      positions.delete(id);
      if (!(seconds >= 1) || (duration > 0 && seconds >= duration - 1.5)) return;
      positions.set(id, seconds);
      for (const oldest of positions.keys()) {
        if (positions.size <= cap) break;
        positions.delete(oldest);
      }
    },
    get: (id: string): number => positions.get(id) ?? 0,
    clear: (): void => positions.clear(),
    get size(): number {
      return positions.size;
    },
  };
}
