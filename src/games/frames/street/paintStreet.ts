import { Dimensions, PixelRatio } from 'react-native';
import { loadTypefaces } from '../typefaces';
import type { StreetArt } from './streetArt';
import { streetLayout } from './streetLayout';

const breathe = () => new Promise((done) => setTimeout(done, 30));

/** Paints a street while the rules are being read, so that the first round starts at once. `who` is asked late: players still choose. */
export async function paintStreet<Sprites>({ getSky, getSprites }: StreetArt<Sprites>, who?: () => string): Promise<void> {
  await loadTypefaces();
  const { width, height } = Dimensions.get('window');
  const layout = streetLayout(width, height);
  const density = PixelRatio.get();
  await breathe();
  getSky(layout, density);
  await breathe();
  getSprites(layout.laneW, density, who?.());
}
