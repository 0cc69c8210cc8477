/** Pages for those who type without a clock: a name, then six lines. New ones at the end. */
const TEXT = `
The Last Local
The last local waits for nobody but Ravi.
He runs with a tiffin in one hand.
The guard sees him and drops his flag.
A hand reaches out, then six more.
The tiffin lands on a stranger's lap.
They share the lemon rice until Dadar.

Rain on the Roof
The rain began while the kites were up.
Everyone ran except the two of us.
We held the string and our breath.
The kite drank the whole cloud.
It came down heavy, like a sleepy bird.
We dried it with a song and a fan.

The Typewriter Shop
Between two phone shops sits an old one.
Nothing inside it ever needs charging.
The owner types my name to test a ribbon.
The letters jump, each a little crooked.
He says crooked is how you know it is you.
I went in for a cable. I left with a page.

Mango Court
A mango fell on the line between two yards.
Both sides claimed it, loudly and at once.
The postman was asked to be the judge.
He tasted the evidence very slowly.
Then he asked for a second witness.
The case was closed by a passing goat.

Platform Seven
The board said our train was on time.
The board has always been an optimist.
So we opened the cards and the chakli.
By evening nine strangers knew our names.
When the train came, nobody stood up.
One more game, said the whole platform.

The Lighthouse Cat
There is a cat who runs the lighthouse.
The keeper only brushes the stairs.
At dusk she walks round the great lamp.
Ships blink twice to say good evening.
One night the fog ate all the light.
She purred, and the harbour heard her.

Hostel Midnight
At midnight someone found one packet.
One packet of noodles, fourteen friends.
A kettle was borrowed, then a spoon.
Then the spoon was lost and we had pens.
Nobody got more than a single curl.
It was the best dinner of the term.

The Kite Maker
He cuts the paper without a ruler.
The wind has taught him where to stop.
Each kite gets a small secret stitch.
He says it helps them find the way home.
I laughed and let mine go at noon.
By night it was back on my window.

Night Bus to Goa
The night bus hums one long note.
A baby, a guitar and a goat agree.
The driver knows each bend by its smell.
Jasmine, diesel, fish, then the sea.
At dawn the windows turn to gold.
Nobody says a word. We just arrive.

The Slow Clock
Our school clock is seven minutes slow.
Every year someone offers to fix it.
Every year the whole town says no.
Those seven minutes belong to everybody.
Lovers, cricketers and late homework.
Time can wait outside the gate.

Chai at Nine Thousand
The stall stands where the road gives up.
Behind it there are only clouds and yaks.
The tea is salty and the smile is not.
He asks how the city is these days.
Loud, I say, and he pours me some quiet.
I carried it home in both hands.

The Borrowed Book
I borrowed a book with tea on page nine.
On page forty someone had drawn a crow.
On the last page there was a question.
Did you like the ending? Tick one.
There were eleven ticks and one maybe.
I added mine, and a second crow.

Power Cut
All at once the street went dark.
The fans sighed and the sky switched on.
Somebody counted stars, badly and aloud.
Somebody else brought out a mouth organ.
When the lights returned, we all groaned.
Off again, we told the lamp post.

The Lost Umbrella
My umbrella left me on a Tuesday.
I saw it later with someone taller.
It looked happy, so I said nothing.
In June a new one followed me home.
It was yellow and far too cheerful.
We get wet together, it and I.

Balcony Garden
I planted coriander and got a surprise.
The surprise had thorns and ambition.
It climbed the grill and waved at the lane.
Bees came, then a very polite squirrel.
I still buy my coriander at the shop.
The squirrel sends his regards.

The Brass Band
The brass band practises behind our lane.
They know one song and half of another.
On Friday the tuba caught a cold.
I offered to hum the missing part.
Now I have a cap with a gold feather.
I still hum, but in uniform.

First Snow
We had seen snow only on biscuit tins.
So when it fell, we stood and whispered.
It landed on our sleeves like small news.
Someone tasted it. Someone saved a bit.
The saved bit is water in a bottle now.
We still call it the snow.

Ferry at Six
The ferry leaves at six, give or take.
Mostly it gives, the captain says.
A cycle, two hens and a wedding cake.
The river carries them all like a tray.
Midway the engine stops to listen.
You can hear both banks having dinner.

The Quiet Match
Rain stopped play, so we played on paper.
Dots for runs and a cross for a wicket.
I scored a century with a blunt pencil.
He bowled me with an eraser.
The real match was lost by a mile.
Ours is still being talked about.

Street Light Seven
Street light seven has its own ideas.
It glows at noon and naps at night.
Moths wait below it with great faith.
The electrician came and shook his head.
It likes the sun, he said. Let it be.
We read our comics there at lunch.

The Long Way Home
I missed my stop because of a chapter.
The next stop had a lake beside it.
A boy was teaching ducks the alphabet.
They were stuck, like all of us, at Q.
I walked home with mud up to my smile.
The chapter ended well, by the way.

Sunday Radio
On Sundays the radio wakes up first.
It clears its throat and finds a sitar.
The whole lane cooks to the same song.
Onions fall exactly on the beat.
When the news comes, we turn it down.
When the sitar returns, so do we.

The Paper Boat Race
The drain became a river by evening.
Eleven boats stood at the starting stone.
Mine was made from a maths test.
It had never done so well before.
It beat the newspaper by a nose.
Red ink, it turns out, floats.

Last Page
Some stories end with a great bang.
This one ends with a cup of tea.
The lamp is low and the keys are warm.
Outside, a scooter looks for its lane.
I pull out the page and read it once.
Then I roll in a clean one.
`;

/**
 * The blank lines in TEXT are its format. trim removes the newline after the opening backtick and
 * the one before the closing backtick; without it the first story would get an empty name and the
 * last a seventh, empty line. One empty line ends a story. With two, the next chunk starts with a
 * newline, so its name is '' and its title slides into lines. A blank line that holds a space does
 * not split, and two stories run together. A story added at the end leaves the indexes of the
 * earlier ones as they are.
 */
export const STORIES = TEXT.trim()
  .split('\n\n')
  .map((story) => {
    // The first row of a chunk is the name and the rest are its lines: the first chunk gives 'The
    // Last Local' and six lines, from 'The last local waits for nobody but Ravi.' to 'They share
    // the lemon rice until Dadar.' split returns at least one element, so the default '' does not
    // come into play at run time. Splitting on \n is enough even in a file saved with Windows line
    // ends, because a template literal turns them into \n. In a poem, a backtick would end the
    // text, ${ would start an expression and a backslash an escape.
    const [name = '', ...lines] = story.split('\n');
    return { name, lines };
  });
