/*
 * Tests the notes section of a week through the whole app, with answers given in place of the
 * server's. They follow what becomes of a note: words not yet saved, a draft with pictures,
 * handing it in for good, and how it then stands beside the notes of others. The helper opens the
 * app on the notes of the first week; each test changes the answers it needs, and checks the
 * screen and the fields that were sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { pickPictures } from '@/platform/picker';
import { goBack } from '@/services/navigation';
import { ossUpload } from '@/services/ossUpload';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

// No picture dialog or storage exists in a test; each test that adds pictures says what these two
// return.
jest.mock('@/platform/picker', () => ({ pickPictures: jest.fn() }));
jest.mock('@/services/ossUpload', () => ({ ossUpload: jest.fn(), headName: () => '' }));

const LIST = 'api/Trainingnews/gainedList';
const SAVE = 'api/Trainingnews/add_gained';
/**
 * Matches the beginning of the label, which is shared by the weekly note and the final one.
 */
const FIELD = /^您只有1次提交/;

const ok = (data: object = {}) => ({ code: 200, data });
/**
 * rows(1, 3) gives the ids 1, 2 and 3 with texts to match. All carry the same comment with id 7,
 * so a comment's id alone does not tell which note it stands under.
 */
const rows = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: from + index,
    content: `心得${from + index}`,
    is_self: 0,
    is_like: 0,
    comments: [{ id: 7, name: '乙', content: '同感' }],
  }));

type Options = { type?: number; answers?: Record<string, object>; user?: object; list?: object[] };

/**
 * The first of three weeks is the selected one, and the third, being last, has the final note. A
 * test's own answers are spread last and so replace the usual ones.
 */
async function open({ type = 0, user, list = rows(1, 3), answers }: Options = {}) {
  const plans = [{ id: 11, name: '一', is_select: 1 }, { id: 12, name: '二' }, { id: 13, name: '三' }]; // prettier-ignore
  const app = await openApp(
    'CampIndex',
    { traincampid: 1 },
    {
      keys: signedIn,
      answers: {
        'api/Trainingmall/info': ok({ info: { id: 1, type }, plans }),
        'api/Trainingmall/curriculum': ok(),
        [LIST]: ok({ list, user }),
        [SAVE]: ok(),
        ...answers,
      },
    },
  );
  // The tab opens on the timetable, so the notes have to be chosen after it.
  await press('学习');
  await press('学习心得');
  return app;
}

/**
 * Waits for the field, as the sheet may not be there yet right after a press.
 */
const write = async (text: string) => act(async () => fireEvent.changeText(await screen.findByLabelText(FIELD), text));
const written = () => screen.getByLabelText(FIELD).props.value;
/**
 * Turns the pairs of each request into an object, for tests in which the order of the fields does
 * not matter.
 */
const saved = (app: Awaited<ReturnType<typeof open>>) => app.sent(SAVE).map(({ fields }) => Object.fromEntries(fields));

test('whoever comes back from another tab finds the weeks above what the chosen one brings', async () => {
  await open();
  // The event climbs from the heading to the nearest view that listens, the head of the page,
  // which then takes 100 as its height.
  fireEvent(screen.getByText('学习计划'), 'layout', { nativeEvent: { layout: { height: 100 } } });
  // The list with the three notes, as other lists may be mounted too.
  const list = screen.UNSAFE_getAllByType(FlatList).find(({ props }) => props.data.length === 3)!;
  const size = { contentSize: { width: 1, height: 5000 }, layoutMeasurement: { width: 1, height: 600 } };
  fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y: 900 }, ...size } });
  // Replaced by an empty function, so the calls are recorded and nothing scrolls.
  const scrollTo = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(() => {});
  await press('同学');
  // From 900 down, leaving the tab moves the list once, to its top and without animation.
  expect(scrollTo.mock.calls).toEqual([[{ offset: 0, animated: false }]]);
  scrollTo.mockRestore();
});

test('unsaved words outlast further pages, the timetable and another week', async () => {
  const user = { is_publish: 0, content: '草稿', image: [] };
  const app = await open({
    answers: {
      // The first page is full with ten rows and the next is empty. The draft names its week, so a
      // mix-up of weeks would show.
      [LIST]: ({ plan_id, pageNo }: Record<string, string>) =>
        ok({ list: pageNo === '1' ? rows(1, 10) : [], user: { ...user, content: `草稿${plan_id}` } }),
    },
  });
  await press('发布学习心得');
  // The draft from the server fills the field until something is written.
  expect(written()).toBe('草稿11');
  await write('还没写完');
  await tap('关闭');
  await press('学习课表');
  await press('学习心得');
  // A second request has gone out by the time the notes are shown again, and its answer brings
  // '草稿11' once more or nothing new.
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(2));
  await press('二');
  await press('学习心得');
  await press('发布学习心得');
  // The second week has its own draft, not the words written in the first.
  expect(written()).toBe('草稿12');
  await tap('关闭');
  await press('一');
  await press('学习心得');
  await press('发布学习心得');
  // Back in the first week, the words that were not saved win over the server's draft.
  expect(written()).toBe('还没写完');
});

test('a draft keeps its pictures, and the final note goes out once it is confirmed', async () => {
  jest.mocked(pickPictures).mockResolvedValue([{ uri: 'new' }]);
  // The first upload fails, which shows as undefined; all later ones succeed.
  jest.mocked(ossUpload).mockResolvedValueOnce(undefined).mockResolvedValue({ path: 'new', url: 'https://stored/new' });
  const user = { is_publish: 0, content: '', image: ['https://stored/a', 'https://stored/b'] };
  const app = await open({ user });
  await press('发布学习心得');
  // With no words yet, saving stops at a message and sends nothing.
  await press('保存草稿');
  expect(app.toasts()).toEqual(['写下您的学习心得！']);
  await write(' 有收获 ');
  await press('添加图片');
  // The storage can't be reached, and nothing is lost.
  await press('保存草稿');
  expect([app.sent(SAVE).length, written()]).toEqual([0, ' 有收获 ']);
  // This press uploads the picture, now with success, and then asks. Saying no must not send the
  // note.
  await press('提交(只可提交1次)');
  await waitFor(() => expect(app.alert().message).toBe('确认提交心得内容吗？您只有一次提交机会，且提交后不能更改。'));
  await app.pressAlert('取消');
  expect(app.sent(SAVE)).toHaveLength(0);
  // Saving a draft asks nothing. The picture is in storage since the last press, so it needs no
  // third upload.
  await press('保存草稿');
  await waitFor(() => expect(saved(app)).toHaveLength(1));
  // Pictures that were there come first and the new one last, as the address it got in storage.
  const image = JSON.stringify([...user.image, 'https://stored/new']);
  // Here the order of the fields counts. The spaces around the words are kept, and is_draft is
  // '1'.
  expect(app.sent(SAVE)[0].fields).toEqual([['content', ' 有收获 '], ['is_draft', '1'], ['plan_id', '11'], ['image', image]]); // prettier-ignore
  expect(ossUpload).toHaveBeenCalledTimes(2);
});

test('while pictures of a note go out others are liked, and who closes its sheet is not asked for the last word', async () => {
  // Holds the function that ends the upload, so the test decides when the picture has arrived.
  let store = (_: object) => {};
  jest.mocked(pickPictures).mockResolvedValue([{ uri: 'new' }]);
  jest.mocked(ossUpload).mockReturnValue(new Promise(resolve => (store = resolve as typeof store)));
  const app = await open({ user: { is_publish: 0 }, answers: { 'api/Trainingnews/like': ok() } });
  await press('发布学习心得');
  await write('有收获');
  await press('添加图片');
  await press('提交(只可提交1次)');
  // Closing the sheet during the upload brings up a question, which the next press answers with
  // yes.
  await tap('关闭');
  await app.pressAlert('确定');
  // A like goes through while the upload is still under way.
  await press('赞 0');
  await screen.findByText('赞 1');
  await press('二');
  // The upload ends when the writer is already in another week. The last alert is still the one
  // about leaving: no confirmation was asked for, and no note was sent.
  await act(async () => store({ path: 'new', url: 'https://stored/new' }));
  expect([app.alert().title, app.sent(SAVE)]).toEqual(['正在发送，确定离开吗？', []]);
});

test('a class that sums up names itself; a 强化班 saves for the whole class', async () => {
  // Type 1 is the kind of class tested here; its third week is the last one and calls the note
  // 结业心得.
  const app = await open({ type: 1, user: { is_publish: 0 }, list: [] });
  await press('三');
  await press('结业心得');
  await screen.findByText('强化班成长蜕变值得记录！');
  await press('发布结业心得');
  screen.getByLabelText('您只有1次提交结业心得的机会，请认真填写');
  await write('有收获');
  await press('提交(只可提交1次)');
  await app.pressAlert('确定');
  // The note carries the id of the class and no plan_id, and is_draft '0' marks it as handed in.
  await waitFor(() => expect(saved(app)).toEqual([{ content: '有收获', is_draft: '0', traincampid: '1' }]));
});

test('in a 强化班 every week leads to the same words', async () => {
  await open({ type: 1, user: { is_publish: 0 }, list: [] });
  await press('发布学习心得');
  // Written in the first week and never saved; the field of the last week must show the same
  // words, since such a class has one note for all weeks.
  await write('第一周的话');
  await tap('关闭');
  await press('三');
  await press('结业心得');
  await press('发布结业心得');
  expect(screen.getByLabelText('您只有1次提交结业心得的机会，请认真填写').props.value).toBe('第一周的话');
});

// Two ways in which the server may know of a note before the app does. The words in the list end
// up in the test's name and also choose the branch below.
test.each(['with an answer that got lost', 'elsewhere, while its writer read the letter of admission'])(
  'a note that was handed in %s is not asked for',
  async how => {
    // Stands for what the server knows; each reading of the list reports its value at that moment.
    let is_publish = 0;
    const app = await open({
      answers: {
        [LIST]: () => ok({ list: rows(1, 2), user: { is_publish } }),
        // The note is stored first and the answer fails afterwards, as when a connection breaks on
        // the way back.
        [SAVE]: () => {
          is_publish = 1;
          return Response.error();
        },
      },
    });
    await press('发布学习心得');
    if (how.startsWith('with')) {
      await write('有收获');
      await press('提交(只可提交1次)');
      await app.pressAlert('确定');
    } else {
      await tap('关闭');
      await press('点我查看入学通知书');
      await waitFor(() => expect(app.currentRoute()).toBe('Entrance'));
      // Changed while another screen is on top, so the app can learn of it just by reading again
      // after going back.
      is_publish = 1;
      await act(async () => goBack());
    }
    // In both cases the button for writing goes away and the sheet is closed, yet no success is
    // announced, as no answer confirmed one.
    await waitFor(() => expect(screen.queryByText('发布学习心得')).toBeNull());
    expect([screen.queryByText('提交(只可提交1次)'), app.toasts().includes('操作成功！')]).toEqual([null, false]);
  },
);

test('a note that was handed in stands above the others, and each is known by its id', async () => {
  // The own note is also the first row of the list; is_self marks it.
  const [own, ...others] = rows(1, 3);
  const comment = { id: 8, name: '丙', content: '新评论' };
  const app = await open({
    user: { is_publish: 1 },
    list: [{ ...own, is_self: 1 }, ...others],
    answers: { 'api/Trainingnews/like': ok(), 'api/Trainingnews/comment': ok({ comment }) },
  });
  await screen.findByText('心得3');
  // It is shown once, not again among the others, and there is nothing left to write.
  expect([screen.getAllByText('心得1').length, screen.queryByText('发布学习心得')]).toEqual([1, null]);
  // The second like button belongs to the note with id 2. Pressing it and taking it back send
  // operation 1 and then 2 for that same id.
  await press('赞 0', 1);
  await tap('取消 赞 1');
  expect(app.sent('api/Trainingnews/like').map(({ fields }) => fields)).toEqual([
    [['id', '2'], ['type', '0'], ['operation', '1']],
    [['id', '2'], ['type', '0'], ['operation', '2']],
  ]); // prettier-ignore
  await act(async () => fireEvent.press(screen.getAllByText(/同感/)[2]));
  // The third match stands under the note with id 3, which is why newsid is '3' below while
  // commentid is the shared '7'.
  await screen.findByText('给“乙”回复');
  await act(async () => fireEvent.changeText(screen.getByLabelText('点赞是喜欢，评论是真爱'), '谢谢'));
  await press('发布');
  await screen.findByText(/新评论/);
  expect(app.sent('api/Trainingnews/comment')[0].fields).toEqual([
    ['newsid', '3'],
    ['content', '谢谢'],
    ['type', '0'],
    ['commentid', '7'],
  ]);
});

test('a further page changes nothing about the own note', async () => {
  const app = await open({
    answers: {
      // The second page contradicts the first about is_publish; the first one has to win.
      [LIST]: ({ pageNo }: Record<string, string>) =>
        pageNo === '1'
          ? ok({ list: rows(1, 10), user: { is_publish: 1 } })
          : ok({ list: rows(11, 1), user: { is_publish: 0 } }),
    },
  });
  await screen.findByText('心得2');
  // Called directly, as nothing is really scrolled in a test.
  await act(async () => void screen.UNSAFE_getByType(FlatList).props.onEndReached());
  expect(app.sent(LIST)).toHaveLength(2);
  expect([screen.getAllByText('心得1').length, screen.queryByText('发布学习心得')]).toEqual([1, null]);
});

test('where only the own note is there, the others are said to be none', async () => {
  await open({ user: { is_publish: 1 }, list: rows(1, 1) });
  // The list has one row, the own note. It is taken out of the others, so these count as none
  // while it stays on the screen.
  await screen.findByText('暂无信息');
  screen.getByText('心得1');
});
