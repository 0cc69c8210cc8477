import * as Facts from 'expo-device';
import { locale, timeZone } from './dateSettings';

export type Device = {
  os: 'android' | 'web';
  /** Empty where it isn't known. */
  osVersion: string;
  /** Android's API level, 0 elsewhere. */
  apiLevel: number;
  manufacturer: string;
  model: string;
  /** In bytes, 0 where it isn't known. */
  memory: number;
  isEmulator: boolean;
  /** Read each time, since the user can change them while the app runs. */
  locale(): string;
  timeZone(): string;
};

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
