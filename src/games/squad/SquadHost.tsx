/*
 * Mounts the live connection, which draws nothing, beside the squad's bar.
 */
import { SquadBar } from './bar/SquadBar';
import { SquadLive } from './SquadLive';

export const SquadHost = () => (
  <>
    <SquadLive />
    <SquadBar />
  </>
);
