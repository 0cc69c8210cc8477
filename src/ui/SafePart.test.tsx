import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafePart } from './SafePart';

function Row({ tags }: { tags: string[] | null }) {
  return <Text>{tags!.join(' ')}</Text>;
}
const list = (...rows: (string[] | null)[]) => (
  <>
    {rows.map((tags, i) => (
      <SafePart key={i} source="row" of={tags}>
        <Row tags={tags} />
      </SafePart>
    ))}
  </>
);

test('a row that breaks leaves the others alone, and shows what it is used for next', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { rerender } = await render(list(['chai'], null, ['samosa']));
  expect(screen.getAllByText(/./)).toHaveLength(2);
  await rerender(list(['chai'], ['jalebi'], ['samosa']));
  expect(screen.getByText('jalebi')).toBeTruthy();
});
