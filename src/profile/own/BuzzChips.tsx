/*
 * Draws two rails of small chips: the Buzz pages that the user follows, and those the user opened.
 * Each rail loads its own list and both build on `ChipRow` for the frame and `PageChip` for the
 * chip. The second rail adds a `Status` line and fades pages that aren't live. Tapping a followed
 * page opens it, while `openOwnPage` looks at the status of an own page first.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { buzzIconFor } from '@/art/buzzNames';
import { BuzzApi } from '@/buzz/BuzzApi';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { mineStatusLabel } from '@/buzz/buzzLabels';
import type { BuzzRef } from '@/buzz/buzzRecords';
import type { BuzzMine } from '@/buzz/ownPages';
import { useLoad } from '@/core/cache/useLoad';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, radius } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';
import { BuzzRowHead } from './BuzzRowHead';
import { openBuzzPage } from './openBuzzPage';

/** The followed Buzz pages in their compact form. */
export const FollowingChips = memo(function FollowingChips() {
  const { data } = useLoad('buzz:following', () => BuzzApi.following());
  // Covers loading, a failed load without data and an empty list alike, so a heading never stands
  // over an empty rail.
  if (!data?.items.length) return null;
  // When `next` says that more can be loaded, the count gets a plus: 20 items with more to come
  // read `20+`.
  return (
    <ChipRow title="Following" count={`${data.items.length}${data.next ? '+' : ''}`}>
      {data.items.map((page, i) => (
        <PageChip
          key={page.id}
          page={page}
          spoken={`${page.name}. Opens what people think`}
          onPress={() => openBuzzPage(page, 'following', i)}
        />
      ))}
    </ChipRow>
  );
});

/** The Buzz pages that the user opened, and how they fare. */
export const YourBuzzChips = memo(function YourBuzzChips() {
  const { data } = useLoad('buzz:mine', BuzzApi.mine);
  if (!data?.items.length) return null;
  return (
    <ChipRow title="Your Buzz" count={String(data.items.length)}>
      {data.items.map((page, i) => {
        // A page that isn't live is only faded, not disabled, because tapping it is how the user
        // learns why.
        const { label, live } = mineStatusLabel(page.status);
        return (
          <PageChip key={page.id} page={page} spoken={`${page.name}, ${label}`} faint={!live} onPress={() => openOwnPage(page, i)}>
            <Status status={page.status} />
          </PageChip>
        );
      })}
    </ChipRow>
  );
});

/**
 * Opens the page if `live` says so. Otherwise a toast explains: `pending` is reported as waiting,
 * and any other status as not approved, with `review_note` as the reason when there is one.
 */
function openOwnPage(page: BuzzMine, position: number): void {
  const { name, status, review_note } = page;
  const { live, emoji } = mineStatusLabel(status);
  if (live) openBuzzPage(page, 'mine', position);
  else if (status === 'pending') toast.info(`“${name}” is waiting for review`, emoji);
  else toast.info(review_note ? `Not approved: ${review_note}` : `“${name}” wasn't approved`, emoji);
}

function Status({ status }: Pick<BuzzMine, 'status'>) {
  const styles = useStyles();
  const { green } = useColors();
  const { sub } = useRM();
  const { emoji, label, live } = mineStatusLabel(status);
  // If no icon belongs to the emoji, the label stands alone.
  const icon = buzzIconFor(emoji);
  return (
    <View style={styles.status}>
      {icon && <BuzzIcon name={icon} size={11} color={live ? green : sub} />}
      <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.statusWord, live && styles.live]}>
        {label}
      </Text>
    </View>
  );
}

interface ChipRowProps {
  title: string;
  /**
   * Text rather than a number, since it may end in a plus.
   */
  count: string;
  children: ReactNode;
}

function ChipRow({ title, count, children }: ChipRowProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <BuzzRowHead title={title} count={count} />
      <HRail outerStyle={styles.outer} style={styles.rail}>
        {children}
      </HRail>
    </View>
  );
}

interface PageChipProps {
  page: BuzzRef;
  /**
   * The accessibility label of the whole chip. It is read instead of the texts inside, so whatever
   * matters in `children` has to be said here too, as the status is for own pages.
   */
  spoken: string;
  onPress: () => void;
  faint?: boolean;
  children?: ReactNode;
}

/**
 * A long name is cut to one line: the chip grows to 220 at most, and the column of words may
 * shrink while the glyph keeps its size.
 */
function PageChip({ page, spoken, onPress, faint = false, children }: PageChipProps) {
  const styles = useStyles();
  return (
    <PressScale feedback="tick" accessibilityLabel={spoken} onPress={onPress} style={[styles.chip, faint && styles.faint]}>
      <BuzzGlyph e={page} size={26} r={7} />
      <View style={styles.words}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.name}>
          {page.name}
        </Text>
        {children}
      </View>
    </PressScale>
  );
}

/**
 * The margin of -16 in `outer` and the padding of 16 in `rail` belong together: the rail reaches
 * past the section on both sides, yet its first chip still lines up with the heading. Changing one
 * means changing the other.
 */
const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    section: { gap: 8 },
    outer: { marginHorizontal: -16 },
    rail: { gap: 8, paddingHorizontal: 16 },
    chip: {
      minHeight: 38,
      maxWidth: 220,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingVertical: 5,
      paddingLeft: 6,
      paddingRight: 14,
      borderWidth: 1,
      borderColor: rm.line,
      borderRadius: radius.pill,
      backgroundColor: rm.surface2,
    },
    faint: { opacity: 0.85 },
    words: { flexShrink: 1 },
    name: { fontFamily: F.heavy, fontSize: 13.5, color: rm.text },
    status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    statusWord: { fontFamily: F.bold, fontSize: 11, color: rm.sub },
    live: { color: rm.text },
  };
});
