/*
 * Describes the browser in the same shape as a phone, with empty values for what a page can't
 * learn.
 */
import { locale, timeZone } from './dateSettings';
import type { Device } from './device';

/**
 * Without a navigator, as when rendering outside a browser, every fact falls back to its empty
 * value.
 */
const facts: { userAgent?: string; deviceMemory?: number } = typeof navigator === 'undefined' ? {} : navigator;

export const device: Device = {
  os: 'web',
  osVersion: /(?:Firefox|Edg|Chrome|Version)\/[\d.]+/.exec(facts.userAgent ?? '')?.[0] ?? '',
  apiLevel: 0,
  manufacturer: '',
  model: '',
  memory: (facts.deviceMemory ?? 0) * 2 ** 30,
  isEmulator: false,
  locale,
  timeZone,
};
