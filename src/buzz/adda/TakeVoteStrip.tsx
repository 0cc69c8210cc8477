/*
 * Shows a row with the hot-take label and a pill with two arrows around a net score. The strip
 * keeps no vote of its own: a press hands the post's id and the direction to onVote, and new
 * numbers come back through the vote prop. Colours and selected state follow from my_vote on each
 * render.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, feedTokens, radius } from '@/ui/tokens';
import { ORANGE } from '../board/boardColors';
import { kCount } from '../board/kCount';
import { useBoardInk } from '../board/useBoardInk';
import type { AddaLabels } from './addaLabels';
import { netScore, type TakeVote } from './takeVotes';

/**
 * The strip is wrapped in memo, which compares these props shallowly. A row skips a redraw only if
 * its owner passes the same vote object, the same labels and a stable onVote.
 */
interface TakeVoteStripProps {
  /** The post's. */
  id: string;
  vote: TakeVote;
  labels: AddaLabels;
  /**
   * Tells which arrow was pressed, not the resulting vote. A press on the arrow already chosen
   * reports the same 1 or -1 again, so the owner decides what a repeat means. The id lets one
   * handler serve many strips.
   */
  onVote: (id: string, pressed: 1 | -1) => void;
}

/** What readers make of the hot take below it. */
export const TakeVoteStrip = memo(function TakeVoteStrip({ id, vote, labels, onVote }: TakeVoteStripProps) {
  const styles = useStyles();
  const { link, textSubtle } = useColors();
  const { ink } = useBoardInk();
  const { up, down, my_vote } = vote;
  // kCount gets the absolute value and the minus follows it: 3 up and 15 down read "12-". Zero has
  // no sign.
  const net = netScore(vote);
  // An up vote uses the board ink and a down vote the link colour. With my_vote at 0 both arrows
  // stay subtle and the score keeps the colour of its style.
  const [upInk, downInk] = [my_vote === 1 ? ink : textSubtle, my_vote === -1 ? link : textSubtle];
  return (
    <View style={styles.strip}>
      <BuzzIcon name="flame" size={18} color={ORANGE} />
      <Text {...fitOne(0.85, 1.3)} style={styles.label}>
        {labels.hotTake}
      </Text>
      <View style={styles.pill}>
        <PressScale
          aria-label={`${labels.upvote}. ${up} up`}
          aria-selected={my_vote === 1}
          feedback="tick"
          hitSlop={10}
          onPress={() => onVote(id, 1)}
          style={styles.arrow}
        >
          <BuzzIcon name="arrow-up" size={20} color={upInk} />
        </PressScale>
        <Text {...dense} style={[styles.net, my_vote !== 0 && { color: my_vote === 1 ? upInk : downInk }]}>
          {kCount(Math.abs(net))}
          {net < 0 && '-'}
        </Text>
        <PressScale
          aria-label={`${labels.downvote}. ${down} down`}
          aria-selected={my_vote === -1}
          feedback="tick"
          hitSlop={10}
          onPress={() => onVote(id, -1)}
          style={styles.arrow}
        >
          <BuzzIcon name="arrow-down" size={20} color={downInk} />
        </PressScale>
      </View>
    </View>
  );
});

/**
 * The arrows measure 36, and the hitSlop of 10 on each side makes 56 to touch. Tabular figures and
 * the minWidth of the score keep the arrows from jumping when a short number changes.
 */
const useStyles = makeStyles((c) => ({
  strip: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: feedTokens.padX, paddingTop: 8 },
  label: { flex: 1, minWidth: 0, fontFamily: F.black, fontSize: 14, color: c.text },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 4, borderRadius: radius.pill, backgroundColor: c.surface2 },
  arrow: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  net: { minWidth: 24, textAlign: 'center', fontFamily: F.black, fontSize: 14, fontVariant: ['tabular-nums'], color: c.text },
}));
