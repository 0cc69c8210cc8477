import { makeArtLease } from '../../frames/artLease';
import { freeRoomArt } from './roomArt';
import { freeMascotArt } from './squishArt';

/** Holds all that was painted for the jar. */
export const jarLease = makeArtLease(() => {
  freeMascotArt();
  freeRoomArt();
});
