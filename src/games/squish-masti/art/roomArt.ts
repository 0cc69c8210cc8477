import { Skia } from '@shopify/react-native-skia';
import { makeArtShelf } from '../../frames/artLease';
import { type BakedImage, bake } from '../../frames/bake';
import type { SquishLayout } from '../squishLayout';
import { bakeK } from './squishArt';

const SHELF_EVERY = 92;

/** The stall at night round the jar: shelves full of other jars, and the counter. It stands still. */
function bakeRoom({ W, H, jy, shelf }: SquishLayout): BakedImage {
  const path = (d: string) => Skia.Path.MakeFromSVGString(d)!;
  return bake(W, H, Math.min(1.5, bakeK()), (canvas) => {
    const paint = Skia.Paint();
    paint.setAntiAlias(true);
    const fill = (d: string, color: string) => {
      paint.setColor(Skia.Color(color));
      canvas.drawPath(path(d), paint);
    };
    for (let y = jy - 26; y > 40; y -= SHELF_EVERY) {
      for (let i = 0; i * 47 < W; i++) {
        const tall = 34 - (i % 3) * 5;
        fill(`M${4 + i * 47} ${y}v${-tall}q0 -5 6 -6h22q6 1 6 6v${tall}ZM${8 + i * 47} ${y - tall - 8}h26v5h-26Z`, '#6B327866');
      }
      fill(`M0 ${y}H${W}V${y + 7}H0Z`, '#6B3278B3');
    }
    fill(`M0 ${shelf - 1.5}H${W}V${H}H0Z`, '#0E1A1F');
    fill(`M0 ${shelf + 1.5}H${W}V${H}H0Z`, '#A5562F');
    fill(`M0 ${shelf + 26}H${W}V${H}H0Z`, '#7A3A1C');
    fill(`M0 ${shelf + 6}H${W}V${shelf + 8.4}H0Z`, '#D98A52');
  });
}

export const roomShelf = makeArtShelf<BakedImage>();

/** Painted once for a screen of this size, however many runs there are. */
export const getRoomArt = (layout: SquishLayout): BakedImage => roomShelf.get(Object.values(layout).join(), () => bakeRoom(layout));
