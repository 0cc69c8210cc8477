/** What rooms ask of squads. Until somebody offers it, rooms say nothing of squads. */
export interface SquadPlug {
  /** A hook: the squad one is in, with the code of the room that it plays in now. */
  useSquad: () => { code: string | null } | null;
  shareRoomWithSquad: (game: string, code: string) => Promise<unknown>;
  startSquad: (room: { game: string; code: string }) => Promise<unknown>;
  openSquad: (way?: { replace: boolean }) => void;
  /** A hook: how high the squad's dock stands at the bottom of the tabs; 0 while there is none. */
  useDockHeight: () => number;
}

const NO_SQUADS: Pick<SquadPlug, 'useSquad' | 'useDockHeight'> = { useSquad: () => null, useDockHeight: () => 0 };

let squads: SquadPlug | null = null;

export const plugSquads = (plug: SquadPlug | null): void => void (squads = plug);
export const squadPlug = (): SquadPlug | null => squads;
/** The plug is in place before the first screen, so that these hooks never change under one. */
export const squadHooks = (): typeof NO_SQUADS => squads ?? NO_SQUADS;
