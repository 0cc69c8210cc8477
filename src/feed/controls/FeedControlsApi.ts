/*
 * Sends the feed controls to the server and reads back the lists of archived posts, muted people
 * and hidden entries. Answers pass through small readers first, so callers get a typed page or
 * list even when a list is absent.
 */
import { isObject, strOrNull, type Raw } from '@/core/records/readers';
import { toPosts } from '@/core/records/post';
import { api } from '@/core/rest/request';
import { get, getWith } from '@/core/rest/calls';
import type { ArchivePage } from './feedControlRules';
import {
  myArchivePath,
  myHiddenPath,
  myMutesPath,
  postArchivePath,
  postHidePath,
  postNotInterestedPath,
  userMutePath,
} from '../feedRoutes';

interface MutedEntry {
  id: string;
  username: string;
  avatar_url: string | null;
}

interface HiddenEntry extends MutedEntry {
  hidden_at?: string;
  snippet?: string;
}

/**
 * One path serves both directions: POST turns the control on and DELETE turns it off.
 */
const toggle = (path: (id: string) => string) => async (id: string, on: boolean): Promise<void> => {
  await api(path(id), { method: on ? 'POST' : 'DELETE' });
};

/**
 * Anything but an array gives an empty list, and entries without a string id are dropped. The
 * other fields are not checked; they rest on the type alone.
 */
const entries = <Entry extends MutedEntry>(value: unknown): Entry[] =>
  (Array.isArray(value) ? value : []).filter((entry): entry is Entry => isObject(entry) && typeof entry.id === 'string');

const toArchivePage = ({ posts, next }: Raw): ArchivePage => ({ posts: toPosts(posts), next: strOrNull(next) });

export const FeedControlsApi = {
  hide: toggle(postHidePath),
  notInterested: toggle(postNotInterestedPath),
  mute: toggle(userMutePath),
  archive: toggle(postArchivePath),

  // Without a cursor this asks for the first page; later pages pass the next of the page before.
  archived: async (cursor?: string | null): Promise<ArchivePage> =>
    toArchivePage(await (cursor ? getWith(myArchivePath(), { before: cursor }) : get(myArchivePath()))),
  mutes: async (): Promise<{ muted: MutedEntry[] }> => ({ muted: entries((await get(myMutesPath())).muted) }),
  hidden: async (): Promise<{ hidden: HiddenEntry[] }> => ({ hidden: entries((await get(myHiddenPath())).hidden) }),
};
