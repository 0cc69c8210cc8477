/*
 * Plays the dare game, with one view per phase: write a chit, spin the reel, perform, rate, and
 * then the score. The phase comes from the room, and each button only sends a frame that asks for
 * the next step. What a player sees within a phase depends on whether they perform, host, hold a
 * seat or just watch. Writing has a component of its own, because its draft and sending state
 * matter in that phase alone.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { Roster } from '@/games/rooms/lobby/Roster';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { WaitingFlame } from '@/games/rooms/stage/WaitingFlame';
import { juice } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { sfx } from '@/ui/sound/sfx';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { TypingInput } from '@/ui/TypingInput';
import { useKeyedState } from '@/ui/useKeyedState';
import { PROMPT_KINDS, promptMeta } from '../chitGames';
import { PromptCard, Reel } from './Reel';
import type { PanelProps } from './useChitRoom';
import { Watching } from './Watching';

/**
 * Counted after trimming, while MAX limits the field as typed. Two letters with a space on either
 * side have a length of 4 but count as 2, so they can't be sent.
 */
const MIN = 4;
const MAX = 90;
const FLAMES = [1, 2, 3, 4, 5];

/** Everybody writes a dare, the reel deals them, the room rates. */
export function MayhemPlay(props: PanelProps) {
  const { room, me, offset, nameOf, play } = props;
  // Filled in mayhem mode, the only mode that renders this panel.
  const { performer, current, voted, myVote, last, submitted, mine } = room.mayhem!;
  const performs = performer === me;
  const who = nameOf(performer, true);
  const shown = useNavFocused();
  // Whoever stops the reel with two taps hasn't done their dare.
  const pointerEvents = useArrivalTouch(room.phase);
  // Only the step into perform is celebrated, when the reel has landed, and only on a phone where
  // this screen is in front.
  useTrigger(room.phase, () => {
    if (!shown || room.phase !== 'perform') return;
    haptic.success();
    sfx.play('reveal');
  });
  // The full length of the bar is the phase's own span, end minus start, so it needs no table of
  // durations per phase.
  const timer = <TimerBar endsAt={room.endsAt} totalMs={room.endsAt - room.phaseAt} offset={offset} />;
  // Someone without a seat may look on, but neither writes nor rates.
  const plays = isSeated(me, room.seats);

  // The phases return early from here on, so hooks belong above this line: React needs the same
  // hooks in the same order on each render.
  if (room.phase === 'submit') {
    if (!plays) {
      return (
        <BoardPage head={timer}>
          <Watching room={room} me={me} />
        </BoardPage>
      );
    }
    // The writing view stays until the room shows this player's chit as mine. A chit that isn't
    // accepted therefore keeps its text on screen to be changed.
    if (!mine) return <WriteChit {...props} />;
    return (
      <BoardPage head={timer}>
        <Title>Your chit is in the bowl 🤫</Title>
        <PromptCard prompt={mine} />
        <Text style={styles.center}>Waiting for {Math.max(0, room.seats.length - submitted.length)} more…</Text>
        <Roster players={room.seats} hostId="" ready={submitted} meId={me} />
      </BoardPage>
    );
  }
  if (room.phase === 'spin') {
    // The frame carries no position: where the reel lands is read from current in the next phase,
    // and until then Reel gets null.
    const stop = () => {
      juice.daub();
      play({ type: 'stop' });
    };
    return (
      <BoardPage head={timer} dock={performs && <Button3D label="STOP 🎰" tone="yellow" size="lg" onPress={stop} />}>
        <Title>{performs ? 'Your turn. Stop the reel!' : `${who} is spinning…`}</Title>
        <Reel landed={null} />
        {!performs && <WaitingFlame pose="adbhuta" />}
      </BoardPage>
    );
  }
  if (room.phase === 'perform') {
    // The host may end the turn as well, so the room needn't wait for a performer who has put the
    // phone down. A host who performs sees the performer's label.
    const hosts = room.hostId === me;
    return (
      <BoardPage
        head={timer}
        dock={(performs || hosts) && <Button3D label={performs ? 'DONE, RATE ME' : 'DONE (HOST)'} size="lg" onPress={() => play({ type: 'done' })} style={{ pointerEvents }} />}
      >
        <Title>{performs ? 'Do it! The room is watching 👀' : `${who} is up`}</Title>
        <Reel landed={current} />
        {performs ? <Text style={styles.center}>Out loud, on a call or in the room’s chat. Your stage.</Text> : <WaitingFlame pose="hasya" />}
      </BoardPage>
    );
  }
  if (room.phase === 'spice') {
    // Nothing is marked locally. The flames lock and dim once the room returns myVote: after a
    // vote of 3, flames 1 to 3 stay bright and 4 and 5 fade. The performer gets no flames, which
    // is why the count below them is out of one seat less.
    const rate = (v: number) => {
      sfx.play('pop');
      play({ type: 'spice', v });
    };
    return (
      <BoardPage head={timer}>
        <Title>{performs ? 'The room is rating your spice…' : `How spicy was ${nameOf(performer)}?`}</Title>
        <Text numberOfLines={2} style={ks.body}>
          {current?.text}
        </Text>
        {!performs && plays && (
          <View style={styles.flames}>
            {FLAMES.map((v) => (
              <PressScale
                key={v}
                aria-label={`${v} fire`}
                disabled={myVote !== null}
                feedback="tap"
                onPress={() => rate(v)}
                style={[styles.flame, myVote !== null && v > myVote && styles.off]}
              >
                <Text style={styles.fire}>🔥</Text>
                <Text style={styles.number}>{v}</Text>
              </PressScale>
            ))}
          </View>
        )}
        <Text style={styles.center}>
          {voted.length}/{Math.max(0, room.seats.length - 1)} voted
        </Text>
        <WaitingFlame pose={performs ? 'bhayanaka' : 'hasya'} />
      </BoardPage>
    );
  }
  // What remains is the score after the rating. The average is rounded to whole flames, so 3.4
  // shows three and 3.5 four, with at least one even when nobody voted; the line below then says
  // there were no votes.
  return (
    <BoardPage head={timer}>
      {last && (
        <>
          <Title>
            {nameOf(last.performer, true)} scored {'🔥'.repeat(Math.max(1, Math.round(last.avg)))}
          </Title>
          <Text style={ks.body}>{last.count > 0 ? `${last.avg} average spice · +${last.points}` : 'No votes. Tough crowd 💀'}</Text>
          <PromptCard prompt={last.prompt} />
        </>
      )}
    </BoardPage>
  );
}

/**
 * Holds the draft until the room has it. The same drop runs from the button and from the last
 * moment of the timer, and kind and text are sent together.
 */
function WriteChit({ room, offset, play }: PanelProps) {
  const [kind, setKind] = useState<string>(PROMPT_KINDS[0].id);
  const [text, setText] = useState('');
  // Keyed by the room's turnSeq, so a lock from one turn doesn't carry over into another.
  const [sending, setSending] = useKeyedState(room.turnSeq, false);
  const drop = () => {
    // If the frame didn't go out, the button stays usable and the draft is kept.
    if (!play({ type: 'prompt', kind, text })) return;
    setSending(true);
    // A chit that was refused may be put another way.
    setTimeout(() => setSending(false), 1500);
  };
  // Guards both ways of sending: without it the timer could repeat a chit that is already on its
  // way, or send one that is too short.
  const ready = !sending && text.trim().length >= MIN;
  // endsAt is in the server's time, and taking off the offset turns it into the phone's: an end at
  // 10000 with an offset of 400 is 9600 here. An unfinished draft that is long enough is then sent
  // without a tap.
  useLastMoment(room.endsAt - offset, () => ready && drop());
  return (
    <BoardPage
      head={<TimerBar endsAt={room.endsAt} totalMs={room.endsAt - room.phaseAt} offset={offset} />}
      dock={<Button3D label="DROP IT IN" size="lg" loading={sending} disabled={!ready} onPress={drop} />}
    >
      <Title>Write one chit for the reel</Title>
      <View role="radiogroup" aria-label="Kind" style={styles.kinds}>
        {PROMPT_KINDS.map(({ id, emoji, label }) => (
          <PressScale
            key={id}
            role="radio"
            aria-checked={id === kind}
            feedback="tick"
            onPress={() => setKind(id)}
            style={[styles.kind, id === kind && styles.on]}
          >
            <Text style={styles.kindText}>{emoji}</Text>
            <Text style={styles.kindText}>{label}</Text>
          </PressScale>
        ))}
      </View>
      <TypingInput
        aria-label="Your prompt"
        multiline
        maxLength={MAX}
        placeholder={promptMeta(kind).hint}
        placeholderTextColor={P.faint}
        value={text}
        onChangeText={setText}
        style={[ks.input, styles.field]}
      />
      <Text style={ks.body}>Anonymous. Keep it fun and kind. It gets checked before it goes in.</Text>
    </BoardPage>
  );
}

/**
 * The polite live region lets a screen reader announce the new title when the phase changes,
 * without cutting off what it is saying.
 */
const Title = ({ children }: { children: React.ReactNode }) => (
  <Text accessibilityRole="header" aria-live="polite" style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: { fontFamily: F.display, fontSize: 23, lineHeight: 28, letterSpacing: -0.3, color: '#FFFFFF' },
  center: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: P.dim },
  kinds: { flexDirection: 'row', gap: 6 },
  kind: { flex: 1, alignItems: 'center', paddingVertical: 8, borderRadius: radius.sm, borderWidth: 2, borderColor: 'transparent', backgroundColor: P.card2 },
  on: { borderColor: P.accent, backgroundColor: '#1F3A17' },
  kindText: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 19, color: '#FFFFFF' },
  field: { height: 92, paddingTop: 12, textAlignVertical: 'top' },
  flames: { flexDirection: 'row', gap: 6 },
  flame: { flex: 1, alignItems: 'center', paddingVertical: 10, borderRadius: radius.sm, backgroundColor: '#5A2A14' },
  off: { opacity: 0.3 },
  fire: { fontSize: 26 },
  number: { fontFamily: F.black, fontSize: 14, color: '#FFFFFF' },
});
