/*
 * Draws the layer of figures over a match: clock, survivors, leaderboard, kill feed, zone notices,
 * the player's own length and the starting countdown. It keeps no match state; the numbers come in
 * through `hud`, `feed` and `countdown`, while calm mode, handedness and steering scheme are read
 * from hooks. SnakeHud places its blocks absolutely, measured from the safe-area insets, and
 * leaves the repeated parts to Round and BoardRow. Since the blocks lie over the arena, the
 * pointerEvents in the styles decide where a touch stops.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut, ZoomIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '@/art/Icon';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { fmtClock, type KillFeedLine, type SnakeBoardRow, type SnakeHudState } from './hudState';
import { SkinCoin } from './SkinCoin';
import { SnakeMark } from './SnakeMark';
import { useSnakePrefs } from './snakePrefs';

interface SnakeHudProps {
  hud: SnakeHudState;
  /**
   * Each line needs a `key` that stays the same while it is on show; a changed key would count as
   * one line leaving and another coming, with both fades.
   */
  feed: readonly KillFeedLine[];
  /** Of the start; 0 when none runs. */
  countdown: number;
  onClose: () => void;
  /**
   * Without it a spacer as wide as the button fills the corner, so the pills stay in the middle of
   * the bar.
   */
  onSettings?: () => void;
  /**
   * An empty string counts as none: the `!!` below turns it into false, so that no bare string
   * ends up inside a View.
   */
  sub?: string;
}

/**
 * Seconds left from which the clock pill turns red.
 */
const HURRY_S = 20;
/**
 * Seconds before a shrink from which the notice is shown.
 */
const ZONE_SOON_S = 15;
/**
 * Zero takes the s too: 0 kills, 1 kill, 2 kills. The caption upper-cases it to match its
 * capitals.
 */
const plural = (kills: number) => (kills === 1 ? '' : 's');

/** All that lies on the glass over the arena. Touches go through it, but for two buttons. */
export function SnakeHud({ hud, feed, countdown, onClose, onSettings, sub }: SnakeHudProps) {
  // Added to each edge offset, so the blocks keep their distances from one another on every phone.
  // With a top inset of 47 the bar lies at 53, the sub line at 101, the board at 121 and the feed
  // at 277.
  const { top, bottom } = useSafeAreaInsets();
  // In calm mode the entering and exiting animations are undefined, so feed lines and countdown
  // numbers simply appear and go.
  const calm = useCalm();
  // Moves the player's own figures from the bottom left to the bottom right.
  const lefty = useSnakePrefs((prefs) => prefs.lefty);
  // Used just for the steering hint under the countdown.
  const scheme = useSnakePrefs((prefs) => prefs.scheme);
  const { alive, total, left, mass, kills, rank } = hud;
  // True at 20 seconds, not yet at 20.5, and false again at 0, so a clock that has run out isn't
  // marked as urgent.
  const hurry = left > 0 && left <= HURRY_S;
  // A `zoneIn` of 0 or less means no shrink is ahead. The notice waits for the countdown to end
  // and is kept from a player who is out. Its seconds are rounded up: 14.2 reads as 15s, and as
  // the value is above 0 here, the text can't say 0s.
  const zoneSoon = hud.zoneIn > 0 && hud.zoneIn <= ZONE_SOON_S && !hud.out && countdown === 0;
  // For the spoken label only. A rank of 0 stands for no rank, and then both this part and the
  // badge are left out: "Length 12, 0 kills" instead of a rank 0 of 8.
  const place = rank > 0 ? `, rank ${rank} of ${alive}` : '';
  // Later blocks lie over earlier ones: the two zone notices share one spot, so the red warning
  // must come second, and the countdown comes last. Its number is keyed by its value, so every
  // second mounts a new text and the zoom plays again; without the key the digits would change
  // with no motion.
  return (
    <View style={styles.glass}>
      <View style={[styles.bar, { top: top + 6 }]}>
        <Round icon="close" label="Leave match" onPress={onClose} />
        <View style={styles.pills}>
          <View accessible accessibilityLabel={`${Math.ceil(left)} seconds left`} style={[styles.pill, hurry && styles.hot]}>
            <Icon name="clock" size={16} color={hurry ? '#FF8FA8' : C.yellow} weight="fill" />
            <Text {...fitOne(0.7)} style={styles.figure}>
              {fmtClock(left)}
            </Text>
          </View>
          <View accessible accessibilityLabel={`${alive} of ${total} snakes alive`} style={styles.pill}>
            <SnakeMark size={22} />
            <Text {...fitOne(0.7)} style={styles.figure}>
              {alive}/{total}
            </Text>
          </View>
        </View>
        {onSettings ? <Round icon="settings" label="Controls and pause" onPress={onSettings} /> : <View style={styles.gap} />}
      </View>
      {!!sub && (
        <Text {...fitOne(0.8)} style={[styles.sub, { top: top + 54 }]}>
          {sub}
        </Text>
      )}
      <View accessibilityLabel="Leaderboard" style={[styles.board, { top: top + 74 }]}>
        {hud.board.map((row) => (
          <BoardRow key={row.id} {...row} />
        ))}
      </View>
      <View style={[styles.feed, { top: top + 230 }]}>
        {feed.map(({ key, text, mine }) => (
          <Animated.View key={key} entering={calm ? undefined : FadeIn.duration(160)} exiting={calm ? undefined : FadeOut.duration(300)} style={[styles.line, mine && styles.mine]}>
            <Text {...fitOne(0.8)} style={styles.lineText}>
              {text}
            </Text>
          </Animated.View>
        ))}
      </View>
      {zoneSoon && (
        <View aria-live="polite" style={[styles.notice, { bottom: bottom + 140 }]}>
          <Text {...fitOne(0.8)} style={styles.noticeText}>
            ⭕ Zone shrinks in {Math.ceil(hud.zoneIn)}s
          </Text>
        </View>
      )}
      {hud.zoneClosing && !hud.out && (
        <View aria-live="assertive" style={[styles.notice, styles.warning, { bottom: bottom + 140 }]}>
          <Text {...fitOne(0.8)} style={styles.noticeText}>
            ⚠️ Outside the zone! Head to the centre
          </Text>
        </View>
      )}
      {!hud.out && (
        <View
          accessible
          accessibilityLabel={`Length ${mass}${place}, ${kills} kill${plural(kills)}`}
          style={[styles.own, { bottom: bottom + 34 }, lefty ? styles.atRight : styles.atLeft]}
        >
          <View style={styles.ownRow}>
            <Text allowFontScaling={false} style={styles.length}>
              {mass}
            </Text>
            {rank > 0 && (
              <View style={[styles.rank, rank === 1 && styles.first]}>
                <Text allowFontScaling={false} style={[styles.rankText, rank === 1 && styles.firstText]}>
                  #{rank}
                </Text>
              </View>
            )}
          </View>
          <Text allowFontScaling={false} style={styles.caption}>
            LENGTH · {kills} KILL{plural(kills).toUpperCase()}
          </Text>
        </View>
      )}
      {countdown > 0 && (
        <View accessible aria-live="assertive" accessibilityLabel={String(countdown)} style={styles.count}>
          <Animated.Text key={countdown} entering={calm ? undefined : ZoomIn.springify().damping(12).mass(1).stiffness(100)} allowFontScaling={false} style={styles.number}>
            {countdown}
          </Animated.Text>
          <Text {...fitOne(0.7)} style={styles.hint}>
            {scheme === 'stick' ? 'Drag to steer' : 'Touch where to go'} · hold ⚡ to boost
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Shows an icon alone, so `label` is all that a screen reader has to say for the button.
 */
const Round = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <PressScale accessibilityLabel={label} onPress={onPress} style={styles.round}>
    <Icon name={icon} size={22} color={C.white} weight="bold" />
  </PressScale>
);

/**
 * The row's fields are spread into separate props, so memo compares them one by one: a fresh board
 * array with the same values redraws no row. Passing the row object whole would lose that.
 */
const BoardRow = memo(function BoardRow({ place, name, mass, skin, me }: SnakeBoardRow) {
  // The player's own row says "You" in place of the name, on screen and in the label. First place
  // shows a crown, while the label still speaks the number.
  return (
    <View accessible accessibilityLabel={`${place}. ${me ? 'You' : name}, ${mass}`} style={[styles.row, me && styles.me]}>
      <View style={styles.place}>{place === 1 ? <Icon name="crown" size={15} color={C.yellow} weight="fill" /> : <Text allowFontScaling={false} style={styles.rowText}>{place}</Text>}</View>
      <SkinCoin skin={skin} size={12} />
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.rowText, styles.name, me && styles.gold]}>
        {me ? 'You' : name}
      </Text>
      <Text allowFontScaling={false} style={[styles.rowText, me && styles.gold]}>
        {mass}
      </Text>
    </View>
  );
});

/**
 * Dark, but lets a little of the arena through; shared by the buttons, pills, feed lines and
 * notices.
 */
const GLASS = 'rgba(8,18,22,0.78)';
/**
 * `box-none` lets touches pass a container but still reach its children, as the glass and the bar
 * need for their buttons; `none` shuts out the children as well. A new block without either would
 * catch touches over its whole area. Rows and feed lines carry a transparent border so that `me`
 * and `mine` change just its colour and nothing shifts. The board has 156 points before the feed
 * starts: six rows of 21 with gaps of 3 take 141, seven would take 165 and overlap it.
 */
const styles = StyleSheet.create({
  glass: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  bar: { position: 'absolute', left: 8, right: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', pointerEvents: 'box-none' },
  round: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.2)', backgroundColor: GLASS },
  gap: { width: 44 },
  pills: { flexDirection: 'row', gap: 8, pointerEvents: 'none' },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 32, paddingHorizontal: 11, borderRadius: 16, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.2)', backgroundColor: GLASS },
  hot: { borderColor: '#FF3D6E', backgroundColor: 'rgba(92,14,38,0.86)' },
  figure: { fontFamily: F.display, fontSize: 17, color: C.white, fontVariant: ['tabular-nums'] },
  sub: { position: 'absolute', left: 60, right: 60, fontFamily: F.bold, fontSize: 11, textAlign: 'center', color: 'rgba(255,255,255,0.75)', pointerEvents: 'none' },
  board: { position: 'absolute', left: 8, width: 156, gap: 3, pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 21, paddingHorizontal: 7, borderRadius: 10, borderWidth: 1.5, borderColor: 'transparent', backgroundColor: 'rgba(8,18,22,0.6)' },
  me: { borderColor: C.yellow },
  place: { width: 15, alignItems: 'center' },
  rowText: { fontFamily: F.heavy, fontSize: 11.5, lineHeight: 15, color: C.white },
  name: { flex: 1, minWidth: 0 },
  gold: { color: '#FFD84A' },
  feed: { position: 'absolute', left: 8, right: 120, alignItems: 'flex-start', gap: 4, pointerEvents: 'none' },
  line: { maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12, borderWidth: 1.5, borderColor: 'transparent', backgroundColor: GLASS },
  mine: { borderColor: '#FF5C7C' },
  lineText: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: C.white },
  notice: { position: 'absolute', alignSelf: 'center', maxWidth: '92%', paddingHorizontal: 14, paddingVertical: 7, borderRadius: 18, backgroundColor: GLASS, pointerEvents: 'none' },
  warning: { backgroundColor: '#D81E45' },
  noticeText: { fontFamily: F.black, fontSize: 13.5, lineHeight: 18, color: C.white },
  own: { position: 'absolute', pointerEvents: 'none' },
  atLeft: { left: 16 },
  atRight: { right: 16, alignItems: 'flex-end' },
  ownRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  length: { fontFamily: F.display, fontSize: 42, lineHeight: 46, color: C.white, textShadowColor: 'rgba(8,18,22,0.8)', textShadowOffset: { width: 0, height: 2 }, textShadowRadius: 4 },
  rank: { paddingHorizontal: 9, paddingVertical: 2, borderRadius: 12, backgroundColor: GLASS },
  first: { backgroundColor: C.yellow },
  rankText: { fontFamily: F.black, fontSize: 14, lineHeight: 19, color: C.white },
  firstText: { color: C.ink },
  caption: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: C.white, textShadowColor: 'rgba(8,18,22,0.9)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 },
  count: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  number: { fontFamily: F.display, fontSize: 120, lineHeight: 130, color: C.white, textShadowColor: 'rgba(8,18,22,0.8)', textShadowOffset: { width: 0, height: 5 }, textShadowRadius: 2 },
  hint: { fontFamily: F.black, fontSize: 15, color: C.white, textShadowColor: 'rgba(8,18,22,0.9)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 },
});
