/*
 * Draws the round in which a known seeker has to find a hidden role, either the Police after the
 * Thief or Rama after Sita. The room's phase picks the page: reveal returns early with result and
 * roles, anything else shows the seeker, the own chit and the suspects. A tap on a suspect goes
 * through accuse, which asks first and only then plays the guess. The open question is kept in a
 * ref so that the effect can take it back once guessing ends.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { capital } from '@/core/capital';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { type ConfirmData, sheet, withdrawQuestion } from '@/ui/layers/sheetQueue';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PlayerChip } from './PlayerChip';
import { PoliceSpotlight } from './PoliceSpotlight';
import { RoleChit } from './RoleChit';
import { RolePicture } from './RolePicture';
import type { PanelProps } from './useChitRoom';
import { Watching } from './Watching';

/** Secret chits: one is known to all, and has to find another. */
export function RolePlay({ room, me, offset, nameOf, play }: PanelProps) {
  const { phase, roles, guesser, guessers, suspects, locked, fled, myTable, tables, last, mode } = room;
  const mine = guessers.includes(me);
  // Ends with the phase, but also as soon as the own table is locked while another one still
  // thinks.
  const guessing = phase === 'guess' && mine && !locked.includes(myTable);
  // Holds the very object given to the sheet, so that only this question is withdrawn and not
  // somebody else's.
  const question = useRef<ConfirmData>(null);
  // A question that time has answered makes way for the reveal.
  useEffect(() => {
    if (!guessing && question.current) withdrawQuestion(question.current);
  }, [guessing]);
  const person = (id: string) => room.seats.find((other) => other.id === id);
  const seeker = mode === 'kqtp' ? 'Police' : 'Rama';
  const theSeeker = mode === 'kqtp' ? 'The Police' : seeker;
  const picked = mode === 'kqtp' ? 'accused' : 'picked';
  const noun = mode === 'kqtp' ? 'the Thief' : 'Sita';
  // Tables count from 0, so table 0 reads TABLE 1. With a single table the label is left out.
  const table = tables.length > 1 ? `TABLE ${myTable + 1} · ` : '';
  const head = (
    <>
      <Text style={ks.kicker}>
        {table}ROUND {room.round}/{room.rounds}
      </Text>
      <TimerBar endsAt={room.endsAt} totalMs={room.endsAt - room.phaseAt} offset={offset} />
    </>
  );
  // The headline tests for a target first. Without one, correct means the hidden one ran away, a
  // guesser alone means time ran out, and neither means the seeker left. So nisha picking arjun
  // wrongly reads "nisha picked arjun. Wrong!".
  if (phase === 'reveal') {
    return (
      <BoardPage key="reveal" head={head}>
        <Text accessibilityRole="header" style={styles.title}>
          {last?.target
            ? `${last.guesser ? nameOf(last.guesser, true) : theSeeker} picked ${nameOf(last.target)}. ${last.correct ? 'Right!' : 'Wrong!'}`
            : last?.correct
              ? `${capital(noun)} ran away. That counts as found.`
              : last?.guesser
                ? `Nobody was ${picked} in time.`
                : `${theSeeker} left before anybody was ${picked}.`}
        </Text>
        {(tables[myTable] ?? room.seats.map((seat) => seat.id)).map((id, i) => {
          // An id whose seat is gone finds nobody and leaves no chip.
          const one = person(id);
          const role = last?.roles?.[id] ?? '';
          return one && <PlayerChip key={id} {...one} mine={id === me} tag={role} picture={<RolePicture role={role} size={30} />} delta={last?.deltas[id] ?? 0} place={i} />;
        })}
      </BoardPage>
    );
  }
  const accuse = async (id: string) => {
    const title = `${person(id)?.name ?? 'Them'} is ${noun}?`;
    question.current = { title, message: 'No take-backs. Look them in the eye.', confirmLabel: 'Lock it in' };
    // The guess is sent only after a yes. A withdrawn question sends nothing, so a late answer
    // can't reach the reveal.
    if (!(await sheet.confirm(question.current))) return;
    haptic.thud();
    sfx.play('stamp');
    play({ type: 'guess', target: id });
  };
  const own = roles[me];
  // The order matters, since several can hold at once: a table whose Thief fled is locked too, and
  // should read about the flight.
  const ask = () => {
    if (guessing) return `Who is ${noun}? Pick one.`;
    if (fled) return `${capital(noun)} ran away. The other table is still thinking.`;
    if (!guesser) return `${theSeeker} left. The other table is still thinking.`;
    if (locked.includes(myTable)) return 'Locked in. The other table is still thinking.';
    return `${own ? 'Keep a straight face. ' : ''}${nameOf(guesser, true)} is looking for ${noun}.`;
  };
  // Someone who is guessing sees no own chit, and someone without a role gets Watching. The round
  // is the key of RoleChit, so each round mounts a folded one.
  return (
    <BoardPage head={head}>
      {seeker === 'Police' && guesser ? (
        <PoliceSpotlight name={person(guesser)?.name ?? 'Someone'} isMe={guesser === me} table={tables.length > 1 ? `Table ${myTable + 1}` : undefined} />
      ) : guesser ? (
        <View style={styles.seeker}>
          <RolePicture role={seeker} size={40} />
          <Text accessibilityRole="header" aria-live="polite" style={[styles.title, styles.who]}>
            {nameOf(guesser, true)} {guesser === me ? 'are' : 'is'} {seeker}
          </Text>
        </View>
      ) : null}
      {own && !guessing ? <RoleChit key={room.round} role={own} /> : !own && <Watching room={room} me={me} />}
      {phase === 'guess' && <Text style={styles.ask}>{ask()}</Text>}
      <View style={styles.list}>
        {suspects.map((id) => {
          // Without onPress the chip only shows the player. The score is looked up in players,
          // apart from the seats, and may be undefined.
          const one = person(id);
          return one && <PlayerChip key={id} {...one} mine={id === me} score={room.players.find((player) => player.id === id)?.score} onPress={guessing ? () => void accuse(id) : undefined} />;
        })}
      </View>
    </BoardPage>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: F.display, fontSize: 22, lineHeight: 27, letterSpacing: -0.3, color: '#FFFFFF' },
  seeker: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  who: { flex: 1 },
  ask: { fontFamily: F.heavy, fontSize: 15, textAlign: 'center', color: P.warn },
  list: { gap: 6 },
});
