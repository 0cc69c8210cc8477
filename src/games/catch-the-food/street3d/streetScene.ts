import { loadCanvas } from '@/platform/loadCanvas';
import { makeSceneLoader } from '@/games/stage3d/sceneLoader';
import { makeSessionMemory } from '@/games/stage3d/sceneMemory';
import type { Street3DProps } from './Street3D';

export const CATCH_3D_ENABLED = true;
/** The player's own choice: "0" is the flat street. */
export const VIEW3D_KEY = 'qz.ctf.view3d';

export const sceneLoader = makeSceneLoader<Street3DProps>(CATCH_3D_ENABLED, async () => {
  await loadCanvas(); // Paints the signs.
  const [{ Street3D }, { streetModels }] = await Promise.all([import('./Street3D'), import('./streetModels')]);
  await streetModels();
  return Street3D;
});
export const memory = makeSessionMemory();
/** Builds the street behind the intro, where nobody waits for it. */
export const warmStreet3D = sceneLoader.warm;
