/*
 * Shows only the first two parts of the version: 2.7.1 reads as "Version 2.7 · made in India".
 */
import { settings } from '@/platform/settings';

const [major, minor] = settings.version.split('.');

export const VERSION_LINE = `Version ${major}.${minor} · made in India`;
