import { lazy, Suspense } from 'react';
import type { BuzzShareCard } from './buzzCard';
import type { BuzzShareSheetProps } from './BuzzShareSheet';

/** Its code loads when the first card is shared. */
const BuzzShareSheet = lazy(async () => ({ default: (await import('./BuzzShareSheet')).BuzzShareSheet }));

type BuzzShareHostProps = Omit<BuzzShareSheetProps, 'card'> & { card: BuzzShareCard | null };

/** The share sheet while there is a card to share. */
export function BuzzShareHost({ card, ...sheet }: BuzzShareHostProps) {
  return (
    card && (
      <Suspense fallback={null}>
        <BuzzShareSheet card={card} {...sheet} />
      </Suspense>
    )
  );
}
