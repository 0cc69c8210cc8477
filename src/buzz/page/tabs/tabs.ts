/*
 * Maps each tab id to the component that draws it; the `Record` type makes a missing entry a type
 * error, and the shared `TabProps` lets a caller render any of them alike.
 */
import type { ComponentType } from 'react';
import type { EntityTabId } from '../sections/entityTabList';
import { FansTab } from './FansTab';
import { LiveTab } from './LiveTab';
import { MemesTab } from './MemesTab';
import { OverviewTab } from './OverviewTab';
import { PollsTab } from './PollsTab';
import { RoastsTab } from './RoastsTab';
import type { TabProps } from './tabProps';

export const TABS: Record<EntityTabId, ComponentType<TabProps>> = {
  overview: OverviewTab,
  polls: PollsTab,
  memes: MemesTab,
  live: LiveTab,
  fans: FansTab,
  roasts: RoastsTab,
};
