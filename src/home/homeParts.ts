import type { ComponentType } from 'react';

/** What other areas show on Home. Each arrives here with its area, so that nothing leads nowhere. */

interface HomeShelf {
  key: string;
  Shelf: ComponentType;
  /** Belongs to the first picture of the screen; the others follow it. */
  atOnce?: boolean;
}

interface HomeParts {
  /** The user's points; the small form stands beside the level bar where the row is too narrow. */
  Points?: ComponentType<{ fallback: number; size: 'md' | 'sm' }>;
  Messages?: ComponentType;
  /** Between the level bar and the feeds, in this order. */
  shelves: readonly HomeShelf[];
}

export const HOME_PARTS: HomeParts = { shelves: [] };
