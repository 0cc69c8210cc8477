/** What people write under the drawn photos, by scene. */
export const CAPTIONS: Record<string, { topic: string; lines: string[] }> = {
  tapri: {
    topic: 'traffic',
    lines: [
      '{f} is “five minutes away”. Bhai, from which planet?',
      'We kept a stool for {f}. The stool has finished college now.',
      'Chai garam thi. {f} ka message bhi: “bas nikal hi gaye”.',
      'Live picture of friendship: two people and one reserved stool.',
    ],
  },
  chair: {
    topic: 'hostel',
    lines: [
      '{f} says there is a chair in this photo.',
      'It’s not a mess. It’s a library, and {f} knows where every shirt is.',
      'Archaeologists found {f}’s second year in layer four.',
      'Wardrobe: empty. Chair: brave.',
    ],
  },
  signal: {
    topic: 'traffic',
    lines: [
      'We can see {f}. We have been seeing {f} since 4 pm.',
      'Signal green hua tha. 2021 mein.',
      '{f} said “side se nikal lenge”. The side has also arrived.',
      'Bought a car for the comfort. Sitting comfortably since morning.',
    ],
  },
  dosa: {
    topic: 'food',
    lines: [
      '{f} said “I’ll just have something light”.',
      'Dosa aaya aur table ne resign kar diya.',
      'Shared a dosa with {f}. We sat in different postcodes.',
      'Diet starts on the other side of this.',
    ],
  },
  alarms: {
    topic: 'hostel',
    lines: [
      '{f} wakes up the whole floor except {f}.',
      '6:00 was a suggestion. 6:05 was a debate. 9:40 is a lifestyle.',
      'Snooze button of {f} has asked for overtime.',
      'Early bird ko worm mila. {f} ko attendance ka notice.',
    ],
  },
  answer: {
    topic: 'exams',
    lines: [
      'Sir ne bola “apne words mein likho”. {f} did.',
      'Technically correct. Emotionally also.',
      '{f} ka answer sheet. The examiner has framed it.',
      'Minus marks, plus fans.',
    ],
  },
  gully: {
    topic: 'cricket',
    lines: [
      'The ball went to a better place. Flat 202.',
      '{f} hit a six and then hit a new running record.',
      'Who broke it? Suddenly nobody has ever heard of cricket.',
      'DRS says it was {f}. {f} says it was the wind.',
    ],
  },
  tabs: {
    topic: 'apps',
    lines: [
      'Nobody touch {f}’s laptop. It’s load-bearing.',
      '{f} calls this “almost done”.',
      'Presentation in ten minutes. {f} is choosing a font.',
      'Yeh laptop nahi, {f} ka dimaag hai.',
    ],
  },
  fridge: {
    topic: 'hostel',
    lines: [
      '{f} said “ghar pe sab hai, bahar kyun khaana”. Sab:',
      'One lemon. Four people. A thriller.',
      '{f} opened the fridge six times. The lemon is getting shy.',
      'Meal prep by {f}.',
    ],
  },
  noodles: {
    topic: 'food',
    lines: [
      '{f} cooked. The smoke alarm gave it five stars.',
      'Two minute noodles, forty minute apology.',
      '{f} followed the recipe. The recipe ran.',
      'MasterChef: disaster in two minutes.',
    ],
  },
  goa: {
    topic: 'travel',
    lines: [
      '{f} has booked the whiteboard again.',
      'This year pakka. The board says so. The board has said so six times.',
      'Trip to plan hai. Plan ka trip nahi hai.',
      'Next year we take the whiteboard to the beach. It has earned it.',
    ],
  },
  theatre: {
    topic: 'cinema',
    lines: [
      'Find {f}. Hint: the only one watching another film on the phone.',
      'Hero took off his shades. There’s a second pair. We stood up.',
      'Interval mein {f} popcorn lene nikle. Sequel aa gaya.',
      '{f} whispered the ending. The row has been informed.',
    ],
  },
  call: {
    topic: 'office',
    lines: [
      'Spot {f}: forehead, fan, or “camera not working”.',
      'This could have been a mail. The samosas agree.',
      '{f} has been on mute since the interview.',
      'Synergy, live and uncut.',
    ],
  },
  suitcase: {
    topic: 'travel',
    lines: [
      '{f} is going for one night. To Lonavala.',
      'Fourteen outfits, zero toothbrush. Iconic.',
      '“Bas zaroori cheezein.” Okay {f}.',
      'The bag has its own seat. I’m in the overhead bin.',
    ],
  },
  train: {
    topic: 'travel',
    lines: [
      '{f} fought for the window seat for this.',
      'Views: 10. {f}: asleep. Samosas: mine.',
      'My shoulder now has the shape of {f}.',
      'Wake up {f}, your station was yesterday.',
    ],
  },
  rain: {
    topic: 'traffic',
    lines: [
      'Left chappal has chosen freedom.',
      '{f} said “halki si baarish hai”.',
      'Umbrella lasted longer than {f}’s gym plan. Barely.',
      'Weather app: 0% rain. Weather: hold my chai.',
    ],
  },
  lastMomo: {
    topic: 'food',
    lines: [
      'Friendship ends at the last momo.',
      'Everybody said “tum le lo”. Nobody meant it.',
      '{f} looked away for one second. Amateur.',
      'Five forks, one momo, no witnesses.',
    ],
  },
  plants: {
    topic: 'office',
    lines: [
      'Left: given water, music and affection by {f}. Right: plastic.',
      'The one I ignored is doing best. I’m trying this with my mails.',
      '{f} talks to plants. One has left the conversation.',
      'Low maintenance, they said. It has more needs than {f}.',
    ],
  },
  chat: {
    topic: 'apps',
    lines: [
      'The trip is cancelled. It was killed by “…”.',
      'Three words and {f} is typing since Thursday.',
      'Screenshot of a plan, moments before it died.',
      'Court will want to see this, {f}.',
    ],
  },
  selfie: {
    topic: 'travel',
    lines: [
      '{f} took the photo. The tree says thanks.',
      'Group photo. Group: thumb, tree, half of two foreheads.',
      'Asked {f} for one good picture. It’s a good picture. Of Karnataka.',
      'Photographer ka naam: {f}. Last seen being chased.',
    ],
  },
  cake: {
    topic: 'food',
    lines: [
      'Never order a cake on the phone with {f} in the background.',
      '{f} said “write it in blue”. They wrote it.',
      'It’s the thought that counts. The thought was also misspelt.',
      'Cake shop: 1. {f}: 0.',
    ],
  },
  lift: {
    topic: 'office',
    lines: [
      'Nobody pressed a button. We have been here since Monday.',
      '{f} said “good morning” in the lift. Legal is looking into it.',
      'Four people, one lift, zero eye contact. Office culture.',
      'Lift band ho gayi. {f} ne turant icebreaker start kar diya.',
    ],
  },
};

/**
 * The same shape as CAPTIONS, with keys that don't occur there, so the two can't be mixed up by a
 * lookup in the wrong one: it finds nothing. The mark {f} is literal text until something replaces
 * it. Code that does so must cope with lines that have none, such as "Physics ka practical.", and,
 * if it also serves CAPTIONS, with lines that have two, such as "{f} wakes up the whole floor
 * except {f}." The topics used here all occur among those of the photos. Keys are plain strings,
 * so the compiler accepts a misspelt one.
 */
export const CLIP_CAPTIONS: Record<string, { topic: string; lines: string[] }> = {
  ride: { topic: 'traffic', lines: ['Sound on. Indicator off. That’s how {f} drives.', 'Meter se chaloge? The auto has answered.'] },
  pour: { topic: 'food', lines: ['He pours from up there. {f} can’t even pour from down here.', 'Physics ka practical.'] },
  loading: { topic: 'apps', lines: ['{f} getting ready, a documentary.', 'Watch till the end. Then watch your plans go.'] },
  snooze: { topic: 'hostel', lines: ['CCTV from {f}’s room.', 'Alarm 1, gravity 1, {f} 0.'] },
  vanish: { topic: 'food', lines: ['“I’m not hungry,” said {f}.', 'Magic show. Please clap for {f}.'] },
};
