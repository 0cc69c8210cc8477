import { commonPieces } from './commonPieces';
import { effectPieces } from './effectPieces';
import { glassPieces } from './glassPieces';
import { layerPieces } from './layerPieces';
import { lookPieces } from './lookPieces';
import { motionPieces } from './motionPieces';
import { movingPieces } from './movingPieces';
import type { GallerySection } from './piece';
import { pressPieces } from './pressPieces';
import { soundPieces } from './soundPieces';
import { typingPieces } from './typingPieces';

/** All that the gallery shows; a new family of pieces adds its line here. */
export const SECTIONS: readonly GallerySection[] = [
  { title: 'Look', pieces: lookPieces },
  { title: 'Press', pieces: pressPieces },
  { title: 'Common', pieces: commonPieces },
  { title: 'Moving', pieces: movingPieces },
  { title: 'Motion', pieces: motionPieces },
  { title: 'Effects', pieces: effectPieces },
  { title: 'Layers', pieces: layerPieces },
  { title: 'Glass', pieces: glassPieces },
  { title: 'Typing', pieces: typingPieces },
  { title: 'Sound', pieces: soundPieces },
];
