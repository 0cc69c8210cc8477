/*
 * Renders one plan per table row and checks which of three ways to get there appear, and that the
 * rest of the three don't.
 */
import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toPlan } from '../plan';
import { PlanFacts } from './PlanFacts';

test.each([
  ['in a place', { venue_name: 'Mess' }, ['Map']],
  ['in a place and online', { venue_name: 'Mess', link: 'https://meet.example/x' }, ['Map', 'Join']],
  ['online', { is_online: true, link: 'https://meet.example/x' }, ['Join']],
  ['online, on a Buzz page', { is_online: true, buzz: { slug: 'scp', name: 'SCP' } }, ['On its Buzz page, once it begins.']],
])('a plan %s says how to get there', async (_, fields, ways) => {
  await onPhone(<PlanFacts plan={toPlan({ id: 'p', title: 'Fest', starts_at: '2099-01-01T10:00:00Z', ...fields })} />);
  const known = ['Map', 'Join', 'On its Buzz page, once it begins.'];
  // Filtering `known` keeps its order, so `ways` has to follow it; buttons are found by label, the
  // sentence by text.
  expect(known.filter((way) => screen.queryByLabelText(way) ?? screen.queryByText(way))).toEqual(ways);
});
