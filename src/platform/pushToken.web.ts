/*
 * Gives null on each call, so callers treat a browser like a build without notifications.
 */
import type { Push } from './pushToken';

export const loadPush = async (): Promise<Push | null> => null;
