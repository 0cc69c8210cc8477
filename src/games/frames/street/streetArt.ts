import { Skia, TileMode } from '@shopify/react-native-skia';
import { type ArtLease, collectImages, disposeImages, makeArtLease } from '../artLease';
import { type BakedImage, bake } from '../bake';
import type { Drawings } from '../drawings';
import { type Backdrop, bakeBackdrop } from './backdrop';
import skylineDrawings from './skylineDrawings.json';
import type { StreetLayout } from './streetLayout';

/** A strip that runs from one colour to another along its longer side. */
const fading = (w: number, h: number, colors: readonly string[]): BakedImage =>
  bake(w, h, 1, (canvas) => {
    const paint = Skia.Paint();
    const end = w > h ? Skia.Point(w, 0) : Skia.Point(0, h);
    paint.setShader(Skia.Shader.MakeLinearGradient(Skia.Point(0, 0), end, colors.map((color) => Skia.Color(color)), null, TileMode.Clamp)); // prettier-ignore
    canvas.drawRect(Skia.XYWHRect(0, 0, w, h), paint);
  });

/** Red from below after a crash, dark from the side at speed. */
export interface Edges {
  edge: BakedImage;
  vignette: BakedImage;
}

export interface StreetArt<Sprites> {
  /** `who`: the hero, where there are several. */
  getSprites: (laneW: number, density: number, who?: string) => Sprites & Edges;
  getSky: (layout: StreetLayout, density: number) => Backdrop;
  /** Call it once the newest pictures are on the screen: those of another size or hero go. */
  freeReplaced: () => void;
  lease: ArtLease;
}

/** The frame thread may still draw a few frames with what was replaced. */
const LAST_FRAMES_MS = 1000;

/** A street's pictures: painted once for a lane of one width, kept, and freed some time after everybody has left. */
export function makeStreetArt<Sprites extends object>(paint: (scale: number, who: string) => Sprites): StreetArt<Sprites> {
  let sprites: { key: string; set: Sprites & Edges } | null = null;
  let sky: { key: string; set: Backdrop } | null = null;
  /** Replaced, but perhaps still on the screen. */
  let old: unknown[] = [];

  return {
    getSprites(laneW, density, who = '') {
      const scale = Math.min(4.5, Math.max(1, (laneW / 100) * density * 1.05));
      const key = `${scale.toFixed(2)}|${who}`;
      if (sprites?.key === key) return sprites.set;
      const set = { ...paint(scale, who), edge: fading(4, 64, ['#FF4B4B00', '#FF4B4B']), vignette: fading(64, 4, ['#0E1A1FCC', '#0E1A1F00']) };
      old.push(sprites?.set);
      sprites = { key, set };
      return set;
    },
    getSky(layout, density) {
      const key = `${layout.W}|${layout.H}`;
      if (sky?.key === key) return sky.set;
      old.push(sky?.set);
      sky = { key, set: bakeBackdrop(layout, density, skylineDrawings as unknown as Drawings) };
      return sky.set;
    },
    freeReplaced() {
      const images = collectImages(old);
      old = [];
      if (images.length > 0) setTimeout(() => disposeImages(images), LAST_FRAMES_MS);
    },
    lease: makeArtLease(() => {
      const images = collectImages([sprites?.set, sky?.set, old]);
      sprites = null;
      sky = null;
      old = [];
      disposeImages(images);
    }),
  };
}
