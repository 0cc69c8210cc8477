/**
 * Names the variants once and hangs everything else on that list: the type is derived from it, the
 * guard searches it, and both tables are keyed by it. A variant added here therefore fails to
 * type-check until each table has an entry for it.
 */
export const XOX_VARIANTS = ['classic', 'four', 'vanish', 'ultimate'] as const;
export type XoxVariant = (typeof XOX_VARIANTS)[number];

/**
 * Strict comparison makes this usable on any input, null included, and narrows the type for
 * callers.
 */
export const isXoxVariant = (value: unknown): value is XoxVariant => XOX_VARIANTS.some((variant) => variant === value);

interface XoxMeta {
  emoji: string;
  title: string;
  rule: string;
  short: string;
  tag: string;
}

export const XOX_META: Record<XoxVariant, XoxMeta> = {
  classic: {
    emoji: '❌',
    title: 'Classic',
    rule: 'Three in a row. You know the drill.',
    short: '3 in a row. Old school.',
    tag: '3×3',
  },
  four: {
    emoji: '🔷',
    title: '4×4',
    rule: 'Four in a row on a bigger grid. Way harder to block.',
    short: '4 in a row, bigger grid.',
    tag: '4 in a row',
  },
  vanish: {
    emoji: '👻',
    title: 'Vanishing',
    rule: 'You only keep your last 3 marks. The 4th wipes your oldest. No draws.',
    short: 'Only your last 3 stay.',
    tag: 'Marks vanish',
  },
  ultimate: {
    emoji: '🧠',
    title: 'Ultimate',
    rule: '9 mini boards. Where you play sends them to that board. Win 3 boards in a row.',
    short: '9 boards. Big brain.',
    tag: 'Big brain',
  },
};

/** Away from the list of variants, where each has to say what it is. */
export const XOX_ROOM_TITLES: Record<XoxVariant, string> = {
  classic: 'XOX',
  four: 'XOX 4×4',
  vanish: 'Vanishing XOX',
  ultimate: 'Ultimate XOX',
};
