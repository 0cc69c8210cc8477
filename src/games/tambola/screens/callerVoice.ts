import { flag, persistedStore } from '@/core/persistedStore';

/** Whether the caller is heard on this phone. */
export const useCallerVoice = persistedStore<{ voice: boolean }>({ voice: flag('qz.tambolaVoice', true) });
