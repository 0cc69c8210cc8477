/*
 * Turns a text into nested Text pieces, some of which can be pressed. splitWithEntities cuts the
 * text into segments, pieceFor decides the look and action of each, and LinkPiece draws those that
 * got one; the others stay plain words, with their emoji styled on request. Remaining props go to
 * the outer Text, so line limits and base style apply to the text as a whole.
 */
import { memo, type ReactNode } from 'react';
import { Text, type TextProps, type TextStyle, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { hasBuzzPages } from '@/buzz/buzzLinks';
import { type MentionedEntity, splitWithEntities } from '@/core/posts/buzzMentions';
import { openProfile } from '@/profile/openProfile';
import { haptic } from '@/ui/touch/haptic';
import { makeThemed, PALETTES } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { inlinePress } from './inlinePress';
import { linkPressHandlers } from './linkTap';
import { copyLink, openLink } from './openLink';
import { openBuzz, openHashtag } from './richLinks';

export { linkTapHandled } from './linkTap';

/** The colour of Buzz tags on light ground. */
const BUZZ_INK = PALETTES.light.orangeDark;

export const useInks = makeThemed((c, scheme) =>
  scheme === 'light' ? { link: c.blueDark, buzz: BUZZ_INK } : { link: c.link, buzz: C.orange },
);

interface RichTextProps extends Omit<TextProps, 'children'> {
  text: string;
  linkColor?: string;
  /** For ground on which the usual colour of Buzz tags can't be read. */
  buzzColor?: string;
  /** For ground on which some emoji can't be seen. */
  emojiStyle?: TextStyle;
  /** Off, only links are live. */
  tags?: boolean;
  /** The only usernames that may be linked. */
  mentions?: readonly string[];
  /** Off, the pieces keep their look and do nothing. */
  interactive?: boolean;
  entities?: readonly MentionedEntity[];
}

/**
 * What a segment needs to be drawn as a link. The hint is what screen readers say about the press;
 * a label is given only where the visible words don't tell enough.
 */
interface Piece {
  picture?: ReactNode;
  style: TextStyle;
  label?: string;
  hint: string;
  onPress: () => void;
  onLongPress?: () => void;
}

const LINK: TextStyle = { fontFamily: F.heavy, textDecorationLine: 'underline' };
const TAG: TextStyle = { fontFamily: F.heavy };
/**
 * The capturing group makes split keep the emoji, which withEmoji relies on. Skin tones, variation
 * selectors and joiners are taken along with the pictograph before them, so a joined emoji stays
 * one match.
 */
const EMOJI = /((?:\p{Extended_Pictographic}[\p{Emoji_Modifier}\uFE0F\u200D]*)+)/u;
// On the line of the text, not on its base.
const BUZZ_TILE = { width: 15, height: 15, transform: [{ translateY: 2 }] };

/** What people wrote, with its mentions, hashtags, links and Buzz tags live. */
export const RichText = memo(function RichText({
  text,
  linkColor,
  buzzColor,
  emojiStyle,
  tags = true,
  mentions,
  interactive = true,
  entities,
  ...rest
}: RichTextProps) {
  const inks = useInks();
  const linkInk = { color: linkColor ?? inks.link };
  const buzzInk = { color: buzzColor ?? inks.buzz };
  const opensPages = hasBuzzPages();
  // No list means that anyone may be linked, while an empty list means nobody. Names are lowered
  // here because the check below looks them up exactly.
  const linked = mentions && new Set(mentions.map((name) => name.toLowerCase()));

  // Segments are told apart by the field they carry: entity, url or kind. Null means plain words,
  // which is also what a mention outside the allowed list becomes.
  const pieceFor = (segment: ReturnType<typeof splitWithEntities>[number]): Piece | null => {
    if ('entity' in segment) {
      const { name, slug, type, thumb } = segment.entity;
      return {
        picture: (
          <View style={BUZZ_TILE} {...HIDDEN_ART}>
            <BuzzGlyph e={{ slug, type, dp_url: thumb }} size={BUZZ_TILE.width} r={4} />
          </View>
        ),
        style: { ...TAG, ...buzzInk },
        label: `${name}, Buzz`,
        hint: `Opens what people think about ${name}`,
        onPress: () => openBuzz(slug),
      };
    }
    if ('url' in segment) {
      const { url } = segment;
      return {
        style: { ...LINK, ...linkInk },
        hint: 'Opens in the in-app browser. Long press to copy.',
        onPress: () => void openLink(url),
        onLongPress: () => void copyLink(url),
      };
    }
    if (!('kind' in segment)) return null;
    const { kind, v } = segment;
    if (kind === '#') {
      return { style: { ...TAG, ...linkInk }, hint: `Opens posts and people with #${v}`, onPress: () => openHashtag(v) };
    }
    if (linked && !linked.has(v)) return null;
    return { style: { ...TAG, ...linkInk }, hint: `Opens @${v}'s profile`, onPress: () => openProfile(v) };
  };

  return (
    <Text {...rest}>
      {splitWithEntities(text, entities, tags).map((segment, i) => {
        const piece = pieceFor(segment);
        const words = 'entity' in segment ? segment.t.replace(/^@/, '') : segment.t;
        // Plain words are returned bare to inherit the outer style. Only these get the emoji
        // style; pieces that have a look of their own don't.
        if (!piece) return emojiStyle ? withEmoji(words, emojiStyle) : words;
        // Buzz tags need a screen to lead to as well; without one they keep their look but can't
        // be pressed. Other pieces depend on interactive alone.
        const live = interactive && (opensPages || !('entity' in segment));
        return <LinkPiece key={i} words={words} piece={piece} interactive={live} />;
      })}
    </Text>
  );
});

/**
 * Split with a capturing group puts the matches at odd places: 'Hi 🌙!' gives 'Hi ', '🌙', '!', and
 * only index 1 is wrapped.
 */
const withEmoji = (words: string, style: TextStyle) =>
  words.split(EMOJI).map((part, i) => (i % 2 ? <Text key={i} style={style}>{part}</Text> : part));

function LinkPiece({ words, piece, interactive }: { words: string; piece: Piece; interactive: boolean }) {
  const { picture, style, label, hint, onPress, onLongPress } = piece;
  const content = (
    <>
      {picture}
      {picture && '\u2009'}
      {words}
    </>
  );
  // No role and no handlers, so screen readers don't announce a link that does nothing.
  if (!interactive) return <Text style={style}>{content}</Text>;
  // The tick belongs to the press alone; a long press is handed on as it is.
  const press = () => {
    haptic.tick();
    onPress();
  };
  return (
    <Text
      role="link"
      accessibilityLabel={label}
      accessibilityHint={hint}
      suppressHighlighting
      style={style}
      {...inlinePress(linkPressHandlers(press, onLongPress))}
    >
      {content}
    </Text>
  );
}
