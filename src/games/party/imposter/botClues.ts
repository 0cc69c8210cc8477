/**
 * Holds one-word hints by theme, for the bots of the imposter room to give as clues. A bot looks
 * up the theme of its word, leaves out what has been said and picks among the rest; a theme
 * without a list here leaves it with "Pass". `words` cuts at every single space, so a double space
 * would slip an empty hint into a list, and a hint of two words would become two hints.
 */
const words = (text: string) => text.split(' ');

/** What fits most words of a theme, and so says little. */
export const BOT_CLUES: Readonly<Record<string, readonly string[]>> = {
  food: words('Tasty Hungry Spicy Plate Weekend Nani Crispy Evening Hot Sharing Dabba Craving Hygiene Refill Diet Street Second Sunday Fresh Smell'),
  city: words('Traffic Crowded Tourists Photos Weather Station Famous Cousins Rent Weekend Metro History Food Airport Auto Lights Summer Map Bridge Humid'),
  home: words('Dusty Daily Mummy Broken Corner Useful Noise Old Everyone Shelf Morning Borrowed Guests Missing Heavy Sunday Cleaning Plastic Repair Fight'),
  festive: words('Relatives Photos Loud Family Colours Shopping Sweets Night Holiday Crowd Tradition Noise Traffic Invite Clothes Lights Late Memories Once Planning'),
  play: words('Team Childhood Evening Sweat Score Rules Friends Fight Summer Fast Winner Cheating Terrace Gully Shouting Skill Lunch Injury Outside Practice'),
  campus: words('Stress Friends Late Marks Canteen Monday Notes Sleep Seniors Sir Panic Group Morning Attendance Boring Nostalgia Copy Fees Bench Result'),
  people: words('Advice Loud Helpful Everywhere Uniform Smile Phone Early Gossip Serious Respect Neighbour Waiting Talks Famous Trust Busy Money Voice Always'),
  phone: words('Battery Scroll Late Friends Addiction Screen Typing Morning Data Notification Ignored Update Family Thumb Seen Free Password Boring Sharing Bedtime'),
  screen: words('Popcorn Songs Weekend Drama Hero Sequel Crying Family Emotional Dialogue Famous Interval Dance Fans Night Long Villain Rerun Poster Loud'),
};
