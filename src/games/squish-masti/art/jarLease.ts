import { makeArtLease } from '../../frames/artLease';
import { roomShelf } from './roomArt';
import { mascotShelf } from './squishArt';

/** Holds all that was painted for the jar. */
export const jarLease = makeArtLease(() => {
  mascotShelf.free();
  roomShelf.free();
});
