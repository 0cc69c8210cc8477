/*
 * Turns the final view of a table into a results screen. The viewer's own entry in placed decides
 * rank, win and XP, and from these come the hero, the shareable record and the mini board. Names
 * and faces are looked up among those present and those who left, because a ranked player may be
 * gone by now. Bots and solo tables switch parts off: bots keep the result off the mini board, and
 * a solo table has no link, match record or change of game. The dock below sends the rematch or
 * leaves.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { MiniBoard } from '@/games/boards/MiniBoard';
import { wantsMiniBoard } from '@/games/boards/wantsMiniBoard';
import { allTied, TIED } from '@/games/results/allTied';
import { isLast } from '@/games/results/isLast';
import { ordinal } from '@/games/results/ordinal';
import { ResultChip } from '@/games/results/ResultChip';
import { ResultHero } from '@/games/results/ResultHero';
import type { ResultShare } from '@/games/results/resultRecord';
import { OpenRoomChat } from '@/games/rooms/chat/OpenRoomChat';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { RoomChatToast } from '@/games/rooms/chat/RoomChatToast';
import { ChangeGame } from '@/games/rooms/invites/ChangeGame';
import { RecordMatch } from '@/games/rooms/invites/RecordMatch';
import { G } from '@/games/rooms/lobby/gameLook';
import { RematchDock } from '@/games/rooms/lobby/RematchDock';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { ResultScroll } from '@/games/rooms/page/ResultScroll';
import { useStanding } from '@/games/rooms/page/useStanding';
import { whoIsLeft } from '@/games/rooms/page/whoIsLeft';
import { inviteUrl } from '@/games/rooms/roomLinks';
import type { TabletopView } from '@/games/rooms/tabletopView';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';
import { useTrigger } from '@/motion/useTrigger';
import { FocusScreen } from '@/ui/activity';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { photoOf } from './photoOf';
import { xpFor } from './xpFor';

interface ResultsProps {
  /**
   * Ties the reactions, the chat toast and the open chat to the same room.
   */
  path: string;
  view: TabletopView;
  me: string;
  /** Its id in the catalogue. */
  game: string;
  gameName: string;
  emoji: string;
  /**
   * Gets the player as well as the score, and words the hero's rows, the podium and the viewer's
   * own figure alike.
   */
  scoreLabel: (playerId: string, score: number) => string;
  highlights?: ReactNode;
  /**
   * Said for an outright win, on the screen and in the shared record; a tie has its own words.
   */
  winHeadline?: string;
  /**
   * Its answer matters: the success haptic of a rematch is felt when the frame went out, and not
   * otherwise.
   */
  send: (frame: Record<string, unknown>) => boolean;
  onExit: () => void;
  /** For the host: back to the lobby. */
  onSettings?: () => void;
}

/** How a board game ended, and the way into the next one. */
export function Results({ path, view, me, game, gameName, emoji, scoreLabel, highlights, winHeadline = 'Table champion 👑', send, onExit, onSettings }: ResultsProps) {
  useTrigger(view.games, usePointsRefresh(), true);
  const { players, rematch, solo, code, games } = view;
  // Without a ranking the screen still works: an empty list leads to 'GAME OVER' and 'Nobody
  // stayed to the end'.
  const placed = view.placed ?? [];
  const n = placed.length;
  // Undefined for somebody who merely watched, or who isn't in the ranking.
  const mine = placed.find(({ id }) => id === me);
  // A match needs two.
  const deserted = n === 1 && view.former.length > 0;
  // No place means no win and no record to share. When one of two players leaves, the other has
  // rank 1 in placed, but place becomes undefined and the hero says 'GAME OVER'.
  const place = deserted ? undefined : mine?.rank;
  const won = place === 1;
  const tied = allTied(placed);
  // One bot among the seated players is enough to make it a bot game for everybody's XP.
  const bots = players.some(({ bot }) => bot);
  const { players: everybody } = useStanding(view);
  // Those in the standing are asked first, so somebody who is also in former gets the face from
  // the standing.
  const faceOf = (id: string) => [...everybody, ...view.former].find((player) => player.id === id);
  const pictureOf = (id: string) => {
    const player = faceOf(id);
    return player ? photoOf(player) : null;
  };
  // The viewer is 'You' before any lookup; an id found nowhere becomes 'Left', so a row is never
  // without a name.
  const nameOf = (id: string) => (id === me ? 'You' : (faceOf(id)?.name ?? 'Left'));
  // Whoever went along, or came back, needs no telling.
  const isHere = (id: string) => players.some((player) => player.id === id && player.online);
  // Names those who went to another game without the viewer. If movedOn holds two ids and one of
  // them is online at this table, one name remains. Once the viewer is in movedOn too, the list is
  // empty.
  const movedOn = view.movedOn.includes(me) ? [] : view.movedOn.filter((id) => !isHere(id)).map(nameOf);
  // Worked out from the rank in the list, not from place, with the bots flag passed along for the
  // reduced rate.
  const xp = mine ? xpFor(mine.rank, bots) : 0;

  // Null unless the viewer has a place that counts, and then the mini board and the bot note are
  // gone as well. The tie is asked before the win, since players who share rank 1 would otherwise
  // read as champions. Second of four without a tie gives '#2 of 4'. The podium takes the first
  // three entries as they come, so placed must already be in order of rank. Link and code are
  // added for rooms that others can join.
  const share: ResultShare | null = mine && place
    ? {
        gameId: game,
        gameName,
        emoji,
        headline: tied ? TIED : won ? winHeadline : `#${place} of ${n}`,
        sub: `${gameName} · ${n} players`,
        rank: place,
        players: n,
        tied,
        podium: placed.slice(0, 3).map(({ id, rank, score }) => ({
          name: nameOf(id),
          rank,
          score: scoreLabel(id, score),
          me: id === me,
          avatar: pictureOf(id),
          mascot: faceOf(id)?.mascot ?? null,
        })),
        stats: [
          { label: 'XP earned', value: `+${xp}` },
          { label: 'Your score', value: scoreLabel(me, mine.score) },
        ],
        ...(!solo && { link: inviteUrl(game, code), code }),
      }
    : null;

  // The big word and the headline ask their questions in different orders. The big word puts a tie
  // first, so somebody without a place sees 'DRAW' after a tied game of two, above a headline with
  // the game's name and '2 players'. The headline looks first for a deserted table, then for an
  // empty ranking, because both also lack a place and would otherwise get that general line.
  // Reading placed[0] there is sound, as deserted requires exactly one entry.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      {!solo && <RecordMatch game={game} code={code} games={games} />}
      <ResultScroll>
        <ResultHero
          share={share}
          accent={won ? G.gold : G.accent}
          kicker="TABLE COMPLETE"
          tagline={`${gameName} · rematch to settle it`}
          emoji={emoji}
          big={tied ? 'DRAW' : !place ? 'GAME OVER' : won ? 'YOU WIN' : `${ordinal(place)} of ${n}`}
          headline={deserted ? whoIsLeft(me, { id: placed[0]!.id, name: nameOf(placed[0]!.id) }) : n === 0 ? 'Nobody stayed to the end' : !place ? `${gameName} · ${n} players` : tied ? TIED : won ? winHeadline : 'Good game. Ready for a comeback?'}
          sub={won && !tied ? 'Victory looks good on you.' : undefined}
          outcome={won ? 'win' : place && isLast(place, placed) ? 'lose' : 'draw'}
          ranks={placed.map(({ id, rank, score, bot }) => ({
            id,
            rank,
            name: nameOf(id),
            score: scoreLabel(id, score),
            me: id === me,
            tag: bot ? 'BOT' : mine ? `+${xpFor(rank, bots)} XP` : undefined,
            avatar: pictureOf(id),
            mascot: faceOf(id)?.mascot,
          }))}
          // Without bots one's own row says it all.
          chips={mine && bots && <ResultChip icon="zap" color={G.gold} label={`+${xp} XP (bot game: half)`} />}
        >
          {highlights}
        </ResultHero>
        {/* A table with bots counts on no board. */}
        {!solo && !bots && share && wantsMiniBoard(share) && <MiniBoard result={share} />}
        {bots && share && <Text style={styles.note}>Bot game: half XP, not on the weekly leaderboard.</Text>}
      </ResultScroll>
      <RematchDock
        players={players.map((player) => ({ ...player, photo: photoOf(player) }))}
        rematch={rematch}
        watchers={view.watchers}
        movedOn={movedOn}
        me={me}
        onRematch={() => send({ type: 'rematch' }) && haptic.success()}
        onLeave={onExit}
        onSettings={onSettings}
        beside={!solo && <ChangeGame game={game} code={code} called={movedOn.length > 0} />}
      />
      <ReactionLayer path={path} />
      <RoomChatToast path={path} meId={me} />
      <OpenRoomChat path={path} meId={me} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  note: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, textAlign: 'center', color: G.muted },
});
