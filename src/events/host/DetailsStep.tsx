/*
 * Draws the third step: cover, number of places, lowest age and tags. The plain values are read
 * from the form and written back through edit, while the cover has its own state and is started by
 * chooseCover. The stepper works out both neighbouring values before drawing, so its buttons know
 * in advance whether they can still move.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { InputBox } from '@/ui/InputBox';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius } from '@/ui/tokens';
import { PlanCover } from '../kit/PlanCover';
import { picking } from '../kit/picking';
import { M, useM } from '../kit/planPalette';
import { Field, Pill, Pills } from './formPieces';
import { ageText, AGES, CAPACITY, previewOf } from './planForm';
import type { HostedPlan } from './usePlanForm';

/**
 * Shared by nothing else: the review step draws its cover at its own height of 150.
 */
const COVER_H = 190;

export function DetailsStep(plan: HostedPlan) {
  const m = useM();
  // While coverBusy is true the cover can't be pressed, so a second choice can't start over a
  // running one, and the veil names the stage. The preview is given cover.localUri beside the
  // form, whereas the review step draws from the form alone. Tags stay one raw string here, so
  // spaces and commas survive while typing, and the review step splits them with tagsOf.
  const { form, errors, edit, cover, coverBusy, chooseCover } = plan;
  return (
    <>
      <Field label="Cover" hint="Optional. Without one your plan gets the art above." error={cover.error ?? undefined}>
        <PressScale role="button" aria-label={form.cover ? 'Change cover' : 'Add a cover'} aria-busy={coverBusy} disabled={coverBusy} onPress={() => void chooseCover()}>
          <PlanCover plan={previewOf(form, cover.localUri)} height={COVER_H} radius={22} />
          {coverBusy ? (
            <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.veil}>
              <Text {...dense} aria-live="polite" style={styles.veilText}>
                {cover.stage === 'uploading' ? 'Uploading…' : 'Getting it ready…'}
              </Text>
            </Animated.View>
          ) : (
            <View style={styles.change}>
              <Icon name={form.cover ? 'check' : 'camera'} size={15} color={M.white} />
              <Text {...dense} style={styles.changeText}>
                {form.cover ? 'Change cover' : 'Add a cover'}
              </Text>
            </View>
          )}
        </PressScale>
      </Field>
      <Field label="How many people?" hint="You can't change it later." error={errors.capacity}>
        <Stepper value={form.capacity} onValue={(capacity) => edit({ capacity })} />
      </Field>
      <Field label="Who may come?">
        <Pills>
          {AGES.map((age) => (
            <Pill key={age} label={ageText(age)} on={age === form.ageMin} onPress={() => edit({ ageMin: age })} />
          ))}
        </Pills>
      </Field>
      <Field label="Tags" hint="Optional. Up to 6, with spaces or commas between." error={errors.tags}>
        <InputBox
          aria-label="Tags"
          placeholder="board-games, chai"
          placeholderTextColor={m.faint}
          value={form.tags}
          onChangeText={(tags) => edit({ tags })}
          maxLength={160}
          autoCapitalize="none"
          autoCorrect={false}
        />
      </Field>
    </>
  );
}

/**
 * The size at which the step changes. Going down, 10 itself still counts as small, while going up
 * it already counts as big.
 */
const FINE_BELOW = 10;
const COARSE = 5;

/** Single places for a small round, five at a time for a bigger one. */
function Stepper({ value, onValue }: { value: number; onValue: (value: number) => void }) {
  const m = useM();
  // From 15 this gives 10, and from 10 it gives 9, because the comparison is strict. With >= here,
  // 10 would drop straight to 5. The result stops at CAPACITY.least.
  const fewer = Math.max(CAPACITY.least, value - (value > FINE_BELOW ? COARSE : 1));
  // From 9 this gives 10 and from 10 it gives 15, so both directions meet at 10. Near the top the
  // step is cut short to land on CAPACITY.most.
  const more = Math.min(CAPACITY.most, value + (value >= FINE_BELOW ? COARSE : 1));
  // Builds either button from its target value. At a limit the clamped target equals the current
  // value, which is what disables and fades the button, so no separate limit check is needed.
  const button = (label: string, to: number, sign: string) => (
    <PressScale
      role="button"
      aria-label={label}
      feedback="none"
      disabled={to === value}
      onPress={picking(() => onValue(to))}
      style={[styles.round, { borderColor: m.line, backgroundColor: m.surface }, to === value && styles.off]}
    >
      <Text allowFontScaling={false} style={[styles.sign, { color: m.text }]}>
        {sign}
      </Text>
    </PressScale>
  );
  return (
    <View style={styles.stepper}>
      {button('Fewer people', fewer, '−')}
      <Text {...dense} aria-live="polite" aria-label={`${value} people`} style={[styles.number, { color: m.text }]}>
        {value}
      </Text>
      {button('More people', more, '+')}
    </View>
  );
}

/**
 * The veil and the change label lie over a picture, so they use a fixed dark ground with M.white
 * instead of the palette from useM. The veil's radius of 22 matches the one given to PlanCover, or
 * its corners would stand out. In the stepper, the minimum width and the equal-width digits keep
 * the buttons still when the number changes, say from 9 to 10.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(5,8,11,0.66)' },
  veilText: { fontFamily: F.heavy, fontSize: 15, color: M.white },
  change: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(5,8,11,0.66)',
  },
  changeText: { fontFamily: F.heavy, fontSize: 13.5, color: M.white },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  round: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: minTouch / 2, borderWidth: 1.5 },
  sign: { fontFamily: F.black, fontSize: 22, lineHeight: 26 },
  number: { minWidth: 56, textAlign: 'center', fontFamily: F.display, fontSize: 26, lineHeight: 32, fontVariant: ['tabular-nums'] },
  off: { opacity: 0.35 },
});
