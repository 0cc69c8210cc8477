import type { CourtPlayer } from '../courtRecords';
import type { CourtTable } from './useCourt';

/** The jury, and whoever came to watch. Until there are roles everybody else sits there too. */
export const inGallery = ({ players, roles, judge, accused }: Pick<CourtTable, 'players' | 'roles' | 'judge' | 'accused'>): CourtPlayer[] =>
  players.filter(({ id, seat }) => (roles ? roles.jury.includes(id) || (!seat && id !== roles.accused) : id !== judge && id !== accused));
