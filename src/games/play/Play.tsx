/*
 * Builds the tab of all games as one recycled list of typed rows. Cached loads, favourites, recent
 * plays and signals about the person go into a plan, a hero and a chip; buildPlayRows turns these
 * into rows and draw maps each row to its card. Coming into focus refreshes the visit and asks for
 * stale data, while a new day asks for everything again. The time is kept in state, so the order
 * of the games holds still between those moments.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useRef, useState } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isFreshCache } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { isMinor } from '@/core/people/ageGate';
import { ensurePersonalisedRecs, usePersonalisedRecs } from '@/core/people/personalisedRecs';
import { Engage } from '@/core/play/engage';
import { serverNow } from '@/core/serverClock';
import { useSession } from '@/core/session/SessionProvider';
import { questsFinished } from '@/games/boards/engage/questsFinished';
import { playPlan } from '@/home/shelves/playPlan';
import { ageBandOf } from '@/home/tabs/lanes';
import { useTabBarScroll } from '@/nav/tabChrome';
import { useNavContent } from '@/nav/useNavContent';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { FocusScreen } from '@/ui/activity';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { afterTransition } from '@/ui/screenHooks';
import { FEATURED_KEY } from '../catalogue/featured';
import { fetchFeatured } from '../catalogue/fetchFeatured';
import { useFavouriteKeys } from '../catalogue/favourites/favouritesStore';
import { jumpBackIn } from '../catalogue/jumpBackIn';
import { loadRecent, type RecentPlay } from '../catalogue/recentPlays';
import { AiCard } from './cards/AiCard';
import { useNewDay } from '../puzzles/useNewDay';
import { CategoryChips } from './cards/CategoryChips';
import { DailyCard } from './cards/DailyCard';
import { EmptyRow } from './cards/EmptyRow';
import { FriendsCard } from './cards/FriendsCard';
import { GameRail } from './cards/GameRail';
import { HeroCard } from './cards/HeroCard';
import { JumpRail } from './cards/JumpRail';
import { LeagueTeaser } from './cards/LeagueTeaser';
import { PlayHeader } from './cards/PlayHeader';
import { SafeNote } from './cards/SafeNote';
import { SectionHead } from './cards/SectionHead';
import { TilePair } from './cards/TilePair';
import { buildPlayRows, chipGames, DEFAULT_CHIP, heroPick, liveIds, openChips, type PlayRow, quickIds } from './playRows';

const TAB = 'play';
/**
 * These keys serve both useLoad and the freshness check on focus; the two must name the same cache
 * entry, or the check says nothing about the load.
 */
const QUESTS = 'engage:quests';
const STREAK = 'engage:streak';
const LEAGUE = 'engage:league';

/**
 * Kept outside the component so that it outlives an unmount of the tab.
 */
let arrived = false;
/** The header fades in once in the life of the app. */
function firstArrival(): boolean {
  const first = !arrived;
  arrived = true;
  return first;
}

/** What of this person decides the order of the games. */
function usePlan(jump: ReturnType<typeof jumpBackIn>, now: number) {
  const { me } = useSession();
  const consent = usePersonalisedRecs(({ on }) => on);
  // Joined into a string so that the memo compares the tags by value; a new array with the same
  // tags does not rebuild the plan.
  const tags = me?.roast_tags.join(',') ?? '';
  const birth = me?.birth_date ?? null;
  return useMemo(() => {
    // Splits the tiles into pinned and recent ones. A tile without an id yields an empty array,
    // which flatMap drops.
    const known = (fav: boolean) => jump.flatMap((tile) => (tile.fav === fav && tile.id ? tile.id : []));
    // Splitting an empty string would give one empty tag, hence the guard.
    const signals = { tags: tags ? tags.split(',') : [], ageBand: ageBandOf(birth, now), consent, favGames: known(true), recentGames: known(false) };
    return { consent, plan: playPlan(signals, { liveIds: liveIds(), quickIds: quickIds() }) };
  }, [tags, birth, consent, jump, now]);
}

/** The tab of all games. */
export function Play() {
  const { top } = useSafeAreaInsets();
  const bottom = useTabBarSpace();
  const { me } = useSession();
  const quests = useLoad(QUESTS, Engage.quests);
  const streak = useLoad(STREAK, Engage.streak);
  const league = useLoad(LEAGUE, Engage.league);
  const featured = useLoad(FEATURED_KEY, fetchFeatured);

  // Recent plays start out empty and are read after the transition, so the first frame does not
  // wait for storage.
  const [visit, setVisit] = useState<{ now: number; recent: readonly RecentPlay[] }>(() => ({ now: serverNow(), recent: [] }));
  // Null until a chip is tapped; from then on the person's choice beats the plan.
  const [chosen, choose] = useState<string | null>(null);
  const [claimed, setClaimed] = useState(false);

  // The functions are taken out of the load objects so that the callbacks below depend on them
  // alone, not on objects that may change with the data.
  const { silent: askQuests } = quests;
  const { silent: askStreak } = streak;
  const { silent: askLeague } = league;
  const { silent: askFeatured } = featured;
  // What afterTransition returns is handed back as the cleanup for losing focus.
  useFocusEffect(
    useCallback(() => {
      setClaimed(false);
      return afterTransition(() => {
        ensurePersonalisedRecs();
        setVisit({ now: serverNow(), recent: loadRecent() });
        // A fresh entry is left alone, so switching tabs back and forth does not ask again each
        // time.
        if (!isFreshCache(QUESTS)) void askQuests();
        if (!isFreshCache(STREAK)) void askStreak();
        if (!isFreshCache(LEAGUE)) void askLeague();
        if (!isFreshCache(FEATURED_KEY)) void askFeatured();
      });
    }, [askQuests, askStreak, askLeague, askFeatured]),
  );

  // Freshness is not checked here: what was loaded a minute before midnight still belongs to
  // yesterday.
  const newDay = useCallback(() => {
    setVisit({ now: serverNow(), recent: loadRecent() });
    for (const ask of [askQuests, askStreak, askLeague, askFeatured]) void ask();
  }, [askQuests, askStreak, askLeague, askFeatured]);
  useNewDay(newDay);

  const favourites = useFavouriteKeys();
  const jump = useMemo(() => jumpBackIn(favourites, visit.recent), [favourites, visit.recent]);
  const { plan, consent } = usePlan(jump, visit.now);
  const hero = useMemo(() => heroPick(visit.now, featured.data?.gameId), [visit.now, featured.data?.gameId]);
  // A tapped chip comes first, then the plan's chip if the person consented, then the default.
  const wanted = chosen ?? (consent ? plan.chip : DEFAULT_CHIP);
  // A chip without games gives way to the first open one; if none is open, the wanted one stays.
  const chip = chipGames(wanted).length > 0 ? wanted : (openChips()[0]?.id ?? wanted);
  const minor = isMinor();
  const rows = useMemo(() => buildPlayRows({ hero, jump, chip, plan, minor }), [hero, jump, chip, plan, minor]);

  const list = useRef<FlashListRef<PlayRow>>(null);
  const { onScroll } = useTabBarScroll(TAB, list);
  useNavContent(TAB, true);
  // The state initialiser fixes the answer for this mount. Called in the body, firstArrival would
  // say false on the next render.
  const [first] = useState(firstArrival);

  // The local flag hides the finished state at once, before the quests come back.
  const questsDone = questsFinished(quests.data) && !claimed;
  // The flag and the cached chest change first, then quests, streak and league are asked again
  // silently. Featured is left out, as claiming does not touch it.
  const claim = () => {
    setClaimed(true);
    // Nobody opens it twice while the news is on its way.
    quests.mutate((now) => ({ ...now, chest: { ...now.chest, claimed: true } }));
    for (const load of [quests, streak, league]) void load.silent();
  };

  const retry = () => {
    for (const load of [quests, league, streak]) void load.reload();
  };

  // The rows carry layout and games; streak, quests and league are read from this render instead.
  // Such values have to be listed in extraData below, or rows already drawn keep the old ones.
  const draw = (row: PlayRow) => {
    switch (row.type) {
      case 'hero':
        return <HeroCard pick={row.pick} />;
      case 'jump':
        return <JumpRail tiles={row.tiles} />;
      case 'daily':
        // The loaded streak comes first, then the one in the session, then 0. A loaded 0 counts as
        // an answer and does not fall through.
        return (
          <DailyCard
            streakN={streak.data?.streak ?? me?.streak_count ?? 0}
            streak={streak.data}
            quests={quests.data}
            questsDone={questsDone}
            questsError={quests.error !== null}
            onRetry={retry}
            onClaimed={claim}
          />
        );
      case 'head':
        return <SectionHead id={row.id} title={row.title} seeAll={row.seeAll} live={row.live} />;
      case 'pair':
        return <TilePair games={row.games} />;
      case 'friends':
        return <FriendsCard />;
      case 'rail':
        // The row's key marks the live rail, so renaming it in buildPlayRows has to be matched
        // here.
        return <GameRail games={row.games} live={row.key === 'r:live'} />;
      case 'league':
        return <LeagueTeaser data={league.data} offline={league.error !== null} />;
      case 'chips':
        return <CategoryChips selected={row.selected} onSelect={choose} />;
      case 'empty':
        return <EmptyRow text={row.text} />;
      case 'ai':
        return <AiCard />;
      case 'footer':
        return <SafeNote />;
    }
  };

  return (
    <FocusScreen>
      <AnimatedRecyclingList
        ref={list}
        data={rows}
        // What one played just now joins the top; the reader stays where they were.
        maintainVisibleContentPosition={{ disabled: false }}
        extraData={[streak.data, quests.data, league.data, quests.error, league.error, questsDone, me?.streak_count]}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        renderItem={({ item }) => draw(item)}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <Animated.View entering={first ? FadeIn.duration(220) : undefined} style={{ paddingTop: top + 12 }}>
            <PlayHeader league={league.data} />
          </Animated.View>
        }
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    </FocusScreen>
  );
}
