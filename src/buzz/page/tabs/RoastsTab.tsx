/*
 * Shows the roasts of a page under a choice of sorts. One store holds a list for each sort and
 * lives as long as the mounted tab, so a return to an earlier sort finds its list again. The first
 * load, further loads at the end and the renewal on show all go to the chosen sort.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useStore } from 'zustand';
import { useRecovery } from '@/core/rest/useRecovery';
import { ORANGE } from '../../board/boardColors';
import { EntityList } from '../EntityList';
import { PageRow } from '../PageRow';
import { roastRows } from '../pageRows';
import { createRoastLists, ROAST_SORTS, type RoastSort } from '../roastLists';
import { SortChips } from '../sections/SortChips';
import type { TabProps } from './tabProps';
import { useTabShown } from './useTabShown';

/** Every roast about a page. */
export function RoastsTab({ page, frame }: TabProps) {
  const { slug, name } = page.entity;
  // The initialiser runs once per mount, which keeps the store and its functions the same across
  // renders. Another slug therefore needs a newly mounted tab.
  const [{ store, first, more, renew, onPostChange }] = useState(() => createRoastLists(slug));
  const [sort, onSort] = useState<RoastSort>('top');
  const roasts = useStore(store, (lists) => lists[sort]);
  // Null means not loaded yet, while an empty list counts as loaded. Leaving out failed lists
  // keeps the effect from asking again at once after a failure.
  const isNew = roasts.posts === null && !roasts.failed;
  useEffect(() => {
    if (isNew) void first(sort);
  }, [isNew, first, sort]);
  useTabShown(() => void renew(sort));
  const onMoreRoasts = () => void more(sort);
  // With posts at hand the retry carries on from them; without any it starts from the beginning.
  useRecovery(roasts.failed && roasts.mayRecover === true, () => (roasts.posts ? more(sort) : first(sort)));

  return (
    <EntityList
      {...frame}
      items={roastRows(roasts, name)}
      renderItem={(row) => <PageRow row={row} onPostChange={onPostChange} />}
      top={<SortChips items={ROAST_SORTS} value={sort} onPick={onSort} />}
      footer={roasts.loading && roasts.posts?.length ? <ActivityIndicator color={ORANGE} style={{ paddingVertical: 20 }} /> : null}
      onEnd={onMoreRoasts}
      onReload={() => void first(sort)}
    />
  );
}
