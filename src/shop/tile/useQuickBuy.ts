/*
 * Buys one piece of a product straight from a list and reports the result by toast, haptics and
 * confetti. The ids being paid for live in one store outside the components, so a lock outlasts a
 * reused tile and holds for its twins. A purchase adds its id, waits for the checkout, tells the
 * outcome and takes the id out again.
 */
import { create } from 'zustand';
import { failureText } from '@/core/failureText';
import { Api } from '@/core/rest/Api';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { buyProduct, type CheckoutOutcome } from '../checkout';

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

/** What is being paid for now: lists reuse their tiles, and one product may have several. */
const useBuying = create<{ products: readonly string[] }>(() => ({ products: [] }));

/** Buys one of something that needs no choice and no address. */
export function useQuickBuy(productId: string, onBought?: () => void) {
  const busy = useBuying(({ products }) => products.includes(productId));
  const buy = async () => {
    // Asks the store and not busy, which is as old as the last render: two quick taps could both
    // still see false there.
    if (useBuying.getState().products.includes(productId)) return;
    useBuying.setState(({ products }) => ({ products: [...products, productId] }));
    try {
      const { outcome } = await buyProduct(productId, async () => ({ ...(await Api.order(productId)), qty: 1, size: null, color: null }));
      tell(outcome);
      // A pending payment has been received too, so it counts as bought.
      if (outcome.kind === 'paid' || outcome.kind === 'pending') onBought?.();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Checkout failed'));
    }
    // Reached after success and failure alike, since the catch ends normally. Filtering the
    // current list keeps ids that other tiles added meanwhile.
    useBuying.setState(({ products }) => ({ products: products.filter((id) => id !== productId) }));
  };
  return { busy, buy };
}
