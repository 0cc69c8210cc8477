/*
 * Shows the everyday components in their various states, exported as a list of named demos of the
 * shape Gallery renders. Most demos are static samples with fixed input; the switches hold a state
 * of their own. The last entry has no component to show and prints the results of the two
 * formatting functions instead. Styles come from one hook at the end, which a demo calls for
 * itself.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { MASCOT_DPS, mascotDpLocal } from '@/art/avatars/avatars';
import { Avatar } from '../Avatar';
import { Card } from '../Card';
import { Chip } from '../Chip';
import { Empty } from '../Empty';
import { MascotDisc } from '../MascotDisc';
import { Skeleton, SkeletonTone } from '../Skeleton';
import { Switch } from '../Switch';
import { compact, timeAgo } from '../format';
import { makeStyles, useColors } from '../theme';
import { C, TIERS, postType, typo } from '../tokens';
import { Note, Row } from './Row';
import type { Piece } from './piece';

/**
 * Stands in for actions whose buttons only need to be seen; a press does nothing.
 */
const nothing = () => {};

/**
 * Sizes are compared with one seed, so that only the size differs. The mascot discs follow
 * MASCOT_DPS, so a new entry there appears here without a change.
 */
function Avatars() {
  return (
    <>
      <Row>
        {[24, 42, 64, 96].map((size) => (
          <Avatar key={size} seed="Kabir" size={size} />
        ))}
      </Row>
      <Row>
        <Avatar seed="Meera" size={56} ring={TIERS.on_fire.colors} />
        <Avatar seed="Dev" size={56} ring={TIERS.twin_flame.colors} pulse />
        <Avatar seed="Tara" size={56} url="http://localhost:1/missing.png" />
      </Row>
      <Note>With a ring, with a pulse, and one whose picture never arrives</Note>
      <Row>
        {MASCOT_DPS.map(({ seed }) => (
          <MascotDisc key={seed} avatar={mascotDpLocal(seed)} size={44} />
        ))}
      </Row>
    </>
  );
}

/**
 * Covers an empty state with two actions, one with just an emoji and a title, and one with the
 * dark tone, which gets a night backdrop because the card around the others follows the theme.
 */
function Empties() {
  const styles = useStyles();
  return (
    <>
      <Card style={styles.flush}>
        <Empty
          rasa="hasya"
          title="Nobody roasted you yet"
          body="Say something cheeky first. Somebody always answers."
          action={{ label: 'Write a roast', onPress: nothing }}
          secondary={{ label: 'Find friends', onPress: nothing }}
        />
      </Card>
      <Card>
        <Empty emoji="🔥" title="With an emoji" />
      </Card>
      <View style={styles.night}>
        <Empty
          tone="dark"
          rasa="bhayanaka"
          title="Search hit a wall"
          body="You seem to be offline."
          action={{ label: 'Try again', onPress: nothing }}
          secondary={{ label: 'Go back', onPress: nothing }}
        />
      </View>
    </>
  );
}

function Chips() {
  const colors = useColors();
  return (
    <Row>
      <Chip label="Chosen" active />
      <Chip label="Idle" />
      <Chip label="Mine" active color={colors.pink} />
      <Chip label="A chip with a surprisingly long label that has to end somewhere" />
    </Row>
  );
}

function Switches() {
  // One state drives the first two switches. The second shows `!on` and negates what it reports:
  // turned on, it hands over true, `on` becomes false, and the first switch goes off.
  const [on, setOn] = useState(true);
  return (
    <Row>
      <Switch aria-label="Quiet hours" value={on} onValueChange={setOn} />
      <Switch aria-label="The other way round" value={!on} onValueChange={(other) => setOn(!other)} />
      <Switch aria-label="Fixed, on" value disabled />
      <Switch aria-label="Fixed, off" disabled />
    </Row>
  );
}

/**
 * The first group imitates the head of a post: a 42 by 42 block with radius 21 is a circle, and
 * the two bars take 60% and 35% of the column beside it.
 */
function Skeletons() {
  const styles = useStyles();
  return (
    <>
      <View style={styles.post}>
        <Skeleton h={42} w={42} r={21} />
        <View style={styles.lines}>
          <Skeleton w="60%" />
          <Skeleton h={12} w="35%" />
        </View>
      </View>
      <Skeleton h={140} r={20} />
      <SkeletonTone tone="dark">
        <View style={[styles.night, styles.padded]}>
          <Skeleton h={60} />
        </View>
      </SkeletonTone>
    </>
  );
}

/**
 * Picked around the unit changes: 999 stays as it is, 1234 gives 1.2k, 99_950 gives 100.0k and
 * 150_000 gives 1.5L.
 */
const COUNTS = [7, 999, 1234, 99_950, 150_000, 12_345_678];
/**
 * Ages in seconds, one for each form of the text. With the device and server clocks in step they
 * read now, 5m, 2h and 40d.
 */
const AGES = [5, 300, 7200, 86_400 * 40];

/**
 * The order here is the order on the page. Gallery uses `name` as the React key, so two pieces of
 * a section can't share one.
 */
export const commonPieces: readonly Piece[] = [
  { name: 'Avatar, MascotDisc', Demo: Avatars },
  { name: 'Chip', Demo: Chips },
  { name: 'Switch', Demo: Switches },
  {
    name: 'Card',
    // Calling a hook in this arrow function works because Gallery renders it as `<Demo />`; called
    // as a plain function, it would add its hooks to the caller's.
    Demo: () => (
      <Card>
        <Text style={[postType.body, { color: useColors().textBody }]}>What you read lies on a card.</Text>
      </Card>
    ),
  },
  { name: 'Empty', Demo: Empties },
  { name: 'Skeleton', Demo: Skeletons },
  { name: 'compact, timeAgo', Demo: () => <Note>{[...COUNTS.map(compact), ...AGES.map((s) => timeAgo(Date.now() - s * 1000))].join(' · ')}</Note> },
];

const useStyles = makeStyles(() => ({
  flush: { padding: 0 },
  night: { borderRadius: 20, backgroundColor: C.night },
  padded: { padding: 16 },
  post: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1, gap: 8, ...typo.caption },
}));
