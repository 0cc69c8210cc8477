let waiting: string | null = null;

/** Carries a sign-in link from the router to the screen that finishes it. */
export const authLinkInbox = {
  save(link: string): void {
    waiting = link;
  },
  take(): string | null {
    const link = waiting;
    waiting = null;
    return link;
  },
};
