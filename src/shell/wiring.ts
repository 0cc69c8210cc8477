import { lazy, type ComponentType } from 'react';

/**
 * What is plugged into what: areas arrive here. Lower floors offer places to register,
 * and this file fills them, in the order that counts.
 */

/** Screens that answer the back key themselves. */
export const OWN_BACK_ROUTES: readonly string[] = [];

interface HostEntry {
  name: string;
  Host: ComponentType;
  /** A hook that tells whether the host is needed before the first frames have settled. */
  useWake?: () => boolean;
}

const never = () => false;

/** Layers that exist once for the whole app, drawn in this order above every screen. */
export const GLOBAL_HOSTS: readonly Required<HostEntry>[] = (
  [] satisfies HostEntry[]
).map((host: HostEntry) => ({ useWake: never, ...host }));

export const lazyHost = (load: () => Promise<ComponentType>): ComponentType =>
  lazy(async () => ({ default: await load() }));
