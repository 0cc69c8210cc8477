/** What whoever leaves a table of bots is told: no friend goes on there. */
export const leftToBots = (me: string, seated: readonly { id: string; bot: boolean }[] = []): string | undefined =>
  seated.some(({ id, bot }) => id !== me && !bot) ? undefined : 'The bots will finish without you.';
