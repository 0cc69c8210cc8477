import { openUrl } from '@/platform/browser';
import { settings } from '@/platform/settings';
import { sheet } from '@/ui/layers/sheet';

/** A winner claims by mail: their papers are looked at by people. */
export async function claimPrize(prize: string): Promise<void> {
  const { supportEmail } = settings;
  const writes = await sheet.confirm({
    title: 'Claim your prize',
    message: `Write to ${supportEmail} from the address of your account. We check your ID and PAN, then we ship it.`,
    confirmLabel: 'Write now',
  });
  if (writes) void openUrl(`mailto:${supportEmail}?subject=${encodeURIComponent(`I won: ${prize}`)}`);
}
