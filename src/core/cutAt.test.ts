import { cutAt } from './cutAt';

test('a text that is cut never ends in half an emoji', () => expect([cutAt('ab😂', 3), cutAt('ab😂', 4)]).toEqual(['ab', 'ab😂']));
