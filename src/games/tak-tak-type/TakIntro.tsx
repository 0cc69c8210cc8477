/*
 * Draws the page on which a game is chosen: a sample sheet, the rules, the modes and the ribbons.
 * The chosen mode and ribbon belong to the parent: a tap only reports through `onMode` or
 * `onRibbon`, and the choice shows when the new props arrive. The number of lines typed so far
 * decides which ribbons can be picked and what the heading says about the next one. Meanwhile a
 * timer calls `warmDeck3D` after a short wait.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { warmDeck3D } from './deck/deckScene';
import { Capsule, PaperTexture } from './PaperArt';
import { TAK_PAL, TYPED } from './takLook';
import { TAK_RIBBONS, TAK_ZEN_LINES, type TakRibbon, takNextRibbon, takRibbonUnlocked } from './takRules';
import { type TakMode, takLifetimeLines } from './takStore';

interface TakIntroProps {
  mode: TakMode;
  onMode: (mode: TakMode) => void;
  ribbon: TakRibbon;
  onRibbon: (ribbon: TakRibbon) => void;
}

/** The intro comes first. */
const WARM_MS = 900;

/**
 * Each rule is also its own React key, so no two may read the same.
 */
const RULES = [
  'Follow the letters. Tap the keys. Find your rhythm.',
  'Punctuation is automatic. Missed a letter? Just try that letter again.',
  'A soft bell, a fresh line, a little more chai. Choose your pace below.',
];

/**
 * The literal types kept by `as const` let `id` go to `onMode` as a `TakMode`. `spoken` is what a
 * screen reader says in place of the two short lines on the button.
 */
const MODES = [
  { id: 'timed', name: '60 seconds', line: 'Race the clock', spoken: '60 seconds mode' },
  { id: 'zen', name: 'Zen page', line: `${TAK_ZEN_LINES} lines, no clock`, spoken: `Zen mode: one page of ${TAK_ZEN_LINES} lines, no clock` },
] as const;

export function TakIntro({ mode, onMode, ribbon, onRibbon }: TakIntroProps) {
  // The function itself is handed over, so React calls it for the first render only. The count
  // then stays as it is until the intro is mounted anew.
  const [typed] = useState(takLifetimeLines);
  // Empty once there is nothing left to unlock, and the heading then says so. Otherwise it shows
  // the distance: a ribbon at 50 lines with 42 typed reads "8 more lines".
  const next = takNextRibbon(typed);
  // The empty list keeps a change of mode or ribbon from starting the wait again. Leaving before
  // the time is up clears the timer, so a short visit warms nothing.
  useEffect(() => {
    const warming = setTimeout(warmDeck3D, WARM_MS);
    return () => clearTimeout(warming);
  }, []);
  // The sheet is spoken as one sentence. Its sample text takes the ink of the chosen ribbon, while
  // paper and carriage keep their day colours.
  return (
    <View style={styles.root}>
      <View accessible accessibilityLabel="A typewriter sheet: One cutting chai can fix any semester crisis." style={styles.sheet}>
        <PaperTexture night={false} />
        <Text allowFontScaling={false} style={styles.eyebrow}>
          YOUR DAILY PAPER · No. 01
        </Text>
        <Text allowFontScaling={false} style={[styles.sample, { color: ribbon.ink }]}>
          {'One cutting chai can fix\nany semester crisis.'}
        </Text>
        <Text allowFontScaling={false} style={styles.small}>
          a little paper. a little peace.
        </Text>
        <View style={styles.rail} />
        <View style={styles.capsule}>
          <Capsule night={false} />
        </View>
      </View>
      {RULES.map((rule) => (
        <Text key={rule} {...dense} style={styles.rule}>
          {rule}
        </Text>
      ))}
      <View accessibilityRole="radiogroup" style={styles.row}>
        {MODES.map(({ id, name, line, spoken }) => (
          <Pressable
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={spoken}
            aria-checked={mode === id}
            onPress={() => {
              haptic.tick();
              // Also runs for the mode that is chosen already, so `onMode` has to cope with
              // hearing the same one twice.
              onMode(id);
            }}
            style={[styles.mode, mode === id && styles.chosen]}
          >
            <Text {...fitOne()} style={[styles.name, mode === id && styles.dark]}>
              {name}
            </Text>
            <Text {...fitOne()} style={[styles.line, mode === id && styles.dark]}>
              {line}
            </Text>
          </Pressable>
        ))}
      </View>
      <Text {...fitOne(0.7)} style={styles.heading}>
        Ribbon
        <Text style={styles.more}>{next ? ` · ${next.lines - typed} more lines unlock ${next.name}` : ' · all unlocked'}</Text>
      </Text>
      <View accessibilityRole="radiogroup" style={styles.ribbons}>
        {TAK_RIBBONS.map((each) => {
          // A closed ribbon shows its goal in lines instead of its name, and its spoken label
          // tells how to unlock it.
          const open = takRibbonUnlocked(each, typed);
          // Compared by id, so the `ribbon` prop need not be the very object from the list.
          const chosen = ribbon.id === each.id;
          return (
            <Pressable
              key={each.id}
              accessibilityRole="radio"
              accessibilityLabel={open ? `${each.name} ribbon` : `${each.name} ribbon, locked: type ${each.lines} lines to unlock`}
              aria-checked={chosen}
              disabled={!open}
              onPress={() => {
                // Reached for open ribbons only, since `disabled` holds back the press on the
                // others.
                haptic.tick();
                onRibbon(each);
              }}
              style={[styles.ribbon, chosen && styles.picked, !open && styles.locked]}
            >
              <View style={[styles.swatch, { backgroundColor: each.ink }]} />
              <Text {...fitOne()} style={styles.line}>
                {open ? each.name : `${each.lines} lines`}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * `sheet` clips what hangs over its edge, such as the carriage, which sits 4 below it. The right
 * margin of `small` pushes that text away from the carriage. With a basis of 30% at most three
 * ribbons fit in a row, and they grow to fill it.
 */
const styles = StyleSheet.create({
  root: { alignSelf: 'stretch', maxWidth: 480, gap: 7 },
  sheet: { overflow: 'hidden', alignItems: 'center', paddingTop: 12, paddingBottom: 30, borderWidth: 3, borderColor: TAK_PAL.ink, borderRadius: 8, backgroundColor: TAK_PAL.paper },
  eyebrow: { fontFamily: F.black, fontSize: 10.5, letterSpacing: 1, color: '#7D7256' },
  sample: { marginTop: 6, fontFamily: TYPED, fontWeight: '700', fontSize: 17, lineHeight: 24, textAlign: 'center' },
  small: { marginTop: 4, marginRight: 70, fontFamily: TYPED, fontSize: 12, color: '#7D7256' },
  rail: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 12, backgroundColor: '#39463F' },
  capsule: { position: 'absolute', right: 18, bottom: -4 },
  rule: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: TAK_PAL.muted },
  row: { flexDirection: 'row', gap: 8 },
  mode: { flex: 1, alignItems: 'center', paddingVertical: 9, paddingHorizontal: 6, borderRadius: radius.lg, borderWidth: 2, borderColor: 'rgba(255,255,255,0.16)' },
  chosen: { borderColor: TAK_PAL.cream, backgroundColor: TAK_PAL.cream },
  dark: { color: TAK_PAL.ink },
  name: { fontFamily: F.display, fontSize: 17, lineHeight: 21, color: TAK_PAL.cream },
  line: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: TAK_PAL.muted },
  heading: { fontFamily: F.black, fontSize: 15, color: TAK_PAL.cream },
  more: { fontFamily: F.semi, fontSize: 13, color: TAK_PAL.muted },
  ribbons: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  ribbon: { flexBasis: '30%', flexGrow: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 9, borderRadius: radius.md, borderWidth: 2, borderColor: 'rgba(255,255,255,0.12)' },
  picked: { borderColor: TAK_PAL.brass },
  locked: { opacity: 0.45 },
  swatch: { width: 22, height: 22, borderRadius: 11, borderWidth: 2.5, borderColor: TAK_PAL.cream },
});
