import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { peekCache } from '@/core/cache/responseCache';
import type { ChannelList } from '@/core/records/channel';
import { ApiError } from '@/core/rest/ApiError';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { BOOT_KEYS } from '@/core/session/bootstrapLoad';
import { sameSession } from '@/core/session/epoch';
import { useReturn } from '@/ui/useReturn';
import { type ChannelInfo, toChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { useNewsOf } from '../channelUnread';

const OUT: Partial<ChannelInfo> = { joined: false, my_role: null, pending: false };

/** As the list of groups has it, until the server answers. */
function listed(id: string): ChannelInfo | null {
  const found = peekCache<ChannelList>(BOOT_KEYS.channels)?.channels.find((channel) => channel.id === id);
  return found ? toChannelInfo(found) : null;
}

/** The open group and the user's place in it, kept current by what they are told about it. */
export function useChannelInfo(id: string) {
  const [channel, setChannel] = useState(() => listed(id));
  /** In the server's words, when the user may not see the group. */
  const [closed, setClosed] = useState<string | null>(null);
  const [unanswered, setUnanswered] = useState(false);
  const asked = useRef(0);
  const heard = useRef(0);

  const load = (): void => {
    const stillSigned = sameSession();
    const turn = (asked.current += 1);
    const isNewest = () => {
      if (turn !== asked.current || !stillSigned()) return false;
      heard.current = turn;
      return true;
    };
    ChannelsApi.get(id).then(
      (found) => {
        if (!isNewest()) return;
        setChannel(found);
        setClosed(null);
        setUnanswered(false);
      },
      (error: unknown) => {
        if (!isNewest()) return;
        // Without an answer the group stays as it was known, and is asked for again.
        setUnanswered(mayRecover(error));
        if (error instanceof ApiError && (error.status === 403 || error.status === 404)) setClosed(error.message);
      },
    );
  };
  /** An answer that is on its way doesn't know of the change. */
  const change = (part: Partial<ChannelInfo>) => {
    setChannel((now) => now && { ...now, ...part });
    if (heard.current !== asked.current) load();
  };
  useReturn(load);
  useRecovery(unanswered, load);
  const open = useEffectEvent(load);
  useEffect(() => open(), [id]);
  useNewsOf(id, ({ kind }) => {
    if (kind === 'removed' || kind === 'blocked') change(OUT);
    load();
  });

  return { channel, closed, change, reload: load };
}
