import { navigationRef } from 'expo-router/build/global-state/navigationRef';

interface Stack {
  key: string;
  routes: readonly { key: string; name: string; params?: object; state?: Stack }[];
}

/** The pages that lie on each other, the one on the screen last. */
export function topStack(): Stack | undefined {
  let stack = navigationRef.current?.getRootState() as Stack | undefined;
  while (stack?.routes.at(-1)?.state) stack = stack.routes.at(-1)!.state;
  return stack;
}
