/*
 * Shows the way into the game, with a small board as its picture. That element is built once, when
 * the module loads, and shared by all renders, as nothing in it changes. At 116 wide it is too
 * small for the board to add its separate snake heads.
 */
import { useLocalSearchParams } from 'expo-router';
import { BoardPreview } from '../../tabletop/BoardPreview';
import { TabletopEntry } from '../../tabletop/TabletopEntry';
import { SnakesBoardView } from '../board/SnakesBoardView';
import { SNAKES_HOW } from './snakesHow';

const SEATS = [{ id: 'a', mascot: '03-grinning' }, { id: 'b', mascot: '06-cool' }] as const; // prettier-ignore

const preview = (
  <BoardPreview>
    <SnakesBoardView
      size={116}
      board="classic"
      theme="classic"
      skin="classic"
      seats={SEATS}
      pos={[24, 68]}
      turn={-1}
      move={null}
      offset={0}
      fast={false}
      calm
      mySeat={-1}
    />
  </BoardPreview>
);

/** The door to a game of Snakes and Ladders. */
export function SnakesEntry() {
  // Route parameters arrive as text, so only the exact string '1' sets `botsFirst`.
  const { bots } = useLocalSearchParams<{ bots?: string }>();
  return (
    <TabletopEntry
      game="snakes"
      title="Snakes & Ladders"
      emoji="🐍"
      tagline="2–4 players · first to 100 wins"
      bots
      botsFirst={bots === '1'}
      how={SNAKES_HOW.steps}
      preview={preview}
    />
  );
}
