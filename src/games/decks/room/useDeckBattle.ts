/*
 * Joins a deck battle by its code, keeps the live room and turns its changes into sound and touch.
 * Frames become a DeckBattle through toBattle; each new one is compared with the phase and card
 * seen before, and the resulting cue is felt if the screen is in focus. An answer is sent with the
 * room's turn and kept in given, so the card counts as answered at once, until the room reports
 * its own or an error clears it.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { list, num, type Raw, texts } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { juice } from '@/motion/juice';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { giveUpSeat } from '../../rooms/exit/giveUpSeat';
import { toLobbyPlayers } from '../../rooms/lobby/toLobbyPlayers';
import type { Gathering } from '../../rooms/page/useGameRoom';
import { roomLivePath } from '../../rooms/roomRoutes';
import { toPlaced } from '../../rooms/tabletopView';
import { useLiveRoom } from '../../rooms/useLiveRoom';
import { usePointsRefresh } from '../../rooms/usePointsRefresh';
import { DeckRoomApi } from '../live/DeckRoomApi';
import { type DeckRoom, toDeckRoom } from '../live/deckRoomView';
import type { LiveAnswer } from '../live/judgeLive';
import { type BattleCue, battleCue, cardKeyOf, type Seen } from './battleCue';

/** The battle and the people in it. */
export interface DeckBattle extends DeckRoom, Pick<Gathering, 'seats' | 'former' | 'watchers' | 'rematch' | 'placed'> {
  /**
   * Taken from turnSeq and sent back with each answer.
   */
  turn: number;
}

const toBattle = (raw: Raw): DeckBattle => ({ ...toDeckRoom(raw), seats: toLobbyPlayers(raw.players), former: toLobbyPlayers(raw.former), watchers: num(raw.watchers), rematch: texts(raw.rematch), placed: list(raw.placed, toPlaced), turn: num(raw.turnSeq) });

/**
 * The last branch takes each cue not named before it, so a new kind of cue would feel like a loss
 * until it gets its own branch.
 */
function feel(cue: BattleCue, streak: number): void {
  if (cue === 'card') {
    haptic.thud();
    juice.whoosh();
  } else if (cue === 'right') juice.success();
  else if (cue === 'combo') juice.combo(streak);
  else if (cue === 'shown') juice.reveal();
  else if (cue === 'wrong') juice.fail();
  else if (cue === 'won') juice.win();
  else juice.lose();
}

/** Everything that a phone does in a deck battle. */
export function useDeckBattle(code: string, onJoinError: (message: string) => void) {
  const { me } = useSession();
  const refreshPoints = usePointsRefresh();
  const myId = me?.id ?? '';
  const path = roomLivePath('deck', code);
  // Uses setGiven, which is only declared below, so it must not be called before the hook has got
  // that far.
  const hear = (frame: Raw) => {
    if (frame.type === 'error') {
      // An error takes back the answer shown in advance, so that the player can try again.
      setGiven(null);
      haptic.warn();
      toast.info(typeof frame.error === 'string' ? frame.error : 'Hmm, try again.', '🙃');
    } else if (frame.type === 'host' && frame.hostId === myId) {
      haptic.success();
      toast.info('You are the host now', '👑');
    }
  };
  const live = useLiveRoom<DeckBattle>({
    path,
    enabled: code !== '' && myId !== '',
    join: () => DeckRoomApi.join(code),
    onJoinError,
    toView: toBattle,
    onEvent: hear,
    onLeave: giveUpSeat,
  });
  const { view: room, send } = live;
  const key = room ? cardKeyOf(room) : '';
  const [given, setGiven] = useKeyedState<LiveAnswer | null>(key, null);

  const shown = useNavFocused();
  const seen = useRef<Seen | null>(null);
  // An effect event reads the latest shown and myId, without making the effect run again when the
  // focus changes.
  const follow = useEffectEvent((now: DeckBattle) => {
    const cue = battleCue(seen.current, now, myId);
    // Noted even while another screen is on top, so that old cues are not played on return.
    seen.current = { phase: now.phase, key: cardKeyOf(now) };
    if (cue && shown) feel(cue, now.players.find(({ id }) => id === myId)?.streak ?? 0);
    // Runs out of focus too, unlike the sounds.
    if (cue === 'won' || cue === 'lost') refreshPoints();
  });
  useEffect(() => {
    if (room && myId) follow(room);
  }, [room, myId]);

  return {
    ...live,
    path,
    myId,
    cardKey: key,
    /** The own answer to the card on the table. */
    mine: room?.mine ?? given,
    answer(value: LiveAnswer) {
      if (!room) return;
      // given is set only if send reports success; otherwise the card stays open and a toast asks
      // for another try.
      if (send({ type: 'answer', turn: room.turn, v: value })) setGiven(value);
      else toast.info('Reconnecting… try again in a second.', '📡');
    },
  };
}
