/*
 * Draws the top row of a match screen: the leave button, an optional mark, a title with an
 * optional second line, and whatever children the screen puts at the right. Nothing is stored or
 * asked here; a tap on leave goes straight to onLeave.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';

interface MatchHeaderProps {
  title: string;
  /**
   * Tested with !! because React Native accepts no bare string, not even an empty one, directly
   * inside a View.
   */
  sub?: string;
  onLeave: () => void;
  /** The game's own mark. */
  mark?: ReactNode;
  children?: ReactNode;
}

/**
 * The comparison is strict: a title of 18 characters keeps size 20, one of 19 gets 17.
 */
const LONG = 18;

/** Leave at the left, what this is, and at most one thing more. */
export const MatchHeader = ({ title, sub, onLeave, mark, children }: MatchHeaderProps) => (
  <View style={styles.head}>
    <LeaveButton onLeave={onLeave} />
    {mark}
    <View style={styles.words}>
      <Text {...fitOne(0.75)} role="heading" style={[styles.title, title.length > LONG && styles.long]}>
        {title}
      </Text>
      {!!sub && (
        <Text {...fitOne()} style={styles.sub}>
          {sub}
        </Text>
      )}
    </View>
    {children}
  </View>
);

export const LeaveButton = ({ onLeave }: { onLeave: () => void }) => (
  <PressScale accessibilityLabel="Leave the game" onPress={onLeave} style={styles.leave}>
    <Icon name="close" size={22} color={C.white} weight="bold" />
  </PressScale>
);

/**
 * With flex: 1 and minWidth: 0 the words give way first, so a long title shrinks instead of
 * pushing the children off the row.
 */
const styles = StyleSheet.create({
  head: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 12 },
  leave: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: C.white },
  long: { fontSize: 17 },
  sub: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 16, color: 'rgba(255,255,255,0.82)' },
});
