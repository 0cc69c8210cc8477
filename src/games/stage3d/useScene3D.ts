import { type ComponentType, useState } from 'react';
import { useActive } from '@/ui/activity';
import { useAppActive } from '@/ui/screenHooks';
import { type QualityTier, chooseTier, worse } from './quality';
import type { SceneCallbacks } from './scene3d.types';
import type { SceneLoader } from './sceneLoader';
import type { SessionMemory } from './sceneMemory';

/** A slow scene stays beneath until the flat picture has been drawn over it. */
const COVER_MS = 120;

interface SceneWishes<Props extends SceneCallbacks> {
  /** The game's own switch, the one its loader was made with. */
  enabled: boolean;
  /** Whether the player wants 3D here. */
  userOn: boolean;
  calm: boolean;
  loader: SceneLoader<Props>;
  memory: SessionMemory;
}

export interface Scene3DHandle<Props> extends SceneCallbacks {
  Scene: ComponentType<Props> | null;
  tier: QualityTier;
  /** Mount the scene. */
  use3d: boolean;
  /** The scene has drawn: the flat picture may go. */
  overlay: boolean;
  /** Frames may run. */
  active: boolean;
}

/** Decides between a stage's 3D scene and its flat picture. */
export function useScene3D<Props extends SceneCallbacks>(wishes: SceneWishes<Props>): Scene3DHandle<Props> {
  const { enabled, userOn, calm, loader, memory } = wishes;
  const [floor, setFloor] = useState(memory.floor);
  const [shown, setShown] = useState<QualityTier>('off');
  const screenActive = useActive();
  const appActive = useAppActive();

  const tier = worse(chooseTier({ enabled, userOn, calm, failed: false, native: true }), floor);
  const Scene = tier === 'off' ? null : loader.load();

  return {
    Scene,
    tier,
    use3d: Scene !== null,
    // Another tier is another canvas, which is blank until it has drawn.
    overlay: Scene !== null && shown === tier,
    active: screenActive && appActive,
    onFail() {
      memory.noteFailure();
      setFloor('off');
    },
    onSlow(hopeless = false) {
      // Below "mid" there is only the flat picture.
      memory.noteSlow(hopeless ? 'mid' : tier);
      setShown('off');
      setTimeout(() => setFloor(memory.floor()), COVER_MS);
    },
    onReady: () => setShown(tier),
  };
}
