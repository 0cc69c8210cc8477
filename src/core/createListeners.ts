/** Whoever wants to hear of one kind of news. For news of many things by their ids there is `keyedListeners`. */
export function createListeners<News = void>() {
  const all = new Set<(news: News) => void>();
  return {
    /** Returns the release. */
    subscribe(listener: (news: News) => void): () => void {
      all.add(listener);
      return () => void all.delete(listener);
    },
    emit(news: News): void {
      [...all].forEach((listener) => listener(news));
    },
  };
}
