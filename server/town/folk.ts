/** The addresses of those who have always lived here; whoever signs up brings their own. */
export const TOWN_MAIL = '@quipzy.test';

/**
 * One resident as written down here; fillTown adds the id. The position in FOLK matters too: the
 * first eight are treated apart throughout fillTown, and every second person gets a portrait, so a
 * newcomer belongs at the end of the list.
 */
export interface Folk {
  /**
   * The key by which everything else finds a person: drafts, chats, groups and roast cards refer
   * to it, and the mail address starts with it. It has to be unique, since a lookup returns the
   * first match. Where it equals the first name in lower case, publish can also make the person
   * the subject of a post by a friend; sid is the exception, as his name begins with Siddharth.
   */
  username: string;
  /**
   * Shown in full on the profile, while posts and messages use only the part before the first
   * space: “Zoya Khan” becomes “Zoya” wherever a text has {f}.
   */
  name: string;
  /**
   * Has to be spelt exactly as in PLACES and COLLEGES. It also shapes the town: two people from
   * one city are far more likely to be friends, and an event draws its host from the residents of
   * its city, so each city with an event needs at least one.
   */
  city: string;
  /**
   * Follows from the city through COLLEGES, so everybody in one city has the same college.
   */
  college: string;
  /**
   * Stored as it is written. Names aren't filled in here, so braces would show up as braces, and
   * fillTown makes hashtag rows from posts alone, not from a tag in a bio.
   */
  bio: string;
  /**
   * Decides which drafts a person is likely to write, and each topic shared with somebody from
   * another city adds 0.06 to the chance of a friendship. Matching is by exact word, so a new
   * spelling makes a new topic. The list is also saved as the person's roast tags.
   */
  topics: string[];
}

/**
 * The state for each city that residents use. A new city needs an entry both here and in COLLEGES
 * before anybody can live there.
 */
const PLACES: Record<string, string> = {
  Pune: 'Maharashtra',
  Mumbai: 'Maharashtra',
  Nagpur: 'Maharashtra',
  Hyderabad: 'Telangana',
  Bengaluru: 'Karnataka',
  Mysuru: 'Karnataka',
  Chennai: 'Tamil Nadu',
  Kochi: 'Kerala',
  Delhi: 'Delhi',
  Jaipur: 'Rajasthan',
  Kolkata: 'West Bengal',
  Indore: 'Madhya Pradesh',
  Lucknow: 'Uttar Pradesh',
  Ahmedabad: 'Gujarat',
  Guwahati: 'Assam',
};
/**
 * Pune gives Maharashtra. The assertion only quiets the type checker: a city outside the table
 * gives undefined, so callers have to pass one that is listed.
 */
export const stateOf = (city: string) => PLACES[city]!;

/** Invented places of learning. */
const COLLEGES: Record<string, string> = {
  Pune: 'Sahyadri College, Pune',
  Mumbai: 'Marine Lines College, Mumbai',
  Nagpur: 'Orange City Institute',
  Hyderabad: 'Lakeside Institute, Hyderabad',
  Bengaluru: 'Silk Road Institute, Bengaluru',
  Mysuru: 'Chamundi Hill College',
  Chennai: 'Bay View College, Chennai',
  Kochi: 'Backwater College, Kochi',
  Delhi: 'Ring Road College, Delhi',
  Jaipur: 'Pink Gate College',
  Kolkata: 'Tram Line College, Kolkata',
  Indore: 'Poha Nagar Institute',
  Lucknow: 'Gomti College, Lucknow',
  Ahmedabad: 'Old Bridge Institute',
  Guwahati: 'Red River College',
};

/**
 * Builds one entry from a single row and looks up the college, so that no row has to repeat it.
 * Topics come as one string with single spaces between them: 'hostel food exams genz' becomes four
 * topics, while a double space would add an empty one. Topics stand before the bio, and since both
 * are strings, the type checker won't notice if they are swapped.
 */
const folk = (username: string, name: string, city: string, topics: string, bio: string): Folk => ({
  username,
  name,
  city,
  college: COLLEGES[city]!,
  topics: topics.split(' '),
  bio,
});

/** The first eight are the ones to sign in as; everybody's password is the same. */
export const FOLK: Folk[] = [
  folk('zoya', 'Zoya Khan', 'Pune', 'hostel food traffic college', 'Part-time samosa critic. Full-time witness. #tapri'),
  folk('kabir', 'Kabir Rao', 'Pune', 'hostel food exams genz', 'My playlist has a skip button and trust issues'),
  folk('meher', 'Meher Kapoor', 'Pune', 'traffic apps bollywood office', 'I say it with love. And evidence. #tapri'),
  folk('arjun', 'Arjun Nair', 'Pune', 'traffic cricket travel food', 'Bas 5 minute. On the way since 2019'),
  folk('riya', 'Riya Sen', 'Pune', 'bollywood food cricket genz', 'Professional overthinker. Roasts served with chutney'),
  folk('dev', 'Dev Menon', 'Pune', 'apps office ai cinema', 'I make polls so you don’t have to make decisions'),
  folk('tara', 'Tara Joshi', 'Pune', 'college exams 90s travel', 'Peaked at Snake. Still charging #nokiakid'),
  folk('ishaan', 'Ishaan Das', 'Pune', 'cricket hostel food apps', 'Out? That was a trial ball'),
  folk('ananya', 'Ananya Iyer', 'Chennai', 'kollywood food exams', 'Filter coffee first, then opinions'),
  folk('vivek', 'Vivek Reddy', 'Hyderabad', 'tollywood food cricket', 'One more show. One more plate #biryani'),
  folk('sneha', 'Sneha Kulkarni', 'Pune', 'traffic office genz', 'Pune mein signal sirf salah hai'),
  folk('rohan', 'Rohan Mehta', 'Mumbai', 'traffic bollywood food', 'Standing in a local since birth'),
  folk('nisha', 'Nisha Thomas', 'Kochi', 'travel food cinema', 'My umbrella has better stories than me'),
  folk('aditya', 'Aditya Verma', 'Delhi', 'traffic food genz', 'Momo diplomat #momos'),
  folk('pooja', 'Pooja Shetty', 'Bengaluru', 'traffic office ai', 'Currently at Silk Board. Ask me again tomorrow'),
  folk('rahul', 'Rahul Bose', 'Kolkata', 'cricket cinema food', 'I have a theory. Sit down'),
  folk('kavya', 'Kavya Rathore', 'Jaipur', 'travel 90s bollywood', 'Asked a camel for directions once'),
  folk('yash', 'Yash Patel', 'Ahmedabad', 'food apps office', 'Fafda o’clock'),
  folk('diya', 'Diya Sharma', 'Lucknow', 'food bollywood exams', 'Pehle aap. No really, I’m not ready'),
  folk('myra', 'Myra Fernandes', 'Mumbai', 'genz apps travel', '214 photos of one coffee #coldcoffee'),
  folk('reyansh', 'Reyansh Gupta', 'Indore', 'food hostel cricket', 'Poha is not a snack, it’s a government #poha'),
  folk('neha', 'Neha Kaur', 'Delhi', 'genz college traffic', 'Loud, but make it lowkey'),
  folk('kunal', 'Kunal Deshmukh', 'Nagpur', 'food cricket hostel', 'It’s not hot, it’s Nagpur'),
  folk('sana', 'Sana Mirza', 'Hyderabad', 'tollywood food college', 'Baigan. That’s the bio'),
  folk('vikram', 'Vikram Gowda', 'Mysuru', 'travel cricket cinema', 'Peaceful city, unpeaceful opinions'),
  folk('isha', 'Isha Pillai', 'Kochi', 'cinema exams genz', 'Reads subtitles in all languages'),
  folk('aarav', 'Aarav Malhotra', 'Delhi', 'ai apps office', 'Prompt engineer (I ask nicely)'),
  folk('meera', 'Meera Krishnan', 'Chennai', 'kollywood traffic food', 'BGM starts when I find parking'),
  folk('anaya', 'Anaya Roy', 'Kolkata', 'travel genz 90s', 'Wanderlust, from the balcony'),
  folk('samar', 'Samar Singh', 'Jaipur', 'cricket traffic hostel', 'I bring the bat, I make the rules'),
  folk('tanvi', 'Tanvi Patil', 'Pune', 'hostel exams college', 'Owner of The Chair #room214'),
  folk('imran', 'Imran Sheikh', 'Mumbai', 'food bollywood cricket', 'Vada pav without cutlery, like nature wanted'),
  folk('lakshmi', 'Lakshmi Rao', 'Hyderabad', 'tollywood office ai', 'Left the meeting, kept the snacks'),
  folk('george', 'George Mathew', 'Kochi', 'travel cricket food', 'Bus was on time. I was not'),
  folk('ritika', 'Ritika Jain', 'Indore', 'food apps genz', 'Ketchup stays away from my plate'),
  folk('harsh', 'Harsh Agarwal', 'Lucknow', 'college exams cricket', '34% attendance, 100% presence'),
  folk('zara', 'Zara Ali', 'Bengaluru', 'ai office genz', 'Opened forty-seven tabs. One is singing'),
  folk('nikhil', 'Nikhil Hegde', 'Bengaluru', 'traffic ai cricket', 'Reached as a manager'),
  folk('pallavi', 'Pallavi Baruah', 'Guwahati', 'food travel cinema', 'Tea is a personality here #chai'),
  folk('omkar', 'Omkar Jadhav', 'Pune', 'cricket traffic 90s', 'Wall is two runs'),
  folk('shreya', 'Shreya Ghosh', 'Kolkata', 'cinema bollywood exams', 'I pause films to explain films'),
  folk('farhan', 'Farhan Qureshi', 'Delhi', 'food genz apps', 'Last ek sukhi. Phir last ek aur'),
  folk('divya', 'Divya Menon', 'Kochi', 'college travel food', 'Rain or shine, mostly rain'),
  folk('manav', 'Manav Shah', 'Ahmedabad', 'office ai 90s', 'I put the “pro” in procrastinate'),
  folk('gauri', 'Gauri Naik', 'Mumbai', 'bollywood traffic hostel', 'Enters late, in slow motion'),
  folk('sid', 'Siddharth Bhat', 'Bengaluru', 'apps cricket ai', '1% battery, 100% confidence'),
  folk('leela', 'Leela Sundaram', 'Chennai', 'kollywood exams college', 'Highlights the whole page'),
  folk('jatin', 'Jatin Chauhan', 'Jaipur', 'hostel food traffic', 'I only came to borrow a charger'),
  folk('ruhi', 'Ruhi Saxena', 'Lucknow', 'genz bollywood apps', 'In my Tuesday era'),
  folk('akash', 'Akash Mishra', 'Indore', 'cricket college hostel', 'Proxy for hire #attendance'),
  folk('bhavna', 'Bhavna Trivedi', 'Ahmedabad', 'food travel office', 'Carries thepla. You’ll thank me'),
  folk('noel', 'Noel DSouza', 'Mumbai', 'cinema travel 90s', 'Rewinds cassettes professionally'),
  folk('charu', 'Charu Bhatt', 'Delhi', 'exams ai traffic', 'Nine study apps, zero study'),
  folk('parth', 'Parth Kale', 'Nagpur', 'college cricket apps', 'uploaded final_final_REAL_v7'),
  folk('simran', 'Simran Gill', 'Delhi', 'bollywood food genz', 'Ja Simran, but I missed the train'),
  folk('uday', 'Uday Prakash', 'Hyderabad', 'tollywood traffic cricket', 'Whistles at title cards'),
  folk('trisha', 'Trisha Dutta', 'Guwahati', 'travel hostel genz', 'Sleeps in window seats'),
  folk('varun', 'Varun Shenoy', 'Mysuru', 'office cricket food', 'Dosa is a deliverable'),
  folk('aisha', 'Aisha Siddiqui', 'Lucknow', 'exams food 90s', 'Tehzeeb se roast karti hoon'),
  folk('joel', 'Joel Paul', 'Chennai', 'kollywood ai apps', 'Flipped a pen. It lives in the fan now'),
];
