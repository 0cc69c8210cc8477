/*
 * Reads the list of drawn pictures and clips once, and hands out functions that store a chosen
 * file for an owner and describe it with its new address. A file is read from disk only when it is
 * asked for, and again at each call.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Media, MediaKind } from '../media/media';

interface Picture {
  file: string;
  width: number;
  height: number;
  th: string;
}

/**
 * Has no `th` of its own; the one of its cover is used.
 */
interface Clip extends Omit<Picture, 'th'> {
  durationMs: number;
  cover: Picture;
}

const FOLDER = path.join(__dirname, 'media');

/** The drawn pictures and clips, made by `tools/town/make.ts`. */
export function readTownMedia(media: Media) {
  const list = JSON.parse(readFileSync(path.join(FOLDER, 'media.json'), 'utf8')) as {
    scenes: Record<string, Picture[]>;
    portraits: Picture[];
    clips: Record<string, Clip>;
  };
  const types: Record<string, string> = { '.webp': 'image/webp', '.mp4': 'video/mp4' };
  const keep = (owner: string, kind: MediaKind, file: string) =>
    media.keep(owner, kind, readFileSync(path.join(FOLDER, file)), types[path.extname(file)]!);

  return {
    portraits: list.portraits.length,
    // `n` isn't wrapped round, so it must stay below `portraits`.
    portrait: (owner: string, n: number) => keep(owner, 'avatar', list.portraits[n]!.file),

    picture(owner: string, scene: string, variant: number) {
      // Any variant from 0 up will do, as it wraps round: with three pictures in a scene, variant
      // 7 takes the second one.
      const { file, width, height, th } = list.scenes[scene]![variant % list.scenes[scene]!.length]!;
      return { type: 'image' as const, url: keep(owner, 'post', file), width, height, th };
    },

    clip(owner: string, name: string) {
      const { file, width, height, durationMs, cover } = list.clips[name]!;
      // The cover is stored as a file of its own, so a clip takes two calls of `keep`.
      return { type: 'video' as const, url: keep(owner, 'post', file), width, height, durationMs, thumb: keep(owner, 'post', cover.file), th: cover.th };
    },
  };
}
