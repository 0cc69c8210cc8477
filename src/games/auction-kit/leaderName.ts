import { type Raw, strOrNull } from '@/core/records/readers';
import { toPlayers } from '../rooms/tabletopView';

/** Of whoever leads a lot or has bought it. One who has left since is known to the room alone. */
export const leaderName = (room: Raw, lot: Raw): string | null =>
  toPlayers(room.former).find(({ id }) => id === lot.leader)?.name ?? strOrNull(lot.leaderName);
