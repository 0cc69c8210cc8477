import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/SessionProvider';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { exitRoom } from '@/games/rooms/entry/exitRoom';
import { RoomLoading } from '@/games/rooms/entry/RoomLoading';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { Countdown } from '@/games/rooms/lobby/Countdown';
import { G, LUDO_SEAT, LUDO_SEAT_NAME } from '@/games/rooms/lobby/gameLook';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { useTabletopRoom } from '@/games/rooms/useTabletopRoom';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { GameShell } from '../../tabletop/GameShell';
import { HighlightCard } from '../../tabletop/HighlightCard';
import { Results } from '../../tabletop/Results';
import { TabletopLobby } from '../../tabletop/TabletopLobby';
import { useDeadline } from '../../tabletop/useDeadline';
import { useTableAmbience } from '../../tabletop/useTableAmbience';
import { LUDO_HOME, ludoMode } from '../ludoRules';
import { type LudoView, toLudoView } from '../ludoView';
import { LobbyBoard } from './LobbyBoard';
import { LUDO_RULES } from './ludoHow';
import { type LudoChoices, LudoOptions } from './LudoOptions';
import { LudoTable } from './LudoTable';
import { useLudoReplay } from './useLudoReplay';

export const LudoRoomScreen = withRoomGate('ludo', Room);

const exitLudoRoom = () => exitRoom('/ludo');
/** The winner is looked at before the result is. */
const GLORY_MS = 1400;

function Room() {
  const { code: param, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const code = param.toUpperCase();
  const { top } = useSafeAreaInsets();
  const me = useSession().me?.id ?? '';
  const calm = useCalm();
  const replay = useLudoReplay(me, calm);
  const { view, connected, offset, send, path } = useTabletopRoom({
    game: 'ludo',
    code,
    enabled: me !== '',
    onEvents: replay.replay,
    onFrame(frame) {
      if (frame.type === 'host' && frame.hostId === me) toast.ok('You are the host now.', '👑');
      else if (frame.type === 'error') toast.err(typeof frame.error === 'string' ? frame.error : 'Room error');
    },
    onJoinError(message) {
      haptic.error();
      toast.err(message);
      exitLudoRoom();
    },
  });

  const match = view && toLudoView(view.raw);
  const final = view?.phase === 'final';
  const playing = match !== null && !final;
  const shownAt = final && match?.last ? match.last.landAt + GLORY_MS : 0;
  const startsAt = typeof view?.raw.startsAt === 'number' ? view.raw.startsAt : 0;
  const now = useDeadline(offset, [shownAt, startsAt]);
  const over = final && now >= shownAt;

  const exit = useGameExitGuard('room', playing, { leave: exitLudoRoom });
  useRoomPresence('ludo', code, 'Ludo', view !== null && !final, '🎲', { squad: view?.solo === false });
  useTableAmbience(playing);

  // A table of one's own has nobody to wait for.
  const deal = useEffectEvent(() => void send({ type: 'start', force: true }));
  const alone = view?.solo === true && view.phase === 'lobby' && connected;
  useEffect(() => {
    if (alone) deal();
  }, [alone]);

  if (!view || alone) {
    return (
      <FocusScreen statusBar="light" style={styles.screen}>
        <RoomBackdrop />
        <RoomLoading code={view?.solo ? undefined : code} paddingTop={top + 64} />
      </FocusScreen>
    );
  }

  const isHost = view.hostId === me;
  if (over) {
    return (
      <FocusScreen statusBar="light" style={styles.screen}>
        <RoomBackdrop />
        <View style={[styles.fill, { paddingTop: top + 6 }]}>
          <Results
            view={view}
            me={me}
            game="ludo"
            gameName="Ludo"
            emoji="🎲"
            scoreLabel={(id, score) => scoreLabel(match, id, score)}
            winHeadline="Ludo legend 👑"
            highlights={match && <Highlights match={match} nameOf={(id) => (id === me ? 'You' : (view.players.find((player) => player.id === id)?.name ?? 'Left'))} />}
            send={send}
            onExit={exit}
            onSettings={isHost && !view.solo ? () => send({ type: 'lobby' }) : undefined}
          />
        </View>
        <ReactionLayer path={path} />
      </FocusScreen>
    );
  }

  const settings = view.raw.settings as LudoChoices;
  const picks = Object.fromEntries(((view.raw.players ?? []) as { id: string; pick?: number }[]).flatMap(({ id, pick }) => (pick === undefined ? [] : [[id, pick]])));
  const seatOf = (id: string) => {
    const seat = picks[id];
    return seat === undefined ? null : { color: LUDO_SEAT[seat]!, label: LUDO_SEAT_NAME[seat]! };
  };
  return (
    <>
      <GameShell
        title="Ludo"
        code={view.solo ? '' : code}
        path={path}
        meId={me}
        connected={connected}
        onExit={exit}
        settings={{ dice: true, board: true }}
        sub={ludoMode(match?.table.mode ?? settings.mode).name}
        rules={LUDO_RULES}
      >
        {match ? (
          <LudoTable view={view} match={match} me={me} connected={connected} offset={offset} path={path} send={send} replay={replay} waiting={now < startsAt} />
        ) : (
          <TabletopLobby
            view={view}
            me={me}
            game="ludo"
            title="Ludo"
            emoji="🎲"
            tagline={ludoMode(settings.mode).blurb}
            send={send}
            bots
            inviting={invite === '1'}
            shareText="Ludo at my table. Bring your luck."
            seatOf={seatOf}
            preview={<LobbyBoard players={view.players} pick={picks} me={me} onPick={(seat) => send({ type: 'pick', seat })} />}
            settings={<LudoOptions {...settings} disabled={!isHost} onChange={(change) => send({ type: 'settings', ...change })} />}
          />
        )}
      </GameShell>
      <ReactionLayer path={path} bottom={60} />
      {playing && <Countdown to={startsAt} offset={offset} />}
    </>
  );
}

function scoreLabel(match: LudoView | null, id: string, score: number): string {
  if (!match || ludoMode(match.table.mode).points) return `${score} pts`;
  const tokens = match.table.tokens[match.owners.indexOf(id)] ?? [];
  return `${tokens.filter((progress) => progress === LUDO_HOME).length}/4 home`;
}

/** Whoever caught the most. */
function Highlights({ match: { table, owners }, nameOf }: { match: LudoView; nameOf: (id: string) => string }) {
  const most = Math.max(...table.captures);
  if (most === 0) return null;
  return <HighlightCard icon="💥" title="Most captures" who={nameOf(owners[table.captures.indexOf(most)]!)} value={`×${most}`} />;
}

const styles = StyleSheet.create({ screen: { backgroundColor: G.bgBottom }, fill: { flex: 1 } });
