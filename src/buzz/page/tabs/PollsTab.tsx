import { View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { ZereZaz } from '../../ZereZaz';
import { pollsKey } from '../addaWishes';
import { EntityList } from '../EntityList';
import { PageRow } from '../PageRow';
import { pollRows } from '../pageRows';
import type { TabProps } from './tabProps';

/** What a page's crowd is asked. */
export function PollsTab({ page, frame }: TabProps) {
  const { slug } = page.entity;
  const polls = useLoad(pollsKey(slug), () => ZereZaz.polls(slug));
  return (
    <EntityList
      {...frame}
      items={pollRows(polls.data, polls.error !== null)}
      renderItem={(row) => <PageRow row={row} />}
      top={<View style={{ height: 8 }} />}
      onRefresh={() => {
        frame.onRefresh();
        void polls.refresh();
      }}
    />
  );
}
