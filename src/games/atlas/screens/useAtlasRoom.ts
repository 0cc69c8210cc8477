/*
 * Joins the Atlas room and turns what happens in it into sound, touch, toasts and banners. Two
 * paths feed it: hear handles single frames as they arrive, and follow compares each new room with
 * the one before to find changes of turn, phase and last event. The field's text, the hint, the
 * score pop and the banner live here and are returned with the live room for the screen to draw.
 */
import { useRef, useState } from 'react';
import type { Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { useGameRoom } from '@/games/rooms/page/useGameRoom';
import { hype } from '@/games/shell/voice/hype';
import { celebrate } from '@/motion/Confetti';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { AtlasApi } from '../AtlasApi';
import { type AtlasRoom, toAtlas } from '../atlasView';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

interface Stage {
  shake: (strength: number) => void;
  sparkle: () => void;
}

/**
 * Keyed by the kinds of last event that follow announces; words and steals are left to link.
 */
const CALLS = { out: 'got knocked out', timeout: 'ran out of time. -1 life', skip: 'used a skip' };

/** Everything that a phone does in a room of Atlas. */
export function useAtlasRoom(stage: Stage) {
  const { me } = useSession();
  const refreshPoints = usePointsRefresh();
  const [text, setText] = useState('');
  const [hint, setHint] = useState<string | null>(null);
  // n goes up with each award, so two equal texts in a row still count as a change. The banner
  // works the same way.
  const [pop, setPop] = useState({ n: 0, text: '' });
  const [banner, setBanner] = useState({ n: 0, text: '', sub: '' });
  const show = (words: string, sub: string) => setBanner(({ n }) => ({ n: n + 1, text: words, sub }));

  // hear is hoisted, so it can be passed here, but it reads myId and shown, which are set just
  // below; it must not be called before then.
  const live = useGameRoom({ game: 'atlas', join: AtlasApi.join, toView: toAtlas, onFrame: hear });
  const { room, myId } = live;
  const shown = useNavFocused();

  function link({ userId, rare, steal }: Raw): void {
    if (userId !== myId) {
      // Other players' links are silent while the screen is hidden; one's own still have to clear
      // the field and the hint.
      if (!shown) return;
      sfx.play('pop', 0.6);
      if (steal) toast.info('Turn stolen ⚡', '⚡');
      return;
    }
    haptic.success();
    sfx.play('correct');
    setText('');
    setHint(null);
    // Rare is tested first, so a rare word that also steals shows +150 RARE, while the banner
    // below still reports the steal.
    setPop(({ n }) => ({ n: n + 1, text: rare ? '+150 RARE' : steal ? '+100 ⚡' : '+100' }));
    stage.sparkle();
    if (steal) show('STOLEN! ⚡', '+points and the turn');
  }

  function hear(frame: Raw): boolean {
    if (frame.type === 'link') link(frame);
    else if (frame.type === 'stealOpen' && shown && frame.from !== myId) {
      haptic.thud();
      sfx.play('buzz');
    } else if (frame.type === 'hint' && typeof frame.hint === 'string') {
      setHint(frame.hint);
      sfx.play('reveal');
      haptic.tap();
    } else if (frame.type === 'error') {
      haptic.warn();
      sfx.play('wrong', 0.6);
      stage.shake(7);
      toast.err(typeof frame.error === 'string' ? frame.error : 'Room error');
    } else return false;
    return true;
  }

  const before = useRef<{ phase: AtlasRoom['phase']; turn: string | null; at: number } | null>(null);
  const follow = (now: AtlasRoom) => {
    const { phase, turn, letter, last, players } = now;
    const past = before.current;
    // Stored before the early returns below, so changes made while the screen is hidden are not
    // announced later as new.
    before.current = { phase, turn, at: last?.at ?? 0 };
    if (turn !== past?.turn) setHint(null);
    // What was left in the field when one's turn or the last match ended.
    if (phase === 'playing' && (past?.phase !== phase || (past.turn === myId && turn !== myId))) setText('');
    // Stands above the check on shown, so points are refreshed even when the match ends out of
    // sight.
    if (phase === 'final' && past?.phase === 'playing') refreshPoints();
    if (!shown) return;
    if (phase === 'playing' && past?.phase !== phase) {
      haptic.thud();
      sfx.play('whoosh');
    }
    if (phase === 'playing' && turn !== past?.turn && turn === myId) {
      haptic.thud();
      sfx.play('countdown', 0.7);
      show('YOUR TURN!', letter ? `starts with ${letter.toUpperCase()}` : 'any word');
    }
    // Someone who joins late or opens a finished room gets no old events and no win or loss
    // sounds.
    if (past?.phase !== 'playing') return;
    // The time stamp tells a new event from the same one seen again in a later room update.
    if (last && last.at !== past.at && last.kind !== 'word' && last.kind !== 'steal') {
      const who = last.name === me?.username ? 'You' : last.name;
      if (last.kind === 'out') {
        sfx.play('lose');
        stage.shake(5);
      } else if (last.kind === 'timeout') sfx.play('timeUp');
      else sfx.play('swipe', 0.7);
      toast.info(`${who} ${CALLS[last.kind]}`, { out: '💀', timeout: '⏰', skip: '⏭️' }[last.kind]);
    }
    if (phase !== 'final') return;
    // The first player in the list is taken as the winner, so this relies on the order in which
    // players arrive.
    if (players[0]?.id === myId) {
      haptic.party();
      sfx.play('win');
      hype.play('win');
      celebrate({ emojis: ['🌍', '🏆', '✨'] });
    } else {
      sfx.play('lose');
      hype.play('lose');
    }
  };
  useTrigger(room, () => room && myId && follow(room), true);

  return { ...live, text, setText, hint, pop, banner };
}

export type AtlasLive = ReturnType<typeof useAtlasRoom>;
