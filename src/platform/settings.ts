/*
 * Builds the settings once, on import, with no server chosen; importers share that one object.
 */
import { buildSettings } from './buildSettings';

export const settings = buildSettings();
