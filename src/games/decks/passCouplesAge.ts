import { confirmCouplesAge, couplesAgeOk, isMinor } from '@/core/people/ageGate';
import { type ConfirmData, sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';

/** Whether a couples deck may be made or played: a birth date below 18 rules it out, anyone else is asked once. */
export async function passCouplesAge(question: ConfirmData): Promise<boolean> {
  if (isMinor()) {
    toast.info('Couples games are 18+ only.', '🔒');
    return false;
  }
  if (couplesAgeOk()) return true;
  const sure = await sheet.confirm(question);
  if (sure) confirmCouplesAge();
  return sure;
}
