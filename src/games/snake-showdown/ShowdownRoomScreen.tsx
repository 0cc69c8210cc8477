/*
 * Takes a room through lobby, match and result, as the phase in the server's view demands. The
 * match component is loaded lazily, and match frames reach it through a ref instead of React
 * state. Moments are compared on the room's clock, which is the device's clock plus offset. The
 * match stays mounted for a while after the final phase begins, so its key must not change at that
 * point.
 */
import { useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { list, num, objectOf, type Raw, texts } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { celebrate } from '@/motion/Confetti';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { gameTitle } from '../catalogue/gameTitle';
import { CanvasMissing } from '../frames/CanvasMissing';
import { usePainted } from '../frames/usePainted';
import { ReactionLayer } from '../rooms/chat/ReactionLayer';
import { exitRoom } from '../rooms/entry/exitRoom';
import { EnteringRoom } from '../rooms/entry/EnteringRoom';
import { withRoomGate } from '../rooms/entry/withRoomGate';
import { isSeated } from '../rooms/exit/isSeated';
import { leftToBots } from '../rooms/exit/leftToBots';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { useTurnedAway } from '../rooms/exit/useTurnedAway';
import { Countdown } from '../rooms/lobby/Countdown';
import type { TabletopView } from '../rooms/tabletopView';
import { useTabletopRoom } from '../rooms/useTabletopRoom';
import { useRoomPresence } from '../saves/saveHooks';
import { ChipRow } from '../tabletop/ChipRow';
import { GameShell } from '../tabletop/GameShell';
import { Results } from '../tabletop/Results';
import { TabletopLobby } from '../tabletop/TabletopLobby';
import { useDeadline } from '../tabletop/useDeadline';
import type { BotLevel } from './arena';
import { ControlsSettings } from './ControlsSettings';
import { SNAKE_SHOWDOWN_RULES } from './showdownHow';

/**
 * Room is a function declaration and therefore hoisted, which is why it can be wrapped before it
 * appears.
 */
export const ShowdownRoomScreen = withRoomGate('snake-showdown', Room);

const GAME = 'snake-showdown';
const EMOJI = '🐍';
/** The end is looked at before the result is. */
const GLORY_MS = 1600;

const LEVELS: readonly { v: BotLevel; t: string }[] = [{ v: 'easy', t: 'Easy' }, { v: 'normal', t: 'Normal' }, { v: 'hard', t: 'Hard' }]; // prettier-ignore
const FILLS = [{ v: 0, t: 'No bots' }, { v: 3, t: '3 snakes' }, { v: 5, t: '5 snakes' }, { v: 8, t: '8 snakes' }] as const; // prettier-ignore

const load = async () => (await import('./loadShowdown')).loadShowdown();

/**
 * Results run in step with snakes, so a player's row is found by their place among the ids. With
 * snakes a and b and masses 20 and 31, b has index 1 and gets the 31.
 */
const lengthOf = (raw: Raw, id: string): string =>
  `Length ${num(objectOf(list(raw.results, (row) => row)[texts(raw.snakes).indexOf(id)]).mass)}`;

/** A room from its lobby through the match to the result. */
function Room() {
  const { code: param, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const code = param.toUpperCase();
  const me = useSession().me?.id ?? '';
  const showdown = usePainted(load);
  // The hearer of the mounted match, or null while none listens; a frame that comes then is
  // dropped.
  const frames = useRef<((frame: Raw) => void) | null>(null);
  // Must keep its identity: LiveRun subscribes in an effect that depends on it, and a new function
  // would resubscribe and ask the server for a sync at each render.
  const listen = useCallback((hear: (frame: Raw) => void) => {
    frames.current = hear;
    return () => {
      frames.current = null;
    };
  }, []);
  const title = gameTitle(GAME);
  const leave = () => exitRoom(`/${GAME}`);
  const { view, connected, offset, send, path } = useTabletopRoom({
    game: GAME,
    code,
    enabled: me !== '',
    onFrame(frame) {
      if (frame.type === 'frame') frames.current?.(frame);
      else if (frame.type === 'host' && frame.hostId === me) toast.ok('You are the host now.', '👑');
      else if (frame.type === 'error') toast.err(typeof frame.error === 'string' ? frame.error : 'Room error');
    },
    onJoinError: useTurnedAway(code, leave),
  });

  // Without a view the phase counts as lobby, but EnteringRoom is returned below before that lobby
  // could be drawn.
  const phase = view?.phase ?? 'lobby';
  const final = phase === 'final';
  const startsAt = num(view?.raw.startsAt);
  // The room counts a match once it is over; the arena stays the same one until the result covers it.
  const match = (view?.games ?? 0) - (final ? 1 : 0);
  // Tells whether this device saw the match in play. With games at 2 the key is "2 false" during
  // play; at the end games is 3 and one is taken off, so the key and the true under it remain.
  // Someone who arrives in the final phase starts that key with false.
  const [watched] = useKeyedState(`${match} ${phase === 'lobby'}`, () => phase === 'play');
  // The moment the end was seen, or 0 for someone who arrived after it. Zero plus GLORY_MS is long
  // past, so they get the result at once.
  const [endedAt] = useKeyedState(`${final} ${match}`, () => (final && watched ? Date.now() + offset : 0));
  const now = useDeadline(offset, [endedAt + GLORY_MS]);
  // Already true for someone who joins after the start; for the others the countdown sets it
  // through onGo.
  const [begun, setBegun] = useKeyedState(startsAt, () => startsAt <= now);
  // The flag is true only for a seated player in mid-match; the lobby, the result and mere
  // watching pass false.
  const exit = useGameExitGuard('room', phase === 'play' && isSeated(me, view?.players), { leave, message: leftToBots(me, view?.players) });
  useRoomPresence(GAME, code, title, view !== null && !final, EMOJI, { squad: view?.solo === false });
  useEnding(view, me);

  if (showdown === null) return <CanvasMissing id={GAME} />;
  const Live = showdown?.LiveRun;
  // The lobby does not need the match component, so only the later phases wait for it.
  if (!view || (phase !== 'lobby' && !Live)) return <EnteringRoom code={code} />;

  const isHost = view.hostId === me;
  if (phase === 'lobby') {
    const settings = objectOf(view.raw.settings);
    // The type is spread last, so no change can replace it.
    const set = (change: Raw) => void send({ ...change, type: 'settings' });
    return (
      <>
        <GameShell title={title} code={code} path={path} meId={me} connected={connected} onExit={exit} rules={SNAKE_SHOWDOWN_RULES}>
          <TabletopLobby
            view={view}
            me={me}
            game={GAME}
            title={title}
            emoji={EMOJI}
            tagline="Everyone plays on their own phone. Last snake wins."
            send={send}
            bots
            inviting={invite === '1'}
            shareText="One courtyard, all of us, no brakes. Last snake wins."
            settings={
              <>
                <ChipRow label="BOTS FILL UP TO" value={num(settings.fill)} options={FILLS} disabled={!isHost} onPick={(fill) => set({ fill })} />
                <ChipRow label="BOTS PLAY" value={settings.level as BotLevel} options={LEVELS} disabled={!isHost} onPick={(level) => set({ level })} />
                <ControlsSettings />
              </>
            }
          />
        </GameShell>
        <ReactionLayer path={path} bottom={60} />
      </>
    );
  }

  // If the end was seen at 50000, the arena stays up until 51600.
  if (final && now >= endedAt + GLORY_MS) {
    return (
      <Results
        key={view.games}
        path={path}
        view={view}
        me={me}
        game={GAME}
        gameName={title}
        emoji={EMOJI}
        scoreLabel={(id) => lengthOf(view.raw, id)}
        winHeadline="Last snake standing 👑"
        send={send}
        onExit={exit}
        onSettings={isHost ? () => send({ type: 'lobby' }) : undefined}
      />
    );
  }

  // Each phase but the lobby has waited for Live above, so this only narrows the type for the type
  // checker.
  if (!Live) return null;
  return (
    <>
      <Live
        key={match}
        snakes={texts(view.raw.snakes)}
        me={me}
        nameOf={(id) => view.players.find((player) => player.id === id)?.name}
        send={send}
        listen={listen}
        connected={connected}
        begun={begun}
        onClose={exit}
      />
      {/* A thumb that lies there already steers from the first moment. */}
      <View style={styles.count}>{!final && <Countdown to={startsAt} offset={offset} onGo={() => setBegun(true)} />}</View>
    </>
  );
}

/** Once, as the match ends. */
function useEnding(view: TabletopView | null, me: string): void {
  // Undefined outside the final phase and for anyone without a place, which keeps the effect below
  // quiet.
  const rank = view?.phase === 'final' ? view.placed?.find(({ id }) => id === me)?.rank : undefined;
  const shown = useNavFocused();
  // Focus is looked at only when the result arrives, so an ending missed under another screen is
  // not made up for on return. First place gets the party, second and third levelUp, the rest
  // lose.
  const tell = useEffectEvent((place: number) => {
    if (!shown) return;
    if (place > 1) return sfx.play(place <= 3 ? 'levelUp' : 'lose');
    haptic.party();
    sfx.play('win');
    celebrate({ emojis: ['🐍', '👑', '🔥'] });
  });
  // With games in the list, a first place right after a first place still counts as news.
  useEffect(() => {
    if (rank) tell(rank);
  }, [rank, view?.games]);
}

const styles = StyleSheet.create({ count: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
