/*
 * Draws the first page for someone signed out: logo, artwork, title, stickers and three ways in.
 * welcomeLayout turns window size, font scale and safe-area insets into one tier, which sets the
 * sizes and decides whether artwork, subtitle and stickers appear. An invitation found in
 * pendingLinks shows beside the logo and follows that store while the page is open. The sections
 * come in through Arriving, ordered by their turn, and the buttons merely push the next route.
 */
import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandLogo } from '@/art/BrandLogo';
import { IconFlame, IconGamepad, IconSparkles } from '@/art/glyphs';
import { pendingLinks } from '@/nav/pendingLinks';
import { pushOnce } from '@/nav/pushOnce';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { authFx } from './authFx';
import { SIGN_IN, SIGN_UP, SIGN_UP_WITH_GOOGLE } from './authPaths';
import { invitationLine } from './invitationLine';
import { AuthBackdrop } from './kit/AuthBackdrop';
import { AuthButton } from './kit/AuthButton';
import { EASE_OUT } from './kit/authMotion';
import { useAuthTheme } from './kit/authTheme';
import { GoogleButton } from './kit/GoogleButton';
import { Halftone } from './kit/Halftone';
import { AUTH_MAX_FONT_SCALE, WELCOME_COPY, welcomeLayout } from './kit/layoutTiers';
import { Ledge } from './kit/Ledge';
import { LegalLine } from './kit/LegalLine';
import { SquadArt } from './kit/SquadArt';
import { Sticker } from './kit/Sticker';

/**
 * Matched by position with WELCOME_COPY.chips, so both lists must keep the same order and the copy
 * needs a label for each entry. The colour doubles as the React key and must therefore be unique.
 */
const CHIPS = [
  { Glyph: IconFlame, color: 'orange' },
  { Glyph: IconGamepad, color: 'purple' },
  { Glyph: IconSparkles, color: 'green' },
] as const;

const [FIRST_LINE, SECOND_LINE] = WELCOME_COPY.title;
/**
 * Index where the last word starts, so that it can have its own colour. In 'for us all' the last
 * space is at 6, giving 7: slice(0, 7) is 'for us ' and slice(7) is 'all'. Without a space the
 * result is 0 and the whole line is coloured.
 */
const LAST_WORD = SECOND_LINE.lastIndexOf(' ') + 1;

const arriving = { duration: 220, easing: EASE_OUT, ...knowsCalm };
/**
 * One reader outside the component, used for both the client and the server snapshot.
 */
const waitingLink = () => pendingLinks.peek();
/**
 * Delay per turn: turn 3 waits 75 ms and, with a duration of 220 ms, is in place after about 295
 * ms.
 */
const TURN_MS = 25;
const RISE = 10;

/** The parts of the page rise into place one after another. */
function Arriving({ turn, children }: { turn: number; children: ReactNode }) {
  const calm = useCalm();
  // The starting value counts on the first render alone. In calm mode that is 1, so the part is
  // there at once and does not flash in.
  const here = useSharedValue(calm ? 1 : 0);
  useEffect(() => {
    // If calm is switched on midway, setting 1 directly ends the running animation. withDelay gets
    // the reduced-motion setting too, beside the one already in the timing.
    here.set(calm ? 1 : withDelay(turn * TURN_MS, withTiming(1, arriving), knowsCalm.reduceMotion));
  }, [calm, here, turn]);
  const rising = useAnimatedStyle(() => ({ opacity: here.get(), transform: [{ translateY: RISE * (1 - here.get()) }] }));
  return <Animated.View style={rising}>{children}</Animated.View>;
}

export function Welcome() {
  const t = useAuthTheme();
  const calm = useCalm();
  const { height, width, fontScale } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const tier = welcomeLayout({ height, width, fontScale, insetTop: insets.top, insetBottom: insets.bottom });
  // The two AuthButtons are at least 52 high: a tier of 48 gives 52, one of 56 stays 56. The
  // Google button keeps its tier height.
  const buttonH = Math.max(tier.buttonH, 52);
  // Subscribing, rather than reading once, lets an invitation that arrives while the page is open
  // appear. When there is no line to show, the text is left out.
  const invitation = invitationLine(useSyncExternalStore(pendingLinks.subscribe, waitingLink, waitingLink));
  const cap = { maxFontSizeMultiplier: AUTH_MAX_FONT_SCALE };

  const safe = { paddingTop: insets.top + tier.padTop, paddingBottom: insets.bottom + tier.padBottom };
  // The top margin separates the title from the artwork. Without artwork the header's bottom
  // margin already gives the distance.
  const title = { fontSize: tier.title, lineHeight: tier.titleLine, marginTop: tier.showHero ? tier.titleTop : 0 };
  return (
    <FocusScreen statusBar={t.dark ? 'light' : 'dark'} style={{ backgroundColor: t.bg }}>
      <AuthBackdrop />
      <View style={[styles.column, safe]}>
        <View style={[styles.header, { marginBottom: tier.headerGap }]}>
          <BrandLogo size={32} on={t.dark ? 'dark' : 'light'} />
          {invitation && (
            <Text aria-live="polite" {...fitLines(2, 0.8)} style={[styles.invitation, { color: t.text }]}>
              {invitation}
            </Text>
          )}
        </View>
        {tier.showHero && (
          <Arriving turn={0}>
            <Ledge fill={t.tile.yellow} radius={32} offset={5} bare>
              <View style={[styles.hero, { height: tier.heroH }]} onTouchEnd={authFx.tap}>
                <Halftone color={t.halftone.yellow} />
                <SquadArt height={tier.heroH} calm={calm} />
              </View>
            </Ledge>
          </Arriving>
        )}
        <Arriving turn={1}>
          <Text role="heading" style={[styles.title, title, { color: t.text }]} {...cap}>
            {FIRST_LINE}
            {'\n'}
            {SECOND_LINE.slice(0, LAST_WORD)}
            <Text style={{ color: t.ok }}>{SECOND_LINE.slice(LAST_WORD)}</Text>
          </Text>
          {tier.showSub && (
            <Text style={[styles.sub, { color: t.sub }]} {...cap}>
              {WELCOME_COPY.sub}
            </Text>
          )}
        </Arriving>
        {tier.showChips && (
          <Arriving turn={2}>
            <View style={[styles.chips, { marginTop: tier.chipsTop }]}>
              {CHIPS.map(({ Glyph, color }, at) => (
                <Sticker
                  key={color}
                  size="sm"
                  label={WELCOME_COPY.chips[at]!}
                  color={color}
                  icon={(ink) => <Glyph size={13} color={ink} />}
                />
              ))}
            </View>
          </Arriving>
        )}
        <View style={styles.spacer} />
        <Arriving turn={3}>
          <View style={{ gap: tier.buttonGap }}>
            <AuthButton
              label="Create account"
              accessibilityLabel="Create your Quipzy account"
              onPress={() => pushOnce(SIGN_UP)}
              height={buttonH}
              fontCap={AUTH_MAX_FONT_SCALE}
            />
            <GoogleButton onPress={() => pushOnce(SIGN_UP_WITH_GOOGLE)} height={tier.googleH} fontCap={AUTH_MAX_FONT_SCALE} />
            <AuthButton
              kind="secondary"
              label="I already have an account"
              onPress={() => pushOnce(SIGN_IN)}
              height={buttonH}
              fontCap={AUTH_MAX_FONT_SCALE}
            />
          </View>
          <LegalLine top={tier.legalTop} />
        </Arriving>
      </View>
    </FocusScreen>
  );
}

/**
 * The header's 36 points hold exactly two invitation lines of 18. The spacer takes the leftover
 * height, which pushes the buttons to the bottom, and keeps at least 16 points free. On wide
 * windows the column stops at 480 and is centred.
 */
const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20 },
  header: { height: 36, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  invitation: { flexShrink: 1, textAlign: 'right', fontFamily: F.heavy, fontSize: 14, lineHeight: 18 },
  hero: { paddingVertical: 8 },
  title: { fontFamily: F.display, letterSpacing: -1.4 },
  sub: { marginTop: 6, fontFamily: F.medium, fontSize: 15, lineHeight: 21 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  spacer: { flex: 1, minHeight: 16 },
});
