/*
 * Draws the first step of the form: title, category and description. It holds no state of its own:
 * values and errors come in from the form hook, and each change goes back through edit as a patch
 * with just the changed field. The category cards work as a single choice, since a card is on when
 * its id equals the one in the form.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import { fitOne } from '@/ui/fitText';
import { InputBox } from '@/ui/InputBox';
import { PressScale } from '@/ui/touch/PressScale';
import { F } from '@/ui/tokens';
import { picking } from '../kit/picking';
import { useM } from '../kit/planPalette';
import { CATEGORIES, type PlanCategory } from '../planTables';
import { Field } from './formPieces';
import type { HostedPlan } from './usePlanForm';

/**
 * The maxLength limits stop typing at 80 and 1000 characters, while the messages under the fields
 * come from errors, which this step only displays.
 */
export function BasicsStep({ form: { title, description, category }, errors, edit }: HostedPlan) {
  return (
    <>
      <Field label="Title" error={errors.title}>
        <InputBox aria-label="Title" placeholder="Board games and cutting chai" value={title} onChangeText={(text) => edit({ title: text })} maxLength={80} />
      </Field>
      <Field label="What kind of plan?" error={errors.category}>
        <View style={styles.grid}>
          {CATEGORIES.map((each) => (
            <CategoryCard key={each.id} category={each} on={each.id === category} onPress={() => edit({ category: each.id })} />
          ))}
        </View>
      </Field>
      <Field label="What happens there?" hint="What to bring, how to find you, who it is for." error={errors.description}>
        <InputBox
          aria-label="What happens there?"
          placeholder="We bring five games and too many opinions. Beginners welcome."
          value={description}
          onChangeText={(text) => edit({ description: text })}
          maxLength={1000}
          multiline
        />
      </Field>
    </>
  );
}

interface CategoryCardProps {
  category: PlanCategory;
  /**
   * Decided by the grid, not by the card, so choosing one card turns the former one off in the
   * same render.
   */
  on: boolean;
  onPress: () => void;
}

/**
 * The chosen state shows three ways: border and fill, the check badge, and aria-selected for
 * screen readers. The border keeps its width in both states, so choosing a card doesn't shift the
 * grid.
 */
function CategoryCard({ category: { label, emoji }, on, onPress }: CategoryCardProps) {
  const m = useM();
  return (
    <PressScale
      role="button"
      aria-label={label}
      aria-selected={on}
      feedback="none"
      onPress={picking(onPress)}
      style={[styles.card, on ? { borderColor: m.accent, backgroundColor: m.surface2 } : { borderColor: m.line, backgroundColor: m.surface }]}
    >
      <UIGlyph e={emoji} size={26} color={m.text} />
      <Text {...fitOne()} style={[styles.label, { color: m.text }]}>
        {label}
      </Text>
      {on && (
        <View style={[styles.badge, { backgroundColor: m.accent }]}>
          <Icon name="check" size={11} color={m.accentInk} />
        </View>
      )}
    </PressScale>
  );
}

/**
 * A basis of 30% puts three cards in a row, as a fourth would need 120%. They grow into the space
 * left by the gaps, and the 32% cap keeps a lone card in the last row from stretching: in a grid
 * 324 wide it stops at about 104.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { flexGrow: 1, flexBasis: '30%', maxWidth: '32%', alignItems: 'center', gap: 6, paddingHorizontal: 6, paddingVertical: 14, borderRadius: 18, borderWidth: 1.5 },
  label: { fontFamily: F.bold, fontSize: 13, lineHeight: 17 },
  badge: { position: 'absolute', top: 6, right: 6, width: 18, height: 18, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
});
