/*
 * Builds the gallery entries for the Adda pieces from sample data. Polls, battles, fans and posts
 * go through the same shaping functions as server records, so the demos get records of the real
 * form. Polls, Votes, Fans and Tribes hold state and feed presses back into it, while the other
 * entries pass fixed props and answer with a toast or not at all. The list at the end ties each
 * name to its Demo.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { toPost } from '@/core/records/post';
import { Button3D } from '@/ui/Button3D';
import { Row } from '@/ui/gallery/Row';
import type { Piece } from '@/ui/gallery/piece';
import { toast } from '@/ui/layers/toast';
import { RoleBadge } from '../live/RoleBadge';
import { BUZZ_PAGE_ROLES } from '../live/pageRoles';
import type { BuzzCollege } from '../ZereZaz';
import { BUZZ_ADDA_LABELS as labels, type FanFilter } from './addaLabels';
import { shapePoll, votedPoll } from './addaPoll';
import type { Meme, TribeSummary } from './addaRecords';
import { AddaStrip } from './AddaStrip';
import { CollegeCard } from './CollegeCard';
import { COLLEGES } from './colleges';
import { Crest } from './Crest';
import type { EveningStreak } from './eveningStreak';
import { HotTakeEntry } from './HotTakeEntry';
import { JoinTribeSheet } from './JoinTribeSheet';
import { LiveAdda } from './LiveAdda';
import { LiveDot } from './LiveDot';
import { MemesGrid } from './MemesGrid';
import { PollCard } from './PollCard';
import { applyVote, type TakeVote } from './takeVotes';
import { TakeVoteStrip } from './TakeVoteStrip';
import { shapeBattle, shapeTopFans } from './topFans';
import { TopFans } from './TopFans';

/**
 * The index spreads the cases: only the second college is live, and the tribe totals are 0, 1240
 * and 2480. Each college is copied, so COLLEGES itself stays unchanged.
 */
const cards: BuzzCollege[] = COLLEGES.slice(0, 3).map((college, i) => ({ ...college, dp_url: null, is_live: i === 1, tribe_total: i * 1240 }));
// A very long name with no short code and no city shows how the card copes with the extremes. The
// slug must differ from the others, as it is the key in the CollegeCard demo.
cards.push({ slug: 'x', name: 'Outer Ring Institute of Technology, Traffic, Patience and Advanced Parking', short_code: '', city: '', dp_url: null, is_live: true, tribe_total: 0 });

const streak = (days: number, top_fan = false): EveningStreak => ({ streak: days, best: days, last_day: null, top_fan });
/**
 * A text comes with a total of 31 and null with 0, so tribe(null) is a page whose tribes are still
 * to be started.
 */
const tribe = (text: string | null, mine: TribeSummary['mine'] = null) => ({ text, total: text ? 31 : 0, mine });
/**
 * Negative hours give a moment in the past. The polls below call this as the module loads, so
 * their five hours run from then and not from the opening of the demo.
 */
const later = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/**
 * Has no kind, which shapePoll reads as an opinion. The long second option shows how a row handles
 * much text.
 */
const asked = { id: 'a', question: 'Who will reach the 9 am lecture first?', options: ['The professor', 'Nobody, and the attendance sheet will be passed around with love', 'A dog'], closes_at: later(5), template_id: 't' };
/**
 * Closed twice over, by time and by settled_at, with the third option as the right one.
 */
const settled = { ...asked, id: 'b', kind: 'prediction', closes_at: later(-1), settled_at: later(-1), correct_index: 2 };
/**
 * An opinion without votes, an open prediction with one, then a settled prediction called right
 * with choice 2 and another called wrong with choice 0. Each has an id of its own because Polls
 * uses it as the key.
 */
const POLLS = [
  shapePoll(asked, [0, 0, 0], null),
  shapePoll({ ...asked, id: 'c', kind: 'prediction' }, [1, 0, 0], null),
  shapePoll(settled, [40, 12, 31], 2),
  shapePoll({ ...settled, id: 'd' }, [4, 1, 3], 0),
];

/**
 * The text doubles as the id, so no two may be the same. Without a picture the grid has to draw
 * the words.
 */
const MEMES: Meme[] = ['Attendance: 74.9%', 'Placement season', 'One roommate, four chargers', 'Mess dal, day 3', 'Wifi said no', 'Viva voce: viva silence', 'Fest budget'].map((text) => ({
  id: text,
  text,
  media_url: null,
  post: toPost({ id: text, content: text }),
}));

/**
 * Karma falls by 320 a place, from 1400 down to 440, and the first two fans carry the crown.
 */
const fans = shapeTopFans(
  ['meher', 'the_longest_name_ever', 'arjun', 'kabir'].map((username, i) => ({ username, karma: 1400 - 320 * i, department: 'CSE', batch_year: 2027 + i, top_fan: i < 2 })),
);
/**
 * Keyed by user name. Two of the four fans have a role, among them the one with the longest name,
 * which puts name and badge in competition for the row.
 */
const roles = new Map([['meher', 'captain'], ['the_longest_name_ever', 'vice_captain']]);
/**
 * Only the karma varies: 1200 to 90 shows a clear lead, 0 to 0 a battle in which nobody has
 * scored.
 */
const battle = (a: number, b: number) => shapeBattle('', { name: 'Sahyadri College', karma: a }, { name: 'Outer Ring Institute of Tech and Traffic', karma: b });
/**
 * Plays the server: "no" resolves to false, the answer for a text that did not go through, and
 * other texts resolve to true. The toast appears in both cases.
 */
const say = async (text: string) => {
  toast.ok(text);
  return text !== 'no';
};

function Polls() {
  // A vote replaces one entry, found by identity, and the others keep their objects. This works
  // because PollCard hands back the very poll it was given.
  const [polls, setPolls] = useState(POLLS);
  return (
    <View style={{ marginHorizontal: -16 }}>
      {polls.map((p) => (
        <PollCard key={p.id} p={p} labels={labels} onVote={(poll, option) => setPolls(polls.map((each) => (each === poll ? votedPoll(poll, option) : each)))} />
      ))}
    </View>
  );
}

function Votes() {
  // Nets of 1538, -12 and 0, with an up vote, a down vote and none, cover both colours, the
  // trailing sign and the neutral state.
  const [votes, setVotes] = useState<TakeVote[]>([{ up: 1540, down: 2, my_vote: 1 }, { up: 3, down: 15, my_vote: -1 }, { up: 0, down: 0, my_vote: 0 }]);
  // The index serves as key and, turned into a string, as the id that onVote returns. That holds
  // because the list never changes its length or order. What a repeated press does is left to
  // applyVote.
  return votes.map((vote, i) => (
    <TakeVoteStrip key={i} id={String(i)} vote={vote} labels={labels} onVote={(id, pressed) => setVotes(votes.map((each, n) => (String(n) === id ? applyVote(each, pressed) : each)))} />
  ));
}

function Fans() {
  // One filter is shared by the three boards, so a chip pressed on one moves the choice on all.
  // The last board has no campus flag: with Batch chosen above, none of its own chips is on.
  const [filter, setFilter] = useState<FanFilter>('college');
  const shared = { filter, onFilter: setFilter, onUser: toast.ok, roles };
  return (
    <View style={{ marginHorizontal: -16 }}>
      <TopFans {...shared} items={fans} me={{ rank: 12, karma: 40 }} streak={streak(5, true)} battle={battle(1200, 90)} campus />
      <TopFans {...shared} items={[]} me={null} streak={null} battle={battle(0, 0)} campus />
      <TopFans {...shared} items={null} me={null} streak={null} battle={null} />
    </View>
  );
}

function Tribes() {
  // Says which kind of reader opened the sheet, with null for closed. The sheet stays mounted and
  // follows open; initial is a tribe only for the member, and goes back to null on closing.
  const [open, setOpen] = useState<'new' | 'member' | null>(null);
  const close = () => setOpen(null);
  return (
    <Row>
      <Button3D label="Newcomer" size="sm" onPress={() => setOpen('new')} />
      <Button3D label="Member" size="sm" onPress={() => setOpen('member')} />
      <JoinTribeSheet
        open={open !== null}
        labels={labels}
        initial={open === 'member' ? { department: 'CSE', batch_year: 2027 } : null}
        onClose={close}
        onLeave={close}
        onJoin={(department, year) => {
          // Joining shows the choice before it closes the sheet, while leaving just closes it.
          toast.ok(`${department} ${year}`);
          close();
        }}
      />
    </Row>
  );
}

/**
 * Fills the callbacks that have nothing to show in a demo.
 */
const nobody = () => {};

/**
 * Where one Demo shows several pieces together, the name lists them all.
 */
export const addaPieces: readonly Piece[] = [
  {
    name: 'AddaStrip',
    // From full to bare: live with a tribe and a streak, then offline with a tribe record but no
    // text, then offline with neither tribe nor streak.
    Demo: () => (
      <>
        <AddaStrip slug="sahyadri-college" name="Sahyadri" live tribe={tribe("12 CSE '27 · 9 Mech '26 · 4 Design", { department: 'CSE', batch_year: 2027, label: "CSE '27" })} streak={streak(5, true)} labels={labels} onJoin={nobody} />
        <AddaStrip slug="" name="Poha Nagar" live={false} tribe={tribe(null)} streak={streak(2)} labels={labels} onJoin={nobody} />
        <AddaStrip slug="" name="Poha" live={false} tribe={null} streak={null} labels={labels} onJoin={nobody} />
      </>
    ),
  },
  { name: 'JoinTribeSheet', Demo: Tribes },
  { name: 'HotTakeEntry', Demo: () => <HotTakeEntry labels={labels} onOpen={nobody} /> },
  { name: 'TakeVoteStrip', Demo: Votes },
  { name: 'PollCard', Demo: Polls },
  { name: 'TopFans, BattleCard', Demo: Fans },
  {
    name: 'MemesGrid',
    // Each gesture has a verb of its own in the toast, so a tap, a double tap and a long press can
    // be told apart when trying them.
    Demo: () => (
      <MemesGrid items={MEMES} onOpen={({ text }) => toast.ok(`Open ${text}`)} onDoubleTap={({ text }) => toast.ok(`Love ${text}`)} onLongPress={({ text }) => toast.ok(`Send ${text}`)} />
    ),
  },
  {
    name: 'LiveAdda, TextSheet',
    // Three states: live with messages and a voice title, live with neither, and not live.
    Demo: () => (
      <>
        <LiveAdda live messages={[{ id: '1', username: 'meher', avatar_url: null, text: 'The mic is on and so is the gossip' }, { id: '2', username: 'kabir', avatar_url: null, text: 'Present, sir' }]} labels={labels} voice="Tapri parliament" onSend={say} onVoice={nobody} />
        <LiveAdda live messages={[]} labels={labels} voice={null} onSend={say} onVoice={nobody} />
        <LiveAdda live={false} messages={[]} labels={labels} voice={null} onSend={say} onVoice={nobody} />
      </>
    ),
  },
  {
    name: 'Crest, LiveDot, RoleBadge',
    // The sizes 20, 44 and 100 show the same crest from tiny to large. The badges run through
    // BUZZ_PAGE_ROLES, so a new role turns up here by itself.
    Demo: () => (
      <Row>
        {[20, 44, 100].map((size) => (
          <Crest key={size} slug="charminar-bridge-institute-of-technology" name="Charminar Bridge" size={size} />
        ))}
        <LiveDot label="LIVE" />
        {BUZZ_PAGE_ROLES.map((role) => (
          <RoleBadge key={role} role={role} />
        ))}
      </Row>
    ),
  },
  { name: 'CollegeCard', Demo: () => cards.map((c) => <CollegeCard key={c.slug} c={c} onOpen={({ name }) => toast.ok(name)} />) },
];
