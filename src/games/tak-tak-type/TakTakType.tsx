/*
 * Sets the typing game up inside the shared MiniShell. The player's mode and ribbon live here as
 * state, start from their saved values and are saved again on change. From them come two things:
 * the skin, which gives the shell its intro, header, result card and share text, and a context
 * value, which carries zen and ink past the shell to the round. The result and share parts work
 * from the list of stats the round reported.
 */
import { createContext, use, useMemo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { unitFor } from '@/core/play/pointsText';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import type { MiniHeaderProps, MiniRoundProps, MiniSkin, MiniStat } from '../minigames/miniRound';
import { MiniShell } from '../minigames/MiniShell';
import { store } from '../minigames/progress';
import { TakIntro } from './TakIntro';
import { TAK_PAL, TYPED } from './takLook';
import { TakRound } from './TakRound';
import { TAK_ZEN_LINES, type TakRibbon, takTier } from './takRules';
import { RIBBON_KEY, saveTakMode, takSavedMode, takSavedRibbon } from './takStore';

const TITLE = gameTitle('tak-tak-type');
const HURRY = 5;

/**
 * Hurry covers 5 seconds and below: the digits and bar turn red and the live region becomes
 * polite, so a screen reader speaks the last seconds but not the whole countdown. The bar is the
 * share of time left, 25% at 15 of 60, clamped to 0 to 100, and a total of 0 divides by 1 instead.
 * A zen page shows no clock.
 */
function Header({ label, seconds, total, onClose, zen }: MiniHeaderProps & { zen: boolean }) {
  const hurry = seconds <= HURRY;
  return (
    <View style={styles.head}>
      <Pressable accessibilityRole="button" accessibilityLabel={`Pause or leave ${TITLE}`} hitSlop={12} onPress={onClose} style={styles.close}>
        <Icon name="close" size={22} color={TAK_PAL.cream} weight="bold" />
      </Pressable>
      <View style={styles.words}>
        <Text {...fitOne()} style={styles.kicker}>
          {label} · {zen ? 'ZEN PAGE' : '60 SECONDS'}
        </Text>
        <Text {...fitOne()} role="heading" style={styles.title}>
          {TITLE}
        </Text>
      </View>
      {!zen && (
        <View accessible accessibilityLabel={`${seconds} ${unitFor(seconds, 'seconds')} left`} accessibilityLiveRegion={hurry ? 'polite' : 'none'} style={styles.clock}>
          <Text {...fitOne()} style={[styles.seconds, hurry && styles.hurry]}>
            {seconds}
          </Text>
          <View style={styles.bar}>
            <View style={[styles.left, { width: `${100 * Math.min(1, Math.max(0, seconds / Math.max(1, total)))}%` }, hurry && styles.out]} />
          </View>
        </View>
      )}
    </View>
  );
}
/**
 * Both headers are made once, out here, because the skin takes a component: one created inside
 * TakTakType would be a new type on each rebuild, and React would remount it.
 */
const TakHeaderTimed = (props: MiniHeaderProps) => <Header {...props} zen={false} />;
const TakHeaderZen = (props: MiniHeaderProps) => <Header {...props} zen />;

const stat = (stats: readonly MiniStat[], label: string) => stats.find((each) => each.label === label)?.value;
/**
 * Turns the shown text back into a number: '97%' gives 97, and a missing stat or one without
 * leading digits gives 0 instead of NaN.
 */
const whole = (text = '') => Number.parseInt(text, 10) || 0;

/**
 * The Story stat is reported by zen rounds alone, so a timed result shows no page name.
 */
function TakResult({ stats }: { stats: readonly MiniStat[] }) {
  const speed = whole(stat(stats, 'Speed'));
  const precise = whole(stat(stats, 'Accuracy'));
  const story = stat(stats, 'Story');
  const title = takTier(speed);
  return (
    <View accessible accessibilityLabel={`${title}. ${speed} words per minute, ${precise} percent accuracy.`} style={styles.card}>
      <Text {...fitOne()} style={styles.tier}>
        {title}
      </Text>
      <Text {...fitOne()} style={styles.typed}>
        {speed} WPM · {precise}% accuracy
      </Text>
      {!!story && (
        <Text {...fitLines(2)} style={styles.typed}>
          Kahani page: {story}
        </Text>
      )}
    </View>
  );
}

/**
 * Taking out the combo and the story leaves Speed, Accuracy and Lines from the round's report, in
 * that order. The roast changes at 50 WPM exactly; 49 still gets the milder one.
 */
export function takShare(_score: number, stats: readonly MiniStat[]) {
  const speed = whole(stat(stats, 'Speed'));
  return {
    headline: `${takTier(speed)} · ${speed} WPM`,
    stats: stats.filter(({ label }) => label !== 'Best combo' && label !== 'Story').slice(0, 3),
    roast: speed >= 50 ? 'The typewriter asked for a chai break.' : 'Every key a dhamaka.',
  };
}

/**
 * MiniShell is handed a component that takes MiniRoundProps, so zen and ink reach TakRound through
 * this context. TakTakRound thus stays one fixed component, and a new ribbon does not give the
 * shell a different Round type. The default value counts only without a provider above.
 */
const Choice = createContext<{ zen: boolean; ink: string }>({ zen: false, ink: TAK_PAL.ink });
const TakTakRound = (props: MiniRoundProps) => <TakRound {...props} {...use(Choice)} />;

export function TakTakType() {
  const [mode, setMode] = useState(takSavedMode);
  const [ribbon, setRibbon] = useState<TakRibbon>(takSavedRibbon);
  const zen = mode === 'zen';
  // The intro closes over mode and ribbon, so both must stay in the dependency list, or the picker
  // would go on showing the old choice.
  const skin = useMemo<MiniSkin>(
    () => ({
      plain: true,
      chromeBg: TAK_PAL.desk,
      playBg: TAK_PAL.desk,
      accent: '#C9B78E',
      startTone: 'green',
      fuelDriven: zen,
      intro: (
        <TakIntro
          mode={mode}
          onMode={(chosen) => {
            saveTakMode(chosen);
            setMode(chosen);
          }}
          ribbon={ribbon}
          onRibbon={(chosen) => {
            // Just the id is stored, while the state keeps the whole ribbon, whose ink the round
            // needs.
            store.set(RIBBON_KEY, chosen.id);
            setRibbon(chosen);
          }}
        />
      ),
      header: zen ? TakHeaderZen : TakHeaderTimed,
      note: `Zen kahani page: type a ${TAK_ZEN_LINES}-line story at your own pace. No clock.`,
      modeLabel: 'Zen page',
      // Both limits are inclusive: 2499 gets the warm up line, 2500 the clean page and 6000 the
      // smoking keys.
      headline: (score) => (score >= 6000 ? 'The keys are still smoking.' : score >= 2500 ? 'Tak tak, ding ding. Clean page.' : 'Warm up the fingers, one more page?'),
      result: TakResult,
      share: takShare,
    }),
    [mode, ribbon, zen],
  );
  // Keeps the same object until the choice changes; a fresh one on each render would make every
  // reader of the context render again.
  const choice = useMemo(() => ({ zen, ink: ribbon.ink }), [ribbon, zen]);
  return (
    <Choice value={choice}>
      <MiniShell id="tak-tak-type" Round={TakTakRound} skin={skin} />
    </Choice>
  );
}

const styles = StyleSheet.create({
  head: { height: 48, flexDirection: 'row', alignItems: 'center', paddingRight: 12, zIndex: 5 },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.4, color: TAK_PAL.brass },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, color: TAK_PAL.cream },
  clock: { width: 64, alignItems: 'flex-end', gap: 3 },
  seconds: { fontFamily: F.display, fontSize: 22, lineHeight: 25, color: TAK_PAL.cream },
  hurry: { color: C.red },
  bar: { width: 64, height: 5, overflow: 'hidden', borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.14)' },
  left: { height: 5, borderRadius: 3, backgroundColor: TAK_PAL.brass },
  out: { backgroundColor: C.red },
  card: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: 8, paddingHorizontal: 12, borderWidth: 2.5, borderColor: TAK_PAL.ink, borderRadius: radius.md, backgroundColor: TAK_PAL.paper },
  tier: { fontFamily: F.display, fontSize: 19, lineHeight: 23, color: TAK_PAL.ink },
  typed: { fontFamily: TYPED, fontWeight: '700', fontSize: 13, lineHeight: 18, textAlign: 'center', color: '#5A5138' },
});
