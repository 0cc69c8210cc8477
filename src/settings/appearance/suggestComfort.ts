/*
 * Gathers the setting, the memory of an earlier question, the text scale, the birth date and the
 * time, lets shouldSuggestComfort decide, and asks in a sheet if it agrees.
 */
import { isRemembered, remember } from '@/core/remembered';
import { shouldSuggestComfort } from '@/home/comfortOffer';
import { sheet } from '@/ui/layers/sheetQueue';
import { useThemePref } from '@/ui/theme/themePref';

const ASKED_KEY = 'pref.comfortAsked';

/** Offers the comfortable layout, once, to those who are likely to want it. */
export async function maybeSuggestComfort(birth: string | null, fontScale: number): Promise<void> {
  const { comfort, setComfort } = useThemePref.getState();
  const offered = shouldSuggestComfort({ comfortOn: comfort, alreadyAsked: isRemembered(ASKED_KEY, true), fontScale, birth, now: Date.now() });
  if (!offered) return;
  // Stored before the answer comes, so neither a no nor a call made while the sheet is open leads
  // to a second question.
  remember(ASKED_KEY);
  const yes = await sheet.confirm({
    title: 'Try the comfortable layout?',
    message: 'Slightly larger text and buttons, with calmer motion. You can change it any time in Settings > Appearance.',
    confirmLabel: 'Turn it on',
    cancelLabel: 'No thanks',
  });
  if (yes) setComfort(true);
}
