/*
 * Replays a batch of Ludo room events as banners, mascot moods, cues and toasts. Toasts appear at
 * once, while captures, finishes and wins go through `later`, with a delay worked out from the
 * last move's times and the server's clock. A game start resets the roast count and calls `clear`.
 * What the table moments show is passed on to the caller beside the replay function.
 */
import { useRef } from 'react';
import type { RoomEvent } from '@/games/rooms/frames';
import { G } from '@/games/rooms/lobby/gameLook';
import type { TabletopView } from '@/games/rooms/tabletopView';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toastStore';
import { feel } from '../../tabletop/boardCues';
import { MASCOT_MOODS } from '../../tabletop/mascotMoods';
import { HOP_MS } from '../../tabletop/pacing';
import { useTableMoments } from '../../tabletop/useTableMoments';
import { ludoRoastLine } from '../ludoRules';
import { toLudoView } from '../ludoView';

/**
 * Taken off the landing time, so the banner comes 300 ms before the token lands.
 */
const HOME_EARLY_MS = 300;

/** Shows what happened when the token gets there, not when the news arrives. */
export function useLudoReplay(me: string, calm: boolean) {
  const { slam, mood, rock, later, clear, ...shown } = useTableMoments();
  // A ref, so the count outlives renders without causing one.
  const roasts = useRef(0);

  const replayLudoEvents = (events: readonly RoomEvent[], { raw, serverNow }: TabletopView) => {
    const last = toLudoView(raw)?.last ?? null;
    for (const event of events) {
      const { type, id } = event;
      if (type === 'GAME_START') {
        roasts.current = 0;
        clear();
      } else if (type === 'DICE_ROLLED' && id === me && event.auto === true) toast.info('Auto-played your turn ⏳', '⏳');
      else if (type === 'BOT_TOOK_OVER' && id !== me) toast.info('A bot is playing for a player who stepped away 🤖', '🤖');
      else if (type === 'TOKEN_CAPTURED' && last) {
        // Picked before the delay, so two captures in one batch get successive roast lines.
        const text = ludoRoastLine(roasts.current).toUpperCase();
        roasts.current += 1;
        // Waits until the walk is over. If the move began 200 ms before `serverNow` and its path
        // has 4 cells, the delay is 4 * HOP_MS - 200.
        later(() => {
          slam({ text, sub: id === me ? '+1 roll 🎲' : undefined, color: '#FF5FA2' });
          mood(id, MASCOT_MOODS.capturer);
          mood(event.victimId, MASCOT_MOODS.captured);
          if (!calm) rock([6, -6, 6, -6, 0], 40);
        }, last.at + last.path.length * HOP_MS - serverNow);
      } else if (type === 'TOKEN_FINISHED' && last) {
        later(() => {
          slam({ text: 'TOKEN HOME!', color: G.gold });
          feel('home', id === me);
        }, last.landAt - HOME_EARLY_MS - serverNow);
      } else if (type === 'GAME_FINISHED') {
        // The winners arrive untyped, so anything but an array counts as nobody.
        const winners: unknown[] = Array.isArray(event.winners) ? event.winners : [];
        later(() => {
          const mine = winners.includes(me);
          feel('win', mine);
          if (mine) celebrate({ emojis: ['👑', '🎲', '🎉', '🔥'] });
          for (const winner of winners) mood(winner, MASCOT_MOODS.win);
        }, last ? last.landAt - serverNow : 0);
      }
    }
  };
  return { ...shown, replayLudoEvents };
}
