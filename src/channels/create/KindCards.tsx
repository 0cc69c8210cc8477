import { Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { GROUP_KINDS, type GroupKind } from './groupKinds';

interface KindCardsProps {
  value: GroupKind;
  onChange: (kind: GroupKind) => void;
}

export function KindCards({ value, onChange }: KindCardsProps) {
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label="Kind of group" style={styles.row}>
      {GROUP_KINDS.map(({ key, emoji, label, hint }) => {
        const on = key === value;
        return (
          <PressScale
            key={key}
            role="radio"
            aria-checked={on}
            aria-label={`${label}. ${hint}`}
            feedback="tick"
            onPress={() => onChange(key)}
            style={[styles.card, on && styles.on]}
          >
            <Emoji e={emoji} size={30} />
            <Text {...fitOne()} style={[styles.label, on && styles.labelOn]}>
              {label}
            </Text>
            <Text maxFontSizeMultiplier={1.2} style={[styles.hint, on && styles.labelOn]}>
              {hint}
            </Text>
          </PressScale>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 10 },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 14,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.lg,
    backgroundColor: c.surface,
  },
  on: { borderColor: c.green, backgroundColor: c.greenSoft },
  label: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  labelOn: { color: c.onGreenSoft },
  hint: { ...typo.caption, fontSize: 12.5, lineHeight: 16, textAlign: 'center', color: c.textMuted },
}));
