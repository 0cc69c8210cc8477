/*
 * Checks `wordMeant` without a match around it: each row lists pairs that must come out as one
 * word, then pairs that must stay two.
 */
import { type NpatBank, wordMeant } from './sameWord';

const bank: NpatBank = {
  name: ['Ashish', 'Rohit', 'Anuj', 'Anuja', 'Rishabh|rishab'],
  place: ['Bengaluru|Bangalore', 'Uttar Pradesh|UP', 'Salem', 'Switzerland'],
  animal: ['Elephant|haathi', 'Lion|sher|simha', 'Rhino'],
  thing: ['Palang', 'Sharpener|shapner', 'Slipper', 'Calendar'],
  // These are words themselves and stay as typed: patang is one letter away from Palang and would
  // otherwise become it.
  isWord: (word) => ['sleeper', 'patang', 'slippery'].includes(word),
};

test.each([
  ['name', 'Asish/Ashish Karthick/Kartik Gowtham/Gautam Dhivya/Divya Mohd/Mohammed', 'Anuj/Anuja Rohit/Rohan Sona/Sonia'],
  ['place', 'Bangalore/Bengaluru UP/Uttar_Pradesh Swizerland/Switzerland', 'Salem/Selam Bangalore/Belgaum'],
  ['animal', 'Elephent/Elephant Hippo/Hippopotamus Rhinoceros/Rhino Mice/Mouse', 'Sher/Simha Lion/Lioness Ox/Owl'],
  ['thing', 'Calender/Calander Shapner/Sharpener Knives/Knife AC/Air_conditioner', 'Slipper/Sleeper Palang/Patang Plate/Plant'],
] as const)('two ways to write a %s are one, and others are two', (cat, same, different) => {
  const isSame = (pair: string) => new Set(pair.split('/').map((text) => wordMeant(text.replace('_', ' '), cat, bank))).size === 1;
  // Comparing the failing pairs with an empty list names them in the error.
  expect(same.split(' ').filter((pair) => !isSame(pair))).toEqual([]);
  expect(different.split(' ').filter(isSame)).toEqual([]);
});
