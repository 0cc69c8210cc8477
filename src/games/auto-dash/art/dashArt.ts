import { Skia, TileMode } from '@shopify/react-native-skia';
import { collectImages, disposeImages, makeArtLease } from '../../frames/artLease';
import { type BakedImage, bake } from '../../frames/bake';
import { type Backdrop, bakeBackdrop } from '../../frames/street/backdrop';
import type { Drawings } from '../../frames/drawings';
import { effects } from '../../frames/street/effects';
import { type Roadside, makeRoadside } from '../../frames/street/roadside';
import skylineDrawings from '../../frames/street/skylineDrawings.json';
import { type SpriteSheet, bakeSheet } from '../../frames/street/spriteSheet';
import streetDrawings from '../../frames/street/streetDrawings.json';
import type { StreetLayout } from '../../frames/street/streetLayout';
import dashDrawings from './dashDrawings.json';

export interface DashSprites {
  sheet: SpriteSheet;
  roadside: Roadside;
  /** By kind; a lorry has two looks. */
  hazard: readonly (readonly [number, number])[];
  pickup: readonly number[];
  /** Red from below after a crash, dark from the side at speed. */
  edge: BakedImage;
  vignette: BakedImage;
}

const KERBS = [['stall', 2.6], ['pole', 2.1], ['tree', 2.35], ['tree', 2.3], ['chairs', 2.5], ['board', 2.8], ['scooter', 2.3], ['tree', 2.4]] as const; // prettier-ignore

const fading = (w: number, h: number, colors: readonly string[]) =>
  bake(w, h, 1, (canvas) => {
    const paint = Skia.Paint();
    const end = w > h ? Skia.Point(w, 0) : Skia.Point(0, h);
    paint.setShader(Skia.Shader.MakeLinearGradient(Skia.Point(0, 0), end, colors.map((color) => Skia.Color(color)), null, TileMode.Clamp)); // prettier-ignore
    canvas.drawRect(Skia.XYWHRect(0, 0, w, h), paint);
  });

let sprites: { key: string; set: DashSprites } | null = null;
let sky: { key: string; set: Backdrop } | null = null;

/** Painted once for a lane of this width, then kept. */
export function getSprites(laneW: number, density: number): DashSprites {
  const scale = Math.min(4.5, Math.max(1, (laneW / 100) * density * 1.05));
  const key = scale.toFixed(2);
  if (sprites?.key === key) return sprites.set;
  const sets = [dashDrawings, streetDrawings, effects] as unknown as Drawings[];
  const sheet = bakeSheet(sets, scale, ['lamp']);
  const { ids } = sheet;
  const both = (id: string): [number, number] => [ids[id]!, ids[id]!];
  const set: DashSprites = {
    sheet,
    roadside: makeRoadside(sheet, KERBS),
    hazard: [both('pothole'), both('barrier'), [ids.truck!, ids.queen!], both('cow')],
    pickup: [ids.coin!, ids.chai!, ids.magnet!],
    edge: fading(4, 64, ['#FF4B4B00', '#FF4B4B']),
    vignette: fading(64, 4, ['#0E1A1FCC', '#0E1A1F00']),
  };
  sprites = { key, set };
  return set;
}

export function getSky(layout: StreetLayout, density: number): Backdrop {
  const key = `${layout.W}|${layout.H}`;
  if (sky?.key === key) return sky.set;
  sky = { key, set: bakeBackdrop(layout, density, skylineDrawings as unknown as Drawings) };
  return sky.set;
}

function releaseArt(): void {
  const images = collectImages([sprites?.set.sheet, sky?.set]);
  sprites = null;
  sky = null;
  disposeImages(images);
}

export const artLease = makeArtLease(releaseArt);
