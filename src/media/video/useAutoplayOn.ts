/*
 * Reads whether autoplay is enabled and rerenders when that store notifies.
 */
import { useSyncExternalStore } from 'react';
import { autoplay, autoplayEnabled } from './autoplay';

export const useAutoplayOn = (): boolean => useSyncExternalStore(autoplay.subscribe, autoplayEnabled, autoplayEnabled);
