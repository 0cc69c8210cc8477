/*
 * Turns room events into the stamp, mascot moods, feed lines, toasts and confetti.
 * `replaySnakesEvents` reads the latest move's times from the view that came with the events, and
 * puts rides off until the walk has ended and the finish until the token has landed. `ride` then
 * writes the feed, which is kept here, while the other moments live in `useTableMoments` and are
 * handed on beside it.
 */
import { useState } from 'react';
import { num } from '@/core/records/readers';
import { G } from '@/games/rooms/lobby/gameLook';
import type { RoomEvent } from '@/games/rooms/frames';
import type { TabletopView } from '@/games/rooms/tabletopView';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toastStore';
import { feel } from '../../tabletop/boardCues';
import { LADDER_LOG, SNAKE_LOG, WIN_THEME } from '../../tabletop/boardLook';
import { MASCOT_MOODS } from '../../tabletop/mascotMoods';
import { useTableMoments } from '../../tabletop/useTableMoments';
import type { SnakesTile } from '../snakesRules';
import { toSnakesView } from '../snakesView';

interface FeedLine {
  key: number;
  text: string;
}

const LINES = 2;

/** Shows what happened when the token gets there, not when the news arrives. */
export function useSnakesReplay(me: string, calm: boolean) {
  const { slam, mood, rock, later, clear, ...shown } = useTableMoments();
  const [feed, setFeed] = useState<readonly FeedLine[]>([]);

  const ride = (event: RoomEvent, name: string) => {
    const climbs = event.type === 'LADDER_TRIGGERED';
    const [from, to] = [num(event.from), num(event.to)];
    const tile = event.tile as SnakesTile | undefined;
    const mine = event.id === me;
    const what = climbs ? `${name} climbed` : mine ? 'Bitten' : `${name} bitten`;
    const meant = tile ? `${tile.t} ${tile.e}` : climbs ? LADDER_LOG : SNAKE_LOG;
    // Newest first, and cut to two lines. A key is one above the newest key, so lines keep theirs
    // as they move down.
    setFeed((lines) => [{ key: (lines[0]?.key ?? 0) + 1, text: `${what} ${from} → ${to} · ${meant}` }, ...lines].slice(0, LINES));
    // From 4 to 14 reads `+10 steps`, from 54 to 34 `−20 steps`. A caption that already ends in
    // punctuation gets no second mark.
    slam({
      text: climbs ? 'LADDER!' : 'SNAKE!',
      sub: `${tile ? `${tile.e} ${tile.t}${/[!?.…]$/.test(tile.t) ? '' : '!'} ` : ''}${climbs ? '+' : '−'}${Math.abs(to - from)} steps`,
      color: climbs ? G.gold : '#FF5F5F',
    });
    mood(event.id, climbs ? MASCOT_MOODS.ladder : MASCOT_MOODS.snake);
    if (!climbs && !calm) rock([6, -6, 4, 0], 50);
  };

  const replaySnakesEvents = (events: readonly RoomEvent[], { raw, serverNow, players, former }: TabletopView) => {
    // Null in the lobby: a ride is then left out, while a finish is shown with no delay.
    const last = toSnakesView(raw)?.last;
    for (const event of events) {
      const { type, id, winner } = event;
      // Former players are searched too, since a seat outlives its player's stay.
      const name = id === me ? 'You' : ([...players, ...former].find((player) => player.id === id)?.name ?? 'Someone');
      if (type === 'GAME_START') {
        setFeed([]);
        clear();
      } else if (type === 'BOT_TOOK_OVER' && id !== me) toast.info('A bot is playing for a player who stepped away 🤖', '🤖');
      else if ((type === 'LADDER_TRIGGERED' || type === 'SNAKE_TRIGGERED') && last) later(() => ride(event, name), last.walkEnd - serverNow);
      else if (type === 'GAME_FINISHED') {
        later(() => {
          feel('win', winner === me);
          if (winner === me) celebrate({ emojis: [...WIN_THEME.emojis] });
          mood(winner, MASCOT_MOODS.win);
        }, last ? last.landAt - serverNow : 0);
      }
    }
  };
  return { ...shown, feed, replaySnakesEvents };
}
