/*
 * Fits Ludo into the shared BoardRoom. The raw record becomes a LudoView through toLudoView, while
 * the lobby reads picks and settings from the record itself and sends changes back as messages.
 * Room makes one replay: BoardRoom feeds it events and LudoTable draws from it, so both need the
 * same object.
 */
import { listed } from '@/core/listed';
import { list, objectOf, type Raw, str } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { LUDO_SEAT, LUDO_SEAT_NAME } from '@/games/rooms/lobby/gameLook';
import { useCalm } from '@/ui/calm';
import { BoardRoom } from '../../tabletop/BoardRoom';
import { HighlightCard } from '../../tabletop/HighlightCard';
import { LUDO_HOME, ludoMode } from '../ludoRules';
import { type LudoView, toLudoView } from '../ludoView';
import { LobbyBoard } from './LobbyBoard';
import { LUDO_RULES } from './ludoHow';
import { type LudoChoices, LudoOptions } from './LudoOptions';
import { LudoTable } from './LudoTable';
import { useLudoReplay } from './useLudoReplay';

/**
 * Runs while the module loads, before the line that declares Room. That works because function
 * declarations are hoisted; a const arrow function would throw here.
 */
export const LudoRoomScreen = withRoomGate('ludo', Room);

/**
 * A cast without a check: mode and level are whatever the record holds.
 */
const settingsOf = (raw: Raw) => objectOf(raw.settings) as unknown as LudoChoices;
/** The colour of each player who has picked one. */
const picksOf = (raw: Raw): Record<string, number> =>
  Object.fromEntries(list(raw.players, ({ id, pick }) => [str(id), pick] as const).filter((entry): entry is [string, number] => typeof entry[1] === 'number'));

function Room() {
  const me = useSession().me?.id ?? '';
  const replay = useLudoReplay(me, useCalm());
  return (
    <BoardRoom
      game="ludo"
      title="Ludo"
      emoji="🎲"
      rules={LUDO_RULES}
      toMatch={toLudoView}
      onEvents={replay.replayLudoEvents}
      sub={(raw) => ludoMode(settingsOf(raw).mode).name}
      tagline={(raw) => ludoMode(settingsOf(raw).mode).blurb}
      shareText="Ludo at my table. Bring your luck."
      lobby={({ view, isHost, send }) => {
        // Read once for each lobby render, so the tiles and seatOf agree.
        const picks = picksOf(view.raw);
        return {
          // Whoever found no seat has no colour to pick.
          preview: isSeated(me, view.players) && <LobbyBoard players={view.players} pick={picks} me={me} onPick={(seat) => send({ type: 'pick', seat })} />,
          settings: <LudoOptions {...settingsOf(view.raw)} disabled={!isHost} onChange={(change) => send({ type: 'settings', ...change })} />,
          seatOf(id) {
            // Compared with undefined below because seat 0 is a colour too and would fail a plain
            // truth test.
            const seat = picks[id];
            return seat === undefined ? null : { color: LUDO_SEAT[seat]!, label: LUDO_SEAT_NAME[seat]! };
          },
        };
      }}
      table={(props) => <LudoTable {...props} replay={replay} />}
      scoreLabel={scoreLabel}
      winHeadline="Ludo legend 👑"
      highlights={(match, nameOf) => <Highlights match={match} me={me} nameOf={nameOf} />}
    />
  );
}

/**
 * Points where the mode counts them or no match is there, otherwise tokens home: two of four at
 * LUDO_HOME read "2/4 home". An id without a colour gives index -1, hence no tokens and "0/4
 * home".
 */
function scoreLabel(match: LudoView | null, id: string, score: number): string {
  if (!match || ludoMode(match.table.mode).points) return `${score} pts`;
  const tokens = match.table.tokens[match.owners.indexOf(id)] ?? [];
  return `${tokens.filter((progress) => progress === LUDO_HOME).length}/4 home`;
}

/** Whoever caught the most. */
function Highlights({ match: { table, owners }, me, nameOf }: { match: LudoView; me: string; nameOf: (id: string) => string }) {
  const most = Math.max(...table.captures);
  if (most === 0) return null;
  // The index is the seat, so owners must be filtered as it stands. Captures of [2, 0, 2, 1] give
  // most = 2 and name the owners of seats 0 and 2; seats without an owner drop out.
  const best = owners.filter((id, seat) => id && table.captures[seat] === most);
  // One's own name goes first.
  const who = listed([...best.filter((id) => id === me), ...best.filter((id) => id !== me)].map((id) => nameOf(id!)));
  return <HighlightCard icon="💥" title="Most captures" who={who} value={`×${most}`} />;
}
