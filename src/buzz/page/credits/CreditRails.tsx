/*
 * Two titled rows that scroll sideways, one of round portraits and one of cards. Both vanish with
 * their heading when the list is empty, so callers can pass any list unchecked, and both cut long
 * lists short.
 */
import { Text, View } from 'react-native';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { EntitySectionHead } from '../sections/EntitySectionHead';
import type { BuzzCredit } from './credits';
import { EntityCard } from './EntityCard';
import { PersonBubble } from './PersonBubble';

/**
 * With 34 people, 30 are drawn and "+4 more" stands below. Cards past their limit are dropped
 * without a count.
 */
const PEOPLE_MAX = 30;
const CARDS_MAX = 24;

/**
 * The role is in the key because the same id may be listed once for each role.
 */
const keyOf = ({ id, role }: BuzzCredit) => `${id}:${role}`;

interface RailProps {
  title: string;
  people: readonly BuzzCredit[];
  /** So many at the front are lit. */
  highlight?: number;
}

export function Rail({ title, people, highlight = 0 }: RailProps) {
  const styles = useStyles();
  if (people.length === 0) return null;
  const more = people.length - PEOPLE_MAX;
  return (
    <View>
      <EntitySectionHead title={title} />
      <HRail accessibilityLabel={title} outerStyle={styles.bleed} style={styles.people}>
        {people.slice(0, PEOPLE_MAX).map((credit, i) => (
          <PersonBubble key={keyOf(credit)} credit={credit} lit={i < highlight} />
        ))}
      </HRail>
      {more > 0 && <Text style={styles.more}>+{more} more</Text>}
    </View>
  );
}

export function CardRail({ title, items }: { title: string; items: readonly BuzzCredit[] }) {
  const styles = useStyles();
  if (items.length === 0) return null;
  return (
    <View>
      <EntitySectionHead title={title} />
      <HRail accessibilityLabel={title} outerStyle={styles.bleed} style={styles.cards}>
        {items.slice(0, CARDS_MAX).map((credit) => (
          <EntityCard key={keyOf(credit)} credit={credit} />
        ))}
      </HRail>
    </View>
  );
}

/**
 * The negative margin lets the rail run to the edges of a parent padded by 16, and the same 16
 * inside brings the first item back in line with the heading.
 */
const useStyles = makeStyles((c) => ({
  bleed: { marginHorizontal: -16 },
  people: { gap: 12, paddingHorizontal: 16 },
  cards: { gap: 10, paddingHorizontal: 16 },
  more: { ...typo.caption, marginTop: 8, color: c.textMuted },
}));
