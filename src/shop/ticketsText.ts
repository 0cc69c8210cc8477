/** What a purchase counts for in the draw. */
export const ticketsText = (count: number): string => `${count} draw ticket${count === 1 ? '' : 's'}`;
