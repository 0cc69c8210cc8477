/*
 * Checks how a link's parameters become a share reference, and that the first one stored keeps its
 * place.
 */
import { pendingShareRef, savePendingShareRef, shareRefFromParams } from './shareRef';

// Capitals are lowered, the first of repeated values counts, and a source that doesn't fit becomes
// 'link'. A ref of two characters or with spaces gives null.
test.each([
  [{ ref: 'Abc_1', src: 'buzz_share' }, { ref: 'abc_1', src: 'buzz_share', entity: 'biryani' }],
  [{ ref: ['zoya', 'kabir'], src: 'WhatsApp!' }, { ref: 'zoya', src: 'link', entity: 'biryani' }],
  [{ ref: 'ab' }, null],
  [{ ref: 'a b c' }, null],
  [{}, null],
])('%j was shared by %j', (params, found) => expect(shareRefFromParams(params, 'biryani')).toEqual(found));

// The second save still returns 'kabir', what its own link said, while storage goes on holding
// 'zoya'.
test('the first who shared a page is remembered', () => {
  expect(savePendingShareRef({ ref: 'x' }, 'biryani')).toBeNull();
  expect(pendingShareRef()).toBeNull();
  savePendingShareRef({ ref: 'zoya' }, 'biryani');
  expect(savePendingShareRef({ ref: 'kabir' }, 'samosa')).toMatchObject({ ref: 'kabir' });
  expect(pendingShareRef()).toEqual({ ref: 'zoya', src: 'link', entity: 'biryani' });
});
