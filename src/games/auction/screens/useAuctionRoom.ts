/*
 * Joins an auction room and turns what happens there into sounds, touches, banners and speech for
 * one screen. News comes by two paths: single frames go to `hear` as they arrive, while a new
 * `room` is held against the state seen before to find the cues to play. Both paths share the
 * banner and the hammer. The hook hands back the live room together with the voice switch and a
 * way to bid.
 */
import { useEffect, useRef, useState } from 'react';
import { type Raw, str } from '@/core/records/readers';
import { useHammer } from '@/games/auction-kit/useHammer';
import { useGameRoom } from '@/games/rooms/page/useGameRoom';
import { hype } from '@/games/shell/voice/hype';
import { speakText, stopSpeaking } from '@/games/shell/voice/readAloud';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { AuctionApi } from '../AuctionApi';
import { fmt, toAuction } from '../auctionView';
import { type AuctionCue, auctionCues, seenOf, type SeenLot } from './auctionCues';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

/**
 * With the voice on, a line of another kind than these still stays silent.
 */
const SPOKEN_LINE_KINDS = ['open', 'once', 'twice', 'sold', 'unsold', 'rtm', 'round2', 'end', 'snipe', 'info'];

/** Everything that a phone does in a player auction. */
export function useAuctionRoom() {
  const refreshPoints = usePointsRefresh();
  const { hammer, playCues, raised, outbid, sold, mine, unsold } = useHammer('🔨');
  const [banner, setBanner] = useState<{ n: number; text: string; sub: string; colors: [string, string] }>({ n: 0, text: '', sub: '', colors: [C.purple, C.blue] });
  const [voiceOn, setVoice] = useState(false);
  // `n` grows with each banner, so two in a row with the same words still differ.
  const show = (text: string, sub: string, ...colors: [string, string]) => setBanner(({ n }) => ({ n: n + 1, text, sub, colors }));

  // `hear` is hoisted and can be handed over here, though it reads `myId`, which this very call
  // yields; it must not run before the call returns.
  const live = useGameRoom({ game: 'auction', join: AuctionApi.join, toView: toAuction, onFrame: hear });
  const { room, myId, play } = live;

  // False for a frame it has no use for, such as a bid whose `userId` is no string or a host
  // change that names somebody else.
  function hear(frame: Raw): boolean {
    if (frame.type === 'bid' && typeof frame.userId === 'string') {
      raised(frame.userId, frame.userId === myId);
      if (frame.sniped === true) show('SNIPE! ⏱️', 'Clock extended', C.purple, C.blue);
    } else if (frame.type === 'bidFail') {
      haptic.warn();
      toast.info(str(frame.error) || 'Bid missed', '🙋');
    } else if (frame.type === 'host' && frame.hostId === myId) {
      haptic.success();
      toast.info('You are the host (and auctioneer) now.', '👑');
    } else if (frame.type === 'error') toast.err(str(frame.error) || 'Room error');
    else return false;
    return true;
  }

  const shown = useNavFocused();
  // Only the cleanup does something: speech stops when the screen loses the focus or goes away.
  useEffect(() => (shown ? stopSpeaking : undefined), [shown]);

  const lot = room?.live;
  const cues: Record<AuctionCue, () => void> = {
    reveal: juice.reveal,
    call() {
      juice.urgent();
      const price = lot && room && lot.bid !== null ? `${fmt(room.settings.mode, lot.bid)} · ${lot.leaderName ?? ''}` : '';
      if (lot?.call === 1) show('GOING ONCE…', price, C.orange, C.red);
      else show('GOING TWICE…', price, C.red, '#8B1E3F');
    },
    outbid: () => outbid(lot?.leaderName),
    sold,
    mine,
    unsold,
    rtm: () => show('RIGHT TO MATCH?', 'Losing bidders: 4s to steal it', C.blue, C.purple),
    over: refreshPoints,
    won() {
      hype.play('win');
      celebrate({ emojis: ['🏆', '🔨', '✨'] });
    },
    lost: juice.lose,
  };

  const seen = useRef<SeenLot | null>(null);
  useTrigger(
    room,
    () => {
      if (!room) return;
      const { line } = room;
      // Needs a state seen before, so the line that stands there on joining is not read out. It
      // must come before `seen.current` is replaced, or no line would look new.
      if (line && voiceOn && shown && seen.current && line.id !== seen.current.line && SPOKEN_LINE_KINDS.includes(line.kind)) void speakText(line.text, 'en', { unasked: true });
      const now = auctionCues(seen.current, room, myId);
      seen.current = seenOf(room);
      playCues(now, cues);
    },
    true,
  );

  return {
    ...live,
    hammer,
    banner,
    voiceOn,
    toggleVoice() {
      if (voiceOn) stopSpeaking();
      setVoice(!voiceOn);
    },
    /** 0 opens at the base price; otherwise one of the raise steps. */
    bid(step: number) {
      // The first bid ignores the step: a base of 20 asks for 20. On a standing bid of 20, a step
      // of 5 asks for 25.
      if (lot) play({ type: 'bid', step, price: lot.bid === null ? lot.base : lot.bid + step });
    },
  };
}

export type AuctionLiveRoom = ReturnType<typeof useAuctionRoom>;
