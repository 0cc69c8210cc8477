/*
 * Draws one tappable row with an icon, a title, a line of text and an optional count, and builds
 * the texts for two such rows. The row is memoised by shallow comparison, so it skips a render
 * only if the icon element and the handlers keep their identity too.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { HumourOverlap } from '@/core/records/roastCard';
import type { RoastQuota } from '@/core/records/roastQuota';
import { PressScale } from '@/ui/touch/PressScale';
import { C, radius, typo } from '@/ui/tokens';
import { humourChip, quotaChip } from './cardRules';

interface EntryRowProps {
  icon: ReactNode;
  title: string;
  line: string;
  /**
   * Missing and 0 look the same: neither the badge nor the spoken "new" appears.
   */
  badge?: number;
  accent?: string;
  onPress: () => void;
  onPressIn?: () => void;
}

/**
 * A quota that is null or has nothing unanswered gives the general text, while 2 unanswered gives
 * "2 waiting for your reply". `quotaChip` is handed the null as well, so it has to cope with a
 * quota that isn't loaded.
 */
export const roastsLine = (quota: RoastQuota | null): string =>
  `${quota?.unanswered ? `${quota.unanswered} waiting for your reply` : 'Roasts you get and your chats'} · ${quotaChip(quota)}`;

/**
 * Takes just the first shared entry. When the list is empty, `first` is undefined and the line
 * ends after the percentage, as in "64% humour match".
 */
export const twinLine = ({ pct, shared: [first] }: HumourOverlap): string => `${pct}% humour match${first ? ` · ${humourChip(first)}` : ''}`;

/** Leads from Roast Match to one of its rooms. */
export const EntryRow = memo(function EntryRow({ icon, title, line, badge = 0, accent, onPress, onPressIn }: EntryRowProps) {
  return (
    <PressScale accessibilityRole="button" accessibilityLabel={`${title}. ${line}${badge ? `. ${badge} new` : ''}`} onPress={onPress} onPressIn={onPressIn} style={styles.row}>
      <View style={styles.disc}>{icon}</View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.title, accent ? { color: accent } : null]}>
          {title}
        </Text>
        <Text numberOfLines={2} style={styles.line}>
          {line}
        </Text>
      </View>
      {badge > 0 && (
        <View style={styles.badge}>
          <Text allowFontScaling={false} style={styles.count}>
            {badge}
          </Text>
        </View>
      )}
      <Icon name="chevron-right" size={20} color="rgba(255,255,255,0.72)" />
    </PressScale>
  );
});

/**
 * `minWidth: 0` lets the words shrink, so a long title is cut off before it pushes the badge and
 * chevron out. The badge is a circle at one digit and widens with more.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, padding: 12, borderRadius: radius.lg, backgroundColor: C.ink2 },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.08)' },
  words: { flex: 1, minWidth: 0 },
  title: { ...typo.headline, color: C.white },
  line: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  badge: { minWidth: 24, height: 24, paddingHorizontal: 6, borderRadius: 12, alignItems: 'center', justifyContent: 'center', backgroundColor: C.redDark },
  count: { ...typo.captionStrong, color: C.white },
});
