// For knip: what areas have agreed to offer each other stays, though nobody asks for it at the moment.
const AGREED = new Set(
  `
  AGE_BAND_LABELS ALL_REACTION_KINDS AUCTION_MODES AUTH_DARK_DOTS BLOCKS_SCREENSHOTS BOOT_MAX_MS BOX_SIZES
  burstVectors BUZZ_USER_TYPE_OPTIONS c2FutureRound c2RitualRefs CALL_ICON_NAMES CALL_LINE_SQL CallIcon cardIsEmpty
  CAROUSEL_MAX CATCH_FOOD_ID CATCH_FOOD_MAX_SCORE CATCH_FOOD_METRES_PER_POINT clampCanvas cleanChatInput codepoints
  COLLEGE_COUNT comboWord contrast cornerOf COUPLES_HOWTO coverOutputSize createAudioOwners CT_CARD_SOLID DAILY_LINEUP
  DEFAULT_THEME_MODE dpNumber DRAW_CYCLES DRAW_ROUNDS_2P DRAW_SECS DRAW_SECS_CHOICES DUO_CUP_LEVELS duoBankSize
  emaTauMs EMOJI_CHOICES EMOJI_TO_QZ filterByAudience findPunishment flatQuad FollowingChips GAME_SCORE_CAPS
  GAME_SCORE_RATE_MARGIN GAME_SCORE_RATES gameGlow gameLift GC_GAME_LABEL GC_STATUSES GK_QUERY GlassGroup gravityPitch
  H_LINES H_SEED hasSkia headingAt hideMat hopPath humourIcon humourLine IconArrowUp IconBookmark IconChat
  IconChevronDown IconMic IconMicOff IconPaperPlane IconReroast IconTrash IMAGE_MAX_BYTES instinctLeft inviteKicker
  isC2Level isChannelDisappearMode isCollegeRequestStatus isCourtThrow isMine isMutedUser isPostReaction
  isReactionKind isReviewSort isReviewVote isSnakesBoard isSnakesRules isStaffRole isTargeted isThemeMode
  isVibeFeedback isWordmarkRegion jSpring label ladderPath langLabel lastFinish LIKELY_GAME_ID LINE_COUNT linkTapHandled
  LOCK_TRIES LUDO_COLOR_NAMES ludoSideDone luminance MASCOT_AVATAR_ORIGIN MASCOT_IDS MASCOT_MOOD mascotAvatar
  mascotDpFor mascotForAvatarUrl mascotImageUrl mascotSizeFor mathLevel MAX_WORD_POINTS Medal mentionQuery muteEntry
  navigateTab NEVER_OPTIONS nextThumbs onAppBackground onAppResume onRouteChange OWNER_RANK ownProfileKeys
  pagerDragPos PAIR_GAME_TYPES passesThisTurn patternLevel penaltyLabel perfReset pitchDeg PLACE_LIST_ROWS planBlocks
  popEnter popEnterAt popInAt prefetchBank prepareProfile prepareRoute primaryLabelFor PRIME_MOMENTS PRIVATE_ACTIONS
  PROMPT_COUNT QUIET_CALL_LINE_SQL RASAS REACTION_WEIGHT renderKeyboardScroll REPLY_PHOTOS_MAX
  resolveScheme RESULT_MIN RESULT_MS roomKeyboardLayout roundIn roundInCalm saveDeckFromPlay SCHEME_UI SEAT_DARK
  SEAT_NAME serverNow setChatMuted shadowPixels sharePost ShareResultRow shortLink shrinkCol SNAKES_MILESTONES space
  speak speechVoices splitRich splitRichWithLinks SquashPop stopSpeaking streakPixels streakText STRIDE STYLE_METER
  tabNeedsResync tgDeckSize tgRand TierIcon TMDB_ATTRIBUTION toggleUserMuted toneWeights toSystemMeta usdToInr
  useForeground useIsActiveVideo useJuice useSquashPop useTimeToContent warmTopBuzz whatsappUrl xoxSearch xoxSide
  xoxVariantForId ZapIcon ZIR_STAGES
`
    .trim()
    .split(/\s+/),
);

/**
 * Takes what knip found, strikes out the agreed names and hands the rest on. Only unused exports
 * are looked at; findings of other kinds pass through, even under a name from the list.
 */
export default function withoutAgreed(found) {
  for (const names of Object.values(found.issues.exports)) {
    // Findings lie by file and then by name. Object.entries makes its list before the loop begins,
    // so deleting from `names` on the way skips nothing.
    for (const [key, { symbol }] of Object.entries(names)) {
      // The name alone decides, not the file: an agreed name that two files export is excused in
      // both. A listed name that knip didn't report simply matches nothing, so the list can hold
      // names that no longer need it, without a sign.
      if (!AGREED.has(symbol)) continue;
      delete names[key];
      // The total is kept apart from the entries and has to go down with them: of 5 unused exports
      // with 2 agreed, 3 entries and a count of 3 remain.
      found.counters.exports -= 1;
    }
  }
  // The same object, changed in place, with the shape it came in.
  return found;
}
