// For knip: what areas have agreed to offer each other stays, though nobody asks for it at the moment.
const AGREED = new Set(
  `
  AGE_BAND_LABELS ALL_REACTION_KINDS AUTH_DARK_DOTS BLOCKS_SCREENSHOTS BOOT_MAX_MS BUZZ_USER_TYPE_OPTIONS
  CALL_ICON_NAMES CALL_LINE_SQL CallIcon cardIsEmpty CAROUSEL_MAX clampCanvas codepoints COLLEGE_COUNT comboWord
  contrast coverOutputSize createAudioOwners DEFAULT_THEME_MODE EMOJI_TO_QZ filterByAudience FollowingChips
  GlassGroup hasSkia humourIcon humourLine IconArrowUp IconBookmark IconChat IconChevronDown IconMic IconMicOff
  IconPaperPlane IconReroast IconTrash IMAGE_MAX_BYTES isChannelDisappearMode isCollegeRequestStatus isPostReaction
  isReactionKind isReviewSort isReviewVote isStaffRole isTargeted isThemeMode isVibeFeedback jSpring linkTapHandled
  luminance MASCOT_AVATAR_ORIGIN MASCOT_IDS MASCOT_MOOD mascotAvatar mascotDpFor mascotForAvatarUrl mascotImageUrl
  mascotSizeFor Medal mentionQuery muteEntry navigateTab nextThumbs onRouteChange OWNER_RANK
  ownProfileKeys pagerDragPos PLACE_LIST_ROWS popEnter popEnterAt popInAt prepareProfile prepareRoute PRIME_MOMENTS
  PRIVATE_ACTIONS QUIET_CALL_LINE_SQL RASAS REACTION_WEIGHT renderKeyboardScroll REPLY_PHOTOS_MAX REROAST_ERRORS
  resolveScheme RESULT_MIN roomKeyboardLayout roundIn roundInCalm SCHEME_UI sharePost shrinkCol space speak
  speechVoices splitRich splitRichWithLinks SquashPop stopSpeaking streakText STRIDE STYLE_METER tabNeedsResync
  TierIcon TMDB_ATTRIBUTION toneWeights toSystemMeta usdToInr useIsActiveVideo useJuice useSquashPop
  useTimeToContent warmTopBuzz ZapIcon
`
    .trim()
    .split(/\s+/),
);

export default function withoutAgreed(found) {
  for (const names of Object.values(found.issues.exports)) {
    for (const [key, { symbol }] of Object.entries(names)) {
      if (!AGREED.has(symbol)) continue;
      delete names[key];
      found.counters.exports -= 1;
    }
  }
  return found;
}
