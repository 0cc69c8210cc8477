/*
 * Draws Home's rail of Buzz pages from the first loaded section that has any, and draws nothing
 * until there is one. The same pages feed `useWarmPages`, which prefetches the first two once the
 * screen has settled; the others are prefetched when a finger touches their card. Apart from the
 * rail, the row passes the loaded channels on to the unread state.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { BuzzApi } from '@/buzz/BuzzApi';
import { prefetchBuzzEntity } from '@/buzz/buzzEntity';
import { trackBuzz } from '@/buzz/buzzEvents';
import { buzzPath } from '@/buzz/buzzLinks';
import type { BuzzCardData } from '@/buzz/buzzRecords';
import type { BuzzSection } from '@/buzz/buzzSections';
import { setChannelUnread } from '@/channels/channelUnread';
import { useLoad } from '@/core/cache/useLoad';
import { useChannels } from '@/core/chat/useChannels';
import { getNetHealth } from '@/core/rest/netHealth';
import { afterSettle } from '@/nav/afterSettle';
import { pushOnce } from '@/nav/pushOnce';
import { useCalm } from '@/ui/calm';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { BuzzRowCard } from './BuzzRowCard';
import { ShelfHead } from './ShelfHead';

const SHOWN = 8;
const WARMED = 2;
const WARM_AFTER_MS = 2500;

type PageSection = Exclude<BuzzSection, { kind: 'trending_hashtags' }>;

/**
 * Hashtag sections hold no page cards. The type guard lets `find` return a section whose items are
 * known to be pages.
 */
const hasPages = (section: BuzzSection): section is PageSection => section.kind !== 'trending_hashtags' && section.items.length > 0;

/** Gets ready what is most likely to be opened next. */
function useWarmPages(pages: readonly BuzzCardData[]): void {
  // `pages` is a new array on every render. Joined into one string, the slugs compare by value, so
  // the effect below restarts only when the slugs themselves change.
  const slugs = pages
    .slice(0, WARMED)
    .map(({ slug }) => slug)
    .join(',');
  useEffect(() => {
    // Splitting an empty string gives one empty slug, not none, hence the early return.
    if (!slugs) return;
    const warm = () => {
      // Network health is read when the wait is over, not when it begins, as it may have changed
      // by then.
      if (getNetHealth() === 'ok') slugs.split(',').forEach(prefetchBuzzEntity);
    };
    // Cancels the wait when the slugs change or the row goes away.
    return afterSettle(warm, { minMs: WARM_AFTER_MS }).cancel;
  }, [slugs]);
}

/** What everybody talks about. */
export function BuzzRow() {
  const calm = useCalm();
  const { data: channels } = useChannels();
  useEffect(() => {
    if (channels) setChannelUnread(channels);
  }, [channels]);

  const { data } = useLoad('buzz:home:trending', () => BuzzApi.home('trending'));
  const section = data?.sections.find(hasPages);
  const pages = section?.items.slice(0, SHOWN) ?? [];
  // Must stay above the early return: hooks have to run in the same order on every render, also
  // while there is no section.
  useWarmPages(pages);
  if (!section) return null;

  const trending = 'source' in section && section.source === 'trending';
  const open = ({ slug, id, type }: BuzzCardData, position: number) => {
    trackBuzz('buzz_entity_open', { slug, props: { source: 'home_row', entity_id: id, entity_type: type, position } });
    pushOnce(buzzPath(slug) as never);
  };
  // Cards fade in 40 ms apart, but the delay stops growing at the sixth: card 2 waits 80 ms, cards
  // 5 and 7 both wait 200 ms. In calm mode they appear at once.
  return (
    <View style={{ marginBottom: 24 }}>
      <ShelfHead
        title={trending ? 'Buzzing now' : 'Popular on Buzz'}
        more="See all"
        moreLabel="Open Buzz"
        onMore={() => pushOnce('/(tabs)/buzz' as never)}
      />
      <HRail style={{ gap: 10, paddingHorizontal: 16 }}>
        {pages.map((page, i) => (
          <Animated.View key={page.id} entering={calm ? undefined : FadeIn.duration(160).delay(Math.min(i, 5) * 40)}>
            <PressScale
              scaleTo={0.96}
              aria-label={`Open Buzz: ${page.name}`}
              onPressIn={() => prefetchBuzzEntity(page.slug)}
              onPress={() => open(page, i)}
            >
              <BuzzRowCard e={page} trending={trending} />
            </PressScale>
          </Animated.View>
        ))}
      </HRail>
    </View>
  );
}
