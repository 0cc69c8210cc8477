import { create } from 'zustand';
import { deepEqualJson } from '@/core/cache/equality';
import { PushApi } from '@/core/push/push';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { createWishes } from '@/core/wishes';
import { toast } from '@/ui/layers/toastStore';
import { cleanPushPrefs, DEFAULT_PUSH_PREFS, type PushPrefs } from '../push/pushPrefs';

interface ShownPrefs {
  prefs: PushPrefs;
  /** False while these are the defaults, or what an earlier visit found. */
  fresh: boolean;
  /** What was shown as the screen opened. */
  opened: PushPrefs;
  /** What went wrong. */
  note: string | null;
}

const START: ShownPrefs = { prefs: DEFAULT_PUSH_PREFS, fresh: false, opened: DEFAULT_PUSH_PREFS, note: null };
const LOAD_FAILED = 'Could not load your notification settings. Changes still save.';
const SAVE_FAILED = 'Could not save. Check your connection and try again.';
const MINE = 'mine';

export const usePushPrefs = create(() => START);

/** The switch may be far from the note. */
function saveFailed(): void {
  usePushPrefs.setState({ note: SAVE_FAILED });
  toast.err(SAVE_FAILED);
}

/** The server takes the preferences as a whole, so there is one wish for all of them. */
const wishes = createWishes<PushPrefs>({
  send: async (_, wanted) => cleanPushPrefs((await PushApi.savePrefs(wanted)).prefs),
  show: (_, prefs) => usePushPrefs.setState({ prefs }),
  failed: saveFailed,
  same: deepEqualJson,
});

let reading: Promise<boolean> | null = null;

onSignOutReset(() => {
  reading = null;
  wishes.reset();
  usePushPrefs.setState(START);
});

async function read(): Promise<boolean> {
  const stillSigned = sameSession();
  const found = await PushApi.prefs().then(({ prefs }) => cleanPushPrefs(prefs), () => null);
  if (!stillSigned()) return false;
  reading = null;
  if (!found) return false;
  wishes.confirm(MINE, found);
  usePushPrefs.setState({ prefs: wishes.pending(MINE) ?? found, fresh: true });
  return true;
}

/** Another device may have changed them since the last visit. */
export async function openPushPrefs(): Promise<void> {
  const stillSigned = sameSession();
  usePushPrefs.setState(({ prefs }) => ({ fresh: false, opened: prefs, note: null }));
  if (!(await (reading ??= read())) && stillSigned()) usePushPrefs.setState({ note: LOAD_FAILED });
}

/** Shows the change at once. It is made to what the server holds, never to a guess: without that it turns back. */
export async function changePushPrefs(change: Partial<Omit<PushPrefs, 'cats'>> & { cats?: Partial<PushPrefs['cats']> }): Promise<void> {
  const stillSigned = sameSession();
  const changed = (prefs: PushPrefs): PushPrefs => ({ ...prefs, ...change, cats: { ...prefs.cats, ...change.cats } });
  if (!usePushPrefs.getState().fresh) {
    usePushPrefs.setState(({ prefs }) => ({ prefs: changed(prefs) }));
    const known = await (reading ??= read());
    if (!stillSigned()) return;
    if (!known) {
      usePushPrefs.setState(({ opened }) => ({ prefs: opened }));
      return saveFailed();
    }
  }
  const { prefs } = usePushPrefs.getState();
  wishes.wish(MINE, prefs, changed(prefs));
}
