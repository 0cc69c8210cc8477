/*
 * Lists the polls of a page and lets its tribe start new ones. The button, there only once polls
 * have loaded, checks the cached header and opens the sheet; the finished poll goes through
 * `onStart` to the server, and a silent reload then brings the list up to date.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { peekCache } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import type { AddaHeader } from '../../adda/addaRecords';
import type { AddaNewPoll } from '../../adda/newPoll';
import { NewPollSheet } from '../../adda/NewPollSheet';
import { ZereZaz } from '../../ZereZaz';
import { pollsKey } from '../addaWishes';
import { EntityList } from '../EntityList';
import { pollRows } from '../pageRows';
import { addaKey } from '../sections/CampusStrip';
import type { TabProps } from './tabProps';
import { useTabShown } from './useTabShown';

/** What a page's crowd is asked. */
export function PollsTab({ page, frame, onTab }: TabProps) {
  const { slug } = page.entity;
  const polls = useLoad(pollsKey(slug), () => ZereZaz.polls(slug));
  const { silent } = polls;
  useTabShown(() => void silent());
  const [asking, setAsking] = useState(false);
  const ask = () => {
    // Only a cached header whose `mine` is null turns the user away. Without a header the value is
    // undefined, which passes the test and opens the sheet, so a missing cache entry does not
    // block anyone.
    if (peekCache<AddaHeader>(addaKey(slug))?.tribe.mine !== null) return setAsking(true);
    toast.info('Polls come from the tribe. Join it first.');
    onTab('overview');
  };
  // The result tells the sheet whether the poll was made. A failed request is caught and becomes a
  // toast and false, so the sheet needs no error handling for it.
  const onStart = async (poll: AddaNewPoll) => {
    try {
      await ZereZaz.createPoll(slug, poll);
      haptic.success();
      // Not awaited: the sheet gets its answer without waiting for the list.
      void silent();
      return true;
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'That did not work. Try again.'));
      return false;
    }
  };
  return (
    <>
      <EntityList
        {...frame}
        items={pollRows(polls.data, polls.error !== null)}
        top={<View style={{ height: 8 }} />}
        footer={polls.data && <Button3D label="Start a poll" size="sm" onPress={ask} style={{ alignSelf: 'center', marginVertical: 8 }} />}
        onReload={() => void polls.refresh()}
      />
      {asking && <NewPollSheet onClose={() => setAsking(false)} onStart={onStart} />}
    </>
  );
}
