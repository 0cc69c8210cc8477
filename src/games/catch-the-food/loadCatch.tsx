import { Dimensions, PixelRatio } from 'react-native';
import { streetLayout } from '../frames/street/streetLayout';
import { loadTypefaces } from '../frames/typefaces';
import type { MiniRoundProps } from '../minigames/miniRound';
import { store } from '../minigames/progress';
import { catchArt } from './art/catchArt';
import { FoodRound } from './FoodRound';
import { pickRunner } from './skater';

const breathe = () => new Promise((done) => setTimeout(done, 30));

/** Paints the street while the rules are being read, so that the first round starts at once. */
export async function loadCatch() {
  await loadTypefaces();
  const { width, height } = Dimensions.get('window');
  const layout = streetLayout(width, height);
  const density = PixelRatio.get();
  await breathe();
  catchArt.getSky(layout, density);
  await breathe();
  catchArt.getSprites(layout.laneW, density, pickRunner(store.get));
  return { lease: catchArt.lease, draw: (props: MiniRoundProps) => <FoodRound {...props} /> };
}
