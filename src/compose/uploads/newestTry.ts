/** Hands out tries at a thing: an answer counts only while its try is the newest one. */
export function createNewestTry() {
  const newest = new Map<string, symbol>();
  return (key: string): (() => boolean) => {
    const mine = Symbol(key);
    newest.set(key, mine);
    return () => newest.get(key) === mine;
  };
}
