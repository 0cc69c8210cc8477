import { useEffect } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { feedSelectionKey, selectFeed, useFeedState } from './feedState';
import { homeTabs } from './feedTabs';
import { ensurePersonalisedRecs } from '@/core/people/personalisedRecs';
import { useLaneWeights } from './useLaneWeights';

/** The feeds that Home offers, and the one on show, wherever it was chosen. */
export function useHomeTabs() {
  const { me } = useSession();
  const weights = useLaneWeights();
  useEffect(ensurePersonalisedRecs, []);
  const { filter, topic, jump } = useFeedState();
  const chosen = feedSelectionKey({ filter, topic });
  const tabs = homeTabs(me?.roast_tags ?? [], weights, chosen);
  const at = tabs.findIndex(({ key }) => key === chosen);
  const index = Math.max(0, at);
  return {
    tabs,
    index,
    feed: tabs[index]!,
    /** Raised when the feed was chosen elsewhere. */
    jump,
    selectTab: (to: number) => selectFeed(tabs[to]!.filter, tabs[to]!.topic),
  };
}
