/*
 * Shows a match's humour as one card: a humour line, trust badges, tiles to react to and a line of
 * interests. cardTiles turns the card and the list of reactions into tiles, and canRoast decides
 * from the quota whether a tile's buttons work. A tap goes up through onReact with the tile and
 * the kind of reaction. No state is kept here, so whatever changes after a tap has to come back
 * through new props.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { FireGlyph, LaughGlyph } from '@/art/RoastBlob';
import type { HumourOverlap, RoastCard } from '@/core/records/roastCard';
import type { RoastQuota } from '@/core/records/roastQuota';
import { useTheme } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { canRoast, type CardTile, cardTiles, humourChip, quotaChip, type RoastKind } from '../cardRules';

type OnReact = (tile: CardTile, kind: RoastKind) => void;

interface RoastCardTilesProps {
  /**
   * With null the interests line is left out, while the humour line and the badges can still show.
   */
  card: RoastCard | null;
  reacted: readonly string[];
  quota: RoastQuota | null;
  /** The match is hidden. */
  mystery: boolean;
  onReact: OnReact;
  humour?: HumourOverlap;
  /**
   * Badges are compared by their exact text: 'Verified' gets its own icon and words, and any other
   * string is shown as 'Good standing'. The text is also the React key, so it must not occur
   * twice.
   */
  trust?: readonly string[];
}

/** What a match says about themselves, to be laughed at and roasted. */
export function RoastCardTiles({ card, reacted, quota, mystery, onReact, humour, trust = [] }: RoastCardTilesProps) {
  const tiles = cardTiles(card, reacted);
  // Chips come before topics, and the cut at four is made after joining them. Three chips and five
  // topics therefore show three chips and one topic.
  const extras = card ? [...card.chips.map(humourChip), ...card.topics].slice(0, 4) : [];
  // Without this an empty card would still take up its place and gap in the parent's layout. No
  // hook is called in this component, so leaving early breaks no hook order.
  if (!tiles.length && !extras.length && !humour && !trust.length) return null;
  // The spoken label names all of these, while the visible line takes the first two in lower case
  // to stay short. With no humour the list is empty and the "You both love" part falls away.
  const loved = humour?.shared.map(humourChip) ?? [];
  return (
    <View style={styles.card}>
      {humour && humour.pct > 0 && (
        <View accessible accessibilityLabel={`Humour match ${humour.pct} percent${loved.length ? `. You both love ${loved.join(', ')}` : ''}`} style={styles.row}>
          <LaughGlyph size={22} />
          <Text style={styles.humour}>
            {humour.pct}% humour match{loved.length ? ` · You both love ${loved.slice(0, 2).join(' and ').toLowerCase()}` : ''}
          </Text>
        </View>
      )}
      {trust.length > 0 && (
        <View accessible accessibilityLabel={trust.join(', ')} style={styles.row}>
          {trust.map((badge) => (
            <View key={badge} style={styles.row}>
              <Icon name={badge === 'Verified' ? 'verified' : 'shield'} size={16} color={C.blue} />
              <Text style={styles.quiet}>{badge === 'Verified' ? 'Verified account' : 'Good standing'}</Text>
            </View>
          ))}
        </View>
      )}
      {tiles.length > 0 && (
        <View style={styles.head}>
          <Text style={styles.kicker}>{mystery ? 'THEIR ROAST CARD (NAME HIDDEN)' : 'THEIR ROAST CARD'}</Text>
          <Text style={styles.quota}>{quotaChip(quota)}</Text>
        </View>
      )}
      {tiles.map((tile) => (
        <TileRow key={`${tile.kind}:${tile.ref}`} tile={tile} quota={quota} onReact={onReact} />
      ))}
      {extras.length > 0 && <Text style={styles.quiet}>Into: {extras.join(' · ')}</Text>}
    </View>
  );
}

/**
 * The order here is the order of the buttons. The field "spoken" is put before the tile's text for
 * screen readers, as in "Laughed at: …", because the visible label alone wouldn't say which tile
 * it belongs to. The "as const" keeps each kind a literal type, which onReact needs.
 */
const CHOICES = [
  { kind: 'laugh', label: 'Laughed', spoken: 'Laughed at', Glyph: LaughGlyph },
  { kind: 'roast', label: 'Roast this', spoken: 'Roast this', Glyph: FireGlyph },
] as const;

/**
 * memo compares tile, quota and onReact by identity, so a row skips a render only while the caller
 * passes the same objects and the same function. A tile marked as roasted shows a note in place of
 * both buttons.
 */
const TileRow = memo(function TileRow({ tile, quota, onReact }: { tile: CardTile; quota: RoastQuota | null; onReact: OnReact }) {
  const { comfort } = useTheme();
  // One answer holds for both buttons: laughing and roasting are blocked together, and the dimmed
  // opacity follows the same flag.
  const disabled = !canRoast(tile, quota);
  return (
    <View style={styles.tile}>
      <Text style={styles.quiet}>{tile.title}</Text>
      <Text style={[styles.answer, comfort && styles.comfortAnswer]}>{tile.body}</Text>
      {tile.roasted ? (
        <View style={styles.row}>
          <Icon name="check" size={18} color={C.green} />
          <Text style={styles.quiet}>You reacted today</Text>
        </View>
      ) : (
        <View style={styles.choices}>
          {CHOICES.map(({ kind, label, spoken, Glyph }) => (
            <PressScale
              key={kind}
              scaleTo={0.96}
              disabled={disabled}
              accessibilityRole="button"
              accessibilityLabel={`${spoken}: ${tile.body}`}
              onPress={() => onReact(tile, kind)}
              style={[styles.choice, { minHeight: comfort ? 60 : 52, opacity: disabled ? 0.4 : 1 }, kind === 'roast' && styles.roast]}
            >
              <Glyph size={20} />
              <Text numberOfLines={1} style={[styles.choiceText, kind === 'roast' && { color: C.ink }]}>
                {label}
              </Text>
            </PressScale>
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * In the style arrays the later entry wins. That is why comfortAnswer follows answer to enlarge
 * the text, and roast follows choice to replace the pale background.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  humour: { ...typo.captionStrong, flexShrink: 1, color: C.yellow },
  quiet: { ...typo.caption, flexShrink: 1, color: 'rgba(255,255,255,0.72)' },
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 4 },
  kicker: { ...typo.overline, color: 'rgba(255,255,255,0.72)' },
  quota: { ...typo.captionStrong, color: C.yellow },
  tile: { gap: 8, padding: 14, borderRadius: radius.lg, backgroundColor: C.ink3 },
  answer: { fontFamily: F.bold, fontSize: 17, lineHeight: 23, color: C.white },
  comfortAnswer: { fontSize: 20, lineHeight: 27 },
  choices: { flexDirection: 'row', gap: 8 },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 8, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.1)' },
  roast: { backgroundColor: '#FF9600' },
  choiceText: { ...typo.captionStrong, fontSize: 14, color: C.white },
});
