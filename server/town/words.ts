/** Comebacks that fit under any roast. `{a}` is the one who posted it. */
export const REPLIES = [
  'Screenshot le liya hai. Court mein milte hain.',
  'I felt that in another city.',
  'Ye toh main hoon! Who gave you the footage?',
  'Delete this before {f} wakes up.',
  'Objection. My client was hungry.',
  'Padh ke maine phone neeche rakha aur deewar dekhi.',
  'I came to defend {f}. I have no evidence. I’ll sit down.',
  'Traffic thi yaar. In my head, but still.',
  'Not me checking if I’m tagged.',
  'Read this out loud in the canteen. Standing ovation.',
  'Bhai roast tha ya biography?',
  'This is my villain origin story.',
  'Accurate. Unfortunately.',
  '{a} woke up and chose violence.',
  'Mere ghar mein CCTV kisne lagaya?',
  'The silence from {f} is so loud.',
  'Frame it. Hang it. Above {f}’s bed.',
  'Fact check: true, with extra chutney.',
  'Somebody bring burnol and a chair.',
  'I’m in this post and I want royalties.',
  'Haan toh? Growth takes time.',
  'In loving memory of my confidence.',
  'Iske liye do samosa banta hai.',
  '“Bas do minute” should be on my passport.',
  'Okay but who told you about Tuesday?',
  'I only came for the comments. Mera bhi naam hai.',
  'I’ll reply in three business days.',
  'Wait till you see {f}’s side of the story. It’s worse.',
  'Petition to make this the group description.',
  'Ab {f} ki baari. Bring popcorn.',
  'No lies detected. Machine bhi has rahi hai.',
  'My lawyer has advised me to laugh.',
  'Same energy as “seen” at 2 am.',
  'Aaj {f} ka phone band hi milega.',
  'Ouch. Kya spelling hai is dard ki?',
  'I read this in {f}’s voice.',
  'Who hurt you? Was it the mess dal?',
  'This deserves a reroast and a glass of water.',
  'Itna sach subah subah mat likho.',
  'Adding this to the case file. It’s a cupboard now.',
  'Humne isi din ke liye {f} ko bada kiya tha.',
  'Respectfully, wow.',
  'I’d argue but I’m also late.',
  'Print it on a T-shirt. In {f}’s size.',
  'Best comeback I have: “haan”.',
  '10/10, would be roasted again.',
  'Put some ice on it, {f}.',
  'Bhai ne likha nahi, dhoya hai.',
  'This post has more attendance than our class.',
  'Zyada hasna mat. Next number humara hai.',
];

/** What people write above a post that they quote. */
export const QUOTES = [
  'Evidence A.',
  'Tagging nobody. {f} knows.',
  'Read it twice. Still rude. Still right.',
  'This is the whole personality of our group.',
  'Isko national anthem ke baad baja do.',
  'If {f} were a post.',
  'Mere dost ne likha hai, main zimmedaar nahi.',
  'Adding one line: “and {f} ordered again”.',
  'I want this printed on the canteen tissue.',
  'Court is in session.',
  'Somebody said it. Finally.',
  'Live footage of my Monday.',
  'Isme meri bhi galti hai, par thodi.',
  'Reading this from the scene of the crime.',
  'Teacher’s comment: good, needs more {f}.',
  'This, but with worse parking.',
  'Not a drill. {f} has seen it.',
  'Historians will start here.',
  'Same. Same. Different hostel, same.',
  'My horoscope for the week.',
  'Naya ringtone mil gaya.',
  'Send this to the person who says “on the way”.',
  'I was there. It was louder.',
  'Peer reviewed by {f} and {g}.',
];

/**
 * A link that somebody shares, with the line written above it and the texts that describe the
 * page. All of it is written out here, since the addresses lead nowhere and nothing could be
 * fetched from them.
 */
export interface TownLink {
  /**
   * Not a key: `food` and `traffic` each occur twice in LINKS, so a search by topic can find more
   * than one.
   */
  topic: string;
  /**
   * What the person who shares the link says about it. It may hold the mark `{f}`, as the replies
   * do, so it isn't finished text.
   */
  words: string;
  /**
   * Different for each link, while several links may share a host.
   */
  url: string;
  title: string;
  /**
   * Can hold `{f}` as well, as the one about the last bench does; the titles have no marks.
   */
  description: string;
  /**
   * Goes with the host of `url`. Links to the same host repeat the name in the same spelling, so a
   * change has to be made in each of them.
   */
  siteName: string;
}

/**
 * Takes the site's name before the title, unlike the order of the fields in TownLink. All six are
 * strings, so two that are swapped pass the type check and show up only in the text.
 */
const link = (topic: string, words: string, url: string, siteName: string, title: string, description: string): TownLink => ({ topic, words, url, siteName, title, description });

/** Places that don't exist: `.example` never will. */
export const LINKS: TownLink[] = [
  link('food', 'Finally, journalism.', 'https://tapri-times.example/last-momo', 'Tapri Times', 'Study: the last momo stays on the plate for 14 minutes', 'Researchers blame politeness. Five friends, one momo and a long look out of the window.'),
  link('traffic', '{f}, they wrote about you.', 'https://tapri-times.example/five-minutes', 'Tapri Times', '“Five minutes away” found to be a feeling, not a time', 'Officials ask citizens to stop measuring it with clocks.'),
  link('hostel', 'Required reading for Room 214.', 'https://hostel-weekly.example/the-chair', 'Hostel Weekly', 'The Chair: 20 kg of clothes and still standing', 'An interview with the hardest working furniture on campus.'),
  link('office', 'Forwarding to nobody in particular.', 'https://cubicle-post.example/quick-call', 'The Cubicle Post', 'Man leaves “quick call” with new beard, two grey hairs', 'He would like to take the rest of his life offline.'),
  link('cricket', 'Gully cricket has a constitution now.', 'https://gully-board.example/rules', 'The Gully Board', 'Official rules: wall is two, window is run', 'Also new: the owner of the bat may be out once a year.'),
  link('apps', 'Read it before your battery dies.', 'https://one-percent.example/news', 'One Percent', 'Phone at 1% lives through a whole wedding', '“I was done at breakfast,” says phone. “Then he said bas do minute.”'),
  link('travel', 'Every group needs this.', 'https://plan-pakka.example/goa', 'Plan Pakka', 'Goa plan turns seven, gets its own school bag', 'Members sing, promise dates and mute the group.'),
  link('ai', 'It begins.', 'https://tapri-times.example/vacuum', 'Tapri Times', 'Robot vacuum sees hostel room, retires', 'The machine has moved to the hills and paints now.'),
  link('exams', 'My strategy has been published.', 'https://hostel-weekly.example/night-before', 'Hostel Weekly', 'Seven ways to clean your cupboard the night before an exam', 'Number four will make you alphabetise your socks.'),
  link('bollywood', 'Science, at last.', 'https://interval.example/slow-motion', 'Interval', 'Friends who walk in slow motion miss 80% more metros', 'The other 20% had a wind machine.'),
  link('genz', 'For the ones who “don’t do calls”.', 'https://one-percent.example/voice-notes', 'One Percent', 'Voice note of nine minutes wins award for best podcast', 'The jury has still not replied.'),
  link('food', 'Indore ne notice bheja hai.', 'https://tapri-times.example/poha', 'Tapri Times', 'Ketchup on poha: eyewitnesses speak', '“He just kept pouring,” says one. “The jalebi had to look away.”'),
  link('college', 'My attendance has made the news.', 'https://hostel-weekly.example/back-bench', 'Hostel Weekly', 'Last bench to become a heritage site', 'Carvings from 1987 to “{f} was here, barely”.'),
  link('traffic', 'Pune, explained.', 'https://gully-board.example/signal', 'The Gully Board', 'Traffic light asks drivers for feedback', 'Most of them wrote “optional”.'),
];

/**
 * A talk between two people, told from its end: `ago` fixes the last line, and the earlier ones
 * lie before it.
 */
interface TownChat {
  /**
   * The order matters, because `lines` names the sender by position here. Turning the two names
   * round would put each line into the other one's mouth.
   */
  between: [string, string];
  /** The oldest first; how long ago the last one was, in minutes. */
  ago: number;
  /**
   * 0 is the first name in `between` and 1 the second: in the talk of zoya and riya, `[1, 'Tell
   * him 2. He has a history']` comes from riya. The third part is left out when a line has neither
   * a picture nor a reaction. One person may send several lines in a row.
   */
  lines: [from: 0 | 1, text: string, more?: { scene?: string; reaction?: string }][];
}

/**
 * Each pair of people occurs once. Calls and quotes are written as ordinary text with a sign in
 * front: the quote in the talk with kabir repeats his line word for word before the line break, so
 * the two have to be changed together. The zoya talks ended 8 to 300 minutes ago, so they have a
 * clear order by time.
 */
export const CHATS: TownChat[] = [
  {
    between: ['zoya', 'riya'],
    ago: 8,
    lines: [
      [1, '📞 Missed voice call'],
      [0, 'Your roast got 50 laughs. I need a lawyer', { reaction: '😂' }],
      [1, 'Kal ka plan pakka? 6 baje tapri?'],
      [1, 'Arjun ko 4 baje bol dena'],
      [0, 'Already told him 3 😌'],
      [1, 'Tell him 2. He has a history'],
    ],
  },
  {
    between: ['zoya', 'kabir'],
    ago: 42,
    lines: [
      [1, 'Bro did you tell everyone about the kettle noodles'],
      [0, 'No'],
      [0, 'I told the warden. He told everyone', { reaction: '😢' }],
      [1, 'I’m changing my name'],
      [0, '↪ @kabir: "I’m changing my name"\nTo what? “Kettle”?', { reaction: '😂' }],
    ],
  },
  {
    between: ['zoya', 'arjun'],
    ago: 95,
    lines: [
      [0, 'Where are you'],
      [1, 'Bas 5 minute'],
      [0, 'That was yesterday Arjun'],
      [1, 'Signal pe hoon', { scene: 'signal' }],
      [0, 'I can hear the shower'],
    ],
  },
  {
    between: ['zoya', 'meher'],
    ago: 300,
    lines: [
      [1, 'Rate my comeback out of 10'],
      [0, 'Haan bhej'],
      [1, '“ok”'],
      [0, '11. His phone has gone very quiet'],
    ],
  },
  {
    between: ['kabir', 'meher'],
    ago: 60,
    lines: [
      [0, 'Need one funny line for my bio'],
      [1, 'Just write your alarm timings'],
    ],
  },
  {
    between: ['arjun', 'meher'],
    ago: 30,
    lines: [
      [1, 'The whole tapri is waiting'],
      [0, 'Tell them I’m parking'],
      [1, 'You don’t have a bike', { reaction: '😮' }],
      [0, '📞 Voice call · 4:07'],
    ],
  },
];

/**
 * An event in one of the cities, without an id or a host. It holds no fixed date, only a number of
 * days, so the list doesn't go stale.
 */
interface TownEvent {
  title: string;
  description: string;
  /**
   * Written in small letters with underscores, as in `open_mic`. The type is a plain string, so a
   * misspelt category passes the type check.
   */
  category: string;
  city: string;
  venue: string;
  /**
   * A scene's name and not a file. Capitals count, as in `lastMomo`, and `signal` is also used by
   * a line in CHATS.
   */
  scene: string;
  /**
   * Whole numbers above 0, from 2 to 13 in the list.
   */
  days: number;
  /**
   * Can be 0, as for the watch party on the terrace, so code that divides by it or compares with
   * it meets that case.
   */
  capacity: number;
}

/**
 * `days` and `capacity` stand side by side and are both numbers, so swapping them goes unnoticed
 * by the type check: `2, 40` means 2 days and 40 places. The description comes last here, though
 * it is the second field of the type.
 */
const event = (title: string, category: string, city: string, venue: string, scene: string, days: number, capacity: number, description: string): TownEvent => ({ title, category, city, venue, scene, days, capacity, description });

/**
 * Sorted by `days`, the nearest first, and each with a scene of its own. The texts are finished as
 * they stand: people such as Arjun are named directly, without the marks that replies and links
 * use.
 */
export const EVENTS: TownEvent[] = [
  event('Roast & Chai', 'open_mic', 'Pune', 'Tapri outside Gate 2', 'tapri', 2, 40, 'Three minutes, one mic, unlimited cutting. Arjun may come late.'),
  event('Ludo without crying', 'games_night', 'Pune', 'Hostel C common room', 'lift', 4, 24, 'Bring your own dice. We don’t trust yours.'),
  event('Last ball watch party', 'sports_screening', 'Mumbai', 'Terrace, Marine Lines', 'gully', 5, 0, 'Nobody moves from their lucky seat.'),
  event('The great momo walk', 'food_walk', 'Delhi', 'Metro Gate 3', 'lastMomo', 6, 18, 'Nine stalls. One last momo each time.'),
  event('How to reply on time', 'workshop', 'Bengaluru', 'Silk Board, somewhere', 'signal', 8, 30, 'Starts at 6. So, 7:40.'),
  event('Bad films, good friends', 'meetup', 'Hyderabad', 'Lakeside lawn', 'theatre', 9, 50, 'We pause to explain. Whistles allowed.'),
  event('Monsoon of memes', 'fest', 'Chennai', 'Bay View grounds', 'rain', 13, 200, 'Stalls, filter coffee and a wall for your worst one.'),
];

/**
 * A group with its people and its talk. People are given by username, and what is optional is
 * simply left out, so a missing `approval` or `isPrivate` is `undefined` and counts as no.
 */
interface TownGroup {
  name: string;
  /**
   * One emoji, but not one character: the calendar has a length of 3 in JavaScript and the cup a
   * length of 1, so it can't be cut or checked by length.
   */
  icon: string;
  /**
   * Doesn't tell whether there are lines to show: the `audio` group has none, while `meme` and
   * `game` groups have some, like those for chat.
   */
  type: 'chat' | 'meme' | 'game' | 'audio';
  /**
   * May hold `{f}`, as in “Nobody tells {f}”, so it isn't finished text either.
   */
  description: string;
  /**
   * Set for three of the groups. The one with people in `waiting` is among them, since asking to
   * join makes sense only where somebody has to agree.
   */
  approval?: boolean;
  isPrivate?: boolean;
  /**
   * One username, and never the one in `without`: a group can't be run by somebody who isn't in
   * it.
   */
  runs: string;
  /**
   * A second username beside `runs`, given for the group of memes only.
   */
  helps?: string;
  /** Who has asked to join and waits. */
  waiting?: string[];
  /** Of one's eight friends, who isn't in it. */
  without?: string;
  /**
   * The name of a scene, as in events. Only the tapri has one.
   */
  scene?: string;
  /**
   * The options are kept in the order in which they are written. Only “kal pakka” has a poll, and
   * its last line talks about one, so the two belong together.
   */
  poll?: { question: string; options: string[] };
  /**
   * Text alone, without a sender, unlike the lines of a TownChat. The list may be empty, as it is
   * for the late night group, so there need not be a last line.
   */
  lines: string[];
}

export const GROUPS: TownGroup[] = [
  {
    name: 'tapri parliament',
    icon: '☕',
    type: 'chat',
    description: 'Sessions daily at 6, or whenever {f} arrives',
    runs: 'kabir',
    scene: 'tapri',
    lines: ['Motion: one more cutting', 'Seconded', 'Thirded', 'The speaker has gone to get biscuits'],
  },
  {
    name: 'kal pakka',
    icon: '🗓️',
    type: 'chat',
    description: 'Plans that will surely happen',
    approval: true,
    runs: 'zoya',
    waiting: ['sneha', 'omkar'],
    poll: { question: 'Which Sunday, final answer?', options: ['This one', 'Next one', 'A Sunday in theory'] },
    lines: ['Trek on Sunday?', 'Pakka', 'Pakka pakka', 'Which Sunday though', 'Let’s make a poll about making a poll'],
  },
  {
    name: 'memes ka godown',
    icon: '📦',
    type: 'meme',
    description: 'Wholesale and retail',
    runs: 'meher',
    helps: 'zoya',
    lines: ['Fresh stock aaya hai', 'This is from 2016', 'Vintage stock'],
  },
  {
    name: 'gully selectors',
    icon: '🏏',
    type: 'game',
    description: 'Whoever brings the bat is captain',
    runs: 'arjun',
    without: 'zoya',
    lines: ['Need one more for 5 pm', 'I can bowl', 'We have seen you bowl', 'I can bring water'],
  },
  {
    name: 'late night adda',
    icon: '🌙',
    type: 'audio',
    description: 'Talk nonsense, sleep never',
    approval: true,
    runs: 'kabir',
    lines: [],
  },
  {
    name: 'surprise for kabir',
    icon: '🎂',
    type: 'chat',
    description: 'Nobody tells {f}',
    isPrivate: true,
    runs: 'meher',
    without: 'kabir',
    lines: ['Cake or no cake?', 'He will say no cake', 'So two cakes', 'He is typing in the other group, act normal'],
  },
  {
    name: 'attendance rescue',
    icon: '🎓',
    type: 'chat',
    description: 'Proxy is a crime. Reminders are love.',
    approval: true,
    runs: 'arjun',
    without: 'zoya',
    lines: ['Sir is early today', 'Run', 'I am in my slippers', 'Run in slippers'],
  },
];
