/*
 * Picks the element for a row by its kind `k`, so lists of mixed content can share one renderer. A
 * changed post is reported upwards through `onPostChange`, for plain posts and takes alike. Votes
 * don't take that way: they go to the page's vote handlers, which patch the cached lists.
 */
import { Text, View } from 'react-native';
import type { Post } from '@/core/records/post';
import { usePostGate } from '@/feed/controls/usePostGate';
import { PostCard, PostSkeleton } from '@/feed/PostCard';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { BUZZ_ADDA_LABELS } from '../adda/addaLabels';
import { PollCard } from '../adda/PollCard';
import { TakeVoteStrip } from '../adda/TakeVoteStrip';
import type { TakeRow } from '../adda/takeVotes';
import { onPollVote, onTakeVote } from './addaWishes';
import { openUser } from './openFromPage';
import type { BuzzPageRow } from './pageRows';
import { EntitySectionHead } from './sections/EntitySectionHead';
import { PersonRow } from './sections/PersonRow';

interface PageRowProps {
  row: BuzzPageRow;
  onPostChange?: (post: Post) => void;
  /**
   * Used by `head` rows alone, and just by those with `seeAll` set; other heads get no handler
   * even when this is given.
   */
  onSeeAllRoasts?: () => void;
}

/** A row of any of the page's lists. */
export function PageRow({ row, onPostChange, onSeeAllRoasts }: PageRowProps) {
  const styles = useStyles();
  switch (row.k) {
    case 'post':
      return <PostCard post={row.p} onChange={onPostChange} />;
    case 'take':
      return <TakeCard take={row} onChange={onPostChange} />;
    case 'poll':
      return <PollCard p={row.p} labels={BUZZ_ADDA_LABELS} onVote={onPollVote} />;
    case 'person':
      return <PersonRow username={row.username} avatar_url={row.avatar_url} rank={row.rank} roasts={row.roasts} onOpen={openUser} />;
    // The padding sits on a wrapper here because the section head is also used in places that
    // bring their own.
    case 'head':
      return (
        <View style={styles.head}>
          <EntitySectionHead title={row.title} icon={row.icon} onSeeAll={row.seeAll ? onSeeAllRoasts : undefined} />
        </View>
      );
    case 'note':
      return <PageNote text={row.text} />;
    case 'skeleton':
      return <PostSkeleton />;
    // A flex gap stands between children, not before the first, so the empty view is there to be
    // that first child. With an element the section starts with 16 points of air; when `row.el` is
    // null the empty view is alone and the row has no height.
    case 'sec':
      // The gap is there only when the section has something to show.
      return (
        <View style={styles.section}>
          <View />
          {row.el}
        </View>
      );
  }
}

/** There is no voting on a take that the reader has put away. */
function TakeCard({ take: { p, vote }, onChange }: { take: TakeRow; onChange?: (post: Post) => void }) {
  // The gate is a hook, which can't be called in one case of a switch, so a take has its own
  // component. The gate governs the strip alone, and the post card is drawn either way. The row's
  // `vote` is passed along with the press because the new vote is worked out from it.
  const shown = usePostGate(p) === 'show';
  return (
    <View>
      {shown && <TakeVoteStrip id={p.id} vote={vote} labels={BUZZ_ADDA_LABELS} onVote={(id, pressed) => onTakeVote(id, vote, pressed)} />}
      <PostCard post={p} onChange={onChange} />
    </View>
  );
}

export function PageNote({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text maxFontSizeMultiplier={1.3} style={styles.note}>
      {text}
    </Text>
  );
}

/**
 * The sides of a section are padded by 16 here, so what fills it should add no side padding of its
 * own.
 */
const useStyles = makeStyles((c) => ({
  head: { paddingHorizontal: 16, paddingTop: 12 },
  note: { paddingHorizontal: 32, paddingVertical: 28, textAlign: 'center', fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: c.textMuted },
  section: { gap: 16, paddingHorizontal: 16 },
}));
