import { makeArtLease } from '../../frames/artLease';
import { rooms } from './roomArt';
import { mascots } from './squishArt';

/** Holds all that was painted for the jar. */
export const jarLease = makeArtLease(() => {
  mascots.free();
  rooms.free();
});
