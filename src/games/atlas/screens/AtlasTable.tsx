/*
 * Draws the table during play and turns typing into moves. Live state comes in as one object; from
 * it the table works out whether this player may speak, either in their own turn or by stealing,
 * and that decides the button, the border and what submit does. Words, hints and skips all leave
 * through play. Server times are turned into the phone's own by the offset. Players who are out,
 * and those who only watch, get a line of text in place of the field.
 */
import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, Text, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '@/art/Icon';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { useStarted } from '@/games/rooms/page/useStarted';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { ScorePop } from '@/motion/ScorePop';
import { Button3D } from '@/ui/Button3D';
import { fitLines } from '@/ui/fitText';
import { KeyboardRoom } from '@/ui/keyboard';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { ATLAS_MODES, STEAL_MS } from '../atlasView';
import { Chain } from './Chain';
import { LetterTile } from './LetterTile';
import { MapTrail } from './MapTrail';
import { PlayerRow } from './PlayerRow';
import { TurnBar } from './TurnBar';
import type { AtlasLive } from './useAtlasRoom';

/**
 * The field takes no more characters than this, so longer text never gets as far as play.
 */
const LONGEST = 60;

/** The letter, the clock, the chain; and a keyboard that stays, since a steal takes three seconds. */
export function AtlasTable({ live }: { live: AtlasLive }) {
  const { bottom } = useSafeAreaInsets();
  // Held so that submit can put the focus back into the field.
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const { room, myId, offset, path, send, play, serverNow, text, setText, hint, pop } = live;
  // Sends the trimmed text, and nothing if only spaces were typed. It doesn't ask whose turn it
  // is: submit checks that before, and the last-moment hook gets a time only in the player's own
  // turn.
  const say = () => text.trim() && play({ type: 'word', text: text.trim() });
  // The end of the turn is in server time, so the offset is taken off: 13000 with an offset of
  // 2000 is 11000 on this phone. Undefined means no deadline, as in the turns of others. What has
  // been typed by then is handed to say.
  useLastMoment(room?.turn === myId ? room.turnEndsAt - offset : undefined, say);
  // Nothing counts before GO.
  const [started] = useStarted(room?.startsAt ?? 0, serverNow);
  // Has to stay below the hooks, which must run in the same order at each render, with or without
  // a room. That is why they read room with a question mark.
  if (!room) return null;
  const { turn, steal, letter, chain, chainLength, players, seats, startsAt } = room;
  // Undefined for somebody who watches, which later rules out stealing and hides the field.
  const me = players.find(({ id }) => id === myId);
  // Also takes null, for when it is nobody's turn; that and an id which isn't among the players
  // both give Somebody.
  const nameOf = (id: string | null) => (id === myId ? 'You' : (players.find((player) => player.id === id)?.name ?? 'Somebody'));
  // Only an explicit false counts as silent. A seat that doesn't say, or a player without a seat,
  // is taken to be there.
  const silent = seats.some(({ id, online }) => id === turn && online === false);
  // Stricter than the headline, which says Your turn from the turn alone: during the count the
  // player is told, but can't send, ask for a hint or skip.
  const myTurn = started && turn === myId;
  // Whoever ran out of time can't steal their own turn back, and neither can those who are out or
  // watching.
  const maySteal = steal !== null && steal.from !== myId && !!me && !me.out;
  const mode = ATLAS_MODES.find(({ id }) => id === room.settings.mode);
  // Serves both the button and the send key of the keyboard. The key can't be disabled like the
  // button, so the check has to be here as well.
  const submit = () => {
    // Comes before the check, so that the keyboard stays up even when the word isn't sent.
    field.current?.focus();
    if (myTurn || maySteal) say();
  };
  // Without a letter, as before the first word, anything may be typed; with the letter a it reads
  // Starts with A.
  const wanted = letter ? `Starts with ${letter.toUpperCase()}…` : 'Any word…';
  return (
    <KeyboardRoom restInset={bottom} style={styles.page}>
      <View style={styles.head}>
        <LetterTile letter={letter} bomb={room.bomb} startsAt={startsAt} offset={offset} />
        <View style={styles.words}>
          <Text maxFontSizeMultiplier={1.3} style={ks.kicker}>
            {mode?.emoji} {mode?.label.toUpperCase()} · LAP {room.lap}
          </Text>
          <Text {...fitLines(2, 0.7)} aria-live="polite" style={styles.whose}>
            {steal ? (maySteal ? 'Steal it, now!' : 'Others may steal…') : turn === myId ? 'Your turn' : `${nameOf(turn)} ${silent ? 'has lost the line' : 'is thinking'}`}
          </Text>
          <TurnBar endsAt={room.turnEndsAt} total={steal ? STEAL_MS : room.turnTotal} offset={offset} />
        </View>
      </View>
      <ScrollView style={[styles.fill, styles.wide]} contentContainerStyle={styles.scroll} keyboardShouldPersistTaps="handled">
        {steal && <Text style={styles.steal}>{nameOf(steal.from)} ran out of time. First right word takes the turn.</Text>}
        <Chain chain={chain} before={chainLength - chain.length} />
        {players.map(({ id, name, lives, out, points }) => (
          <PlayerRow key={id} id={id} photo={seats.find((seat) => seat.id === id)?.photo} name={id === myId ? 'You' : name} out={out} onTurn={id === turn} hearts={out ? '💀' : '❤️'.repeat(lives)} points={points} />
        ))}
        <MapTrail chain={chain} />
      </ScrollView>
      {me && !me.out ? (
        <View style={[styles.card, (myTurn || maySteal) && styles.mine]}>
          {hint !== null && (
            <Text selectable={false} maxFontSizeMultiplier={1.3} style={styles.hint}>
              💡 {hint}
            </Text>
          )}
          <View style={styles.row}>
            <TypingInput
              ref={field}
              aria-label="Your word"
              autoFocus
              placeholder={wanted}
              placeholderTextColor={P.faint}
              value={text}
              onChangeText={setText}
              maxLength={LONGEST}
              autoCorrect={false}
              autoCapitalize="words"
              returnKeyType="send"
              submitBehavior="submit"
              onSubmitEditing={submit}
              style={[ks.input, styles.fill]}
            />
            <Button3D label={maySteal ? 'STEAL' : 'GO'} disabled={!text.trim() || !(myTurn || maySteal)} onPress={submit} style={styles.go} />
          </View>
          <View style={styles.row}>
            <Power icon="bulb" label={`Hint · ${me.hints}`} spoken={`Hint, ${me.hints} left`} off={!myTurn || me.hints < 1} onPress={() => play({ type: 'hint' })} />
            <Power icon="play-forward" label={`Skip · ${me.skips}`} spoken={`Skip this turn, ${me.skips} left`} off={!myTurn || me.skips < 1} onPress={() => play({ type: 'pass' })} />
          </View>
          <ScorePop trigger={pop.n} text={pop.text} size={30} style={styles.pop} />
        </View>
      ) : (
        <Text style={styles.wait}>{me ? 'Knocked out. Cheer, or distract them.' : 'You’re watching. You play from the next match on.'}</Text>
      )}
      <ReactionTray path={path} send={send} size={26} style={{ flexGrow: 0, marginBottom: Math.max(bottom, 4) }} />
    </KeyboardRoom>
  );
}

/**
 * A button for a help that runs out. The one flag blocks the press, tells screen readers and dims
 * the look, so the three can't disagree. The spoken text is separate because the label has a dot
 * and a bare number: Hint · 2 is read as Hint, 2 left.
 */
const Power = ({ icon, label, spoken, off, onPress }: { icon: IconName; label: string; spoken: string; off: boolean; onPress: () => void }) => (
  <PressScale role="button" aria-label={spoken} aria-disabled={off} disabled={off} feedback="tick" onPress={onPress} style={[styles.power, off && styles.off]}>
    <Icon name={icon} size={16} color="#FFFFFF" weight="fill" />
    <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.powerText}>
      {label}
    </Text>
  </PressScale>
);

/**
 * The 12 in page, wide and scroll belong together: wide takes back the padding of the page and
 * scroll adds it again inside. Change one and the list no longer lines up with the head and the
 * card.
 */
const styles = StyleSheet.create({
  page: { gap: 8, paddingHorizontal: 12 },
  fill: { flex: 1, minWidth: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 6 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  whose: { fontFamily: F.display, fontSize: 22, lineHeight: 26, letterSpacing: -0.4, color: '#FFFFFF' },
  // A row that swells at its turn isn't cut at the sides.
  wide: { marginHorizontal: -12 },
  scroll: { gap: 6, paddingHorizontal: 12, paddingBottom: 6 },
  steal: { padding: 10, borderRadius: radius.sm, overflow: 'hidden', fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: '#081216', backgroundColor: P.warn },
  card: { gap: 8, padding: 8, borderRadius: radius.lg, borderWidth: 2, borderColor: P.line, backgroundColor: P.card },
  mine: { borderColor: '#7CD838' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  go: { width: 112 },
  hint: { fontFamily: F.black, fontSize: 16, lineHeight: 21, letterSpacing: 1, textAlign: 'center', color: P.warn },
  power: { flex: 1, flexDirection: 'row', gap: 6, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: P.card2 },
  off: { opacity: 0.45 },
  powerText: { fontFamily: F.heavy, fontSize: 14, color: '#FFFFFF' },
  pop: { top: -20 },
  wait: { paddingVertical: 16, fontFamily: F.bold, fontSize: 15, lineHeight: 20, textAlign: 'center', color: P.dim },
});
