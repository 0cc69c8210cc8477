import type { BuzzEntityPage } from '../../buzzEntityPage';
import type { EntityListProps } from '../EntityList';
import type { EntityTabId } from '../sections/entityTabList';

export interface TabProps {
  page: BuzzEntityPage;
  /** What the lists of all tabs have in common. */
  frame: Pick<EntityListProps, 'list' | 'y' | 'spacer' | 'bottom' | 'refreshing' | 'onRefresh'>;
  onTab: (id: EntityTabId) => void;
  /** Something on the tab has changed the page itself. */
  onChanged: () => void;
}
