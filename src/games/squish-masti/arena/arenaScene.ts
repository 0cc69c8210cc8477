/*
 * Shared handles for the 3D arena: its loader, its session memory and the stored lights switch.
 */
import { flag, persistedStore } from '@/core/persistedStore';
import { makeSceneLoader } from '../../stage3d/sceneLoader';
import { makeSessionMemory } from '../../stage3d/sceneMemory';
import type { Arena3D } from './Arena3D';

export const SQUISH_3D_ENABLED = true;

/**
 * The import runs only when the loader calls this function; the type import above loads nothing.
 */
export const sceneLoader = makeSceneLoader<Parameters<typeof Arena3D>[0]>(SQUISH_3D_ENABLED, async () => (await import('./Arena3D')).Arena3D);
export const memory = makeSessionMemory();

/** Whether the player wants the lights behind the jar. */
export const useSquishLights = persistedStore<{ on: boolean }>({ on: flag('sq.view3d', true) });
