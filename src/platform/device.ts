import * as Facts from 'expo-device';
import { locale, timeZone } from './dateSettings';
import type { Device } from './device.types';

export const device: Device = {
  os: 'android',
  osVersion: Facts.osVersion ?? '',
  apiLevel: Facts.platformApiLevel ?? 0,
  manufacturer: Facts.manufacturer ?? '',
  model: Facts.modelName ?? '',
  memory: Facts.totalMemory ?? 0,
  isEmulator: !Facts.isDevice,
  locale,
  timeZone,
};
