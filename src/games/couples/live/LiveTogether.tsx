/*
 * Runs a live round of the two-player games from the room's view: the stage while cards are
 * played, the scorecard once the step is 'over' and a score is there. Taps go out as 'tg' frames
 * through tx, and the screen changes when a new view comes in. Beside that, useStreak watches for
 * the score, gives points on this phone, asks the room service to save the game and passes the
 * streak to the scorecard.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import type { Raw } from '@/core/records/readers';
import { useNavFocused } from '@/ui/activity';
import { useHeaderSpace } from '@/ui/GlassHeader';
import { awardXp, hearts } from '../kit/feel';
import type { Seat } from '../rules/together';
import { markPlayedToday, streakToday } from '../stage/playedDays';
import { Scorecard } from '../stage/Scorecard';
import { TogetherStage } from '../stage/TogetherStage';
import { CouplesRoomApi } from './CouplesRoomApi';
import type { CouplesRoom, LiveTogetherView } from './protocol';
import { nameOf } from './roomContext';

interface LiveTogetherProps {
  v: CouplesRoom;
  myId: string;
  tx: (frame: Raw) => boolean;
  onHub: () => void;
}

/**
 * Without v.tg nothing is mounted, so Game can count on a view, and the refs in useStreak start
 * afresh when a view appears again.
 */
export const LiveTogether = ({ v, ...rest }: LiveTogetherProps) => (v.tg ? <Game v={v} tg={v.tg} {...rest} /> : null);

const NO_STREAK = { streak: 0, newStreak: false };

/** Keeps the scorecard of a game that has just ended, once, and tells what it did to the streak. */
function useStreak({ code }: CouplesRoom, { game, refs, score }: LiveTogetherView) {
  const [held, setHeld] = useState(NO_STREAK);
  // Key of the last scorecard handled; it also tells a late answer whether it still belongs to the
  // current one.
  const saved = useRef('');
  /** Whoever comes back to a scorecard has had their points. */
  const played = useRef(false);
  const shown = useNavFocused();
  // Empty while there is no score. With refs 4 and 9 it is "4.9:" and the game's id, so new views
  // of the same finished game give the same key and don't run the effect again.
  const key = score ? `${refs.join('.')}:${game}` : '';
  const save = useEffectEvent(async () => {
    if (!key) played.current = true;
    if (!key || saved.current === key) return;
    // Set before the first await, so a second run for this key stops at the check above and gives
    // no points twice.
    saved.current = key;
    // What the two play on one phone never leaves it, but belongs to the same streak.
    const here = score?.played && played.current ? markPlayedToday() : { streak: streakToday(), newStreak: false };
    // Shows this phone's streak at once, without the new-streak mark, while the requests below are
    // still under way.
    setHeld({ ...here, newStreak: false });
    if (!score?.played) return;
    if (played.current) {
      awardXp(`couples-${game}`, score.played);
      if (shown) hearts();
    }
    // The game is over either way: without an answer there is just this phone's streak to show.
    const before = await CouplesRoomApi.history().catch(() => null);
    await CouplesRoomApi.saveLive(code).catch(() => null);
    const after = await CouplesRoomApi.history().catch(() => null);
    // A streak counts as new only if the first answer said playedToday was false and the streak is
    // now above 1. If that first request failed, before is null and nothing is marked as new.
    const kept = after ? { streak: after.streak, newStreak: before?.playedToday === false && after.streak > 1 } : NO_STREAK;
    // The higher streak wins, and a tie goes to the room service: 3 here against 2 there shows 3.
    // An answer for an older key is dropped.
    if (saved.current === key) setHeld(here.streak > kept.streak ? here : kept);
  });
  // Only the key starts a save; the effect event reads the newest score, game and focus without
  // making them triggers.
  useEffect(() => void save(), [key]);
  return held;
}

function Game({ v, tg, myId, tx, onHub }: LiveTogetherProps & { tg: LiveTogetherView }) {
  const below = useHeaderSpace();
  const seat: Seat = tg.seats[1] === myId ? 1 : 0;
  const names = [nameOf(v, tg.seats[0], 'Partner'), nameOf(v, tg.seats[1], 'Partner')] as const;
  const streak = useStreak(v, tg);
  // Each frame carries the card index i of the view it was tapped in, as in { type: 'tg', a:
  // 'pick', i: 3, v: 1 }.
  const say = (a: string, more: Raw = {}) => void tx({ type: 'tg', a, i: tg.i, ...more });

  return (
    <View style={{ flex: 1, minHeight: 0, paddingTop: below }}>
      {tg.step === 'over' && tg.score ? (
        <Scorecard score={tg.score} names={names} seat={seat} {...streak} onAgain={() => say('again')} onNext={() => say('lobby')} nextLabel="Pick another" onHub={onHub} />
      ) : (
        <TogetherStage
          game={tg.game}
          heat={tg.heat}
          refIdx={tg.refs[tg.i] ?? 0}
          i={tg.i}
          total={tg.total}
          turn={tg.turn ?? 0}
          seat={seat}
          names={names}
          step={tg.step === 'reveal' ? 'reveal' : 'pick'}
          picks={tg.picks}
          mine={tg.mine}
          locked={tg.locked}
          heart={tg.heart}
          waiting={`Locked in. Waiting for ${names[seat === 0 ? 1 : 0]}…`}
          onPick={(option) => say('pick', { v: option })}
          onDone={() => say('done')}
          onHeart={() => say('heart')}
          onNext={() => say('next')}
          onSkip={() => say('skip')}
        />
      )}
    </View>
  );
}
