import type { CourtPlayer, CourtRoom } from '../courtRecords';

/** The jury, and whoever came to watch. */
export const inGallery = ({ players, roles, accused }: Pick<CourtRoom, 'players' | 'roles' | 'accused'>): CourtPlayer[] =>
  players.filter(({ id, seat }) => (roles?.jury.includes(id) ?? false) || (!seat && id !== (roles?.accused ?? accused)));
