/*
 * Joins a room by the code in the route and chooses what to show of it: the entering screen, the
 * lobby, the board or the results. The room hook delivers the view, toMatch turns its raw state
 * into a match, and the two together decide the branch. What differs between games comes in
 * through props, while leaving, presence, ambience and the countdown are handled here for all of
 * them. The board stays up for a moment after the final frame, so that the last move can be seen.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { exitRoom } from '@/games/rooms/entry/exitRoom';
import { EnteringRoom } from '@/games/rooms/entry/EnteringRoom';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { leftToBots } from '@/games/rooms/exit/leftToBots';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { useTurnedAway } from '@/games/rooms/exit/useTurnedAway';
import type { RoomEvent } from '@/games/rooms/frames';
import { Countdown } from '@/games/rooms/lobby/Countdown';
import type { GameRules } from '@/games/rooms/lobby/gameRules';
import type { TabletopGame, TabletopView } from '@/games/rooms/tabletopView';
import { useTabletopRoom } from '@/games/rooms/useTabletopRoom';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { toast } from '@/ui/layers/toastStore';
import { useKeyedState } from '@/ui/useKeyedState';
import { GameShell } from './GameShell';
import { Results } from './Results';
import { TabletopLobby } from './TabletopLobby';
import { useDeadline } from './useDeadline';
import { useTableAmbience } from './useTableAmbience';

type Send = (frame: Record<string, unknown>) => boolean;

/** What a board in play needs of its room. */
export interface BoardTableProps<Match> {
  view: TabletopView;
  match: Match;
  me: string;
  connected: boolean;
  /** The server's clock less the phone's. */
  offset: number;
  path: string;
  /** False when the frame didn't go out. */
  send: Send;
  /** The first turn hasn't begun. */
  waiting: boolean;
  /** I watch, and nobody but bots is left to play. */
  deserted: boolean;
  /**
   * Goes through the exit guard of the room, so a seated player in a running match is not simply
   * dropped out of it.
   */
  leave: () => void;
}

interface Lobby {
  view: TabletopView;
  me: string;
  isHost: boolean;
  send: Send;
}

/**
 * The parts of a room that differ by game. Match is whatever toMatch makes of the raw state; the
 * table, the score labels and the highlights get that same object back, so the room itself needs
 * to know just its last move and time-up moment.
 */
interface BoardRoomProps<Match> {
  game: TabletopGame;
  title: string;
  emoji: string;
  rules: GameRules;
  /** Null in the lobby. */
  toMatch: (raw: Raw) => Match | null;
  onEvents: (events: RoomEvent[], view: TabletopView) => void;
  /** What is played, in a word or two. */
  sub: (raw: Raw) => string;
  tagline: (raw: Raw) => string;
  shareText: string;
  /** What the lobby shows besides its seats. */
  lobby: (lobby: Lobby) => { settings: ReactNode; preview: ReactNode; seatOf?: (id: string) => { color: string; label: string } | null };
  table: (props: BoardTableProps<Match>) => ReactNode;
  scoreLabel: (match: Match | null, id: string, score: number) => string;
  winHeadline: string;
  highlights?: (match: Match, nameOf: (id: string) => string) => ReactNode;
}

/** The winner is looked at before the result is. */
const GLORY_MS = 1400;

/** The room of a board game from its lobby to the result. */
export function BoardRoom<Match extends { last: { landAt: number } | null; timeUpAt?: number | null }>(props: BoardRoomProps<Match>) {
  const { game, title, emoji, rules, toMatch, onEvents, sub, tagline, shareText, lobby, table, scoreLabel, winHeadline, highlights } = props;
  const { code: param, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  // One spelling of the code for the connection, the presence and the header alike.
  const code = param.toUpperCase();
  // Empty while there is no player in the session, which keeps the room hook below disabled.
  const me = useSession().me?.id ?? '';
  const leave = () => exitRoom(`/${game}`);
  const { view, connected, offset, send, path } = useTabletopRoom({
    game,
    code,
    enabled: me !== '',
    onEvents,
    // A host frame that names somebody else stays silent. An error frame without a text gets a
    // general one.
    onFrame(frame) {
      if (frame.type === 'host' && frame.hostId === me) toast.ok('You are the host now.', '👑');
      else if (frame.type === 'error') toast.err(typeof frame.error === 'string' ? frame.error : 'Room error');
    },
    onJoinError: useTurnedAway(code, leave),
  });

  // Null without a view and also in the lobby, so the checks below need not tell the two apart.
  const match = view && toMatch(view.raw);
  const final = view?.phase === 'final';
  const playing = match !== null && !final;
  // The result waits for the later of the last landing and the time-up moment, plus the glory. A
  // landing at 10000 and time up at 10500 give 11900. Without a match or a last move it is 0,
  // which has always passed, so the result shows at once.
  const shownAt = final && match?.last ? Math.max(match.last.landAt, match.timeUpAt ?? 0) + GLORY_MS : 0;
  const now = useDeadline(offset, [shownAt]);

  const startsAt = typeof view?.raw.startsAt === 'number' ? view.raw.startsAt : 0;
  // Keyed by the start time, so another start asks anew. A start that has already passed counts as
  // begun, which spares somebody who joins midway from waiting for the countdown.
  const [begun, setBegun] = useKeyedState(startsAt, () => startsAt <= now);
  const plays = isSeated(me, view?.players);
  const friends = view?.players.some(({ id, bot }) => id !== me && !bot) ?? false;
  // The guard is on just for somebody with a seat in a running match; those who watch are not held
  // by it.
  const exit = useGameExitGuard('room', playing && plays, { leave, message: leftToBots(me, view?.players) });
  useRoomPresence(game, code, title, view !== null && !final, emoji, { squad: view?.solo === false });
  useTableAmbience(playing);

  // A table of one's own has nobody to wait for.
  const deal = useEffectEvent(() => void send({ type: 'start', force: true }));
  // Being connected is part of the condition, so a connection lost and regained in a solo lobby
  // sends the start again. The effect event reads the current send without becoming a dependency
  // of the effect.
  const alone = view?.solo === true && view.phase === 'lobby' && connected;
  useEffect(() => {
    if (alone) deal();
  }, [alone]);

  // This return must stay below the hooks, which React needs in the same order at each render. A
  // connected solo table is kept on the entering screen until its match is dealt.
  if (!view || alone) return <EnteringRoom code={view?.solo ? undefined : code} />;

  const isHost = view.hostId === me;
  // Until shownAt a final view falls through to the board below, with playing already false.
  if (final && now >= shownAt) {
    // Those who have left are searched too, as the result can still name them. An id found in
    // neither list reads "Left".
    const nameOf = (id: string) => (id === me ? 'You' : ([...view.players, ...view.former].find((player) => player.id === id)?.name ?? 'Left'));
    return (
      <Results
        key={view.games}
        path={path}
        view={view}
        me={me}
        game={game}
        gameName={title}
        emoji={emoji}
        scoreLabel={(id, score) => scoreLabel(match, id, score)}
        winHeadline={winHeadline}
        highlights={match && highlights?.(match, nameOf)}
        send={send}
        onExit={exit}
        onSettings={isHost && !view.solo ? () => send({ type: 'lobby' }) : undefined}
      />
    );
  }

  return (
    <>
      <GameShell
        title={title}
        code={view.solo ? '' : code}
        path={path}
        meId={me}
        connected={connected}
        onExit={exit}
        settings={{ dice: true, board: true }}
        sub={sub(view.raw)}
        rules={rules}
      >
        {match ? (
          table({ view, match, me, connected, offset, path, send, waiting: startsAt > 0 && !begun, deserted: !plays && !friends && view.watchers < 2, leave: exit })
        ) : (
          <TabletopLobby
            view={view}
            me={me}
            game={game}
            title={title}
            emoji={emoji}
            tagline={tagline(view.raw)}
            send={send}
            bots
            inviting={invite === '1'}
            shareText={shareText}
            {...lobby({ view, me, isHost, send })}
          />
        )}
      </GameShell>
      <ReactionLayer path={path} bottom={60} />
      {playing && <Countdown to={startsAt} offset={offset} onGo={() => setBegun(true)} />}
    </>
  );
}
