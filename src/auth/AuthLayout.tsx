import { Stack } from 'expo-router';
import { useAuthTheme } from './kit/authTheme';

/** The signed-out screens change with a fade. */
export function AuthLayout() {
  const { bg } = useAuthTheme();
  return <Stack screenOptions={{ headerShown: false, animation: 'fade', contentStyle: { backgroundColor: bg } }} />;
}
