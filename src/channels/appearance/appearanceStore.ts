/*
 * Fetches the looks document and keeps two readings of it in a store: the strict config and the
 * looser sections. refreshAppearance decides whether to ask, load fetches and stores, and a
 * failure leaves the last looks in place.
 */
import { create } from 'zustand';
import { deepEqualJson } from '@/core/cache/equality';
import { objectOf } from '@/core/records/readers';
import { API_URL } from '@/core/rest/request';
import { fetchWithTimeout } from '@/core/rest/timeouts';
import { type AppearanceConfig, emptyAppearance, normalizeAppearance } from './appearanceConfig';
import { parseSections, type SectionLooks } from './sectionLooks';

const REFRESH_EVERY_MS = 60_000;
const TIMEOUT_MS = 8000;

interface Appearance {
  config: AppearanceConfig;
  sections: SectionLooks;
}

/** What the server last said; empty until it has answered. */
export const useAppearanceStore = create<Appearance>()(() => ({ config: emptyAppearance(), sections: {} }));

/**
 * Minus infinity makes the first call always due.
 */
let startedAt = -Infinity;
let underWay: Promise<void> | null = null;

async function readDocument(url: string, init: RequestInit) {
  // The body is read within the function given to fetchWithTimeout, as part of the timed work.
  const answer = await fetch(url, init);
  return { ok: answer.ok, body: answer.ok ? ((await answer.json()) as unknown) : null };
}

async function load(): Promise<void> {
  try {
    const { ok, body } = await fetchWithTimeout(readDocument, `${API_URL}/appearance`, {}, TIMEOUT_MS);
    if (!ok) return;
    const next = { config: normalizeAppearance(body), sections: parseSections(objectOf(body).sections) };
    // An unchanged answer keeps the old objects, so subscribers don't render again.
    if (!deepEqualJson(next, useAppearanceStore.getState())) useAppearanceStore.setState(next, true);
  } catch {
    // Every screen has looks of its own.
  }
}

/** Asks at most once a minute, unless forced. */
export function refreshAppearance(force = false): Promise<void> {
  // This comes before force, so a forced call also joins a running request.
  if (underWay) return underWay;
  const now = Date.now();
  if (!force && now - startedAt < REFRESH_EVERY_MS) return Promise.resolve();
  // Set at the start, so a failed request also uses up the minute.
  startedAt = now;
  underWay = load().finally(() => {
    underWay = null;
  });
  return underWay;
}

export const appearanceImageUrl = (imageId?: string | null): string | undefined =>
  imageId ? `${API_URL}/assets/appearance/${encodeURIComponent(imageId)}` : undefined;
