import type { Gathering } from './useGameRoom';

/** Also of those who have left: what they did is still on the table. */
export const faceIn = ({ seats, former }: Pick<Gathering, 'seats' | 'former'>, who: string | null) => [...seats, ...former].find(({ id }) => id === who);
