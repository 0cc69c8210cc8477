/*
 * Joins the live chit room and turns what happens there into sound, vibration, toasts and banners.
 * Single frames go through hear, while follow runs when the trigger key changes and compares the
 * new phase with the one kept in before. Both leave the state of the room alone: panels get that
 * from the returned object, together with the latest banner.
 */
import { useRef, useState } from 'react';
import type { Raw } from '@/core/records/readers';
import { type Gathering, useGameRoom } from '@/games/rooms/page/useGameRoom';
import { celebrate } from '@/motion/Confetti';
import { useLater } from '@/motion/useLater';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { ChitApi } from '../ChitApi';
import { toChitState } from '../chitState';

const toView = (raw: Raw) => {
  // The room tells more of the people in it.
  const { seats: _, ...room } = toChitState(raw);
  return room;
};

/** The room and the people in it. */
export type ChitRoom = ReturnType<typeof toView> & Gathering;

/** What a panel needs to be played. */
export interface PanelProps {
  room: ChitRoom;
  me: string;
  offset: number;
  /** "you", a name, or "someone"; "You" or "Someone" where the sentence `begins`. A name stays as its owner writes it. */
  nameOf: (id: string | null, begins?: boolean) => string;
  /** A move in the phase that is on screen. False when it didn't go out. */
  play: (move: Raw) => boolean;
}

/**
 * n tells two banners with the same words apart; it is 0 only before the first shout.
 */
export interface Banner {
  n: number;
  text: string;
  sub?: string;
  colors?: readonly [string, string];
}

const GREEN = ['#58CC02', '#2E9E00'] as const;
const HOT = ['#FF4B4B', '#FF9600'] as const;
const LATER_MS = 300;

interface Stage {
  shake: (amplitude: number) => void;
  stars: () => void;
}

/** Everything that a phone does in a chit room. */
export function useChitRoom(stage: Stage) {
  const [banner, setBanner] = useState<Banner>({ n: 0, text: '' });
  const before = useRef<string>(undefined);
  const later = useLater();
  const shout = (text: string, sub?: string, colors?: Banner['colors']) => setBanner(({ n }) => ({ n: n + 1, text, sub, colors }));

  // Returns true for a frame it has dealt with, and false, with no effect, for one it doesn't
  // know.
  const hear = (frame: Raw): boolean => {
    if (frame.type === 'picked') {
      haptic.tap();
      sfx.play('swipe');
    } else if (frame.type === 'stealMiss') {
      haptic.warn();
      sfx.play('wrong');
      toast.info('Wrong jodi. Locked out this time.', '💀');
    } else if (frame.type === 'submitted') {
      haptic.success();
      sfx.play('pop');
    } else if (frame.type === 'redealt') toast.info('Somebody left, so the chits are dealt anew.', '📜');
    else return false;
    return true;
  };
  const live = useGameRoom({ game: 'chits', join: ChitApi.join, toView, onFrame: hear });
  const { room, myId } = live;
  const shown = useNavFocused();

  const follow = () => {
    if (!room) return;
    const from = before.current;
    const { phase, hand, last, players } = room;
    // Stored before the focus check, so a hidden screen stays silent but still knows which phase
    // came before.
    before.current = phase;
    if (!shown) return;
    if (phase === 'pass') {
      // A watcher has no hand and stops here.
      if (hand?.length !== 4 || hand.some((chit) => chit !== hand[0])) return;
      haptic.success();
      sfx.play('streak');
      shout('FOUR OF A KIND!', 'SLAP IT 🖐️', GREEN);
    } else if (phase === 'guess' && from !== phase) {
      haptic.thud();
      sfx.play('whoosh');
    } else if (phase === 'slap') {
      haptic.boom();
      sfx.play('buzz');
      stage.shake(8);
      // Watchers have nothing to tap.
      shout('SLAP!', hand ? 'TAP TAP TAP' : undefined, HOT);
    } else if (phase === 'reveal' && last) {
      sfx.play('reveal');
      if (last.roles) shout(last.correct ? 'PAKDA GAYA! 🎯' : 'FOOLED 😂');
      if (last.loser === myId) {
        haptic.warn();
        stage.shake(6);
        // Held back 300 ms, so it doesn't start together with the reveal sound.
        later(() => sfx.play('lose'), LATER_MS);
      } else if ((last.deltas[myId] ?? 0) >= 500) {
        haptic.success();
        later(() => {
          sfx.play('coin');
          stage.stars();
        }, LATER_MS);
      } else haptic.tap();
    } else if (phase === 'final' && from) {
      // from is undefined when the first room this phone sees is already over, so an old result
      // brings no party.
      const mine = players.find(({ id }) => id === myId);
      // Equal scores share the better place, provided that players come best first: with 300, 200
      // and 200 both others are second.
      const place = players.findIndex(({ score }) => score === mine?.score) + 1;
      if (place === 1) haptic.party();
      else haptic.success();
      sfx.play(place <= 3 ? 'win' : 'lose');
      celebrate({ emojis: place === 1 ? ['📜', '👑', '✨'] : ['🔥', '💀', '😭'] });
    }
  };
  // passes is part of the key because the phase stays the same from one pass to the next, and
  // follow has to look at the new hand each time.
  useTrigger(room && `${room.games}/${room.round}/${room.phase}/${room.passes}`, follow, true);

  return { ...live, banner };
}

export type ChitLive = ReturnType<typeof useChitRoom>;
