/*
 * Wraps the board of one game in a screen with a header. The route parameter is turned into a
 * board id first, and the title, the last standings and the way into the game are all drawn from
 * that id.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { hasScreen } from '@/nav/knownScreens';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { useColors } from '@/ui/theme';
import { challengeGameName } from '../catalogue/challenge';
import { gameRoute, PLAY_TAB_ROUTE } from '../catalogue/gameRoute';
import { boardIdOf } from './boardRules';
import { GameBoard } from './GameBoard';
import { useLastStandings } from './lastStandings';

/** The board of one game, as a screen. */
export function GameLeaderboard() {
  const { bg } = useColors();
  const top = useHeaderSpace();
  const { game } = useLocalSearchParams<{ game: string }>();
  const gameId = boardIdOf(game);
  const standings = useLastStandings(gameId);
  const screen = gameRoute(gameId);
  useNavContent('leaderboard', true, true);
  // The key mounts a new board for another game, since period, scope and remembered ranks are held
  // per mount. Without a screen for the game, onPlay is undefined and the empty board has no play
  // button.
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <GlassHeader title={challengeGameName(gameId)} subtitle="Leaderboard" onBack={() => goBack(PLAY_TAB_ROUTE)} />
      <GameBoard
        key={gameId}
        gameId={gameId}
        standings={standings}
        contentTop={top + 8}
        onPlay={hasScreen(screen) ? () => router.replace(screen as Href) : undefined}
      />
    </FocusScreen>
  );
}
