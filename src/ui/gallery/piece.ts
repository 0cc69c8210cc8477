import type { ComponentType } from 'react';

/** One piece of the kit, shown in all its states. */
export interface Piece {
  name: string;
  Demo: ComponentType;
}
export interface GallerySection {
  title: string;
  pieces: readonly Piece[];
}
