/*
 * Holds the visual parts of a card: the progress strip, the prompt, an answer option and the
 * turned-over result. They are memoized, take what they show through props and report touches
 * through callbacks. Colours come from the shared palette, and the reveal alone runs an animation,
 * restarted by its flipKey.
 */
import { memo, useEffect } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { TG_HEATS, TG_META, type TgGame, type TgHeat } from '../rules/togetherGames';
import { tgHit } from '../rules/together';
import { TG_ART, useTogetherPalette } from './togetherLook';
import { useTogetherStyles } from './useTogetherStyles';

/**
 * The strip is one accessible element with a full sentence as its label, so a screen reader does
 * not read the label and the count apart. The bar counts the current card as done: i = 2 of 10
 * fills 30%.
 */
export const TurnStrip = memo(function TurnStrip({ label, mine, i, total }: { label: string; mine: boolean; i: number; total: number }) {
  const s = useTogetherStyles();
  const { me, partner } = useTogetherPalette();
  const color = mine ? me : partner;
  return (
    <View accessible accessibilityLabel={`${label}. Card ${i + 1} of ${total}`} style={s.strip}>
      <View style={s.stripRow}>
        <View style={[s.dot, { backgroundColor: color }]} />
        <Text {...dense} style={[s.stripText, { color }]}>
          {label}
        </Text>
        <Text {...dense} style={s.count}>{`${i + 1} / ${total}`}</Text>
      </View>
      <View style={s.track}>
        <View style={[s.done, { width: `${Math.round(((i + 1) / total) * 100)}%`, backgroundColor: color }]} />
      </View>
    </View>
  );
});

/** From this height on the card has more room than its words need. */
const TALL = 800;

interface PromptCardProps {
  game: TgGame;
  heat: TgHeat;
  text: string;
  kicker?: string;
  /** With the game's figure, where the answers leave room for it. */
  roomy?: boolean;
}

export const PromptCard = memo(function PromptCard({ game, heat, text, kicker, roomy = false }: PromptCardProps) {
  const s = useTogetherStyles();
  // Strictly more than TALL, so a height of exactly 800 is not tall. Roomy and tall together give
  // the figure 168, either one alone 84, and neither leaves it out. The prompt works alike: a tall
  // screen or under 40 characters adds the short style, both together add the huge one as well.
  const tall = useWindowDimensions().height > TALL;
  return (
    <View style={s.card}>
      {(roomy || tall) && <CouplesGameArt kind={TG_ART[game]} size={roomy && tall ? 168 : 84} />}
      <Text {...dense} style={s.kicker}>
        {kicker ?? `${TG_META[game].name} · ${TG_HEATS[heat - 1]!.name}`}
      </Text>
      <Text role="heading" style={[s.prompt, (tall || text.length < 40) && s.short, tall && text.length < 40 && s.huge]}>
        {text}
      </Text>
    </View>
  );
});

/** A story told in pictures has neither letters nor figures. */
const SPOKEN = /[\p{L}\p{N}]/u;

interface OptionProps {
  label: string;
  on: boolean;
  disabled: boolean;
  onPress: () => void;
  /**
   * Stands where the check mark would be, so an option with a tag shows its selection by style
   * alone. It is not part of the spoken label.
   */
  tag?: string;
}

export const Option = memo(function Option({ label, on, disabled, onPress, tag }: OptionProps) {
  const s = useTogetherStyles();
  const { optOnInk } = useTogetherPalette();
  return (
    <PressScale feedback="none" accessibilityRole="radio" accessibilityLabel={label} aria-checked={on} aria-disabled={disabled} disabled={disabled} onPress={onPress} style={[s.option, on && s.optionOn]}>
      <Text style={[s.optionText, on && s.optionOnText, !SPOKEN.test(label) && s.pictures]}>{label}</Text>
      {tag ? <Text style={s.count}>{tag}</Text> : on && <Icon name="check" size={18} color={optOnInk} weight="bold" />}
    </PressScale>
  );
});

interface RevealProps {
  game: TgGame;
  opts: readonly string[];
  /**
   * Indexed by seat like names; null means that this one skipped.
   */
  picks: readonly [number | null, number | null];
  names: readonly [string, string];
  /** A new card turns over anew. */
  flipKey: number;
}

/**
 * The two halves of a flip, 280 ms together: closing speeds up and opening slows down, so the
 * fastest moment is when the card is edge-on.
 */
const shut = { duration: 140, easing: Easing.in(Easing.cubic), ...knowsCalm };
const openUp = { duration: 140, easing: Easing.out(Easing.cubic), ...knowsCalm };

export const Reveal = memo(function Reveal({ game, opts, picks, names, flipKey }: RevealProps) {
  const s = useTogetherStyles();
  const p = useTogetherPalette();
  const calm = useCalm();
  // One value serves both forms of the animation: opacity when calm, horizontal scale otherwise.
  // Either way it rests at 1, fully shown.
  const turned = useSharedValue(1);
  // The start value is set first, so that a run cut short by a new card does not carry over. Calm
  // fades from 0 to 1 in 200 ms; otherwise the card closes from 1 to 0 and opens again.
  useEffect(() => {
    turned.set(calm ? 0 : 1);
    turned.set(calm ? withTiming(1, { duration: 200, ...knowsCalm }) : withSequence(withTiming(0, shut), withTiming(1, openUp)));
  }, [flipKey, calm, turned]);
  const turning = useAnimatedStyle(() => (calm ? { opacity: turned.get() } : { transform: [{ scaleX: turned.get() }] }));

  const hit = tgHit(game, picks[0], picks[1]);
  const guess = TG_META[game].mode === 'guess';
  // The same hit is worded by mode: a miss is "Not quite" in a guessing game and "Different picks"
  // elsewhere.
  const verdict = hit ? (guess ? 'Guessed right' : 'In sync') : guess ? 'Not quite' : 'Different picks';
  return (
    <Animated.View accessibilityLiveRegion="polite" style={[s.reveal, turning]}>
      <Text {...dense} style={[s.pill, { color: hit ? p.syncInk : p.diffInk, backgroundColor: hit ? p.sync : p.diff }]}>
        {verdict}
      </Text>
      {names.map((name, seat) => {
        // A skipped pick looks up index -1 below, which finds nothing, so the word "Skipped" is
        // tested and keeps the normal text style. Option 0 is a real pick, hence the comparison
        // with null and not a check for truthiness.
        const pick = picks[seat] ?? null;
        return (
          <View key={seat} style={s.pick}>
            <Text style={[s.who, { color: seat === 0 ? p.me : p.partner }]}>{name}</Text>
            <Text style={[s.picked, !SPOKEN.test(opts[pick ?? -1] ?? 'Skipped') && s.pictures]}>{pick === null ? 'Skipped' : (opts[pick] ?? '')}</Text>
          </View>
        );
      })}
    </Animated.View>
  );
});
