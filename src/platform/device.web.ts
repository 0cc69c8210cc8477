import { locale, timeZone } from './dateSettings';
import type { Device } from './device';

const browser = typeof navigator === 'undefined' ? '' : (/(?:Firefox|Edg|Chrome|Version)\/[\d.]+/.exec(navigator.userAgent)?.[0] ?? '');
const gigabytes = typeof navigator === 'undefined' ? 0 : ((navigator as { deviceMemory?: number }).deviceMemory ?? 0);

export const device: Device = {
  os: 'web',
  osVersion: browser,
  apiLevel: 0,
  manufacturer: '',
  model: '',
  memory: gigabytes * 2 ** 30,
  isEmulator: false,
  locale,
  timeZone,
};
