import { shouldSuggestComfort } from '@/home/comfortOffer';
import { storage } from '@/platform/storage';
import { sheet } from '@/ui/sheetQueue';
import { useThemePref } from '@/ui/themePref';

const ASKED_KEY = 'pref.comfortAsked';

function alreadyAsked(): boolean {
  try {
    return storage.getItem(ASKED_KEY) === '1';
  } catch {
    return true;
  }
}

function rememberAsked(): void {
  try {
    storage.setItem(ASKED_KEY, '1');
  } catch {
    // Then it is asked once more, some other day.
  }
}

/** Offers the comfortable layout, once, to those who are likely to want it. */
export async function maybeSuggestComfort(birth: string | null, fontScale: number): Promise<void> {
  const { comfort, setComfort } = useThemePref.getState();
  const offered = shouldSuggestComfort({ comfortOn: comfort, alreadyAsked: alreadyAsked(), fontScale, birth, now: Date.now() });
  if (!offered) return;
  rememberAsked();
  const yes = await sheet.confirm({
    title: 'Try the comfortable layout?',
    message: 'Slightly larger text and buttons, with calmer motion. You can change it any time in Settings > Appearance.',
    confirmLabel: 'Turn it on',
    cancelLabel: 'No thanks',
  });
  if (yes) setComfort(true);
}
