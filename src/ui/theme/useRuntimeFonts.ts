import { useFonts } from 'expo-font';
import { RUNTIME_FONTS } from './fonts';

/** True once the app's fonts are there, or known not to come. */
export function useRuntimeFonts(): boolean {
  const [loaded, error] = useFonts(RUNTIME_FONTS);
  return loaded || error !== null;
}
