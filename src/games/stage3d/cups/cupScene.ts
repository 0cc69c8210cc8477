/*
 * Loads the cup scene through a dynamic import; the type import above adds nothing at run time.
 */
import { makeSceneLoader } from '../sceneLoader';
import { makeSessionMemory } from '../sceneMemory';
import type { Cups3D } from './Cups3D';

export const CUP_3D_ENABLED = true;

export const sceneLoader = makeSceneLoader<Parameters<typeof Cups3D>[0]>(CUP_3D_ENABLED, async () => (await import('./Cups3D')).Cups3D);
export const memory = makeSessionMemory();
