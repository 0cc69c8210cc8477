/*
 * Turns icon names into components, so that a screen can pass an icon around without its name.
 * `glyph` wraps `Icon` and `named` wraps `ZapIcon`; both return a memoised component with the name
 * fixed. The constants at the end are made once, when the module loads, which keeps their identity
 * stable; a component made during a render would be a new type each time and would remount.
 * `IconText` instead takes its name as a prop and fits the icon to a text style.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Icon, type IconProps } from './Icon';
import type { IconName } from './iconNames';
import { ZapIcon, type ZapIconProps } from './ZapIcon';

/** A component for one icon. Make it once, beside the screen that draws it. */
export function glyph(name: IconName) {
  // `name` follows the spread, so it wins even if an untyped caller passes another.
  const Glyph = memo((props: Omit<IconProps, 'name'>) => <Icon {...props} name={name} />);
  Glyph.displayName = `Glyph(${name})`;
  return Glyph;
}

interface IconTextProps {
  name?: IconName;
  /** Gives its size and colour; nothing else of it is used. */
  style?: StyleProp<TextStyle>;
  size?: number;
}

/** An icon that stands in a line of text. */
export const IconText = memo(function IconText({ name, style, size }: IconTextProps) {
  // Flattening a missing style gives undefined, hence the empty object; the size then falls back
  // to 20.
  const { fontSize = 20, color } = StyleSheet.flatten(style) ?? {};
  // Slightly smaller than the text, within 14 to 28: a font size of 25 gives 23.75 and so 24,
  // while 10 gives 9.5 and is raised to 14.
  const fitting = Math.round(Math.min(28, Math.max(14, 0.95 * fontSize)));
  // A size that is asked for skips those limits. Platform colours are objects, not strings, so
  // they are left out and `Icon` gets no colour.
  return <Icon name={name} size={size ?? fitting} color={typeof color === 'string' ? color : undefined} weight="bold" />;
});

function named(name: IconName) {
  const ZapGlyph = memo((props: Omit<ZapIconProps, 'name'>) => <ZapIcon {...props} name={name} />);
  ZapGlyph.displayName = `ZapGlyph(${name})`;
  return ZapGlyph;
}

export const IconArrowUp = named('arrow-up');
export const IconBookmark = named('bookmark');
export const IconChat = named('chat');
export const IconCheck = named('check');
export const IconChevronDown = named('chevron-down');
export const IconChevronLeft = named('chevron-left');
export const IconChevronRight = named('chevron-right');
export const IconClose = named('close');
export const IconEye = named('eye');
export const IconEyeOff = named('eye-off');
export const IconFlame = named('flame');
export const IconGamepad = named('game');
export const IconMic = named('mic');
export const IconMicOff = named('mic-off');
export const IconMore = named('more');
export const IconPaperPlane = named('send');
export const IconPlus = named('plus');
export const IconReroast = named('reroast');
export const IconSearch = named('search');
export const IconSettings = named('settings');
export const IconShare = named('share');
export const IconSparkles = named('sparkles');
export const IconTrash = named('trash');
