import { requireOptionalNativeModule } from 'expo';

/** One of the app's own native modules, or null in a build without it. */
export const nativeModule = <Module extends object>(name: string): Partial<Module> | null =>
  requireOptionalNativeModule<Partial<Module>>(name);
