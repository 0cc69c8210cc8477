/*
 * Checks the India test against real cities, then the projection and the search for a word's last
 * letter. The cities lie close to the border or on islands, where a coarse outline is most likely
 * to fail.
 */
import { INDIA, isInIndia, project, WORLD } from './atlasMap';
import { markedAt } from './markedAt';

// Port Blair passes through an island box, not the mainland outline.
test.each([
  ['Udupi', 13.33, 74.75], ['Srinagar', 34.08, 74.8], ['Leh', 34.15, 77.58], ['Bhuj', 23.24, 69.67], ['Amritsar', 31.63, 74.87], ['Jaisalmer', 26.91, 70.9], ['Gangtok', 27.33, 88.61],
  ['Raxaul', 26.98, 84.85], ['Agartala', 23.83, 91.28], ['Imphal', 24.81, 93.94], ['Shillong', 25.57, 91.88], ['Kanyakumari', 8.08, 77.55], ['Rameswaram', 9.29, 79.31], ['Port Blair', 11.67, 92.73],
  ['Siliguri', 26.71, 88.43], ['Kolkata', 22.56, 88.36], ['Tawang', 27.58, 91.87], ['the northern edge', 37, 75],
])('%s lies in India', (_, lat, lon) => expect(isInIndia(lat, lon)).toBe(true)); // prettier-ignore

test.each([
  ['Lahore', 31.55, 74.34], ['Kathmandu', 27.7, 85.32], ['Dhaka', 23.81, 90.41], ['Colombo', 6.93, 79.86], ['Thimphu', 27.47, 89.64], ['Islamabad', 33.68, 73.05], ['Tokyo', 35.7, 139.7],
])('%s does not', (_, lat, lon) => expect(isInIndia(lat, lon)).toBe(false)); // prettier-ignore

test('a place finds its spot, and a word its last letter', () => {
  // Corners of the boxes must land on corners of the map: north-west at the origin, south-east at
  // 320, 170.
  expect([project(INDIA, 37, 68), project(INDIA, 6, 98), project(WORLD, 72, 180)]).toEqual([{ x: 0, y: 0 }, { x: 320, y: 170 }, { x: 320, y: 0 }]);
  // Trailing dots, digits and blanks are passed over; a word with no Latin letter gives -1.
  expect(['Agra', 'Washington D.C.', 'Race 2 ', '२०', 'U'].map(markedAt)).toEqual([3, 13, 3, -1, 0]);
});
