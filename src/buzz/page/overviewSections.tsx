import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { openHashtag } from '@/feed/richLinks';
import { HRail } from '@/ui/HRail';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { activityLine } from '../buzzLabels';
import { type BuzzOpinion, reactionsFor } from '../buzzReactions';
import { BuzzMini } from '../cards/BuzzMini';
import { hotTakeParams } from '../hotTake';
import { HeavySections } from './header/PageSkeletons';
import { openRelated } from './openFromPage';
import type { BuzzPageRow } from './pageRows';
import { react } from './pageWishes';
import { EntitySectionHead } from './sections/EntitySectionHead';
import { FriendBanner } from './sections/FriendBanner';
import { HotTakeEntry } from './sections/HotTakeEntry';
import { LiveTickerImpl } from './sections/LiveTicker';
import { PulseCard } from './sections/PulseCard';
import { SayingChips } from './sections/SayingChips';
import { ThemeRows } from './sections/ThemeRows';

/** The chips keep their places, whatever people choose. */
function chipsOf({ entity, verdict }: BuzzEntityPage): BuzzOpinion[] {
  const tallies = new Map(verdict.opinions.map((opinion) => [opinion.reaction, opinion]));
  return reactionsFor(entity.type).map(({ id, emoji, label }) => {
    const { count = 0, pct = 0 } = tallies.get(id) ?? {};
    return { reaction: id, emoji, label, count, pct };
  });
}

interface Overview {
  page: BuzzEntityPage;
  /** The screen has arrived: what is costly to draw may come. */
  arrived: boolean;
  onOpenPeople: () => void;
}

/** What stands above the roasts on a page's first tab. */
export function overviewSections({ page, arrived, onOpenPeople }: Overview): BuzzPageRow[] {
  const { entity, pulse, verdict, me, friends, themes, related } = page;
  const sections: BuzzPageRow[] = [];
  const add = (id: string, el: ReactNode) => sections.push({ k: 'sec', id, el });
  if (!arrived) {
    add('wait', <HeavySections />);
    return sections;
  }

  const line = activityLine(pulse.active_now, pulse.conversations_24h);
  if (line) add('ticker', <LiveTickerImpl line={line} />);
  add('pulse', <PulseCard {...verdict} />);
  add(
    'say',
    <>
      <EntitySectionHead title="What are people saying?" />
      <SayingChips opinions={chipsOf(page)} mine={me.reaction} onReact={(reaction) => react(page, reaction)} />
    </>,
  );
  add('hot', <HotTakeEntry onOpen={() => router.push({ pathname: '/compose', params: hotTakeParams(entity) })} />);
  if (friends.count > 0 && friends.text) {
    add('friends', <FriendBanner text={friends.text} count={friends.count} preview={friends.preview} onPress={onOpenPeople} />);
  }
  if (themes.length > 0) {
    add(
      'themes',
      <>
        <EntitySectionHead title="Why it's buzzing" />
        <ThemeRows themes={themes} onOpen={openHashtag} />
      </>,
    );
  }
  if (related.length > 0) {
    add(
      'related',
      <>
        <EntitySectionHead title="Related on Buzz" />
        <View style={{ marginHorizontal: -16 }}>
          <HRail style={{ gap: 10, paddingHorizontal: 16 }}>
            {related.map((e, position) => (
              <BuzzMini key={e.id} e={e} position={position} source="popular" onOpen={openRelated} />
            ))}
          </HRail>
        </View>
      </>,
    );
  }
  return sections;
}
