import { Linking } from 'react-native';

/** The link that started the app, if one did. */
export const firstLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

/** Every link that is opened while the app runs. Returns the release of the listener. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** The address at which others can hand one of the app's own links to this build. */
export const outsideAddress = (link: string): string => link;
