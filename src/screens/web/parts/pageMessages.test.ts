/*
 * Checks which posted texts count as messages and what they are turned into.
 */
import { readMessage } from './pageMessages';

// Numbers become text and missing parts of a share become empty, so those who use a message find
// only strings in it.
test.each([
  ['gohome', { type: 'gohome' }, { type: 'gohome' }],
  ['a number to dial', { type: 'callup', phone: 123 }, { type: 'callup', phone: '123' }],
  ['no number to dial', { type: 'callup' }, undefined],
  ['a share without content', { type: 'share' }, undefined],
  [
    'a share with half of it',
    { type: 'share', arg: { shareTitle: '茶', sharePic: null, shareDesc: 7 } },
    { type: 'share', arg: { shareTitle: '茶', shareDesc: '7', sharePic: '', shareLink: '' } },
  ],
  ['an unknown type', { type: 'logout' }, undefined],
  ['a list', [{ type: 'gohome' }], undefined],
  ['null', null, undefined],
  ['a height', 812.4, undefined],
])('%s', (_, message, read) => {
  expect(readMessage(JSON.stringify(message))).toEqual(read);
});

// This starts like a list, but `JSON.parse` throws at the `o`.
test('what is no JSON is no message', () => expect(readMessage('[object Object]')).toBeUndefined());
