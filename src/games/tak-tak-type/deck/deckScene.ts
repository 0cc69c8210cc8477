/*
 * Loads Deck3D through a dynamic import; the import at the top is type-only and erased, so it does
 * not pull the scene in early.
 */
import { makeSceneLoader } from '../../stage3d/sceneLoader';
import { makeSessionMemory } from '../../stage3d/sceneMemory';
import type { Deck3D } from './Deck3D';

export const TAK_3D_ENABLED = true;

export const sceneLoader = makeSceneLoader<Parameters<typeof Deck3D>[0]>(TAK_3D_ENABLED, async () => (await import('./Deck3D')).Deck3D);
export const warmDeck3D = sceneLoader.warm;
export const memory = makeSessionMemory();
