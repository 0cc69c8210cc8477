/*
 * Two partners sort the same cards into yes, no and maybe, and `c2Blind` turns both sets into the
 * list they are shown. `Envelope` holds that list and switches between `Sorting`, `Overlap` and
 * the result page. A link can enter at two points: with one partner's votes it starts `Sorting` at
 * the second partner, and with a finished match it goes straight to `Overlap`. Inside `Sorting`,
 * the first partner's answers move from `sorted` to `before` when the phone is passed, and that is
 * also what decides whose turn it is.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { cutAt } from '@/core/cutAt';
import { toast } from '@/ui/layers/toastStore';
import { tallScript } from '@/ui/tallScript';
import { TypingInput } from '@/ui/TypingInput';
import { useCalm } from '@/ui/calm';
import { useFocusAfter } from '@/ui/useFocusAfter';
import { haptic } from '@/ui/touch/haptic';
import { AfterDarkShell } from '../kit/AfterDarkShell';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { useCardLang } from '../kit/c2Lang';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { LangPicker } from '../kit/LangPicker';
import { useLeaveGuard } from '../kit/leaveGuard';
import { askedBy, loadNames, type Pair } from '../kit/names';
import { PassPhone } from '../kit/PassPhone';
import { PrivacyNote } from '../kit/PrivacyNote';
import { Progress } from '../kit/Progress';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { Sky } from '../kit/Sky';
import { SwipeChoice, type Swiped } from '../kit/SwipeChoice';
import { useCP, useCT, useSSheet } from '../kit/theme';
import { coupleLink, decodeState, isInt, votesLink } from '../links';
import { ENVELOPE_CARDS } from '../rules/afterDarkCards';
import { couplesName } from '../rules/basics';
import { duoTier } from '../rules/duo';
import { t } from '../rules/languages';
import { type BlindItem, c2Blind, c2VotesFromLink } from '../rules/overlap';
import { C2_NOTE_MAX, c2CleanNote } from '../rules/textCheck';
import { Named } from './Named';
import { RetiredRoute } from './RetiredRoute';
import { sendToPartner } from './shareLink';

const TITLE = 'Yes / No / Maybe';
/**
 * Swipe direction to stored vote: 0 is no, 1 is maybe, 2 is yes.
 */
const VOTES: Record<Swiped, number> = { left: 0, up: 1, right: 2 };

/** One partner's votes and notes. */
interface Sorted {
  /**
   * Both lists run in card order and stay equally long while sorting: `notes[i]` belongs to
   * `votes[i]` and is an empty string where nothing was written.
   */
  votes: number[];
  notes: string[];
}

/**
 * Shared as a starting value; each step builds new arrays, so this one stays empty.
 */
const nothing: Sorted = { votes: [], notes: [] };

/** A link brings the first partner's votes, or with `r` what both already have in common. */
function readLink(text: unknown): { name: string; sorted: Sorted; done: boolean } | null {
  // Text that does not decode, or decodes to an array without named fields, counts as no link, and
  // the game starts from the first partner. A missing name falls back to a general one.
  const state = decodeState(text);
  if (!state || Array.isArray(state)) return null;
  return { name: couplesName(state['n'], 'Your partner'), sorted: c2VotesFromLink(state, ENVELOPE_CARDS.length), done: isInt(state['r'], 1, 1) };
}

/** `/couples/envelope` */
export const YesNoMaybe = () => (
  <RetiredRoute slug="envelope">
    <Named title={TITLE}>
      <Envelope />
    </Named>
  </RetiredRoute>
);

function Envelope() {
  const { g } = useLocalSearchParams<{ g?: string }>();
  const [sent] = useState(() => readLink(g));
  // The sender takes the first seat, as the votes in the link are the first partner's. The second
  // seat is then worked out from the names known on this phone.
  const [names] = useState<Pair>(() => {
    const known = loadNames();
    return sent ? [sent.name, askedBy(sent.name, known)] : known;
  });
  // A finished match arrives as a single set of votes, so it is compared with itself: a shared yes
  // stays a yes and a shared maybe a maybe. No real percentage exists for it, and -1 marks that.
  const [overlap, setOverlap] = useState<{ items: BlindItem[]; pct: number } | null>(() => (sent?.done ? { ...c2Blind(sent.sorted.votes, sent.sorted.votes, sent.sorted.notes), pct: -1 } : null));
  const [over, setOver] = useState(false);
  const [round, setRound] = useState(0);

  // The list is kept while the result is up, so the player can go back to it.
  if (over && overlap) {
    const tier = duoTier(overlap.pct, 'sort');
    // Clearing the overlap brings `Sorting` back, under a new key and with empty answers. After a
    // link this is not offered, since the round would begin with the same votes from the link
    // again.
    const again = () => {
      setOver(false);
      setOverlap(null);
      setRound(round + 1);
    };
    return (
      <CouplesResult
        gameId="couples-envelope"
        gameName={TITLE}
        emoji={tier.emoji}
        kicker={`${overlap.items.length} in common`}
        title={tier.title}
        line={tier.line}
        pct={overlap.pct}
        pctLabel="% overlap"
        stars={tier.stars}
        text={`${tier.emoji} Yes / No / Maybe on Quipzy: ${tier.title}. The list stays between us.`}
        extra={[{ icon: 'mail-open', label: 'Our list', a11y: 'See our list again', on: () => setOver(false) }]}
        onAgain={sent ? undefined : again}
      />
    );
  }
  // A negative percentage leaves out `onDone`, so a list received by link has no way on to a
  // result page that would need a score.
  return (
    <AfterDarkShell title={TITLE} subtitle="Couples · 18+ · overlap only" game="envelope">
      {() =>
        overlap ? (
          <Overlap items={overlap.items} names={names} onDone={overlap.pct < 0 ? undefined : () => setOver(true)} />
        ) : (
          <Sorting key={round} names={names} first={sent?.sorted} onOverlap={setOverlap} />
        )
      }
    </AfterDarkShell>
  );
}

interface SortingProps {
  names: Pair;
  /**
   * Set when the first partner's answers came by link; this phone then sorts for the second
   * partner alone.
   */
  first?: Sorted;
  onOverlap: (overlap: { items: BlindItem[]; pct: number }) => void;
}

function Sorting({ names, first, onOverlap }: SortingProps) {
  const s = useSSheet();
  const c = useCT();
  const tones = useCP();
  const calm = useCalm();
  const [lang, setLang] = useCardLang();
  // The first partner's sealed answers, or null while that partner is still sorting.
  const [before, setBefore] = useState<Sorted | null>(first ?? null);
  const [sorted, setSorted] = useState(nothing);
  // Null means no note is being written; an empty string means the note page is open with nothing
  // typed yet.
  const [note, setNote] = useState<string | null>(null);
  const [stage, setStage] = useState<'ready' | 'sort' | 'pass'>('ready');
  const who = before ? 1 : 0;
  // A maybe is filed before its note, so the card must be held back by one. With three votes the
  // fourth card (index 3) is up; a maybe makes it four votes, and 4 - 1 keeps index 3 until the
  // note is settled.
  const at = note === null ? sorted.votes.length : sorted.votes.length - 1;
  useLeaveGuard(stage !== 'ready');

  // Takes an answer whose note is settled and decides what follows: the next card, the handover
  // after the first partner's last card, or the comparison after the second's. It works from
  // `mine` because `sorted` is not updated until the next render.
  const goOn = (mine: Sorted) => {
    setSorted(mine);
    setNote(null);
    const vote = mine.votes.at(-1);
    if (mine.votes.length < ENVELOPE_CARDS.length) {
      cpPlay(vote === 2 ? 'heart' : vote === 1 ? 'flip' : 'pass', undefined, true);
      return;
    }
    // The finished answers stay in `sorted`, where both ways on from 'pass', handing over or
    // sending a link, pick them up.
    if (!before) {
      cpPlay('lock');
      setStage('pass');
      return;
    }
    // First partner's votes and notes come before the second's in each pair. Passing the outcome
    // up takes this component off the screen, so there is nothing left to reset.
    const both = c2Blind(before.votes, mine.votes, before.notes, mine.notes);
    if (both.items.length > 0) hearts();
    else cpPlay('reveal');
    awardXp('couples-envelope', mine.votes.length);
    onOverlap(both);
  };
  const commit = (way: Swiped) => {
    haptic.tick();
    // The empty note is a placeholder that keeps both lists the same length.
    const mine = { votes: [...sorted.votes, VOTES[way]], notes: [...sorted.notes, ''] };
    // Yes and no go on at once. A maybe waits on the note page, and `saveNote` takes it further.
    if (way !== 'up') {
      goOn(mine);
      return;
    }
    setSorted(mine);
    setNote('');
  };
  const saveNote = (keep: boolean) => {
    const clean = keep ? c2CleanNote(note) : '';
    // Something was typed but nothing survived the cleaning, so the page stays open with the text
    // for another try. A blank note passes and simply counts as none.
    if (keep && note?.trim() && !clean) {
      toast.err('Keep the note short and sweet, no links or explicit words.', '');
      return;
    }
    // Swaps the placeholder for the note: ['', '', ''] becomes ['', '', clean]. The vote was
    // already filed.
    goOn({ ...sorted, notes: [...sorted.notes.slice(0, -1), clean] });
  };

  // Opens the sorting for the first partner, or for the second if the votes came by link. At one
  // phone the second partner skips this page, as the handover leads straight to the cards.
  if (stage === 'ready') {
    return (
      <Body footer={<Btn label={who === 0 ? `${names[0]} sorts first` : `${names[1]} sorts now`} onPress={() => setStage('sort')} />}>
        <Rise style={s.card}>
          <Text role="heading" style={s.title}>
            {before ? `${names[0]} has sealed 14 answers` : '14 cards, two sealed answers'}
          </Text>
          <Text style={s.body}>Right is yes, left is no, up is maybe. Your No is never shown, not even at the end.</Text>
        </Rise>
        <LangPicker lang={lang} onChange={setLang} />
        <PrivacyNote />
        <Sky />
      </Body>
    );
  }
  if (stage === 'pass') {
    // Filling `before` makes the second partner the current one, and emptying `sorted` takes them
    // back to the first card.
    const seal = () => {
      setBefore(sorted);
      setSorted(nothing);
      setStage('sort');
    };
    // The stage does not change, so the phone can still be handed over, or the link sent again, if
    // sending comes to nothing.
    const send = () => sendToPartner(`${names[0]} has sealed 14 answers for you. Seal yours.`, votesLink('envelope', sorted.votes, sorted.notes, names[0]));
    return (
      <Body>
        <View style={{ flexGrow: 1, justifyContent: 'center', gap: 12 }}>
          <PassPhone to={names[1]} note="The same 14 cards. Nobody sees your answers." onReady={seal} />
          <Btn kind="quiet" icon="link" label="Far away? Send a link instead" onPress={() => void send()} />
        </View>
      </Body>
    );
  }
  // A complete set of votes would point one past the last card. It does not get here: the first
  // partner's leads to 'pass' above, and the second's makes the parent show the overlap instead.
  const text = t(ENVELOPE_CARDS[at]!, lang);
  if (note !== null) return <MaybeNote card={text} note={note} onChange={setNote} onDone={saveNote} />;
  return (
    <Body>
      <Progress n={at} total={ENVELOPE_CARDS.length} tone={who === 0 ? tones.a : tones.b} />
      <SwipeChoice icon="mail-open" art="match" kicker={`${names[who]} only`} text={text} left="No" up="Maybe" right="Yes" roomy reduce={calm} rightTone={c.ok} onPick={commit} />
    </Body>
  );
}

/**
 * The text being typed is held by `Sorting`; this page cuts it to `C2_NOTE_MAX` on each change and
 * passes it up.
 */
interface MaybeNoteProps {
  card: string;
  note: string;
  onChange: (note: string) => void;
  /**
   * True comes from the Save button or the keyboard's done key and can be refused, which leaves
   * the page open. False goes on without a note.
   */
  onDone: (keep: boolean) => void;
}

/** What would turn a maybe into a yes. */
function MaybeNote({ card, note, onChange, onDone }: MaybeNoteProps) {
  const s = useSSheet();
  const { faint } = useCT();
  const input = useFocusAfter(300);
  return (
    <Body
      footer={
        <View style={s.row}>
          <Btn kind="ghost" label="No note" onPress={() => onDone(false)} style={s.grow} />
          <Btn label="Save" onPress={() => onDone(true)} style={s.grow} />
        </View>
      }
    >
      <Rise live style={s.card}>
        <Text style={s.kicker}>Maybe, if…</Text>
        <Text style={[s.title, tallScript(card, 22)]}>{card}</Text>
        <TypingInput
          ref={input}
          value={note}
          onChangeText={(typed) => onChange(cutAt(typed, C2_NOTE_MAX))}
          placeholder="…it’s after dinner"
          placeholderTextColor={faint}
          accessibilityLabel="Maybe, if"
          returnKeyType="done"
          onSubmitEditing={() => onDone(true)}
          style={s.input}
        />
        <Text style={s.small}>Shown only if your partner doesn’t say no.</Text>
      </Rise>
    </Body>
  );
}

interface OverlapProps {
  items: readonly BlindItem[];
  names: Pair;
  /**
   * Absent when the list itself came by link.
   */
  onDone?: () => void;
}

/** Only what neither of them refused. */
function Overlap({ items, names, onDone }: OverlapProps) {
  const s = useSSheet();
  const { ok, plum } = useCT();
  const [lang] = useCardLang();
  const sendResult = () => {
    // Card positions of one kind, so the link carries numbers and the receiving phone can show the
    // cards in its own language.
    const at = (kind: BlindItem['kind']) => items.filter((item) => item.kind === kind).map(({ k }) => k);
    // Notes on one card become one text, cut to the length of a single note. For card 4, the notes
    // “later” and “at home” give ['4', 'later / at home'].
    const notes = items.filter((item) => item.notes.length > 0).map(({ k, notes: said }) => [String(k), cutAt(said.join(' / '), C2_NOTE_MAX)]);
    // Built from the shared items alone, so a card missing from this list is missing from the link
    // too. `r: 1` is what makes `readLink` treat it as a finished match and not as votes to be
    // answered.
    void sendToPartner('Our Envelope match is ready', coupleLink('envelope', { y: at('yes'), m: at('maybeIf'), t: Object.fromEntries(notes) as object, n: names[0], r: 1 }));
  };
  return (
    <Body
      footer={
        <View style={s.row}>
          <Btn kind="secondary" icon="link" label="Send our list" disabled={items.length === 0} onPress={sendResult} style={s.grow} />
          {onDone && <Btn label="See the result" onPress={onDone} style={s.grow} />}
        </View>
      }
    >
      <Text role="heading" style={[s.title, s.centred]}>
        {items.length > 0 ? 'You both like…' : 'Nothing in common tonight, and that’s fine'}
      </Text>
      {items.map(({ k, kind, notes }, i) => (
        <Rise key={k} delay={60 * Math.min(i, 8)} style={s.card}>
          <Text style={[s.kicker, { color: kind === 'yes' ? ok : plum }]}>{kind === 'yes' ? 'Yes from both' : 'Maybe, if…'}</Text>
          <Text style={[s.title, tallScript(t(ENVELOPE_CARDS[k]!, lang), 22)]}>{t(ENVELOPE_CARDS[k]!, lang)}</Text>
          {notes.map((said, by) => (
            <Text key={by} style={s.body}>{`“${said}”`}</Text>
          ))}
        </Rise>
      ))}
      <Text style={[s.small, s.centred]}>A maybe is never permission. Ask again before you try it.</Text>
    </Body>
  );
}
