interface Range {
  min: number;
  max: number;
}

/** What a giveaway may be set to. */
export const GIVEAWAY_LIMITS = {
  maxDays: 60,
  drawAfterEndMaxDays: 14,
  images: 8,
  retailValue: 1_000_000,
  entriesPerItem: { min: 1, max: 20 },
  maxEntriesPerUser: { min: 1, max: 200 },
  claimWindowDays: { min: 3, max: 60 },
  alternates: { min: 0, max: 10 },
  minAge: { min: 18, max: 60 },
  rules: 20_000,
  skillOptions: 6,
  unitsGoal: { min: 1, max: 1_000_000 },
  priceRaiseDays: 30,
  skillAttempts: 3,
} satisfies Record<string, number | Range>;

export type EntryMode = 'purchase_or_free' | 'purchase_only';

/** A giveaway as the server keeps it. What is missing has the default that its reader gives it. */
export interface GiveawayRow {
  status?: string;
  entry_mode?: string;
  prize_title?: string;
  prize_description?: string;
  prize_images?: string[];
  retail_value?: number | string;
  starts_at?: string;
  ends_at?: string;
  draw_at?: string;
  entries_per_item?: number;
  max_entries_per_user?: number;
  claim_window_days?: number;
  alternates_count?: number;
  min_age?: number;
  excluded_states?: string[];
  free_entry_enabled?: boolean;
  skill_question?: string | null;
  skill_options?: string[];
  skill_answer_hash?: string;
  skill_set?: boolean;
  units_goal?: number | null;
  legal_signoff_at?: string;
  rules_md?: string;
  seed_hash?: string;
}

/** Only the exact word opens the free road. */
export const entryModeOf = (mode: unknown): EntryMode => (mode === 'purchase_or_free' ? mode : 'purchase_only');
