import { act, renderHook } from '@testing-library/react-native';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import { useComposerBuzz } from './useComposerBuzz';

const page = (name: string) => ({ id: `ID-${name}`, slug: name.toLowerCase(), name, type: 'food' as const, emoji: null });

test('a picked page counts while the text mentions it; one that was attached, until it is removed', async () => {
  const { result, rerender } = await renderHook(({ text }: { text: string }) => useComposerBuzz(text, { attached: [page('Chai')] }), {
    initialProps: { text: 'At @Momo' },
  });
  const names = () => result.current.tagged.map(({ name }) => name);
  await act(() => result.current.addPick(page('Momo')));
  expect(names()).toEqual(['Momo', 'Chai']);
  expect(result.current.ids).toEqual(['id-momo', 'id-chai']);
  await rerender({ text: 'At home' });
  expect(names()).toEqual(['Chai']);
  await rerender({ text: 'At @momo again' });
  expect(names()).toEqual(['Momo', 'Chai']);
  await act(() => result.current.remove('ID-Momo'));
  expect(names()).toEqual(['Chai']);

  for (const name of ['A', 'B', 'C', 'D', 'E', 'F']) await act(() => result.current.attach(page(name)));
  expect([names().length, result.current.ids.length]).toEqual([MAX_POST_ENTITIES, MAX_POST_ENTITIES]);
});
