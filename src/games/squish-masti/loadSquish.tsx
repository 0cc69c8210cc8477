import { Dimensions } from 'react-native';
import { loadTypefaces } from '../frames/typefaces';
import type { MiniRoundProps } from '../minigames/miniRound';
import { sceneLoader } from './arena/arenaScene';
import { jarLease } from './art/jarLease';
import { getMascotArt } from './art/squishArt';
import { SquishRound } from './SquishRound';
import { squishLayout } from './squishLayout';

/** Of the frame around the round. */
const HEAD = 48;

/** Paints the snacks while the rules are being read, so that the first round starts at once. */
export async function loadSquish() {
  sceneLoader.warm();
  await loadTypefaces();
  const { width, height } = Dimensions.get('window');
  await new Promise((done) => setTimeout(done, 30));
  getMascotArt(squishLayout(width, height - HEAD, 0).u);
  return { lease: jarLease, draw: (props: MiniRoundProps) => <SquishRound {...props} /> };
}
