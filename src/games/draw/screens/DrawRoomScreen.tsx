import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type Raw, str } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { exitRoom } from '@/games/rooms/entry/exitRoom';
import { EnteringRoom } from '@/games/rooms/entry/EnteringRoom';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { endsWithout } from '@/games/rooms/exit/endsWithout';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { useTurnedAway } from '@/games/rooms/exit/useTurnedAway';
import { useTabletopRoom } from '@/games/rooms/useTabletopRoom';
import { useTurnCall } from '@/games/rooms/useTurnCall';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { GameShell } from '../../tabletop/GameShell';
import { Results } from '../../tabletop/Results';
import { TabletopLobby } from '../../tabletop/TabletopLobby';
import { useTableMoments } from '../../tabletop/useTableMoments';
import { toDraw } from '../drawView';
import { CategoryGrid } from './CategoryGrid';
import { playDrawEvents, type RoundWin } from './drawCues';
import { DRAW_RULES } from './drawHow';
import { DrawTable } from './DrawTable';
import { useDrawing } from '../../ink/useDrawing';
import { useGuessLog } from './useGuessLog';

const TITLE = 'Draw & Guess';
const leave = () => exitRoom('/draw');
const categoryOf = ({ settings }: Raw) => str((settings as Raw | undefined)?.category, 'mix');

export const DrawRoomScreen = withRoomGate('draw', Room);

function Room() {
  const { code: param, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const code = param.toUpperCase();
  const me = useSession().me?.id ?? '';
  const [win, setWin] = useState<RoundWin | null>(null);
  const { moods, mood, clear } = useTableMoments();
  const log = useGuessLog();
  const shown = useNavFocused();
  const { view, connected, offset, send, path } = useTabletopRoom({
    game: 'draw',
    code,
    enabled: me !== '',
    onEvents(events, { raw }) {
      // The first stroke may be here before the screen has drawn the new round.
      drawing.begin(toDraw(raw)?.canvas ?? 0);
      if (events.some(({ type }) => type === 'ROUND_START')) {
        log.clear();
        clear();
      }
      if (shown) playDrawEvents(events, raw, { me, setWin, mood });
    },
    onFrame(frame) {
      if (String(frame.type).startsWith('DRAW_')) drawing.onFrame(frame);
      else if (frame.type === 'host' && frame.hostId === me) toast.info('You are the host now 👑', '👑');
      else if (frame.type === 'error') {
        haptic.warn();
        toast.info(str(frame.error, 'Hmm, try again.'), '🙃');
      } else log.onFrame(frame);
    },
    onJoinError: useTurnedAway(code, leave),
  });
  const match = view && toDraw(view.raw);
  const final = match?.phase === 'final';
  const playing = match !== null && !final;
  // The next match counts its drawings from the beginning.
  const drawing = useDrawing({ canvas: playing ? match.canvas : 0, draws: match?.drawerId === me, send });
  const exit = useGameExitGuard('room', playing && isSeated(me, view?.players), { leave, message: endsWithout(me, view?.players) });
  useRoomPresence('draw', code, TITLE, view !== null && !final, '🎨', { squad: true });
  useTurnCall(path, playing && match.drawerId === me, TITLE);

  if (!view) return <EnteringRoom code={code} />;
  const isHost = view.hostId === me;
  if (final) {
    return (
      <Results
        key={view.games}
        path={path}
        view={view}
        me={me}
        game="draw"
        gameName={TITLE}
        emoji="🎨"
        scoreLabel={(_, score) => `${score} pts`}
        winHeadline="Picasso of the gully 👑"
        send={send}
        onExit={exit}
        onSettings={isHost ? () => send({ type: 'lobby' }) : undefined}
      />
    );
  }
  return (
    <>
      <GameShell title={TITLE} code={code} path={path} meId={me} connected={connected} onExit={exit} rules={DRAW_RULES}>
        {match ? (
          <DrawTable view={view} match={match} me={me} offset={offset} path={path} send={send} drawing={drawing} guesses={log.guesses} win={win} moods={moods} />
        ) : (
          <TabletopLobby
            view={view}
            me={me}
            game="draw"
            title={TITLE}
            emoji="🎨"
            tagline="One draws, the rest guess. 45 seconds a word."
            send={send}
            inviting={invite === '1'}
            shareText="I draw, you guess. No judging my cows."
            settings={<CategoryGrid value={categoryOf(view.raw)} disabled={!isHost} onPick={(category) => send({ type: 'settings', category })} />}
          />
        )}
      </GameShell>
      <ReactionLayer path={path} bottom={60} />
    </>
  );
}
