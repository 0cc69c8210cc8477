/*
 * Pins the header's layout at three widths and the greetings at the hours where they change.
 */
import { greetingFor, homeHeaderLayout } from './headerLayout';

test.each([
  [430, 1, { compact: false, textWidth: 136, shortGreet: false }],
  [412, 1, { compact: true, textWidth: 202, shortGreet: false }],
  [320, 1.2, { compact: true, textWidth: 96.8, shortGreet: true }],
])('the home header on %i points at scale %f', (width, scale, { textWidth, ...layout }) => {
  const header = homeHeaderLayout(width, scale);
  expect(header).toMatchObject(layout);
  // Compared apart from the other fields and only closely, because 66 * 1.2 leaves a
  // floating-point remainder in the width.
  expect(header.textWidth).toBeCloseTo(textWidth);
});

test('greetings change on the hour', () => {
  expect([4, 5, 12, 17, 21].map((hour) => greetingFor(hour))).toEqual([
    'Up late, legend,', 'Good morning,', 'Afternoon vibes,', 'Evening chaos,', 'Night owl mode,',
  ]);
  expect(greetingFor(12, true)).toBe('Afternoon,');
});
