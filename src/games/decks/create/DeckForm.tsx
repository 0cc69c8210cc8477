/*
 * Draws the form on which a player describes a game: the idea, the kind, the language, the numbers
 * and, behind a toggle, tone and kinds of cards. The wish itself lives with the parent: values
 * come in through props, and an edit goes out as a small patch that has to return as a new wish
 * before the screen shows it. The only state kept here is whether the extra choices are open. The
 * kind decides which example ideas, steppers, tones and card formats appear.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { cutAt } from '@/core/cutAt';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { type CardFormat, FORMAT_LABELS } from '../../catalogue/spec/cardFormats';
import { Segmented } from '../../rooms/lobby/Choice';
import { AI_KINDS, AI_LANGUAGES, type DeckKind, isQuizKind } from '../deckKinds';
import { type DeckWish, DIFFICULTIES, formatsFor, MAX_IDEA, STYLE_LABELS } from './deckWish';
import { Stepper } from './Stepper';

interface DeckFormProps {
  wish: DeckWish;
  /**
   * Gets only the fields that changed, such as { rounds: 11 }, so the receiver has to merge them
   * into the wish it holds.
   */
  onChange: (wish: Partial<DeckWish>) => void;
  /**
   * Separate from onChange because a new kind can also call for a new tone and an empty list of
   * formats, which a plain patch of the kind would leave stale.
   */
  onKind: (kind: DeckKind) => void;
  onWrite: () => void;
}

/**
 * A tap puts the example into the idea as it stands, without the cut that typed text gets, so each
 * one must fit within MAX_IDEA. The text is also the React key, so two examples in one list must
 * not be the same.
 */
const IDEAS = ['Bollywood dialogues quiz', 'Guess the office excuse', 'Engineering viva charades', 'Hyderabad food trivia'];
const IDEAS_FOR_TWO = ['Our first-year anniversary', 'Long-distance date night', 'Rainy evening chai talk', 'How well do you know me'];

/**
 * Typed as a full Record, so a format added to CardFormat does not compile until it has an emoji
 * here.
 */
const FORMAT_EMOJI: Record<CardFormat, string> = {
  mcq: '🅰️', not: '🚫', odd_one_out: '🧩', true_false: '✅', order: '🔢', fill_blank: '✍️', emoji_riddle: '😜', this_or_that: '⚡',
  know_me: '🫶', truth: '💬', dare: '🎲', would_you_rather: '⚖️', most_likely: '👉', date_scenario: '🌙', compliment: '🌹',
}; // prettier-ignore

const LANGUAGES = AI_LANGUAGES.map(({ id, label }) => ({ value: id, label }));

/** An idea, and how it is to be played. */
export function DeckForm({ wish, onChange, onKind, onWrite }: DeckFormProps) {
  const { bottom } = useSafeAreaInsets();
  // Survives a change of kind: someone who opened the extra choices for a quiz finds them open
  // again after passing through a kind that has none.
  const [more, setMore] = useState(false);
  const { idea, kind, language, players, rounds, count, style, difficulty, formats } = wish;
  const forTwo = kind === 'couples';
  // Empty for a kind that is neither a quiz nor for couples. That hides both the toggle and the
  // section below it, which is why the section tests the length as well as the open flag.
  const all = formatsFor(kind);
  // Builds a new array instead of changing the one in the wish, which is readonly and belongs to
  // the parent. With ['mcq', 'order'], toggling 'mcq' gives ['order'], and toggling it again gives
  // ['order', 'mcq']: the list follows the order of taps, not the order on screen.
  const toggle = (format: CardFormat) => onChange({ formats: formats.includes(format) ? formats.filter((each) => each !== format) : [...formats, format] });

  // Handed to KeyboardScreen as its footer instead of being placed among the scrolled children.
  // The bottom padding is the larger of the safe area and 8, so an inset of 34 gives 34 and an
  // inset of 0 still leaves 8.
  const footer = (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, 8) }]}>
      <Button3D size="lg" label="Make my game ✨" onPress={onWrite} />
    </View>
  );
  // Typed text is held to MAX_IDEA twice, by the field's own maxLength and by the cut in its
  // change handler. An example chip is lit only while the idea equals it exactly, so editing one
  // letter puts it out. For couples the players stepper is left out but the number stays in the
  // wish, so it is back unchanged when another kind is picked; the request sends 2 in the
  // meantime.
  return (
    <KeyboardScreen footer={footer} contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
      <View style={styles.paper}>
        <Text {...dense} role="heading" style={styles.ask}>
          What’s it about?
        </Text>
        <TypingInput
          aria-label="Your idea"
          placeholder="Our canteen. Only roasts."
          placeholderTextColor="#77858A"
          value={idea}
          onChangeText={(text) => onChange({ idea: cutAt(text, MAX_IDEA) })}
          maxLength={MAX_IDEA}
          multiline
          maxFontSizeMultiplier={1.35}
          style={styles.idea}
        />
        <Text {...dense} style={styles.left}>
          {idea.length}/{MAX_IDEA}
        </Text>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={styles.wide} contentContainerStyle={styles.ideas}>
        {(forTwo ? IDEAS_FOR_TWO : IDEAS).map((example) => (
          <Chip key={example} on={idea === example} onPress={() => onChange({ idea: example })} label={example} />
        ))}
      </ScrollView>
      <Part title="Play it as">
        <View role="radiogroup" aria-label="Kind of game" style={styles.kinds}>
          {AI_KINDS.map(({ id, label, emoji }) => (
            <PressScale key={id} role="radio" aria-label={label} aria-checked={id === kind} feedback="tick" onPress={() => onKind(id)} style={[styles.kind, id === kind && styles.kindOn]}>
              <Emoji e={emoji} size={30} />
              <Text {...fitLines(2, 0.75)} style={[styles.kindText, id === kind && styles.inkText]}>
                {label}
              </Text>
            </PressScale>
          ))}
        </View>
      </Part>
      <Part title="In">
        <Segmented label="Language" value={language} options={LANGUAGES} onChange={(value) => onChange({ language: value })} />
      </Part>
      <View style={styles.steppers}>
        {!forTwo && <Stepper label="players" value={players} min={2} max={16} onChange={(value) => onChange({ players: value })} />}
        <Stepper label="rounds" value={rounds} min={4} max={20} onChange={(value) => onChange({ rounds: value })} />
        <Stepper label="cards" value={count} min={12} max={30} onChange={(value) => onChange({ count: value })} />
      </View>
      {all.length > 0 && (
        <PressScale aria-expanded={more} onPress={() => setMore(!more)} style={styles.more}>
          <Text {...dense} style={styles.moreText}>
            {more ? 'Keep it simple' : 'Tone and kinds of cards'}
          </Text>
          <Icon name={more ? 'chevron-up' : 'chevron-down'} size={18} color={C.white} weight="bold" />
        </PressScale>
      )}
      {more && all.length > 0 && (
        <>
          <Segmented label="Tone" value={style} options={STYLE_LABELS.filter((each) => each.forTwo === forTwo)} onChange={(value) => onChange({ style: value })} />
          {isQuizKind(kind) && <Segmented label="Difficulty" value={difficulty} options={DIFFICULTIES} onChange={(value) => onChange({ difficulty: value })} />}
          <View style={styles.formats}>
            {all.map((format) => (
              <Chip key={format} check on={formats.includes(format)} onPress={() => toggle(format)} emoji={FORMAT_EMOJI[format]} label={FORMAT_LABELS[format]} />
            ))}
          </View>
        </>
      )}
    </KeyboardScreen>
  );
}

/**
 * A heading with its control beneath it. It holds no state, so the control inside stays driven by
 * the form's wish.
 */
const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.part}>
    <Text {...dense} role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

interface ChipProps {
  label: string;
  on: boolean;
  onPress: () => void;
  emoji?: string;
  /**
   * Marks a chip that can be switched on and off. It changes what a screen reader hears, not how
   * the chip looks.
   */
  check?: boolean;
}

/**
 * An example idea acts once, so it is a plain button and passes undefined for aria-checked; a card
 * format is a checkbox and reports its state. The yellow fill and dark text follow the on flag in
 * both cases.
 */
const Chip = ({ label, on, onPress, emoji, check = false }: ChipProps) => (
  <PressScale role={check ? 'checkbox' : 'button'} aria-label={label} aria-checked={check ? on : undefined} feedback="tick" onPress={onPress} style={[styles.chip, on && styles.chipOn]}>
    {emoji && <Emoji e={emoji} size={17} />}
    <Text {...dense} style={[styles.chipText, on && styles.inkText]}>
      {label}
    </Text>
  </PressScale>
);

/**
 * The negative margin of 16 in wide cancels the page's side padding, so the row of examples
 * scrolls from edge to edge, and ideas puts the 16 back inside the scrolled content. Without
 * flexGrow 0 that horizontal list could stretch to fill spare height. A kind starts at 30% of the
 * width, so three fit in a row with their gaps, and flexGrow shares out what is left; a fourth
 * would need 120% and wraps.
 */
const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 14, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 20 },
  paper: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8, borderRadius: radius.xl, borderWidth: 3, borderBottomWidth: 7, borderColor: C.purple, backgroundColor: C.white },
  ask: { fontFamily: F.black, fontSize: 13, letterSpacing: 0.4, color: C.purpleDark },
  idea: { minHeight: 66, padding: 0, paddingTop: 4, fontFamily: F.display, fontSize: 23, lineHeight: 29, textAlignVertical: 'top', color: C.ink },
  left: { fontFamily: F.semi, fontSize: 11.5, textAlign: 'right', color: C.muted },
  wide: { flexGrow: 0, marginHorizontal: -16 },
  ideas: { gap: 8, paddingHorizontal: 16 },
  part: { gap: 8 },
  title: { fontFamily: F.display, fontSize: 18, lineHeight: 23, color: C.white },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  kind: { flexGrow: 1, flexBasis: '30%', minHeight: 78, alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 6, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.08)' },
  kindOn: { backgroundColor: C.yellow },
  kindText: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 16, textAlign: 'center', color: C.white },
  inkText: { color: C.ink },
  steppers: { flexDirection: 'row', gap: 8 },
  more: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6, paddingHorizontal: 14 },
  moreText: { fontFamily: F.heavy, fontSize: 15, color: C.white },
  formats: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, borderRadius: radius.pill, backgroundColor: 'rgba(255,255,255,0.10)' },
  chipOn: { backgroundColor: C.yellow },
  chipText: { fontFamily: F.heavy, fontSize: 13.5, color: C.white },
  footer: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 16, paddingTop: 10, backgroundColor: 'rgba(10,18,21,0.94)' },
});
