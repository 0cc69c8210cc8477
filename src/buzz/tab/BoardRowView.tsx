/*
 * Draws a single row of a board: a switch on the row's `kind` picks the component and hands it the
 * fields which that kind carries. The choices in force and their callbacks start in the Buzz
 * screen and come down through the page and the list as `actions`, so nothing is kept here. Rows
 * that open something use the shared handlers from `openFromBoard` instead. The list puts 16
 * points of padding on both sides of a row, except for a roast, and the styles below count on
 * that.
 */
import { Text } from 'react-native';
import { openHashtag } from '@/feed/richLinks';
import { PostCard } from '@/feed/PostCard';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { BoardHead } from '../board/BoardHead';
import { BoardIntro } from '../board/BoardIntro';
import { type BrowseTile, TOPIC_CHIPS, TREND_FILTERS } from '../board/boardChoices';
import type { BoardRow } from '../board/boardRows';
import { BrowsePair } from '../board/BrowsePair';
import { CategoryHubBanner } from '../board/CategoryHubBanner';
import { CategorySpotlightCard } from '../board/CategorySpotlightCard';
import { ChipRow } from '../board/ChipRow';
import { FriendsRail } from '../board/FriendsRail';
import { OverviewByCategoryRail } from '../board/OverviewByCategoryRail';
import { RankedCard } from '../board/RankedCard';
import { StarterPair } from '../board/StarterPair';
import { TopicRow } from '../board/TopicRow';
import { TrendRow } from '../board/TrendRow';
import { BuzzMini } from '../cards/BuzzMini';
import { BuzzRow } from '../cards/BuzzRow';
import { HashtagChip } from '../cards/HashtagChip';
import { FriendsRoastedRail } from './FriendsRoastedRail';
import { openDiscovered, openInRail, openTrending, rankedMore } from './openFromBoard';
import { RoastOfDayCard } from './RoastOfDayCard';

/** The choices that a board offers, and what they do. */
export interface BoardActions {
  trend: string;
  onTrend: (id: string) => void;
  topic: string;
  onTopic: (id: string) => void;
  /**
   * Null drops the category. Buzz sets the sub-filter back to `all` in both cases, so that it
   * doesn't carry over from one category to another.
   */
  onCategory: (id: string | null) => void;
  onSubFilter: (id: string) => void;
  onBrowse: (tile: BrowseTile) => void;
  /**
   * Moves the pager to the trends; no new screen is pushed.
   */
  onSeeAllTrending: () => void;
}

export function BoardRowView({ row, actions }: { row: BoardRow; actions: BoardActions }) {
  const styles = useStyles();
  switch (row.kind) {
    case 'head':
      // Only `trending` has somewhere to go. A head with another value, or none, gets no handler.
      return <BoardHead title={row.title} onSeeAll={row.seeAll === 'trending' ? actions.onSeeAllTrending : undefined} />;
    case 'intro':
      return <BoardIntro title={row.title} sub={row.sub} />;
    case 'trendFilters':
      return <ChipRow items={TREND_FILTERS} value={actions.trend} onPick={actions.onTrend} />;
    case 'topicChips':
      // Buzz also sets the topic from the chip of a browse tile. If that id isn't among these
      // chips, the row is given `all`, while `actions.topic` keeps its value and still goes into
      // building the rows.
      return <ChipRow items={TOPIC_CHIPS} value={TOPIC_CHIPS.some(({ id }) => id === actions.topic) ? actions.topic : 'all'} onPick={actions.onTopic} />;
    case 'catHub':
      return <CategoryHubBanner category={row.category} subFilter={row.subFilter} totalItems={row.totalItems} onPickSubFilter={actions.onSubFilter} />;
    case 'catOverviewRail':
      return <OverviewByCategoryRail onPickCategory={actions.onCategory} />;
    case 'catSpotlight':
      return <CategorySpotlightCard e={row.card} onOpen={openDiscovered} />;
    case 'trend':
      return <TrendRow e={row.e} rank={row.rank} source={row.source} onOpen={openTrending} />;
    case 'ranked':
      return <RankedCard e={row.e} rank={row.rank} source={row.source} onOpen={openTrending} onMore={rankedMore} />;
    case 'friends':
      return <FriendsRail items={row.items} onOpen={openInRail} />;
    case 'starter':
      return <StarterPair pair={row.pair} onOpen={openInRail} />;
    case 'browse':
      return <BrowsePair pair={row.pair} onPick={actions.onBrowse} />;
    case 'topic':
      return <TopicRow e={row.e} position={row.position} onOpen={openDiscovered} />;
    case 'row':
      return <BuzzRow e={row.e} position={row.position} source={row.source} onOpen={openDiscovered} />;
    case 'empty':
      return <Text style={styles.empty}>{row.text}</Text>;
    case 'tags':
      return (
        <HRail outerStyle={styles.outer} style={styles.rail}>
          {row.items.map(({ tag, count }) => (
            <HashtagChip key={tag} tag={tag} count={count} onPress={openHashtag} />
          ))}
        </HRail>
      );
    case 'rail':
      return (
        <HRail outerStyle={styles.outer} style={styles.rail}>
          {row.items.map((e, i) => (
            <BuzzMini key={e.id} e={e} position={i} source={row.source} onOpen={openInRail} />
          ))}
        </HRail>
      );
    case 'rotd':
      return <RoastOfDayCard r={row.r} />;
    case 'friendsRoasted':
      // Heading and rail are one row, so neither can appear without the other.
      return (
        <>
          <BoardHead title="Friends roasted" icon="friends" />
          <FriendsRoastedRail items={row.items} />
        </>
      );
    case 'roast':
      // This is the kind that the list leaves unpadded, so the card gets the full width. Another
      // full-width kind would need the same exception in BoardList.
      return <PostCard post={row.r.post} />;
    default:
      // A kind without a case draws nothing instead of throwing, though it still takes up an item
      // in the list.
      return null;
  }
}

/**
 * `outer` cancels the 16 points that the list adds around a row, and `rail` puts them back inside,
 * so that tiles line up with the other rows at rest but can scroll out to the screen's edge.
 */
const useStyles = makeStyles((c) => ({
  outer: { marginHorizontal: -16 },
  rail: { gap: 10, paddingHorizontal: 16, paddingVertical: 4 },
  empty: { paddingVertical: 32, textAlign: 'center', fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: c.textMuted },
}));
