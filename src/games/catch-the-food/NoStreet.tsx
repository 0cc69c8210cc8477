import { gameTitle } from '../catalogue/gameTitle';
import { CanvasMissing } from '../frames/CanvasMissing';

/** Where the street can't be painted, nothing is played and nothing is reported. */
export const NoStreet = () => <CanvasMissing title={`${gameTitle('catch-the-food')} needs the latest app`} line="Update Quipzy to play. Tap here to go back." />;
