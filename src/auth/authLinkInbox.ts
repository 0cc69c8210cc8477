let waiting: string | null = null;
let reader = () => {};

/** Carries a sign-in link from the router to the screen that finishes it. */
export const authLinkInbox = {
  save(link: string): void {
    waiting = link;
    reader();
  },
  take(): string | null {
    const link = waiting;
    waiting = null;
    return link;
  },
  /** Tells an open callback screen about a newer link. Returns the release. */
  watch(onLink: () => void): () => void {
    reader = onLink;
    return () => {
      if (reader === onLink) reader = () => {};
    };
  },
};
