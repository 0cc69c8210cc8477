import { type Dispatch, type SetStateAction, useEffect, useState } from 'react';
import { isRecord } from './records/readers';
import { onSignOutReset } from './session/signOutResets';
import { readJson, removeStored, writeJson } from './storedJson';

const KEY = 'qz.unsent.words';
const KEPT = 50;
const WRITE_DELAY_MS = 300;

/** By place; the one changed last stands last. */
let drafts: Map<string, string> | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;

onSignOutReset(() => {
  clearTimeout(timer);
  drafts = null;
});

function all(): Map<string, string> {
  const stored = drafts ? null : readJson(KEY);
  drafts ??= new Map(Object.entries(isRecord(stored) ? stored : {}).filter((entry): entry is [string, string] => typeof entry[1] === 'string'));
  return drafts;
}

function write(): void {
  const kept = [...all()].slice(-KEPT);
  if (kept.length > 0) writeJson(KEY, Object.fromEntries(kept));
  else removeStored(KEY);
}

function keep(place: string, text: string): void {
  if ((all().get(place) ?? '') === text) return;
  all().delete(place);
  if (text) all().set(place, text);
  clearTimeout(timer);
  timer = setTimeout(write, WRITE_DELAY_MS);
}

/** The words of a field that belongs to one chat or post. They wait there until they are sent or deleted. */
export function useDraft(place: string): [string, Dispatch<SetStateAction<string>>] {
  const [text, setText] = useState(() => all().get(place) ?? '');
  useEffect(() => keep(place, text), [place, text]);
  return [text, setText];
}
