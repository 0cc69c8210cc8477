import { Text, View } from 'react-native';
import { fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { useTogetherStyles } from './useTogetherStyles';

interface BottomBarProps {
  primary: string;
  onPrimary: () => void;
  secondary?: string;
  onSecondary?: () => void;
  disabled?: boolean;
}

export function BottomBar({ primary, onPrimary, secondary, onSecondary, disabled = false }: BottomBarProps) {
  const s = useTogetherStyles();
  return (
    <View style={s.bar}>
      {!!secondary && onSecondary && (
        <PressScale accessibilityRole="button" accessibilityLabel={secondary} onPress={onSecondary} style={s.secondary}>
          <Text {...fitLines(2, 0.8)} style={s.secondaryText}>
            {secondary}
          </Text>
        </PressScale>
      )}
      <PressScale accessibilityRole="button" accessibilityLabel={primary} aria-disabled={disabled} disabled={disabled} onPress={onPrimary} style={[s.primary, disabled && s.dimmed]}>
        <Text {...fitOne(0.7)} style={s.primaryText}>
          {primary}
        </Text>
      </PressScale>
    </View>
  );
}
