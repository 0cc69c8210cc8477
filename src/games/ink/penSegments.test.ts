import type { Segment } from './segments';
import { createPenSegments } from './penSegments';

function drawn(points: number, stepMs: number) {
  let now = 0;
  const sent: Segment[] = [];
  const pen = createPenSegments(() => ({ color: 2, width: 1, onSegment: (segment) => sent.push(segment) }), 999_999_999, () => now);
  pen.begin();
  for (let i = 0; i < points; i += 1) {
    now += stepMs;
    pen.add(i, i);
  }
  pen.end();
  return sent;
}

test('a burst leaves in full segments that overlap by a point', () => {
  const sent = drawn(200, 0);
  expect(sent.map(({ p }) => p.length / 2)).toEqual([78, 78, 46]);
  expect(sent[1]!.p.slice(0, 2)).toEqual(sent[0]!.p.slice(-2));
  expect(sent[0]).toMatchObject({ id: 0, c: 2, w: 1 });
});

test('a slow hand is seen every 50 ms, a tap at once', () => {
  expect(drawn(9, 20).map(({ p }) => p.length / 2)).toEqual([3, 4, 4, 1]);
  expect(drawn(1, 0).map(({ p }) => p)).toEqual([[0, 0]]);
});
