/*
 * Shows today's quests with their progress, and below them a chest that can be opened for a bonus.
 * Everything shown comes from the `data` of the caller, and no copy is kept here. After a
 * successful claim the chest therefore changes only when `onClaimed` makes the caller pass new
 * data. The claim itself runs through `alone`, whose `busy` flag drives the "Opening…" text.
 */
import { Text, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInDown, FadeOut, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import { QZIcon } from '@/art/QZIcon';
import { UIGlyph } from '@/art/UIGlyph';
import { type DailyQuests, Engage } from '@/core/play/engage';
import { failureText } from '@/core/failureText';
import { hype } from '@/games/shell/voice/hype';
import { celebrate } from '@/motion/Confetti';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { useCalm } from '@/ui/calm';
import { dense, fitOne } from '@/ui/fitText';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useAlone } from '@/ui/useAlone';
import { useLoop } from '@/ui/useLoop';
import { Bar } from './Bar';

interface QuestsCardProps {
  /**
   * Null or undefined hides the whole card.
   */
  data: DailyQuests | null | undefined;
  /** The chest was opened: quests, streak and league have news. */
  onClaimed: () => void;
}

/** Three things to do today, and the chest that waits behind them. */
export function QuestsCard({ data, onClaimed }: QuestsCardProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!data) return null;
  const { quests, chest, resetsInHours } = data;
  return (
    <Animated.View entering={(calm ? FadeIn : FadeInDown).delay(40)} exiting={FadeOut.duration(240)} style={styles.card}>
      <View style={styles.head}>
        <Text {...fitOne()} accessibilityRole="header" style={styles.title}>
          Daily Quests
        </Text>
        <Text {...dense} style={styles.count}>
          {quests.filter(({ done }) => done).length}/3 · resets in {resetsInHours}h
        </Text>
      </View>
      {quests.map((quest) => (
        <Quest key={quest.id} {...quest} />
      ))}
      <Chest chest={chest} onClaimed={onClaimed} />
    </Animated.View>
  );
}

/**
 * `done` comes with the quest and is not worked out from the numbers. It alone decides the check
 * mark, the struck-out title and the green bar. `progress / target` may go past 1, as `Bar` limits
 * it.
 */
function Quest({ title, emoji, target, progress, done, xp }: DailyQuests['quests'][number]) {
  const styles = useStyles();
  const { green, orange, text } = useColors();
  return (
    <View {...spokenAsOne(`${title}. ${progress} of ${target}. ${xp} XP.`)} style={styles.quest}>
      <View style={styles.icon}>{done ? <QZIcon name="check" size={22} /> : <UIGlyph e={emoji} size={22} color={text} />}</View>
      <View style={styles.body}>
        <View style={styles.words}>
          <Text numberOfLines={2} maxFontSizeMultiplier={1.35} style={[styles.quests, done && styles.done]}>
            {title}
          </Text>
          <Text {...dense} style={styles.xp}>
            +{xp} XP
          </Text>
        </View>
        <Bar value={progress / target} color={done ? green : orange} />
      </View>
    </View>
  );
}

/**
 * Time for one leg of the wobble. A round has three, to 1, to -1 and back to 0, and so takes 480
 * ms.
 */
const WOBBLE = { duration: 160, easing: Easing.inOut(Easing.quad) };
/**
 * Holds the second sound back so that the coin is heard first.
 */
const SECOND_CUE_MS = 260;

function Chest({ chest: { xp, ready, claimed }, onClaimed }: { chest: DailyQuests['chest']; onClaimed: () => void }) {
  const styles = useStyles();
  const { busy: opening, alone } = useAlone();
  // False both before the quests are finished and after the chest was opened. The button, the
  // wobble and the yellow look all hang on it, so they cannot disagree.
  const opens = ready && !claimed;

  const wobble = useSharedValue(0);
  useLoop(
    () => {
      // Each round ends at 0, where the next one starts, so the repeat shows no jump. A count of
      // -1 repeats without end.
      if (opens) wobble.set(withRepeat(withSequence(withTiming(1, WOBBLE), withTiming(-1, WOBBLE), withTiming(0, WOBBLE)), -1));
    },
    [wobble],
    [opens],
  );
  // At 1 the chest leans 10 degrees and at -1 it leans 10 degrees the other way. `Math.abs` makes
  // it grow to 1.08 on both sides.
  const wobbling = useAnimatedStyle(() => ({
    transform: [{ rotate: `${wobble.get() * 10}deg` }, { scale: 1 + 0.08 * Math.abs(wobble.get()) }],
  }));

  // Catches its own failures, which is why the press handler can drop the promise with `void`.
  const claim = async () => {
    try {
      // Awaited before any sound or confetti, so a refused claim celebrates nothing. On failure
      // only the error toast appears, and the chest can be pressed again since nothing was changed
      // here.
      const reward = await Engage.claimChest();
      haptic.party();
      sfx.play('coin');
      setTimeout(() => sfx.play('levelUp'), SECOND_CUE_MS);
      hype.play('win');
      celebrate({ count: 90 });
      // Shows the XP from the server's answer rather than the amount the chest announced, and
      // mentions a freeze only if one was given.
      toast.ok(`Chest opened! +${reward.xp} XP${reward.freeze ? ' · +1 streak freeze' : ''}`);
      onClaimed();
    } catch (failure) {
      toast.err(failureText(failure, 'Could not open the chest'));
    }
  };

  // `claimed` is asked first, because an opened chest may still count as ready. With 50 XP, a
  // ready chest reads "Tap to open: +50 XP + a freeze" and is spoken as "Open bonus chest, 50 XP".
  // While it opens only the visible words change; `aria-busy` tells screen readers.
  const [words, spoken] = claimed
    ? ['Chest opened. Back tomorrow!', 'Chest opened today']
    : ready
      ? [opening ? 'Opening…' : `Tap to open: +${xp} XP + a freeze`, `Open bonus chest, ${xp} XP`]
      : [`Finish all 3 for a bonus chest (+${xp} XP)`, 'Finish all 3 quests to unlock the chest'];
  // Built-in press feedback is off, as `claim` plays its own haptics and sounds once it succeeds.
  return (
    <PressScale
      disabled={!opens}
      aria-disabled={!opens}
      aria-busy={opening}
      accessibilityLabel={spoken}
      feedback="none"
      onPress={() => void alone(claim)}
      style={[styles.chest, claimed && styles.claimed, opens && styles.ready]}
    >
      <Animated.View style={wobbling}>
        <QZIcon name={claimed ? 'coin' : 'chest'} size={28} />
      </Animated.View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.35} style={[styles.chestWords, claimed && styles.claimedWords, opens && styles.readyWords]}>
        {words}
      </Text>
    </PressScale>
  );
}

/**
 * The `claimed` and `ready` variants follow the base styles in their arrays, so their colours win.
 * At most one of the two applies, since `opens` excludes a claimed chest.
 */
const useStyles = makeStyles((c) => ({
  card: {
    gap: 14,
    padding: 16,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: c.purpleSoft,
    backgroundColor: c.surface,
  },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1, fontFamily: F.display, fontSize: 20, lineHeight: 26, letterSpacing: -0.4, color: c.text },
  count: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  quest: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, alignItems: 'center' },
  body: { flex: 1, gap: 6 },
  words: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  quests: { flex: 1, fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: c.text },
  done: { color: c.textMuted, textDecorationLine: 'line-through' },
  xp: { fontFamily: F.heavy, fontSize: 13, color: c.onOrangeSoft },
  chest: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
  },
  claimed: { backgroundColor: c.greenSoft },
  ready: { backgroundColor: c.yellow, borderBottomWidth: 4, borderColor: c.orangeDark },
  chestWords: { flex: 1, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19, color: c.textMuted },
  claimedWords: { color: c.onGreenSoft },
  readyWords: { color: c.ink },
}));
