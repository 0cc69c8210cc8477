/*
 * Draws the top bar of the flight: a close button, the round's label over the game's title, and a
 * fixed tag. It holds no state and decides nothing about quitting; a press just calls onClose, and
 * what follows is up to the caller.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import type { MiniHeaderProps } from '../minigames/miniRound';

/**
 * Read once at load, as the close button's label and the heading use the same title.
 */
const TITLE = gameTitle('word-flight');

export function FlightHeader({ label, onClose }: Pick<MiniHeaderProps, 'label' | 'onClose'>) {
  return (
    <View style={styles.head}>
      <Pressable role="button" aria-label={`Pause or quit ${TITLE}`} hitSlop={12} onPress={onClose} style={styles.close}>
        <Icon name="close" size={22} color={C.white} weight="bold" />
      </Pressable>
      <View style={styles.words}>
        <Text {...fitOne()} style={styles.kicker}>
          {label} / MINI GAME
        </Text>
        <Text {...fitOne()} role="heading" style={styles.title}>
          {TITLE.toUpperCase()}
        </Text>
      </View>
      <Text {...dense} style={styles.tag}>
        ENDLESS
      </Text>
    </View>
  );
}

/**
 * A dark rim, spread into both lines, so that the light letters stand out from a bright
 * background.
 */
const shade = { textShadowColor: 'rgba(8,16,33,0.7)', textShadowRadius: 5 } as const;
/**
 * The words take the width that the 48-point button and the tag leave, so a long label cannot push
 * the tag out of the row.
 */
const styles = StyleSheet.create({
  head: { height: 48, flexDirection: 'row', alignItems: 'center', paddingRight: 12, zIndex: 5 },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.heavy, fontSize: 11, lineHeight: 14, color: 'rgba(255,255,255,0.85)', ...shade },
  title: { fontFamily: F.display, fontSize: 19, lineHeight: 23, color: C.white, ...shade },
  tag: { overflow: 'hidden', paddingHorizontal: 9, paddingVertical: 4, borderRadius: radius.pill, fontFamily: F.black, fontSize: 11, color: C.white, backgroundColor: 'rgba(8,16,33,0.62)' },
});
