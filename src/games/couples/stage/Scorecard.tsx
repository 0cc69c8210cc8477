/*
 * Shows how a finished game went, the streak, and the ways on from there. scoreLines turns the
 * score, names and seat into ready text, and the panels for details, love languages and shared
 * answers are left out when they have no lines. Sharing goes another way: tgShareText gets the
 * score alone, without the names or seat. Nothing is kept in state here; playing again, moving on
 * and leaving are callbacks for the caller, while a cue plays on arrival if the screen has focus.
 */
import { type ReactNode, useEffect } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { useLatest } from '@/motion/useLatest';
import { Rise } from '../kit/Rise';
import { type Seat, type TogetherScore, tgShareText } from '../rules/together';
import { useNavFocused } from '@/ui/activity';
import { offerText } from '@/ui/layers/offerText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { BottomBar } from './BottomBar';
import { coupleCue } from './coupleCue';
import { scoreLines } from './scoreLines';
import { TG_ART, TG_PALETTES } from './togetherLook';

interface ScorecardProps {
  score: TogetherScore;
  names: readonly [string, string];
  /** Whose phone it is; nobody's alone when both play on it. */
  seat?: Seat;
  /**
   * In days; at 0 the panel tells how to start one.
   */
  streak: number;
  /**
   * Chooses the cue only; the text on screen doesn't depend on it.
   */
  newStreak: boolean;
  onAgain: () => void;
  /**
   * Where this leads is up to the caller, and nextLabel should say so; on one phone it is the
   * setup.
   */
  onNext: () => void;
  onHub: () => void;
  nextLabel?: string;
}

/** How two did together; what they said stays with them. It begins where its screen lets it. */
export function Scorecard({ score, names, seat, streak, newStreak, onAgain, onNext, onHub, nextLabel = 'Next game' }: ScorecardProps) {
  const s = useStyles();
  // Only the bottom inset is handled here, by the last button; the top is the caller's, as
  // OnePhoneTogether does with its paddingTop.
  const { bottom } = useSafeAreaInsets();
  // Whoever taps "See our scorecard" twice wants to see it.
  const pointerEvents = useArrivalTouch();
  const { big, sub, langs, highlights, title, line, game } = scoreLines(score, names, seat);
  // Focus is read through a ref at the moment the effect runs, so gaining focus later doesn't play
  // the cue.
  const shown = useLatest(useNavFocused());
  useEffect(() => {
    // Runs again when newStreak changes, so the caller should set it together with the score, as
    // OnePhoneTogether does in one handler; if it came later, a second cue would play.
    if (shown.current) coupleCue(newStreak ? 'streak' : 'scorecard');
  }, [newStreak, shown]);

  // The result is dropped: nothing here waits for the share or shows how it ended.
  const share = () => void offerText(tgShareText(score));
  return (
    <View style={s.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={s.scroll}>
        <Rise live style={s.hero}>
          <CouplesGameArt kind={TG_ART[score.game]} size={84} />
          <Text style={s.kicker}>{game}</Text>
          <Text role="heading" style={s.title}>
            {title}
          </Text>
          <Text style={s.big}>{big}</Text>
          <Text style={s.heroLine}>{line}</Text>
        </Rise>
        {sub.length > 0 && <Panel delay={60} lines={sub} />}
        {langs.length > 0 && <Panel delay={90} head="Love languages" lines={langs} />}
        {highlights.length > 0 && (
          <Panel delay={120} head="You both said…" lines={highlights}>
            <Text style={s.note}>Only on your phones. Never in a share.</Text>
          </Panel>
        )}
        <Panel delay={150} head="Streak" lines={[streak > 0 ? `${streak}-day streak. Play tomorrow to keep it going.` : 'Play once a day to start a streak.']}>
          <Pressable accessibilityRole="button" hitSlop={8} onPress={share} style={s.share}>
            <Text style={s.link}>Share our score (no questions or answers)</Text>
          </Pressable>
        </Panel>
      </ScrollView>
      <View style={{ pointerEvents }}>
        <BottomBar primary="Play again" onPrimary={onAgain} secondary={nextLabel} onSecondary={onNext} />
        <Pressable accessibilityRole="button" onPress={onHub} style={[s.hub, { marginBottom: bottom + 4 }]}>
          <Text style={s.hubText}>Back to couples</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * A framed block that rises in after its delay; the delays grow from 60 to 150 down the page, so
 * the panels appear in order. The lines double as React keys, so those within one panel must
 * differ from each other.
 */
function Panel({ delay, head, lines, children }: { delay: number; head?: string; lines: readonly string[]; children?: ReactNode }) {
  const s = useStyles();
  return (
    <Rise delay={delay} style={s.panel}>
      {!!head && <Text style={s.head}>{head}</Text>}
      {lines.map((text) => (
        <Text key={text} style={s.text}>
          {text}
        </Text>
      ))}
      {children}
    </Rise>
  );
}

/**
 * Colours come from the palette for the scheme, and the theme argument goes unused, so each scheme
 * needs an entry in TG_PALETTES.
 */
const useStyles = makeStyles((_, scheme) => {
  const p = TG_PALETTES[scheme];
  return {
    page: { flex: 1 },
    scroll: { flexGrow: 1, gap: 10, paddingTop: 12, paddingHorizontal: 16, paddingBottom: 8, width: '100%', maxWidth: 560, alignSelf: 'center' },
    hero: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 18, borderRadius: 26, backgroundColor: p.card },
    kicker: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, letterSpacing: 0.8, textTransform: 'uppercase', color: p.cardSub },
    title: { fontFamily: F.display, fontSize: 26, lineHeight: 32, letterSpacing: -0.6, textAlign: 'center', color: p.cardInk },
    big: { fontFamily: F.display, fontSize: 20, lineHeight: 26, textAlign: 'center', color: '#B0306E' },
    heroLine: { fontFamily: F.semi, fontSize: 14, lineHeight: 20, textAlign: 'center', color: p.cardSub },
    panel: { gap: 4, padding: 14, borderRadius: 18, borderWidth: 1, borderColor: p.border, backgroundColor: p.surface },
    head: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, letterSpacing: 0.6, color: p.me },
    text: { fontFamily: F.semi, fontSize: 15, lineHeight: 20, color: p.text },
    note: { fontFamily: F.medium, fontSize: 12.5, lineHeight: 17, color: p.sub },
    share: { minHeight: 32, justifyContent: 'center' },
    link: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: p.me },
    hub: { minHeight: 40, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 16 },
    hubText: { fontFamily: F.bold, fontSize: 14, color: p.sub },
  };
});
