/*
 * Turns the parameters of a dare link into a screen that either starts the game or explains why it
 * can't. The parameters go through challengeView, and the catalogue fills in a name and route
 * where it has a tile. The resulting route is then checked against the screens this app has, and
 * that one answer picks the picture, the notice and the main button.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { hasScreen } from '@/nav/knownScreens';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { fitLines } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { C, F } from '@/ui/tokens';
import { catalogGame } from '../catalogue/catalogueIndex';
import { challengeView } from '../catalogue/challenge';
import { COUPLES_TILES } from '../catalogue/couplesTiles';
import { PLAY_TAB_ROUTE } from '../catalogue/gameRoute';
import { GameIllustration } from '../play/art/GameIllustration';
import { Aurora } from '@/games/shell/Aurora';
import { replaceByBoard } from './boardScreen';
import { useHasBoard } from './lastStandings';

/** Where a dare leads: who, in which game, and one tap to answer it. */
export function Challenge() {
  const { top, bottom } = useSafeAreaInsets();
  // Sizes the picture: the height less 500, held between 132 and 260. A height of 700 gives 200,
  // while 600 gives 132 rather than 100.
  const { height } = useWindowDimensions();
  const { game, s, u } = useLocalSearchParams<Record<'game' | 's' | 'u', string>>();
  const { gameId, known, line, leaderboard, ...dare } = challengeView(game, s, u);
  // Team nights and some games for two have no address of their own, but a tile that leads there.
  const tile = catalogGame(gameId) ?? COUPLES_TILES.find(({ id, soon }) => id === gameId && !soon);
  const name = tile?.name ?? dare.name;
  // A known dare brings its own route; otherwise the tile's address is used, which is undefined if
  // no tile was found.
  const route = known ? dare.route : tile?.href;
  // Having a route isn't enough, as it may point to a screen that this app lacks. The cast to Href
  // further down relies on this check.
  const here = route !== undefined && hasScreen(route);
  // Asked for on every render, as a hook must be, though the leaderboard button also needs a
  // playable game and the leaderboard flag of the dare.
  const board = useHasBoard(gameId);
  // Accepting replaces this screen, so going back from the game doesn't lead to the dare again.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <Aurora palette="fire" />
      <View style={[styles.body, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}>
        <Animated.View entering={FadeIn}>
          {here ? <GameIllustration id={gameId} href={route} emoji="⚔️" size={Math.min(260, Math.max(132, height - 500))} /> : <Emoji e="🎮" size={80} />}
        </Animated.View>
        <Text {...fitLines(2, 0.7)} style={styles.game}>
          {name}
        </Text>
        <Text {...fitLines(3, 0.6)} accessibilityRole="header" style={styles.line}>
          {line}
        </Text>
        {!here && <Text style={styles.notice}>This game isn't in your version of Quipzy yet. Update the app, or pick another game in Play.</Text>}
        <View style={styles.buttons}>
          {here ? (
            <Button3D size="lg" label="Accept challenge ▶" onPress={() => router.replace(route as Href)} />
          ) : (
            <Button3D size="lg" label="Find a game ▶" onPress={() => router.dismissTo(PLAY_TAB_ROUTE)} />
          )}
          {here && leaderboard && board && <Button3D tone="white" label="See leaderboard 🏆" onPress={() => replaceByBoard(gameId)} />}
          <Button3D tone="dark" label="Not now" onPress={() => goBack(PLAY_TAB_ROUTE)} />
        </View>
      </View>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: C.night },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 24 },
  game: { marginTop: 8, fontFamily: F.black, fontSize: 15, letterSpacing: 1.6, textAlign: 'center', textTransform: 'uppercase', color: C.yellow },
  line: { fontFamily: F.display, fontSize: 34, lineHeight: 40, letterSpacing: -0.8, textAlign: 'center', color: C.white },
  notice: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: 20 },
});
