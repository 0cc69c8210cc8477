import { PixelRatio } from 'react-native';
import { loadTypefaces } from '../frames/typefaces';
import { getArenaArt } from './arenaArt';
import { SoloRun, type SoloRunProps } from './SoloRun';

/** Paints the courtyard while the entry screen is read, so that the first match starts at once. */
export async function loadShowdown() {
  await loadTypefaces();
  getArenaArt(PixelRatio.get());
  return { solo: (props: SoloRunProps) => <SoloRun key={props.seed} {...props} /> };
}
