/*
 * Puts a main button in a bar, preceded by a second one only when that has both a non-empty label
 * and a handler. The disabled flag holds back the main button alone.
 */
import { View } from 'react-native';
import { Btn } from '../kit/Btn';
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
      {!!secondary && onSecondary && <Btn kind="secondary" label={secondary} onPress={onSecondary} style={s.secondary} />}
      <Btn label={primary} disabled={disabled} onPress={onPrimary} style={s.primary} />
    </View>
  );
}
