import { isRecord, type Raw } from '@/core/records/readers';
import { readJson, removeStored, writeJson } from '@/core/storedJson';

/** Who shared the page by which somebody came to the app. It waits on the phone until that person has signed in. */
export interface ShareRef {
  ref: string;
  src: string;
  /** The page's slug. */
  entity: string | null;
}

const KEY = 'referral.pendingShare';
const REF = /^[a-z0-9_.]{3,30}$/i;
const SOURCE = /^[a-z_]{3,24}$/;
const SLUG = /^[a-z0-9-]{1,60}$/;

function fitting(value: unknown, pattern: RegExp): string | null {
  const text: unknown = Array.isArray(value) ? value[0] : value;
  return typeof text === 'string' && pattern.test(text) ? text : null;
}

/** The username that a link may carry for who shared it. */
export const safeRef = (value: unknown): string | null => fitting(value, REF)?.toLowerCase() ?? null;

/** What a link's parameters say of who shared it. */
export function shareRefFromParams(params: Raw, entity?: unknown): ShareRef | null {
  const ref = safeRef(params.ref);
  return ref === null ? null : { ref, src: fitting(params.src, SOURCE) ?? 'link', entity: fitting(entity, SLUG) };
}

export function pendingShareRef(): ShareRef | null {
  const stored = readJson(KEY);
  return isRecord(stored) ? shareRefFromParams(stored, stored.entity) : null;
}

/** The first one waits; later ones don't take its place. */
export function savePendingShareRef(params: Raw, entity?: string | null): ShareRef | null {
  const found = shareRefFromParams(params, entity);
  if (found && !pendingShareRef()) writeJson(KEY, found);
  return found;
}

export const dropShareRef = (): void => removeStored(KEY);
