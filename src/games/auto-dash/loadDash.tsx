import { Dimensions, PixelRatio } from 'react-native';
import { streetLayout } from '../frames/street/streetLayout';
import { loadTypefaces } from '../frames/typefaces';
import type { MiniRoundProps } from '../minigames/miniRound';
import { dashArt } from './art/dashArt';
import { DashRound } from './DashRound';

const breathe = () => new Promise((done) => setTimeout(done, 30));

/** Paints the street while the rules are being read, so that the first round starts at once. */
export async function loadDash() {
  await loadTypefaces();
  const { width, height } = Dimensions.get('window');
  const layout = streetLayout(width, height);
  const density = PixelRatio.get();
  await breathe();
  dashArt.getSky(layout, density);
  await breathe();
  dashArt.getSprites(layout.laneW, density);
  return { lease: dashArt.lease, draw: (props: MiniRoundProps) => <DashRound {...props} /> };
}
