/** What the street shouts. Short: nobody reads while jumping. */

export const COMBO_STEPS = [5, 12, 24] as const;
export const COMBO_CALLS = ['Plate full!', 'Aur khilao!', 'Full thali mode!'] as const;

/** By the kind of power-up. */
export const POWER_CALLS = ['Snacks, idhar aao!', 'Mummy ki dua: one trip free', 'Scooty jaisi speed!'] as const;

export const NEAR_CALLS = [
  'Bach gaya!',
  'Paint bhi nahi laga!',
  'Side dena, boss',
  'Uff, hair-cut close',
  'Dil garden garden',
  'Insurance uncle smiled',
  'Kya cut maara!',
  'Aaj toh luck on hai',
  'Brake? Woh kya hota hai?',
  'Gali ka hero!',
] as const;
