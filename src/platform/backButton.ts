import { BackHandler } from 'react-native';

/** The newest listener is asked first; the first that answers true has handled the press. */
export function onBackButton(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

export const exitApp = (): void => BackHandler.exitApp();
