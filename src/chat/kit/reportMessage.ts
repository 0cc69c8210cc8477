/*
 * Opens a sheet of actions for a message and, when Report is chosen, sends the report and shows
 * the outcome as a toast.
 */
import { Api } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import type { SheetOption } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';

async function report(id: string): Promise<void> {
  // A failed request ends here as a toast, so the sheet, which gets this promise from `onPress`,
  // sees no rejection from it.
  try {
    await Api.reportMessage(id);
    toast.ok('Reported. Our mods will take a look.', '🛡️');
  } catch (failure) {
    toast.err(failureText(failure, 'Could not report'));
  }
}

/** For what others send; `more` opens what else can be done with the message. */
export function offerReport(id: string, more?: () => void): void {
  haptic.thud();
  // Without `more` the sheet offers Report alone; with it, the other actions come first.
  const others: SheetOption[] = more ? [{ label: 'React, reply and more', icon: 'heart', onPress: more }] : [];
  sheet.actions({
    title: 'This message',
    options: [...others, { label: 'Report', icon: 'shield', destructive: true, onPress: () => report(id) }],
  });
}
