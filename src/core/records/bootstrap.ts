import { toChannelList, type ChannelList } from './channel';
import { toMe, type OwnProfile } from './profile';
import { isRecord, num, objectOf, str, strOrNull, type Raw } from './readers';

/** Unread direct messages, in all and by peer (ids in lower case). */
export interface DmUnread {
  total: number;
  peers: Record<string, number>;
}

/** What the first request after the start brings. A part that is null is loaded by its own request. */
export interface Bootstrap {
  serverTime: string | null;
  me: OwnProfile | null;
  channels: ChannelList | null;
  dmUnread: DmUnread | null;
  streak: Raw | null;
  quests: Raw | null;
  league: Raw | null;
}

const recordOrNull = (value: unknown): Raw | null => (isRecord(value) ? value : null);

export const toDmUnread = (raw: Raw): DmUnread => ({
  total: num(raw.total),
  peers: Object.fromEntries(Object.entries(objectOf(raw.peers)).map(([id, count]) => [id.toLowerCase(), num(count)])),
});

export function toBootstrap(raw: Raw): Bootstrap {
  const dms = isRecord(raw.unread) ? recordOrNull(raw.unread.dms) : null;
  return {
    serverTime: strOrNull(raw.serverTime),
    me: isRecord(raw.me) && str(raw.me.id) ? toMe(raw.me) : null,
    channels: isRecord(raw.channels) && Array.isArray(raw.channels.channels) ? toChannelList(raw.channels) : null,
    dmUnread: dms && toDmUnread(dms),
    streak: recordOrNull(raw.streak),
    quests: recordOrNull(raw.quests),
    league: recordOrNull(raw.league),
  };
}
