/*
 * Turns a loaded page into the ordered list of rows above the posts on its first tab. It runs in
 * two stages: until the transition is done it returns the light sections and a placeholder, and
 * afterwards the full list. Optional sections are left out when their data is missing or leads
 * nowhere. Nothing is kept between calls, so a changed page needs a new call, and presses go to
 * the given callbacks or straight to navigation.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { isVoiceChannel } from '@/channels/channelRules';
import { openHashtag } from '@/feed/richLinks';
import { gameRoute } from '@/games/catalogue/gameRoute';
import { gameTitle } from '@/games/catalogue/gameTitle';
import { isPlayable } from '@/games/catalogue/playable';
import { hasScreen } from '@/nav/knownScreens';
import { prepareChannel } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { BUZZ_ADDA_LABELS } from '../adda/addaLabels';
import { HotTakeEntry } from '../adda/HotTakeEntry';
import { ORANGE } from '../board/boardColors';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { activityLine } from '../buzzLabels';
import { type BuzzOpinion, reactionsFor } from '../buzzReactions';
import { hotTakeParams } from '../hotTake';
import { BuzzCredits } from './credits/BuzzCredits';
import { CompanionRow } from './header/CompanionRow';
import { HeavySections } from './header/PageSkeletons';
import { channelPath } from './linkedChannel';
import { openSlug } from './openFromPage';
import type { BuzzPageRow } from './pageRows';
import { react } from './pageWishes';
import { BuzzRatingSummary } from './reviews/BuzzRatingSummary';
import { BuzzReviewsPanel } from './reviews/BuzzReviewsPanel';
import { BuzzStyleBand } from './sections/BuzzStyleBand';
import { CampusStrip } from './sections/CampusStrip';
import { EntityCategoryOverviewPanel } from './sections/EntityCategoryOverviewPanel';
import { EntitySectionHead } from './sections/EntitySectionHead';
import { FriendBanner } from './sections/FriendBanner';
import { LiveTickerImpl } from './sections/LiveTicker';
import { PulseCard } from './sections/PulseCard';
import { RelatedRail } from './sections/RelatedRail';
import { SayingChips } from './sections/SayingChips';
import { ThemeRows } from './sections/ThemeRows';

/** The chips keep their places, whatever people choose. */
function chipsOf({ entity, verdict }: BuzzEntityPage): BuzzOpinion[] {
  // Keyed by reaction, so if one came twice the later tally would win.
  const tallies = new Map(verdict.opinions.map((opinion) => [opinion.reaction, opinion]));
  // The fixed list for the entity's type sets the order and the labels, not the tallies. A tally
  // for a reaction outside that list is dropped.
  return reactionsFor(entity.type).map(({ id, emoji, label }) => {
    // A reaction nobody has chosen has no tally and gets zeros, so its chip still shows: with a
    // single tally of 3, the other chips read 0.
    const { count = 0, pct = 0 } = tallies.get(id) ?? {};
    return { reaction: id, emoji, label, count, pct };
  });
}

interface Overview {
  page: BuzzEntityPage;
  /** The screen has arrived: what is costly to draw may come. */
  transitionDone: boolean;
  onOpenPeople: () => void;
  onOpenReviews: () => void;
  /** The page's stars are other ones now. */
  onChanged: () => void;
}

/** What stands above the posts on a page's first tab. */
export function overviewSections({ page, transitionDone, onOpenPeople, onOpenReviews, onChanged }: Overview): BuzzPageRow[] {
  const { entity, pulse, verdict, me, friends, themes, related, reviews, style, suggested_game } = page;
  const { slug, name, linked_channel } = entity;
  const campus = style === 'college';
  const sections: BuzzPageRow[] = [];
  // Sections appear in the order of these calls, so moving a call moves the section on the page.
  // Each id is used once per list.
  const add = (id: string, el: ReactNode) => sections.push({ k: 'sec', id, el });

  // The strip and the band come before the early return and are built the same way in both stages,
  // so they keep their places when the rest arrives.
  if (campus) add('adda', <CampusStrip slug={slug} name={name} />);
  add('band', <BuzzStyleBand d={page} onOpenSlug={openSlug} />);
  if (!transitionDone) {
    add('wait', <HeavySections />);
    return sections;
  }
  // From here to the hot take nothing is checked before it is added, so these components are
  // handed empty or zero data as it is.
  add('rating', <BuzzRatingSummary summary={reviews} name={name} onRate={onOpenReviews} />);
  add('cat', <EntityCategoryOverviewPanel entity={entity} />);
  add('credits', <BuzzCredits slug={slug} type={entity.type} name={name} />);
  add('ticker', <LiveTickerImpl line={activityLine(pulse.active_now, pulse.conversations_24h)} />);
  add('pulse', <PulseCard {...verdict} />);
  // The chips are rebuilt from the page's verdict on each call, while the viewer's own choice
  // comes separately from `me`.
  add(
    'say',
    <View>
      <EntitySectionHead title="What are people saying?" />
      <SayingChips opinions={chipsOf(page)} mine={me.reaction} onReact={(reaction) => react(page, reaction)} />
    </View>,
  );
  // Runs at the press and not while the list is built. The campus flag goes along, so the
  // composer's parameters can differ for a college page.
  const onHotTake = () => pushOnce({ pathname: '/compose', params: hotTakeParams(entity, { campus }) });
  add('hot', <HotTakeEntry labels={BUZZ_ADDA_LABELS} onOpen={onHotTake} />);
  // Needs both a count and a text: friends without a sentence to show for them get no banner.
  if (friends.count > 0 && friends.text) {
    add('friends', <FriendBanner text={friends.text} count={friends.count} preview={friends.preview} onPress={onOpenPeople} />);
  }
  if (themes.length > 0) {
    add(
      'themes',
      <View>
        <EntitySectionHead title="Why it's buzzing" />
        <ThemeRows themes={themes} onOpen={openHashtag} />
      </View>,
    );
  }
  add('reviews', <BuzzReviewsPanel slug={slug} style={style} onWrite={onOpenReviews} onChanged={onChanged} />);
  // The path is tested before the row is added, so a channel whose screen this app doesn't know
  // gets no card rather than a dead link. Voice and text channels have different paths and are
  // therefore judged separately.
  if (linked_channel && hasScreen(channelPath(linked_channel))) {
    add(
      'chat',
      <CompanionRow
        icon={<BuzzIcon name="chat" size={22} color={ORANGE} />}
        label={`Join the group chat ${linked_channel.name}`}
        title="Join the chat"
        line={`#${linked_channel.name} · the group for this`}
        href={channelPath(linked_channel)}
        onPressIn={() => prepareChannel(linked_channel.id, isVoiceChannel(linked_channel))}
      />,
    );
  }
  // A suggestion alone isn't enough: a game that can't be played here is left out.
  if (suggested_game && isPlayable(suggested_game.id)) {
    const play = `Play ${gameTitle(suggested_game.id)}`;
    // Doesn't scale with the system's text size, so that it stays within the tile CompanionRow
    // puts it in.
    const emoji = (
      <Text allowFontScaling={false} style={{ fontSize: 22 }}>
        {suggested_game.emoji}
      </Text>
    );
    add('game', <CompanionRow icon={emoji} label={play} title={play} line={`Goes well with ${name}`} href={gameRoute(suggested_game.id)} />);
  }
  if (related.length > 0) {
    add(
      'related',
      <View>
        <EntitySectionHead title="Related on Buzz" />
        <RelatedRail pages={related} />
      </View>,
    );
  }
  return sections;
}
