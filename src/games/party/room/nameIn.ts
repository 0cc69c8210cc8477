import type { PartyRoom } from './usePartyRoom';

/** Also of those who have left: what they did is still on the table. */
export const nameIn = ({ players, former }: Pick<PartyRoom, 'players' | 'former'>, who: string | null): string | undefined =>
  [...players, ...former].find(({ id }) => id === who)?.name;
