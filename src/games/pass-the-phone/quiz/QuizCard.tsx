/*
 * Draws one quiz card: its chips, the prompt, a hint if asked for, an answer area, the explanation
 * and whatever footer is passed in. The card's format chooses the answer area: the ordering board,
 * the typed field or the options. No answer is stored here. A tap on an option leaves through
 * onPick, a finished board or typed answer through onSolve, and the result comes back from the
 * parent as outcome. Once that is set, the hint and the typed field go away, the explanation
 * appears and the page scrolls down to it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { dense, fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { C, F } from '@/ui/tokens';
import { DECK_PALETTES, FORMAT_LABELS, stageOf } from '../../catalogue/spec/cardFormats';
import type { GameCard } from '../../catalogue/spec/GameSpec';
import { type CardOutcome, isTyped } from './CardOutcome';
import { Explain } from './Explain';
import { OrderBoard } from './OrderBoard';
import { RichOptions } from './RichOptions';
import { TypedAnswer } from './TypedAnswer';

interface QuizCardProps {
  card: GameCard;
  /** Changes with every card. */
  cardKey: string;
  theme: (typeof DECK_PALETTES)[keyof typeof DECK_PALETTES];
  /**
   * An index into the card's options. RichOptions alone receives it; the board and the typed field
   * report through onSolve instead.
   */
  picked: number | null;
  /**
   * Null while the question is open; its presence is what switches the card from asking to
   * explaining.
   */
  outcome: CardOutcome | null;
  hidden: readonly number[];
  hintShown: boolean;
  onPick: (index: number) => void;
  onSolve: (ok: boolean, close?: boolean) => void;
  /** The same one scrambles the same way. */
  seedKey: string;
  footer?: ReactNode;
}

/**
 * Both points share y = 0, so the strip's colours run straight from left to right.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };
/**
 * Dot i takes its colour while i < difficulty: a difficulty of 2 lights green and orange and
 * leaves the third dot grey. The colours double as React keys, so they have to differ.
 */
const LEVELS = [C.green, C.orange, C.red];

function CardChips({ card, from }: { card: GameCard; from: string }) {
  const { format, difficulty } = card;
  return (
    <View style={styles.chips}>
      <Text {...dense} style={[styles.chip, { borderColor: from }]}>
        {format ? FORMAT_LABELS[format].toUpperCase() : 'QUESTION'}
      </Text>
      {stageOf(card) === 'lightning' && (
        <Text {...dense} style={[styles.chip, styles.lightning]}>
          ⚡ LIGHTNING
        </Text>
      )}
      <View accessible accessibilityLabel={`Difficulty ${difficulty} of 3`} style={styles.dots}>
        {LEVELS.map((color, i) => (
          <View key={color} style={[styles.dot, i < difficulty && { backgroundColor: color }]} />
        ))}
      </View>
    </View>
  );
}

/** A card that is answered on the phone: picked, put in order or typed. */
export function QuizCard({ card, cardKey, theme, picked, outcome, hidden, hintShown, onPick, onSolve, seedKey, footer }: QuizCardProps) {
  const { from, to, accent } = theme;
  // Emoji riddles get three large lines instead of five and skip the tall-script adjustment.
  const emoji = card.format === 'emoji_riddle';
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  // A new cardKey remounts the whole card, which replays the fade and drops what the last card
  // left in the answer area, such as half-typed text. Scrolling hangs on the content size, because
  // the explanation has no height until it is laid out.
  return (
    <Animated.View key={cardKey} entering={FadeIn.duration(200)} style={[styles.card, { borderColor: from }]}>
      <LinearGradient colors={[from, to]} start={START} end={END} style={styles.strip} />
      <ScrollView ref={page} onContentSizeChange={() => outcome && page.current?.scrollToEnd()} contentContainerStyle={styles.page} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
        <CardChips card={card} from={from} />
        <Text {...fitLines(emoji ? 3 : 5, 0.65)} accessibilityRole="header" style={[styles.prompt, card.prompt.length > 90 && styles.long, emoji && styles.emoji, !emoji && tallScript(card.prompt, card.prompt.length > 90 ? 19 : 23)]}>
          {card.prompt}
        </Text>
        {hintShown && !!card.hint && !outcome && (
          <Animated.Text entering={FadeIn} maxFontSizeMultiplier={1.2} style={styles.hint}>
            💡 {card.hint}
          </Animated.Text>
        )}
        {card.format === 'order' ? (
          <OrderBoard card={card} seedKey={seedKey} outcome={outcome} onDone={onSolve} accent={accent} />
        ) : isTyped(card) ? (
          !outcome && <TypedAnswer card={card} onDone={onSolve} accent={accent} />
        ) : (
          <RichOptions card={card} picked={picked} outcome={outcome} hidden={hidden} onPick={onPick} accent={accent} />
        )}
        {outcome && <Explain card={card} outcome={outcome} />}
        {footer}
      </ScrollView>
    </Animated.View>
  );
}

/**
 * Later entries in a style array win, so long overrides the prompt size and emoji overrides both.
 * The 19 and 23 passed to tallScript repeat the font sizes of long and prompt: a prompt of 91
 * characters uses 19, one of 90 still uses 23. Change them together.
 */
const styles = StyleSheet.create({
  card: { flexShrink: 1, marginHorizontal: 14, overflow: 'hidden', borderRadius: 26, borderWidth: 3, borderBottomWidth: 6, backgroundColor: '#FFF9EC' },
  strip: { height: 9 },
  page: { gap: 11, paddingHorizontal: 14, paddingTop: 11, paddingBottom: 14 },
  chips: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  chip: { overflow: 'hidden', paddingHorizontal: 8, paddingVertical: 2, borderRadius: 9, borderWidth: 1.5, fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.6, color: C.ink },
  lightning: { borderColor: C.yellow, backgroundColor: C.yellow },
  dots: { flexDirection: 'row', gap: 4, marginLeft: 'auto' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#DDD3BE' },
  prompt: { fontFamily: F.displayBold, fontSize: 23, lineHeight: 28, letterSpacing: -0.3, textAlign: 'center', color: C.ink },
  long: { fontSize: 19, lineHeight: 24 },
  emoji: { fontSize: 40, lineHeight: 52 },
  hint: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, textAlign: 'center', color: C.muted },
});
