/** Listeners that each wait for the news of one key. */
export function keyedListeners<News = void>() {
  const byKey = new Map<string, Set<(news: News) => void>>();
  return {
    /** Returns the release. */
    subscribe(key: string, listener: (news: News) => void): () => void {
      const listeners = byKey.get(key) ?? new Set();
      byKey.set(key, listeners.add(listener));
      return () => {
        listeners.delete(listener);
        if (!listeners.size && byKey.get(key) === listeners) byKey.delete(key);
      };
    },
    /** Whether anybody heard it. */
    emit(key: string, news: News): boolean {
      const listeners = [...(byKey.get(key) ?? [])];
      for (const listener of listeners) listener(news);
      return listeners.length > 0;
    },
  };
}
