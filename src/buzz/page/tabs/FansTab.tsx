/*
 * Shows a board of fans above a list of people, fed by three separate loads. The board depends on
 * the chosen filter, the roles and people on the page alone. Coming on show renews the board and
 * the people silently, while a reload of the list refreshes the roles as well.
 */
import { useState } from 'react';
import { peekCache } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import type { FanFilter } from '../../adda/addaLabels';
import type { AddaHeader } from '../../adda/addaRecords';
import { TopFans } from '../../adda/TopFans';
import { BuzzApi } from '../../BuzzApi';
import { BuzzLiveApi } from '../../live/BuzzLiveApi';
import { roleMap } from '../../live/liveRecords';
import { ZereZaz } from '../../ZereZaz';
import { EntityList } from '../EntityList';
import { openUser } from '../openFromPage';
import { fanRows } from '../pageRows';
import { addaKey } from '../sections/CampusStrip';
import type { TabProps } from './tabProps';
import { useTabShown } from './useTabShown';

/** Who cares about a page the most. */
export function FansTab({ page, frame }: TabProps) {
  const { slug } = page.entity;
  const [filter, onFanFilter] = useState<FanFilter>('college');
  // The filter is part of the key, so each choice has a board of its own.
  const board = useLoad(`buzz:fans:${slug}:${filter}`, () => ZereZaz.fans(slug, filter));
  const roles = useLoad(`buzz:roles:${slug}`, () => BuzzLiveApi.roles(slug));
  const people = useLoad(`buzz:people:${slug}`, () => BuzzApi.people(slug));
  useTabShown(() => {
    void board.silent();
    void people.silent();
  });
  // `streak` gets no default here: if the board brings none, the header in the cache may supply it
  // below, and null is the last resort.
  const { items = null, me = null, battle = null, streak } = board.data ?? {};
  return (
    <EntityList
      {...frame}
      items={fanRows(people.data, people.error !== null)}
      top={
        <TopFans
          filter={filter}
          onFilter={onFanFilter}
          items={items}
          me={me}
          streak={streak ?? peekCache<AddaHeader>(addaKey(slug))?.streak ?? null}
          battle={battle}
          onUser={openUser}
          roles={roleMap(roles.data)}
          campus={page.style === 'college'}
        />
      }
      onReload={() => {
        // All three are started together and none is awaited, so a slow one does not hold up the
        // others.
        for (const { refresh } of [board, roles, people]) void refresh();
      }}
    />
  );
}
