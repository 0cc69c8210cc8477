/*
 * Builds the block of buttons for the end of a game: a row of tiles, a large button to play again,
 * a note and a way back. The tiles come from the shared result and from the game's own extras, and
 * resultActionRow makes one row of both. Without a result only the extras go in. useSharePane
 * hands out the opener that the tiles call and the sheet that is rendered at the end of the block.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { useMeLite } from '@/core/session/SessionProvider';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { offerText } from '@/ui/layers/offerText';
import { useColors } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { UNDERWAY_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { openBoard } from '../boards/boardScreen';
import { challengeLink } from '../boards/challengeLink';
import { useHasBoard } from '../boards/lastStandings';
import { MiniBoard } from '../boards/MiniBoard';
import { wantsMiniBoard } from '../boards/wantsMiniBoard';
import { challengeGameName } from '../catalogue/challenge';
import { type ActionTile, resultActionRow } from './resultActionRow';
import type { ResultShare } from './resultRecord';
import { SEND_LABEL, SHARE_LABEL } from './ShareSendRow';
import { useSharePane } from './useSharePane';
import { scoreNumber } from './useShareLink';

export interface ResultActionsProps {
  result?: ResultShare | null;
  /** The button shows only when there is something to play again. */
  onPlayAgain?: () => void;
  playLabel?: string;
  playIcon?: IconName;
  playDisabled?: boolean;
  /** The game's own tiles. */
  extra?: readonly ActionTile[];
  note?: string;
  /** Leaderboard, challenge and the board of the week. */
  social?: boolean;
  /** The whole message around a challenge link. */
  challengeText?: (link: string) => string;
  /** The card above offers sharing already. */
  shareInCard?: boolean;
  backLabel?: string;
  /**
   * Left out, the back button calls goBack with the root path.
   */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Built once for the module, as it depends on nothing in a render; the block has arrived 580 ms
 * after it mounts.
 */
const arriving = FadeInDown.delay(300).duration(280);

/**
 * Stands in when the game brings no challengeText. The score is named only if there is one and the
 * result isn't private; a score of 0 still counts, as the test is against undefined.
 */
function challengeMessage({ gameId, score, privacy }: ResultShare, link: string): string {
  const name = challengeGameName(gameId);
  return score === undefined || privacy === 'private'
    ? `I just played ${name} on Quipzy. Your turn.\n${link}`
    : `I scored ${score} in ${name} on Quipzy. Bet you can't beat it.\n${link}`;
}

/** What to do now: again, above all. */
export function ResultActions({
  result = null,
  onPlayAgain,
  playLabel = 'Play again',
  playIcon = 'reroast',
  playDisabled = false,
  extra = [],
  note,
  social = true,
  challengeText,
  shareInCard = false,
  backLabel = 'Back to games',
  onBack = () => goBack('/'),
  style,
}: ResultActionsProps) {
  // Goes into the challenge link; null when there is no profile or no name in it.
  const user = useMeLite()?.username ?? null;
  // Asked on every render, result or not, since a hook can't sit behind a condition. The answer is
  // used only in tilesFor, which runs only with a result.
  const hasBoard = useHasBoard(result?.gameId ?? '');
  const { open, sheet } = useSharePane(result);
  const { onPrimary } = useColors();
  // A game that ends under a drumming finger isn't begun anew, or left, by it.
  const pointerEvents = useArrivalTouch(true, 2 * UNDERWAY_MS);

  // Takes the result as an argument, so it can't be null in here or in the handlers. The order is
  // share, send, leaderboard, challenge. shareInCard drops the first two, social set to false the
  // last two, and a game without a board has no leaderboard tile.
  const tilesFor = (shared: ResultShare): ActionTile[] => {
    const challenge = () => {
      // A private result passes null for its score, so the link tells no more than the default
      // message does.
      const link = challengeLink(shared.gameId, shared.privacy === 'private' ? null : scoreNumber(shared.score), user);
      // The game's own text replaces the message entirely, so that function has to put the link in
      // itself. Nothing waits for the offer to end, hence the void.
      void offerText(challengeText?.(link) ?? challengeMessage(shared, link));
    };
    return [
      ...(shareInCard
        ? []
        : ([
            { icon: 'camera', label: 'Share', a11y: SHARE_LABEL, on: () => open('main') },
            { icon: 'send', label: 'Send', a11y: SEND_LABEL, on: () => open('friends') },
          ] satisfies ActionTile[])),
      ...(social
        ? ([
            ...(hasBoard
              ? [{ icon: 'trophy', label: 'Leaderboard', a11y: 'Open the leaderboard', on: () => openBoard(shared.gameId) } as const]
              : []),
            { icon: 'people', label: 'Challenge', a11y: 'Challenge a friend', on: challenge },
          ] satisfies ActionTile[])
        : []),
    ];
  };
  // The length of this row sets the look of its tiles: up to two have icon and label side by side
  // and are 44 points high, three or more are stacked, 54 high and in smaller type. The labels
  // serve as keys, so they have to differ within the row.
  const tiles = resultActionRow(result ? tilesFor(result) : [], extra);
  // useCalm is a hook even inside a prop. It runs on every render here and mustn't move into one
  // of the conditional parts below.
  return (
    <Animated.View pointerEvents={pointerEvents} entering={useCalm() ? undefined : arriving} style={[styles.block, style]}>
      {social && result && wantsMiniBoard(result) && <MiniBoard result={result} />}
      {tiles.length > 0 && (
        <View style={styles.tiles}>
          {tiles.map((tile) => (
            <Tile key={tile.label} {...tile} stacked={tiles.length > 2} />
          ))}
        </View>
      )}
      {onPlayAgain && (
        <Button3D
          label={playLabel}
          size="lg"
          icon={<Icon name={playIcon} size={22} color={onPrimary} weight="bold" />}
          disabled={playDisabled}
          onPress={onPlayAgain}
        />
      )}
      {!!note && (
        <Text {...fitLines(2, 0.75)} style={styles.note}>
          {note}
        </Text>
      )}
      <Pressable accessibilityRole="button" hitSlop={8} onPress={onBack} style={styles.back}>
        <Text {...fitOne()} style={styles.backText}>
          {backLabel}
        </Text>
      </Pressable>
      {sheet}
    </Animated.View>
  );
}

/**
 * A screen reader hears the longer a11y text, such as "Open the leaderboard", where the tile has
 * room for "Leaderboard" only.
 */
function Tile({ icon, label, a11y, on, stacked }: ActionTile & { stacked: boolean }): ReactNode {
  return (
    <PressScale accessibilityLabel={a11y} scaleTo={0.94} onPress={on} style={[styles.tile, stacked ? styles.tall : styles.flat]}>
      <Icon name={icon} size={20} color={C.white} weight="fill" />
      <Text {...fitOne(0.65)} style={[styles.label, stacked && styles.small]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * flex 1 with a minWidth of 0 keeps the tiles equally wide however long a label is. tall comes
 * after tile in the style list, so its side padding of 2 replaces the 6.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: 8 },
  tiles: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    minWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  flat: { minHeight: 44, flexDirection: 'row', gap: 7 },
  tall: { minHeight: 54, gap: 3, paddingHorizontal: 2 },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14, color: C.white },
  small: { fontSize: 12 },
  note: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  back: { minHeight: 32, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  backText: { fontFamily: F.heavy, fontSize: 14, color: 'rgba(255,255,255,0.75)' },
});
