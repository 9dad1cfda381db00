/*
 * Opens the list with three prepared notes and checks how they fold and where a tap on the author
 * leads.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { navigationRef } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

/**
 * The notes share one `cid` and bring no id, so unfolding just one of them proves that rows are
 * told apart by something else. A length of 66 is the longest text shown whole; 67 is the first to
 * fold.
 */
const tip = (name: string, length: number) => ({ cid: 7, name, content: name.repeat(length), add_time: '3月' });
const answers = {
  'api/Training/getTraincampNewsList': { code: 200, data: { list: [tip('甲', 66), tip('乙', 67), tip('丙', 67)] } },
};

test('long notes unfold one by one, and the author’s page takes the place of the list', async () => {
  const app = await openApp('StudyTips', undefined, { keys: signedIn, answers });
  await screen.findByText('甲'.repeat(66));
  expect(screen.getAllByText('...全文')).toHaveLength(2);
  await press('...全文');
  expect([screen.getAllByText('...全文').length, screen.getAllByText('收起').length]).toEqual([1, 1]);
  expect(screen.getByText('乙'.repeat(67)).props.numberOfLines).toBeUndefined();
  await press('收起');
  expect(screen.getAllByText('...全文')).toHaveLength(2);

  await tap('头像');
  await waitFor(() => expect(app.currentParams()).toMatchObject({ customerId: 7 }));
  // The list has left the stack, so going back from the author doesn't lead to it.
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).not.toContain('StudyTips');
});
