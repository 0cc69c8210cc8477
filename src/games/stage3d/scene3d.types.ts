import type { QualityTier } from './quality';

export type DrawnTier = Exclude<QualityTier, 'off'>;

export interface SceneCallbacks {
  onFail: (reason: string) => void;
  /** `hopeless`: fewer details won't help. */
  onSlow: (hopeless?: boolean) => void;
  onReady: () => void;
}

/** What a stage gives its 3D scene; `feed` is plain data, written by the game and read on every frame. */
export interface Scene3DProps<Feed = unknown> extends SceneCallbacks {
  feed: Feed;
  W: number;
  H: number;
  tier: DrawnTier;
  active: boolean;
}
