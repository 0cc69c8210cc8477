import { type ComponentType, lazy, type ReactElement } from 'react';

/** A row in the table of games that share an address: it loads when it is opened. */
export function gameScreen(id: string, load: () => Promise<ComponentType>): [id: string, screen: ReactElement] {
  const Screen = lazy(async () => ({ default: await load() }));
  return [id, <Screen key={id} />];
}
