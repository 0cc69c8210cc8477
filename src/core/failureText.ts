/** What a failure toast says: the error's own words, when it has any. */
export const failureText = (error: unknown, fallback: string): string =>
  (error instanceof Error && error.message.trim()) || fallback;
