import { memo } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { BuzzTab } from '../BuzzApi';
import { ORANGE } from '../board/boardColors';
import { buildBoardRows, buildRoastRows } from '../board/boardRows';
import { IconCatRow } from '../board/IconCatRow';
import { type BoardFrame, BoardList } from './BoardList';
import type { BoardActions } from './BoardRowView';
import { RoastSkeleton } from './RoastSkeleton';
import { useBoard } from './useBoard';
import { useRoasts } from './useRoasts';

export interface BuzzSegPageProps extends BoardFrame, BoardActions {
  tab: BuzzTab;
  category: string | null;
  subFilter: string;
}

/** One page of the Buzz tab. */
export const BuzzSegPage = memo(function BuzzSegPage(props: BuzzSegPageProps) {
  return props.tab === 'for_you' ? <ForYou {...props} /> : <Board {...props} />;
});

function Board(props: BuzzSegPageProps) {
  const { tab, trend, topic } = props;
  const board = useBoard(tab);
  const rows = buildBoardRows(tab, board.data?.sections ?? [], { trend, topic, more: board.moreCards });
  return (
    <BoardList
      frame={props}
      actions={props}
      board={board}
      rows={rows}
      onRefresh={() => void board.refresh()}
      onEnd={() => void board.more()}
      footer={<Wheel on={!board.ended} />}
    />
  );
}

/** The pages that suit the reader between the best roasts and all the others. */
function ForYou(props: BuzzSegPageProps) {
  const { tab, category, subFilter, onCategory } = props;
  const board = useBoard(tab);
  const roasts = useRoasts();
  const { top, bottom } = buildRoastRows({ ...roasts, category });
  const pages = buildBoardRows(tab, board.data?.sections ?? [], { category, subFilter, more: board.moreCards });
  const refresh = () => {
    void board.refresh();
    void roasts.refresh();
  };
  // A category opens with its banner and its first page. The other roasts begin where the pages end, so that nothing is pushed in above a reader.
  const front = category ? 2 : 0;
  const rows = [...pages.slice(0, front), ...top, ...pages.slice(front), ...(board.ended ? bottom : [])];
  return (
    <BoardList
      frame={props}
      actions={props}
      board={board}
      rows={rows}
      onRefresh={refresh}
      onEnd={() => void (board.ended ? roasts.more() : board.more())}
      top={<IconCatRow category={category} onPick={onCategory} />}
      footer={board.ended && roasts.loading ? <RoastSkeleton /> : <Wheel on={!board.ended || !roasts.ended} />}
    />
  );
}

/** More is on its way. */
const Wheel = ({ on }: { on: boolean }) => <View style={{ paddingVertical: 24 }}>{on && <ActivityIndicator color={ORANGE} />}</View>;
