/*
 * Draws one card of a two-player round and turns touches into callbacks; the round itself stays
 * with the parent, which passes it in as props. A talk card shows the heart area, while another
 * card shows its options as long as it is open and both answers afterwards. The step decides the
 * bottom bar: Done or the lock button while picking, the next card at the reveal. Cues for touches
 * play in the handlers, but the reveal is cued from an effect, because the other phone can bring
 * it about.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { type Seat, tgHit } from '../rules/together';
import { RATE_OPTIONS, TG_META, type TgGame, type TgHeat, tgPrompts } from '../rules/togetherGames';
import { BottomBar } from './BottomBar';
import { coupleCue } from './coupleCue';
import { Option, PromptCard, Reveal, TurnStrip } from './stagePieces';
import { useTogetherPalette } from './togetherLook';
import { useTogetherStyles } from './useTogetherStyles';

export interface TogetherStageProps {
  game: TgGame;
  heat: TgHeat;
  /** The prompt's place in the deck. */
  refIdx: number;
  /**
   * Counts from 0; the strip adds 1 for display.
   */
  i: number;
  total: number;
  turn: Seat;
  /** Whom this screen speaks to. */
  seat: Seat;
  names: readonly [string, string];
  step: 'pick' | 'reveal';
  /**
   * Indexed by seat. The whole is null until there are answers to show; a null inside it reads as
   * "Skipped" on the reveal.
   */
  picks: readonly [number | null, number | null] | null;
  mine: number | null;
  locked: readonly [boolean, boolean];
  heart: boolean;
  waiting?: string;
  sharedPhone?: boolean;
  /** The other one is elsewhere and answers later: nobody reads aloud. */
  apart?: boolean;
  onPick: (option: number) => void;
  /** Where a pick can still be changed until it is locked in. */
  onLock?: () => void;
  onDone: () => void;
  onHeart: () => void;
  onNext: () => void;
  onSkip: () => void;
}

/**
 * The mode picks the row and the turn picks the column. With turn 1 on the screen of seat 0, a
 * guess card says "Guess", then names[1] and "'s answer".
 */
function turnLabel({ game, turn, seat, names, apart }: TogetherStageProps): string {
  if (apart) return 'Your own pick';
  const mine = turn === seat;
  const name = names[turn];
  const labels = {
    match: ['Your turn to read it out', `${name} reads this one`],
    guess: ['About you: answer honestly', `Guess ${name}'s answer`],
    talk: ['Your turn to answer', `${name}'s turn`],
  } as const;
  return labels[TG_META[game].mode][mine ? 0 : 1];
}

/** One card of a Together game, on one phone or on two. */
export function TogetherStage(props: TogetherStageProps) {
  const { game, heat, refIdx, i, total, turn, seat, names, step, picks, mine, locked, sharedPhone = false, onPick, onLock, onDone, onNext, onSkip } = props;
  const s = useTogetherStyles();
  const { sub } = useTogetherPalette();
  const talk = TG_META[game].mode === 'talk';
  const prompt = tgPrompts(game, heat)[refIdx];
  // The rating game uses one shared list instead of the prompt's own options. A refIdx without a
  // prompt gives no options here and an empty text on the card.
  const opts = game === 'ratedate' && prompt ? RATE_OPTIONS : (prompt?.o ?? []);
  const other = names[seat === 0 ? 1 : 0];
  // A reveal whose picks are still null keeps the options on screen. The check also narrows picks
  // to non-null for Reveal below.
  const open = step === 'pick' || !picks;

  // The card whose reveal was last dealt with; -1 matches no card. The effect runs again when
  // picks or another dependency changes, and without this the same reveal would sound twice.
  const heard = useRef(-1);
  // On two phones the other one turns the cards too, whatever is looked at here.
  const shown = useLatest(useNavFocused());
  useEffect(() => {
    if (step !== 'reveal' || heard.current === i) return;
    // Noted before the focus check, so a reveal that came while the screen was out of sight does
    // not sound later.
    heard.current = i;
    if (!shown.current) return;
    if (talk) {
      coupleCue('flip');
      return;
    }
    if (!picks) return;
    coupleCue('reveal');
    coupleCue(tgHit(game, picks[0], picks[1]) ? 'match' : 'mismatch');
  }, [step, i, talk, picks, game, shown]);

  // With onLock a pick is provisional and gets a light tap. Without it there is no second step, so
  // the pick itself gets the lock cue.
  const pick = (option: number) => {
    if (onLock) {
      haptic.tick();
      cpPlay('tap', undefined, true);
    } else {
      coupleCue('lock');
    }
    onPick(option);
  };
  const lock = () => {
    coupleCue('lock');
    onLock?.();
  };
  const next = () => {
    coupleCue('pass');
    onNext();
  };
  // This seat's own lock is tested first. On seat 0, [false, true] says that the other has locked
  // in, while [true, true] still shows the waiting line.
  const status = locked[seat] ? (props.waiting ?? `Locked in. Waiting for ${other}…`) : locked[seat === 0 ? 1 : 0] ? `${other} has locked in` : 'Secret until you both pick';
  // With a total of 10, index 9 is the last card, since 9 + 1 >= 10.
  const last = i + 1 >= total;
  // A double tap must not pass by a card that nobody has read.
  const pointerEvents = useArrivalTouch(`${i} ${step}`, DOUBLE_TAP_MS);
  return (
    <View style={s.stage}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={s.scroll}>
        <TurnStrip label={turnLabel(props)} mine={turn === seat} i={i} total={total} />
        <Rise key={i} style={{ flexGrow: 1 }}>
          <PromptCard game={game} heat={heat} text={prompt?.q ?? ''} roomy={talk || (open && opts.length < 3)} />
        </Rise>
        {talk && <Talk {...props} sharedPhone={sharedPhone} />}
        {!talk && open && (
          <>
            <View accessibilityRole="radiogroup" style={[s.options, { pointerEvents }]}>
              {opts.map((label, option) => (
                <Option key={option} label={label} tag={game === 'ratedate' ? '★'.repeat(option + 1) : undefined} on={mine === option} disabled={locked[seat]} onPress={() => pick(option)} />
              ))}
            </View>
            <View style={s.quiet}>
              <Icon name="lock" size={14} color={sub} weight="bold" />
              <Text style={s.line}>{status}</Text>
            </View>
          </>
        )}
        {!talk && !open && <Reveal game={game} opts={opts} picks={picks} names={names} flipKey={i} />}
      </ScrollView>
      <View style={{ pointerEvents }}>
        {step === 'reveal' ? (
          <BottomBar primary={last ? 'See our scorecard' : 'Next card'} onPrimary={next} />
        ) : talk ? (
          <BottomBar primary="Done" onPrimary={onDone} secondary="Skip" onSecondary={onSkip} />
        ) : (
          <BottomBar primary={locked[seat] ? 'Locked in' : onLock && mine !== null ? 'Lock it in' : 'Pick one above'} disabled={!onLock || mine === null} onPrimary={lock} secondary="Skip" onSecondary={onSkip} />
        )}
      </View>
    </View>
  );
}

/**
 * On two phones the speaker gets no button, just the news once a heart has come, and the listener
 * gets the button. A shared phone shows the button whoever speaks, with the listener's name on it
 * until the heart is sent.
 */
function Talk({ game, turn, seat, names, heart, sharedPhone, onHeart }: TogetherStageProps) {
  const s = useTogetherStyles();
  const { me } = useTogetherPalette();
  const speaking = turn === seat;
  const listener = names[turn === 0 ? 1 : 0];
  const send = () => {
    // The sent state reaches the button as aria-disabled, not as disabled, so this check keeps a
    // second press from sending another heart.
    if (heart) return;
    coupleCue('heart');
    onHeart();
  };
  // The line for the speaker, not a pick as in TogetherStage.
  const mine = game === 'deeptalk' ? 'Say it out loud. Take your time.' : 'Do it, or skip. No pressure.';
  return (
    <>
      <Text style={s.line}>{speaking ? mine : `Listen to ${names[turn]}, then send a heart.`}</Text>
      {speaking && !sharedPhone ? (
        heart && <Text accessibilityLiveRegion="polite" style={[s.line, { color: me }]}>{`${listener} sent a heart`}</Text>
      ) : (
        <PressScale feedback="none" accessibilityRole="button" aria-disabled={heart} onPress={send} style={[s.heart, heart && s.heartSent]}>
          <Icon name="heart" size={22} color={heart ? '#C9407F' : me} weight={heart ? 'fill' : 'bold'} />
          <Text style={[s.heartText, heart && s.optionOnText]}>{heart ? 'Heart sent' : sharedPhone ? `${listener}: send a heart` : 'Send a heart'}</Text>
        </PressScale>
      )}
    </>
  );
}
