import { useRef, useState } from 'react';
import { failureText } from '@/core/failureText';
import { Api } from '@/core/rest/Api';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { type CheckoutOutcome, runCheckout } from '../checkout';

function tell(outcome: CheckoutOutcome): void {
  switch (outcome.kind) {
    case 'paid':
      haptic.party();
      celebrate({ emojis: ['🎟️', '🔥', '🎉'] });
      return toast.ok(outcome.tickets > 0 ? `Paid! +${outcome.tickets} draw tickets` : 'Paid!', '🎟️');
    case 'pending':
      return toast.info('Payment received. Tickets will appear shortly', '⏳');
    case 'failed':
      haptic.error();
      return toast.err('Payment failed. You were not charged');
    case 'closed':
      return toast.info('Checkout closed', '🛒');
  }
}

/** Buys one of something that needs no choice and no address. */
export function useQuickBuy(productId: string, onBought?: () => void) {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const buy = async () => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      const outcome = await runCheckout((await Api.order(productId)).orderId);
      tell(outcome);
      if (outcome.kind === 'paid' || outcome.kind === 'pending') onBought?.();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Checkout failed'));
    }
    running.current = false;
    setBusy(false);
  };
  return { busy, buy };
}
