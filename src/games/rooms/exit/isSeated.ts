/** Whoever only watches leaves no gap, and is asked nothing on their way out. */
export const isSeated = (me: string, seated: readonly { id: string }[] = []): boolean => seated.some(({ id }) => id === me);
