/*
 * Builds the whole page around a form: backdrop, keyboard-aware scroll area, top row, hero,
 * heading, card and footer. A tier from useAuthTier supplies the sizes and says whether the hero
 * is shown at all, and the theme supplies the colours. The caller passes the words and the fields,
 * which land in the card as children. Leaving goes through one handler that plays the cue first.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { authFx } from '../authFx';
import { SIGN_IN } from '../authPaths';
import { AuthBackdrop } from './AuthBackdrop';
import { type AuthArt, AuthHero } from './AuthHero';
import { EASE_OUT } from './authMotion';
import { AuthNav } from './AuthNav';
import { type BlockName, useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE, type AuthMode } from './layoutTiers';
import { Ledge } from './Ledge';
import { useAuthTier } from './useAuthTier';

/**
 * Both fades are built once, outside the component, so renders share them.
 */
const arriving = FadeIn.duration(220).easing(EASE_OUT);
/**
 * A shorter fade for calm mode. ReduceMotion.Never makes it play even when the system asks for
 * less motion, where the other fade would be skipped.
 */
const calmly = FadeIn.duration(120).reduceMotion(ReduceMotion.Never);

interface AuthScaffoldProps {
  /**
   * This, the eyebrow, the hero title and the art are seen only in tiers that show the hero, so
   * nothing essential should be said there alone.
   */
  block: BlockName;
  eyebrow: string;
  heroTitle: string;
  art?: AuthArt;
  title: string;
  /** May hold bold spans. */
  sub?: ReactNode;
  /** Replaces going back one screen. */
  onBack?: () => void;
  backLabel?: string;
  /** Which form's height the sizes are chosen for. */
  mode?: AuthMode;
  /**
   * Stacked inside the raised card, with the tier's gap between them.
   */
  children?: ReactNode;
  /**
   * Stands below the card, directly on the backdrop.
   */
  footer?: ReactNode;
}

/** The frame of every signed-out form. */
export function AuthScaffold({
  block,
  eyebrow,
  heroTitle,
  art = 'game',
  title,
  sub,
  onBack,
  backLabel = 'Back',
  mode,
  children,
  footer,
}: AuthScaffoldProps) {
  const t = useAuthTheme();
  const calm = useCalm();
  const insets = useSafeAreaInsets();
  const tier = useAuthTier(mode);

  // With no onBack, goBack gets the sign-in path as its argument.
  const back = () => {
    authFx.back();
    if (onBack) onBack();
    else goBack(SIGN_IN);
  };

  // The tier's padding comes on top of the device insets: an inset of 47 and a padTop of 8 give
  // 55.
  const safe = {
    paddingTop: insets.top + tier.padTop,
    paddingBottom: insets.bottom + tier.padBottom,
  };
  // The heading loses its top margin when the hero is hidden, since it then follows the top row,
  // which brings its own gap.
  return (
    <FocusScreen statusBar={t.dark ? 'light' : 'dark'} style={{ backgroundColor: t.bg }}>
      <AuthBackdrop />
      <KeyboardScreen
        style={styles.fill}
        contentContainerStyle={[styles.column, safe]}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
      >
        <AuthNav onBack={back} backLabel={backLabel} gap={tier.navGap} />
        <Animated.View entering={calm ? calmly : arriving}>
          {tier.showHero && (
            <AuthHero
              block={block}
              eyebrow={eyebrow}
              title={heroTitle}
              art={art}
              minHeight={tier.heroH}
              titleSize={tier.heroTitle}
              mascotW={tier.mascotW}
              mascotH={tier.mascotH}
            />
          )}
          <Text
            role="heading"
            style={[
              styles.title,
              { color: t.text, fontSize: tier.title, lineHeight: tier.titleLine, marginTop: tier.showHero ? tier.titleTop : 0 },
            ]}
            maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}
          >
            {title}
          </Text>
          {sub !== undefined && (
            <Text style={[styles.sub, { color: t.sub }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
              {sub}
            </Text>
          )}
        </Animated.View>
        <Ledge fill={t.surface} radius={26} offset={5} style={{ marginTop: tier.formTop }}>
          <View style={{ padding: tier.formPad, gap: tier.formGap }}>{children}</View>
        </Ledge>
        {footer}
        <View style={styles.spacer} />
      </KeyboardScreen>
    </FocusScreen>
  );
}

/**
 * The column grows to at least the height of the scroll area, and the spacer takes what is left
 * over but keeps 12 at the end. On wide screens the column stops at 480 and is centred.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20 },
  title: { fontFamily: F.display, letterSpacing: -1.2 },
  sub: { marginTop: 6, fontFamily: F.medium, fontSize: 15, lineHeight: 22 },
  spacer: { flex: 1, minHeight: 12 },
});
