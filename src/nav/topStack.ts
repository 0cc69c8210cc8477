import { navigationRef } from 'expo-router/build/global-state/navigationRef';

interface Stack {
  key: string;
  routes: readonly { key: string; name: string; params?: object; state?: Stack }[];
}

/** The pages that lie under the one on the screen, which comes last. */
export function topStack(): Stack | undefined {
  let stack = navigationRef.current?.getRootState() as Stack | undefined;
  while (stack?.routes.at(-1)?.state) stack = stack.routes.at(-1)!.state;
  return stack;
}
