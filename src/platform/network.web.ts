/*
 * Judges the kind of network from what the browser tells, and judges anew whenever it reports
 * going online, going offline or a changed connection.
 */
import type { NetworkKind } from './network';

type Connection = EventTarget & { type?: string; saveData?: boolean };
const connection = (): Connection | undefined => (navigator as { connection?: Connection }).connection;
const isPhone = () => /Android|Mobile/.test(navigator.userAgent);

function kind(): NetworkKind {
  if (!navigator.onLine) return 'none';
  const { type, saveData } = connection() ?? {};
  if (type === 'wifi' || type === 'ethernet') return 'wifi';
  // Data saving decides only when the type is neither Wi-Fi nor cable: no type with `saveData`
  // true gives 'cellular', even on a computer.
  if (type === 'cellular' || saveData) return 'cellular';
  // A computer's browser doesn't say, but a computer is hardly ever on mobile data.
  return isPhone() ? 'unknown' : 'wifi';
}

export const networkKind = async (): Promise<NetworkKind> => kind();

export function onNetworkKind(listener: (kind: NetworkKind) => void): () => void {
  if (typeof window === 'undefined') return () => {};
  const stop = new AbortController();
  const changed = () => listener(kind());
  // The controller itself serves as the options, since it carries a `signal`; one abort removes
  // every listener added here.
  window.addEventListener('online', changed, stop);
  window.addEventListener('offline', changed, stop);
  connection()?.addEventListener('change', changed, stop);
  return () => stop.abort();
}
