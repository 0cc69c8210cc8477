import { Text, View } from 'react-native';
import { Chip } from '../kit/Chip';
import { useSSheet } from '../kit/theme';
import { TG_HEATS, type TgHeat } from '../rules/togetherGames';

interface MoodPickerProps {
  heat: TgHeat;
  /** Whether flirty cards are on offer. */
  adults: boolean;
  /** Without it the mood is somebody else's to choose. */
  onChange?: (heat: TgHeat) => void;
}

/** The mood of a Together game. */
export function MoodPicker({ heat: chosen, adults, onChange }: MoodPickerProps) {
  const s = useSSheet();
  return (
    <>
      <Text style={s.kicker}>Mood</Text>
      <View accessibilityRole="radiogroup" accessibilityLabel="Mood" style={s.wrap}>
        {TG_HEATS.filter(({ heat }) => onChange || heat === chosen).map(({ heat, name, line }) => (
          <Chip
            key={heat}
            radio
            label={heat === 2 ? `${name} · 18+` : name}
            a11y={`${name}. ${line}`}
            on={heat === chosen}
            disabled={!onChange || (heat === 2 && !adults)}
            onPress={() => heat !== chosen && onChange?.(heat)}
          />
        ))}
      </View>
    </>
  );
}
