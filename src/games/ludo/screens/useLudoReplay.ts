import { useEffect, useRef, useState } from 'react';
import { useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import type { MascotId } from '@/art/mascot/mascotIds';
import { G } from '@/games/rooms/lobby/gameLook';
import type { RoomEvent } from '@/games/rooms/frames';
import type { TabletopView } from '@/games/rooms/tabletopView';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toastStore';
import { HOP_MS } from '../../tabletop/pacing';
import { feel } from '../../tabletop/boardCues';
import { MASCOT_MOODS } from '../../tabletop/mascotMoods';
import type { StampInfo } from '../../tabletop/Stamp';
import { ludoRoastLine } from '../ludoRules';
import { toLudoView } from '../ludoView';

export interface Mood {
  m: MascotId;
  k: number;
}

const SHAKE = [6, -6, 6, -6, 0];
const HOME_EARLY_MS = 300;

/** Shows what happened when the token gets there, not when the news arrives. */
export function useLudoReplay(me: string, calm: boolean) {
  const [stamp, setStamp] = useState<StampInfo | null>(null);
  const [moods, setMoods] = useState<Readonly<Record<string, Mood>>>({});
  const shake = useSharedValue(0);
  const pending = useRef(new Set<ReturnType<typeof setTimeout>>());
  const roasts = useRef(0);
  useEffect(() => {
    const timers = pending.current;
    return () => timers.forEach(clearTimeout);
  }, []);

  const mood = (who: unknown, m: MascotId) => {
    if (typeof who === 'string' && who) setMoods((now) => ({ ...now, [who]: { m, k: (now[who]?.k ?? 0) + 1 } }));
  };

  const replay = (events: readonly RoomEvent[], view: TabletopView) => {
    const last = toLudoView(view.raw)?.last ?? null;
    const at = (serverTime: number, work: () => void) => {
      const timer = setTimeout(() => {
        pending.current.delete(timer);
        work();
      }, Math.max(0, serverTime - view.serverNow));
      pending.current.add(timer);
    };
    for (const event of events) {
      const { type, id } = event;
      if (type === 'GAME_START') roasts.current = 0;
      else if (type === 'DICE_ROLLED' && id === me && event.auto === true) toast.info('Auto-played your turn ⏳', '⏳');
      else if (type === 'BOT_TOOK_OVER' && id !== me) toast.info('A bot is playing for a player who stepped away 🤖', '🤖');
      else if (type === 'TOKEN_CAPTURED' && last) {
        const line = ludoRoastLine(roasts.current).toUpperCase();
        roasts.current += 1;
        at(last.at + last.path.length * HOP_MS, () => {
          setStamp({ text: line, sub: id === me ? '+1 roll 🎲' : undefined, color: '#FF5FA2', key: Date.now() });
          mood(id, MASCOT_MOODS.capturer);
          mood(event.victimId, MASCOT_MOODS.captured);
          if (!calm) shake.set(withSequence(...SHAKE.map((x) => withTiming(x, { duration: 40 }))));
        });
      } else if (type === 'TOKEN_FINISHED' && last) {
        at(last.landAt - HOME_EARLY_MS, () => {
          setStamp({ text: 'TOKEN HOME!', color: G.gold, key: Date.now() });
          feel('home', id === me);
        });
      } else if (type === 'GAME_FINISHED') {
        const winners: unknown[] = Array.isArray(event.winners) ? event.winners : [];
        at(last?.landAt ?? 0, () => {
          const mine = winners.includes(me);
          feel('win', mine);
          if (mine) celebrate({ emojis: ['👑', '🎲', '🎉', '🔥'] });
          for (const winner of winners) mood(winner, MASCOT_MOODS.win);
        });
      }
    }
  };
  return { stamp, moods, shake, replay };
}
