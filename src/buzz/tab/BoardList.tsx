import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { rasaForError } from '@/art/mascot/Mascot';
import { FEED_DRAW_DISTANCE, postItemType } from '@/core/posts/postCardRules';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { useNewDay } from '@/games/puzzles/useNewDay';
import { useTabChromeScroll } from '@/nav/tabChrome';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { Empty } from '@/ui/Empty';
import { RefreshControl } from '@/ui/RefreshControl';
import { ORANGE } from '../board/boardColors';
import type { BoardRow } from '../board/boardRows';
import { BuzzSkeleton } from '../cards/BuzzSkeleton';
import { type BoardActions, BoardRowView } from './BoardRowView';
import { PendingBuzz } from './PendingBuzz';
import type { useBoard } from './useBoard';

/** What a page shares with the tab around it. */
export interface BoardFrame {
  index: number;
  /** The one on show. */
  active: boolean;
  /** How far this page has scrolled, and how far the one on show has. */
  y: SharedValue<number>;
  scrollY: SharedValue<number>;
  /** The room that the header takes above the rows. */
  spacer: number;
  /** Hands the page's list and its refresh to the tab, which answers the tab bar for all of them. */
  register: (index: number, page: BoardHandle) => void;
}

export interface BoardHandle {
  list: RefObject<Pick<FlashListRef<BoardRow>, 'scrollToOffset'> | null>;
  refresh: () => void;
}

interface BoardListProps {
  frame: BoardFrame;
  board: ReturnType<typeof useBoard>;
  rows: readonly BoardRow[];
  actions: BoardActions;
  top?: ReactElement;
  footer: ReactElement;
  onRefresh: () => void;
  onEnd: () => void;
}

/** With fewer rows a list may be too short to be scrolled to its end. */
const SCREENFUL = 12;

const typeOf = (row: BoardRow): string => (row.kind === 'roast' ? `roast:${postItemType(row.r.post)}` : row.kind);

/** The rows of one page under the tab's header. */
export function BoardList({ frame, board, rows, actions, top, footer, onRefresh, onEnd }: BoardListProps) {
  const { index, active, y, scrollY, spacer, register } = frame;
  const { data, error, refreshing, reload } = board;
  const bottom = useTabBarSpace();
  const list = useRef<FlashListRef<BoardRow>>(null);

  useEffect(() => register(index, { list, refresh: onRefresh }));
  // Today's roast and moves are others. Whoever reads further below goes on reading.
  useNewDay(() => y.get() <= 0 && onRefresh());
  useEffect(() => {
    if (active) scrollY.set(y.get());
  }, [active, scrollY, y]);

  // A choice that few of the pages fit goes on looking for them.
  const known = data ? board.moreCards.length : null;
  const fill = useEffectEvent(onEnd);
  useEffect(() => {
    if (known !== null && rows.length < SCREENFUL) fill();
  }, [known, rows.length]);

  const { scrolled, settled } = useTabChromeScroll();
  const onScroll = useAnimatedScrollHandler(
    {
      onScroll: (event) => {
        const from = y.get();
        y.set(event.contentOffset.y);
        if (!active) return;
        scrollY.set(event.contentOffset.y);
        scrolled(event, from);
      },
      onEndDrag: ({ contentOffset }) => {
        if (active) settled(contentOffset.y);
      },
      onMomentumEnd: ({ contentOffset }) => {
        if (active) settled(contentOffset.y);
      },
    },
    [active],
  );

  const rest = () => {
    if (data?.pending) return <PendingBuzz />;
    if (data) return <Empty rasa="adbhuta" title="Quiet on this shelf" body="Nobody has buzzed here yet. Try another one, or start it." />;
    if (!error) return <BuzzSkeleton />;
    return <Empty rasa={rasaForError(error)} title="Buzz didn't load" body={error} action={{ label: 'Try again', onPress: () => void reload() }} />;
  };

  return (
    <AnimatedRecyclingList
      ref={list}
      data={data && !data.pending ? rows : []}
      keyExtractor={({ key }) => key}
      getItemType={typeOf}
      renderItem={({ item }) => (
        <View style={{ paddingHorizontal: item.kind === 'roast' ? 0 : 16 }}>
          <BoardRowView row={item} actions={actions} />
        </View>
      )}
      drawDistance={FEED_DRAW_DISTANCE}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      onEndReached={onEnd}
      onEndReachedThreshold={0.85}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} color={ORANGE} progressViewOffset={spacer} />}
      ListHeaderComponent={<View style={{ paddingTop: spacer, paddingHorizontal: 16 }}>{data && !data.pending && top}</View>}
      ListEmptyComponent={<View style={{ paddingHorizontal: 16 }}>{rest()}</View>}
      ListFooterComponent={data && !data.pending ? footer : null}
      contentContainerStyle={{ paddingBottom: bottom }}
    />
  );
}
