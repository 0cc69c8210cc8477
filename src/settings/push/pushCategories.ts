interface PushCategoryMeta {
  /** Its switch in the settings. */
  label: string;
  sub: string;
  /** Comes through in quiet hours. */
  quietExempt?: true;
  /** Counts against the daily cap, and stops at it. */
  capped?: true;
}

/** What notices are about, in the order of the settings. */
export const PUSH_CATEGORY_META = {
  dm: { label: 'Messages', sub: 'A friend writes to you', quietExempt: true },
  call: { label: 'Calls', sub: 'Your phone rings for voice and video calls', quietExempt: true },
  social: { label: 'Reactions & replies', sub: 'Someone laughs at your post, or answers back', capped: true },
  friend: { label: 'Friend requests', sub: 'Someone says hi, or says yes' },
  match: { label: 'Roast Match', sub: 'New people who laugh at what you laugh at', capped: true },
  invite: { label: 'Game invites', sub: 'A friend has a seat for you' },
  couples: { label: 'Couples games', sub: "It's your turn, and someone is waiting" },
  buzz: { label: 'Buzz', sub: 'Talk about the films, colleges and people you follow', capped: true },
  drops: { label: 'Drops & giveaways', sub: 'New in the shop, and draws you entered', capped: true },
  announce: { label: 'News from Quipzy', sub: 'Rarely, and only when it matters', capped: true },
} as const satisfies Record<string, PushCategoryMeta>;

export type PushCategory = keyof typeof PUSH_CATEGORY_META;

export const PUSH_CATEGORIES = Object.keys(PUSH_CATEGORY_META) as PushCategory[];

export const categoryMeta = (category: PushCategory): PushCategoryMeta => PUSH_CATEGORY_META[category];
