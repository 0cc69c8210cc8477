import { Text } from 'react-native';
import { authText } from './authText';
import { useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';

/** What went wrong with a form as a whole; nothing without a text. */
export function FormError({ text }: { text?: string | null }) {
  const { danger } = useAuthTheme();
  if (!text) return null;
  return (
    <Text role="alert" aria-live="polite" style={[authText.error, { color: danger }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
      {text}
    </Text>
  );
}
