/*
 * Checks that a row which throws leaves a gap only for itself, and that it recovers once it gets a
 * good item.
 */
import { render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { safeRows } from './safeRows';

/**
 * A null item makes `join` throw, which stands for a broken record.
 */
const list = (...tags: (string[] | null)[]) => (
  <FlatList data={tags} renderItem={safeRows(({ item }) => <Text>{item!.join(' ')}</Text>)} />
);

test('a row that breaks leaves the others alone, and shows what it is used for next', async () => {
  // React logs the errors it catches; this keeps them out of the test's output.
  jest.spyOn(console, 'error').mockImplementation();
  const { rerender } = await render(list(['chai'], null, ['samosa']));
  expect(screen.getAllByText(/./)).toHaveLength(2);
  await rerender(list(['chai'], ['jalebi'], ['samosa']));
  expect(screen.getByText('jalebi')).toBeTruthy();
});
