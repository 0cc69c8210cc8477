import { PixelRatio } from 'react-native';
import { loadTypefaces } from '../frames/typefaces';
import { artLease, getArenaArt } from './arenaArt';
import { LiveRun } from './LiveRun';
import { SoloRun } from './SoloRun';

/** Paints the courtyard while a lobby is read, so that the first match starts at once. */
export async function loadShowdown() {
  await loadTypefaces();
  getArenaArt(PixelRatio.get());
  return { lease: artLease, SoloRun, LiveRun };
}
