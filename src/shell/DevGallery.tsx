/*
 * Hands the piece lists of the feature areas to the shared `Gallery` as a prop. `AREAS` is built
 * once at module load, so every render passes the same array, in the order written here; another
 * area needs an import and an entry.
 */
import { addaPieces } from '@/buzz/adda/addaPieces';
import { buzzPieces } from '@/buzz/cards/buzzPieces';
import { cardPieces } from '@/buzz/share/cardPieces';
import { bubblePieces } from '@/chat/kit/bubblePieces';
import { chatActionPieces } from '@/chat/kit/chatActionPieces';
import { shopPieces } from '@/shop/shopPieces';
import { Gallery } from '@/ui/gallery/Gallery';
import type { GallerySection } from '@/ui/gallery/piece';

/** The pieces of the areas, which stand above the kit. */
const AREAS: readonly GallerySection[] = [
  { title: 'Buzz', pieces: buzzPieces },
  { title: 'Shared Buzz cards', pieces: cardPieces },
  { title: 'Adda', pieces: addaPieces },
  { title: 'Chat bubbles', pieces: bubblePieces },
  { title: 'Chat: what is done with messages', pieces: chatActionPieces },
  { title: 'Shop', pieces: shopPieces },
];

export const DevGallery = () => <Gallery areas={AREAS} />;
