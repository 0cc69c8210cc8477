import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';
import { RUNTIME_FONTS } from './fonts';

/** On their way before anything is drawn; a font that doesn't come holds up nobody. */
const settled = loadAsync(RUNTIME_FONTS).catch((error: unknown) => console.warn('[fonts] some are missing', error));

/** True once the app's fonts are there, or known not to come. */
export function useRuntimeFonts(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => void settled.then(() => setReady(true)), []);
  return ready;
}
