/*
 * Offers sign-in with Google as a raised button with the four-colour mark. Its fill and ink come
 * from a fixed table, and the auth theme only chooses between the light and the dark pair. A press
 * plays the click cue and then calls the handler. While loading, the spinner replaces the mark but
 * the label stays, unlike in AuthButton.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { authFx } from '../authFx';
import { useAuthTheme } from './authTheme';
import { Ledge } from './Ledge';

/**
 * Kept apart from the theme, so that a change of palette doesn't recolour the mark.
 */
const GOOGLE_G = { red: '#EA4335', blue: '#4285F4', yellow: '#FBBC05', green: '#34A853' };
const GOOGLE_BUTTON = {
  light: { fill: '#FFFFFF', ink: '#1F1F1F' },
  dark: { fill: '#131314', ink: '#E3E3E3' },
};

/**
 * Paths are drawn on a grid of 48 and scaled by the viewBox, so any size keeps the proportions. It
 * is hidden from assistive technology because the button carries the label.
 */
export function GoogleG({ size = 20 }: { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
      <Path
        fill={GOOGLE_G.red}
        d="M24 9.5c3.5 0 6.6 1.2 9.1 3.6l6.8-6.8A24 24 0 0 0 2.6 13.2l7.9 6.2C12.4 13.7 17.7 9.5 24 9.5Z"
      />
      <Path
        fill={GOOGLE_G.blue}
        d="M47 24.5c0-1.6-.2-3.1-.4-4.5H24v9h12.9a11 11 0 0 1-4.8 7.2l7.7 6C44.4 38 47 31.8 47 24.5Z"
      />
      <Path fill={GOOGLE_G.yellow} d="M10.5 28.6a14.5 14.5 0 0 1 0-9.2l-7.9-6.2a24 24 0 0 0 0 21.6Z" />
      <Path
        fill={GOOGLE_G.green}
        d="M24 48c6.5 0 12-2.1 15.9-5.8l-7.7-6c-2.2 1.5-4.9 2.3-8.2 2.3-6.3 0-11.6-4.2-13.5-9.9l-7.9 6.2A24 24 0 0 0 24 48Z"
      />
    </Svg>
  );
}

interface GoogleButtonProps {
  onPress: () => void;
  loading?: boolean;
  disabled?: boolean;
  label?: string;
  /**
   * Lowers or raises the minimum of 56 and cuts the vertical padding to 8, as in AuthButton.
   */
  height?: number;
  fontCap?: number;
}

/** Colours and type are those that Google asks for. */
export function GoogleButton({
  onPress,
  loading = false,
  disabled = false,
  label = 'Continue with Google',
  height,
  fontCap = 1.4,
}: GoogleButtonProps) {
  const { fill, ink } = GOOGLE_BUTTON[useAuthTheme().dark ? 'dark' : 'light'];
  const press = () => {
    authFx.click();
    onPress();
  };
  // Loading blocks presses as disabled does, but without fading: the button stays at full opacity
  // and held down.
  return (
    <Pressable
      onPress={press}
      disabled={disabled || loading}
      role="button"
      aria-label={label}
      aria-disabled={disabled || loading}
      aria-busy={loading}
      style={{ opacity: disabled && !loading ? 0.5 : 1 }}
    >
      {({ pressed }) => (
        <Ledge fill={fill} radius={18} offset={4} down={pressed || loading}>
          <View style={[styles.row, height !== undefined && { minHeight: height, paddingVertical: 8 }]}>
            {loading ? <ActivityIndicator color={ink} /> : <GoogleG />}
            <Text style={[styles.label, { color: ink }]} numberOfLines={1} maxFontSizeMultiplier={fontCap}>
              {label}
            </Text>
          </View>
        </Ledge>
      )}
    </Pressable>
  );
}

/**
 * No font family is set, so the label uses the system font instead of the app's.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  label: { flexShrink: 1, fontSize: 16, fontWeight: '500', letterSpacing: 0.25 },
});
