/*
 * Takes a purchase from the buy button through payment to the success step. buyNow checks the
 * choice and then either opens the shipping step or pays at once; pay runs order through alone,
 * and order turns the outcome of the checkout into messages and state. A refused purchase and a
 * placed one both refresh the product, while a closed checkout changes neither the step nor the
 * product.
 */
import { useState } from 'react';
import { failureText } from '@/core/failureText';
import type { ShopProduct } from '@/core/records/shopProduct';
import { Api } from '@/core/rest/Api';
import { serverNow } from '@/core/serverClock';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toast';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { buyProduct } from '../checkout';
import { entriesFor, phaseOf } from '../drops/productDropRules';
import type { OrderResult } from './Success';
import type { Choice } from './useChoice';

const fail = (text: string) => {
  haptic.error();
  sfx.play('wrong');
  toast.err(text);
};

/**
 * For a choice still to be made: a hint with its own sound, not an error message.
 */
const ask = (text: string, emoji: string) => {
  haptic.error();
  sfx.play('buzz');
  toast.info(text, emoji);
};

/** From the buy button to the order placed. A closed or failed checkout leaves the user where they were. */
export function usePurchase(p: ShopProduct, { color, size, quantity, needColor, needSize, soldOut }: Choice, onRefresh: () => unknown) {
  const [step, setStep] = useState<'browsing' | 'shipping' | 'done'>('browsing');
  const [result, setResult] = useState<OrderResult | null>(null);
  const [drop, setDrop] = useState<ShopProduct['drop']>(null);
  const { busy, alone } = useAlone();

  /** The last one may have gone to somebody else: then the page must not go on offering it. */
  const refused = (text: string) => {
    fail(text);
    onRefresh();
  };

  const order = async (shipping: object | null): Promise<void> => {
    // As it stands while the user pays: the product is loaded anew afterwards.
    const counts = p.drop && phaseOf(p.drop, serverNow()) === 'live' && entriesFor(p.drop, quantity) > 0;
    // Set on each attempt, so a drop kept from an earlier one is cleared when this order earns no
    // entries.
    setDrop(counts ? p.drop : null);
    const { order: placed, outcome, earlier } = await buyProduct(p.id, async () => {
      const { orderId } = await Api.order(p.id, quantity, { size, color, shipping });
      return { orderId, qty: quantity, size, color };
    });
    // Closing is not a failure, so there is no error sound and no refresh; the wording depends on
    // whether it is known that nothing was paid.
    if (outcome.kind === 'closed') return toast.info(outcome.unpaid ? 'Checkout closed. You were not charged' : 'Checkout closed. No payment confirmed so far', '🛒');
    if (outcome.kind === 'failed') return refused('Payment failed. Try again or use another method');
    if (earlier) toast.info('You had already paid for this order', '🧾');
    // A pending payment reaches the success step as well, marked as pending and with 0 tickets.
    setResult({ ...placed, tickets: outcome.kind === 'paid' ? outcome.tickets : 0, pending: outcome.kind === 'pending' });
    haptic.party();
    sfx.play('win');
    celebrate({ emojis: ['🛍️', '🔥', '🎉'] });
    setStep('done');
    // Comes after the result is stored, so the success step does not depend on the product loaded
    // anew.
    onRefresh();
  };

  // The catch sits inside the task given to alone, so a rejected order ends as a message and a
  // refresh and not as a rejection of that task.
  const pay = (shipping: object | null) =>
    alone(() => order(shipping).catch((error: unknown) => refused(failureText(error, 'Checkout failed'))));

  const buyNow = () => {
    // Colour is asked for before size, one hint at a time; both come before the stock check, which
    // ends in silence.
    if (needColor) return ask('Pick a colour first', '🎨');
    if (needSize) return ask('Pick a size first', '📏');
    if (soldOut || busy) return;
    sfx.play('whoosh');
    // Physical goods need an address first, so payment has to be started by a later call of pay.
    // Others pay with null for shipping and stay in the browsing step meanwhile.
    if (p.physical) setStep('shipping');
    else void pay(null);
  };

  // Going back to browsing changes the step alone; result and drop keep their values until the
  // next order sets them.
  return { step, result, drop, busy, pay, buyNow, keepBrowsing: () => setStep('browsing') };
}
