import type { SquadPick } from '../squadPicks';
import type { SquadView } from '../squadView';

/** What the parts of the squad's home share. */
export interface LobbyProps {
  view: SquadView;
  me: string;
  /** The pick whose room is being opened. */
  starting: string | null;
  onStart: (pick: SquadPick) => void;
}
