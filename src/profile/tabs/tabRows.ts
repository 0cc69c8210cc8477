/*
 * Flattens a tab's state into list rows, one for each post and then one for every three tiles,
 * with keys that start with the tab so that a post shown in two tabs keeps them apart.
 */
import { postItemType } from '@/core/posts/postCardRules';
import { feedKey } from '@/core/posts/reroastFeed';
import type { Post } from '@/core/records/post';
import type { MediaTile } from '@/core/records/profile';
import { chunk, type TabKey } from '../profileRules';
import type { TabState } from './profileTabs';

export type TabRow = { key: string } & ({ post: Post } | { tiles: MediaTile[] });

/**
 * A tile row is named after its first tile; `row[0]!` holds because chunk makes no empty rows.
 */
export const rowsOf = (tab: TabKey, { posts, tiles }: TabState): TabRow[] => [
  ...posts.map((post) => ({ key: `${tab}:${feedKey(post)}`, post })),
  ...chunk(tiles).map((row) => ({ key: `${tab}:${row[0]!.postId}:${row[0]!.index}`, tiles: row })),
];

export const rowType = (row: TabRow): string => ('post' in row ? postItemType(row.post) : 'tiles');
