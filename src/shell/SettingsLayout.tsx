import { Stack } from 'expo-router';
import { useColors } from '@/ui/theme';
import { STACK_PUSH } from './stackOptions';

/** The settings are a stack of their own; each of its screens draws its header. */
export function SettingsLayout() {
  const { bg } = useColors();
  return <Stack screenOptions={{ ...STACK_PUSH, headerShown: false, contentStyle: { backgroundColor: bg } }} />;
}
