/*
 * Shows one card of the reveal with both players' picks, and lets each of them react or leave a
 * note. A row stays a dim number until its parent opens it. Reactions and notes are read from the
 * result and sent through tx, so the only local state is whether the note field is open. Both
 * kinds of message share the type 'note' and differ in carrying either e or text.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { Rise } from '../../kit/Rise';
import { cpPlay } from '../../kit/sounds';
import { makeCouplesStyles, useCP, useCT } from '../../kit/theme';
import type { DuoCardText } from '../../rules/cardTexts';
import { DUO_NOTE_MAX, DUO_REACTIONS } from '../../rules/duo';
import type { DuoResult } from '../protocol';
import { ReplyField } from '../ReplyField';
import { nameOf } from '../roomContext';
import { type DuoProps, otherOf } from './duoNames';

/**
 * The row gets the whole result and picks its own entries with k, so marks, answers, guesses and
 * notes must follow the order of the deal.
 */
interface RevealRowProps extends DuoProps {
  result: DuoResult;
  /** Its place in the deal. */
  k: number;
  /** Whether the meter has come to it. */
  open: boolean;
  card: DuoCardText;
  /** Who answered, and who guessed. */
  names: readonly [string, string];
}

/** What both said to one card, and what they say to that. */
export function RevealRow({ v, duo, myId, tx, result, k, open, card, names }: RevealRowProps) {
  const s = useStyles();
  const { a, b } = useCP();
  const c = useCT();
  const [writing, setWriting] = useState(false);
  // Comes after the hooks, so a row can go from closed to open without changing their order. Row 0
  // reads "1. …" while closed.
  if (!open) return <Text style={s.hidden}>{`${k + 1}. …`}</Text>;

  const { marks, answers, guesses, notes } = result;
  const partnerId = otherOf(duo, myId);
  // Notes are kept per card and then per player. Either level may be missing, which leaves the
  // value undefined.
  const [mine, theirs] = [notes[k]?.[myId], notes[k]?.[partnerId]];
  // Turns a pick into its label: with picks [2, 0] and k = 1 it gives options[0]. A null list, a
  // missing pick or an index outside the options ends as a dash.
  const said = (picks: number[] | null) => card.options[picks?.[k] ?? -1] ?? '—';
  // Tapping the reaction already set takes it back by sending null; another one is sent as the new
  // value. The haptic is played here, which is why the reaction buttons have their own feedback
  // set to none.
  const react = (e: string) => {
    haptic.tick();
    const back = mine?.e === e;
    // Taking a reaction back sounds neutral, setting one plays the heart.
    cpPlay(back ? 'neutral' : 'heart', undefined, true);
    tx({ type: 'note', i: k, e: back ? null : e });
  };
  // Closes the field only if the message was sent, so a failed send leaves it open. The outcome is
  // also returned to ReplyField.
  const note = (text: string) => {
    const sent = tx({ type: 'note', i: k, text });
    if (sent) {
      cpPlay('send', undefined, true);
      setWriting(false);
    }
    return sent;
  };
  // On the reaction buttons the own style comes after the partner's. If both chose the same one,
  // the rose border wins over the plum, and the partner's choice is then told only by the
  // accessibility label. Empty notes are left out through the double negation, which also keeps a
  // bare empty string from being rendered outside a Text.
  return (
    <Rise style={[s.row, marks[k] && s.match]}>
      <View style={s.head}>
        <Text style={s.question}>{card.text}</Text>
        <View accessible accessibilityLabel={marks[k] ? 'Match' : 'No match'} style={[s.mark, marks[k] && s.ticked]}>
          <Icon name={marks[k] ? 'check' : 'close'} size={14} color={marks[k] ? c.ink : c.sub} weight="bold" />
        </View>
      </View>
      <Text style={s.line}>
        <Text style={{ fontFamily: F.bold, color: a }}>{`${names[0]}: `}</Text>
        {said(answers)}
      </Text>
      <Text style={s.line}>
        <Text style={{ fontFamily: F.bold, color: b }}>{duo.mode === 'guess' ? `${names[1]} guessed: ` : `${names[1]}: `}</Text>
        {said(guesses)}
      </Text>
      <View style={s.reactions}>
        {DUO_REACTIONS.map((e) => (
          <PressScale
            key={e}
            feedback="none"
            hitSlop={4}
            accessibilityRole="button"
            accessibilityLabel={`React ${e}${theirs?.e === e ? ', your partner reacted this' : ''}`}
            aria-pressed={mine?.e === e}
            onPress={() => react(e)}
            style={[s.reaction, theirs?.e === e && { borderColor: c.plum }, mine?.e === e && s.on]}
          >
            <Text maxFontSizeMultiplier={1.1} style={{ fontSize: 17, lineHeight: 22 }}>
              {e}
            </Text>
          </PressScale>
        ))}
        <PressScale feedback="tick" hitSlop={4} accessibilityRole="button" accessibilityLabel="Add a note on this answer" aria-expanded={writing} onPress={() => setWriting(!writing)} style={[s.reaction, s.note]}>
          <Text maxFontSizeMultiplier={1.2} style={s.noteText}>
            {mine?.text ? 'Edit' : 'Note'}
          </Text>
        </PressScale>
      </View>
      {!!mine?.text && <Said who="You" text={mine.text} tone={c.rose} />}
      {!!theirs?.text && <Said who={nameOf(v, partnerId)} text={theirs.text} tone={c.plum} />}
      {writing && <ReplyField label="Short note" placeholder="Say something about this one" max={DUO_NOTE_MAX} send="Send" autoFocus onSend={note} />}
    </Rise>
  );
}

/**
 * One note in quotes, with the speaker's name in the given tone.
 */
function Said({ who, text, tone }: { who: string; text: string; tone: string }) {
  const s = useStyles();
  return (
    <Text style={s.line}>
      <Text style={{ fontFamily: F.bold, color: tone }}>{`${who}: `}</Text>
      {`“${text}”`}
    </Text>
  );
}

/**
 * The suffixes 14 and 2E are hex alpha, about 8% and 18%, so c.rose has to be a six-digit hex
 * colour. The reaction's transparent border reserves its width, so the button does not change size
 * when the border gets a colour.
 */
const useStyles = makeCouplesStyles((c) => ({
  hidden: { paddingHorizontal: 14, paddingVertical: 10, opacity: 0.35, fontFamily: F.bold, fontSize: 16, color: c.text },
  row: { gap: 6, padding: 14, borderRadius: 18, borderWidth: 1, borderColor: c.line, backgroundColor: c.glass },
  match: { borderColor: c.rose, backgroundColor: `${c.rose}14` },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  question: { flex: 1, minWidth: 0, fontFamily: F.bold, fontSize: 16, lineHeight: 21, color: c.text },
  mark: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: c.glass2 },
  ticked: { backgroundColor: c.rose },
  line: { fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: c.sub },
  reactions: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginTop: 4 },
  reaction: { minWidth: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18, borderWidth: 1.5, borderColor: 'transparent', backgroundColor: c.glass2 },
  on: { borderColor: c.rose, backgroundColor: `${c.rose}2E` },
  note: { paddingHorizontal: 10 },
  noteText: { fontFamily: F.bold, fontSize: 13, color: c.sub },
}));
