/*
 * Holds the sentences to type as one block of text per difficulty and cuts each block into an
 * array when the module loads. A row in a block becomes one entry, so the layout of the text is
 * the data format: a line break ends a sentence, and nothing else separates them. The entries are
 * plain strings without an id, which leaves their place in the array as their one handle; a
 * sentence put in the middle shifts the index of those after it, while one added at the end moves
 * none.
 */
import type { MiniDifficulty } from '../../minigames/miniGames';

/** What is typed against the clock: short words, everyday words, long words. One line each, new ones at the end. */

const EASY = `
The chai is hot and the sky is pink.
My bus is late, so I eat a samosa.
One cat sat on my book all day.
The fan spins and the room hums.
We ran for the last local train.
Give me the aux, I know a song.
The rain fell and the road sang.
She won the match with one hand.
Do not eat my last gulab jamun.
I said five minutes. I lied.
The dog next door wants to sing.
Our kite is stuck in that tree.
He put salt in the tea again.
The bell rang and we all ran.
My pen is dry, my mind is too.
Hold my bag, I see free food.
The moon came up over the lake.
Put the mango down. It is mine.
We sat on the wall and ate corn.
The lift is slow, take the steps.
Who let the goat into the class?
Ten more runs and we are home.
The page is blank. So am I.
A red kite cut the blue one.
Keep calm and wait for the idli.
The sun is out, so are my specs.
I lost one sock. It has moved on.
This song is stuck in my head.
Two cups of tea and one big plan.
The old radio still knows us.
He said go left. We went right.
The cow has the road. We wait.
My phone is at two per cent. Run!
She drew a cat. It looks like him.
The puri is round, like the moon.
Sit down, the film has begun.
I will get up at six. Maybe ten.
The tap drips a very good beat.
You had one job. It was the ice.
We took a short cut. It was long.
The crow took my toast and left.
Wake me up when the dosa is here.
My hair has plans of its own.
The map says here. Here says no.
Bring a ball and we have a team.
The night bus smells of oranges.
I can dance. The floor can not.
Save me a seat by the window.
The jam jar is shut for ever.
Look up, a plane wrote a line.
The shop is shut, but he knows me.
We are lost, but the view is good.
Tie your lace, then save the day.
The soup was hot. I know it now.
My plant is alive. I am so proud.
He told the joke, then forgot it.
The sea said hello to my shoes.
Pass the chutney, not the blame.
A leaf fell in my cup of tea.
The quiz was easy for the wall.
Her laugh can wake up the lane.
I came for one book. I have nine.
The clock is fast. I am not.
Wet socks, warm tea, best day.
He can whistle with a full mouth.
The auto took us round the moon.
My bag has sand from last year.
Wait for the beep, then sing.
The gate creaks in a sad tune.
She can spell it. I can eat it.
We lit a lamp and the dark left.
The team bus runs on banana chips.
Good news: there is more rice.
I fold the map, the map folds me.
The frog won the long jump today.
Do it now, or do it with tea.
That pillow knows all my plans.
The wind took my hat to Goa.
Old jeans, new patch, same me.
Let the cake cool. I said let it!
`;

/**
 * What changes from the easy block is the length of the words more than that of the lines: the
 * first sentence of each has 36 characters, spread over nine words there and seven here. The speed
 * is worked out from characters, not words, so longer words do not lower it by themselves. An
 * exclamation mark has an effect of its own, as TakRound grows a marigold when a strike passes
 * one; a single sentence in this block has it. Apostrophes occur here, as in neighbour's, but not
 * in the easy block.
 */
const NORMAL = `
One cutting chai can fix any Monday.
The auto meter has a mind of its own.
Exam at nine, revision at eight fifty.
Nobody leaves until the biryani does.
The wifi works best in the neighbour's flat.
Monsoon plans are mostly pakora plans.
That was not a shortcut, that was a tour.
My alarm and I are no longer friends.
The group project has one member: me.
Please do not feed the office printer.
Every playlist needs one nineties song.
The window seat is a lifestyle, boss.
She parked the scooter like a poem.
Somebody ate my tiffin and left a review.
The cricket ball has joined the balcony.
We came for the museum, stayed for kulfi.
His handwriting needs its own translator.
The lift is full of perfume and secrets.
Traffic today was a long love story.
I only opened the fridge to say hello.
Our library whispers louder than we do.
The pigeon attends every online meeting.
Practice makes perfect, or at least noise.
Coconut water tastes better on a beach.
The last slice belongs to the fastest.
Even the ceiling fan needed a holiday.
Two spoons, one sundae, zero patience.
Our tent stood up for eleven minutes.
My umbrella opened itself to applause.
The drummer upstairs is improving slowly.
Sunday evening has a very loud clock.
That samosa deserves its own postcard.
He ran the marathon to the snack counter.
The ticket queue became a small village.
Kindly adjust, said everybody at once.
My homework was eaten by an update.
The street dog knows the whole syllabus.
A good pickle can rescue any lunch.
Our flat has three plugs and nine chargers.
The mango season ended without consent.
She solved the puzzle and lost the piece.
Weekend plans: sleep, snack, repeat.
The tailor said Tuesday. Which Tuesday?
This bench has heard better excuses.
The rickshaw horn played half a raga.
I muted the group. The group found me.
A warm jalebi ends most arguments.
The power cut gave us the whole sky.
My shoes squeak in four languages.
The referee needs glasses and a hug.
Someone is frying onions. I forgive them.
The movie was long, the popcorn was not.
Hostel rule one: guard your bucket.
That joke arrived by passenger train.
Our cook measures love in teaspoons.
The bookshop owner reads everyone first.
Delhi winter starts with peanuts and fog.
The kite shop closes when the wind does.
My plan B is the same plan, but louder.
He brought a guitar and only one chord.
The chess club meets near the dhaba.
Rain check accepted, raincoat forgotten.
She remembers every lyric, never her keys.
Our train is late, but the vada is early.
A clean desk is a desk with no Wednesday.
The stapler vanished under mystery again.
Three cheers for the person with a charger!
The goalkeeper was busy waving at a friend.
Fresh page, fresh ink, same old spelling.
The banyan tree has free parking for birds.
The recipe said a pinch. We heard a fist.
Somewhere a pressure cooker counts for us.
The sunset stopped the whole football match.
Your parcel is out for delivery, emotionally.
The elevator music deserves an award show.
We practised the surprise until it was not.
Even my shadow asked for a tea break.
The bus conductor can fold space and change.
A quiet lane, a loud scooter, one sleepy cat.
This typewriter runs on gossip and ginger tea.
`;

/**
 * Semicolons and a hyphen join the punctuation in this block. Before bringing in a further symbol,
 * a digit or an accented letter, check that takStrike can get past it, because a character that no
 * key answers would hold the player on that line. The first sentence is 45 characters, which is
 * 630 wide at 14 per letter; that is wider than the sheet, and works because the active line
 * slides under a fixed striking point. Spelling follows British use, as in synchronised and
 * neighbourhood, and has to be right, since the player copies it letter by letter.
 */
const HARD = `
Bureaucracy, but with complimentary biscuits.
Extraordinary queue, ordinary photocopier.
Unprecedented rainfall; predictable pakoras.
The accordion interrupted our negotiations.
Hypothetically, who finished the rasmalai?
Quixotic squirrels questioned the gardener.
Congratulations! Your paperwork has paperwork.
Synchronised sneezing delayed the orchestra.
Philosophers prefer crunchy, buttery toast.
Rhythm, rhyme, and a rebellious harmonium.
Electricity vanished; conversation returned.
Zealous pigeons supervise our construction.
Approximately everybody wants extra chutney.
The archaeologist discovered leftover lunch.
Mischievous breezes rearranged the brochures.
Jubilant goalkeepers juggle quivering jelly.
Temporarily closed, permanently complicated.
Acoustics excellent, vocalist questionable.
The photographer whispered: pretend naturally.
Bamboozled by buttons, rescued by a teenager.
Exquisite handwriting, mysterious spelling.
Caution: enthusiastic choreography ahead.
Wholeheartedly overdressed for the laundry.
The thermometer resigned on Wednesday evening.
Perpendicular parking needs vertical courage.
Grandmaster sacrifices queen, keeps sandwich.
Submarine sandwiches rarely require captains.
Kaleidoscope weather, monochrome wardrobe.
Apologetically yours, the malfunctioning lift.
Sophisticated umbrellas collapse politely.
Unquestionably the crispiest masala dosa.
Whispering librarians organise thunderstorms.
Voluntary silence lasted fourteen seconds.
Hippopotamus pronunciation: a masterclass.
Eccentric xylophones excel at extra exercise.
The questionnaire questioned my questions.
Breathtaking scenery; breathless trekkers.
Jigsaw puzzle missing; neighbours suspected.
Atmospheric pressure, diplomatic pressure.
Vegetable negotiations collapsed at brinjal.
Knowledgeable parrots correct the professor.
Encyclopaedia wanted; dictionary accepted.
Wandering violinist, wonderfully off-schedule.
Subterranean parking, supernatural echo.
Procrastination scheduled for next fortnight.
Magnificent moustache, microscopic microphone.
The calligrapher hiccupped. Modern art began.
Nevertheless, the pressure cooker whistled.
Disappearing ink, reappearing embarrassment.
Pineapple controversies divide civilisations.
The subtitle translated laughter incorrectly.
Brilliant botanist befriends boisterous bees.
Cinematographers chase photogenic puddles.
Quarterly quizzes quietly quicken quitters.
An overconfident autocorrect ruined everything.
Luggage travelled farther than its passengers.
Theatrical thunder, underwhelming drizzle.
Neighbourhood badminton: diplomatic incident.
Unidentified flying paratha, eyewitness says.
Refrigerator poetry requires fewer magnets.
Ambidextrous bowlers bewilder the umpires.
Trustworthy shortcuts usually involve stairs.
Wednesday postponed itself until tomorrow.
Irresistible aroma, unreasonable distance.
Caterpillar commuters transform on Thursdays.
Parliament of owls adjourned past midnight.
Rehearsed spontaneity deserves applause too.
Complicated origami; uncomplicated dustbin.
Suspiciously punctual trains alarm travellers.
The astronomer overslept through the eclipse.
Chlorophyll enthusiasts photosynthesise lunch.
Exaggeration is my absolutely favourite thing.
Kindergarten economics: two crayons, one deal.
Turbulence improved the captain's storytelling.
Symmetrical rangoli; asymmetrical bicycle track.
Unsupervised detectives investigate the buffet.
Silence followed the mispronunciation.
Gymnastics before breakfast? Objection!
Whirlwind itinerary, marathon immigration queue.
Nostalgic typewriters tolerate dramatic pauses.
`;

/**
 * The trim takes off the line breaks next to the backticks, which would otherwise give an empty
 * first and last sentence. It works on the block as a whole, not on each row: a blank row in the
 * middle becomes an empty sentence, and spaces that indent or trail an inner row become characters
 * to type. Splitting on a bare line feed is enough even if the source is saved with Windows line
 * endings, because template literals turn those into line feeds. A backtick, a backslash or a
 * dollar sign before a brace needs escaping in the text.
 */
const split = (text: string) => text.trim().split('\n');
/**
 * The Record type asks for one list per MiniDifficulty, so a new difficulty does not compile until
 * it has its own block here. The splitting runs once, at load, and whoever imports LINES shares
 * the same arrays; readonly stops changes in the type checker, but nothing is frozen at run time.
 * Indexes start at 0: LINES.easy[0] is the sentence about the hot chai and LINES.normal[0] the one
 * about Monday. Take the upper bound of a draw from the array's length, so that added sentences
 * can come up without another change.
 */
export const LINES: Record<MiniDifficulty, readonly string[]> = { easy: split(EASY), normal: split(NORMAL), hard: split(HARD) };
