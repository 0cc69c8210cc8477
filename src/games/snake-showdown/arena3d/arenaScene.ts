/*
 * Fetches the 3D arena by dynamic import behind a switch; the type-only import doesn't pull its
 * code in.
 */
import { makeSceneLoader } from '../../stage3d/sceneLoader';
import { makeSessionMemory } from '../../stage3d/sceneMemory';
import { SNAKE_3D_ENABLED } from '../snakePrefs';
import type { Arena3D } from './Arena3D';

export const sceneLoader = makeSceneLoader<Parameters<typeof Arena3D>[0]>(SNAKE_3D_ENABLED, async () => (await import('./Arena3D')).Arena3D);
export const memory = makeSessionMemory();
