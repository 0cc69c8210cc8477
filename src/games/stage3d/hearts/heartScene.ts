/*
 * Hands a loader the dynamic import of the 3D component, imported statically only as a type, and
 * creates this scene's session memory.
 */
import type { Hearts3D } from './Hearts3D';
import { makeSceneLoader } from '../sceneLoader';
import { makeSessionMemory } from '../sceneMemory';

export const HEART_3D_ENABLED = true;

export const sceneLoader = makeSceneLoader<Parameters<typeof Hearts3D>[0]>(
  HEART_3D_ENABLED,
  async () => (await import('./Hearts3D')).Hearts3D,
);
export const memory = makeSessionMemory();
