/*
 * Tests the profile screen, the editor for one of its texts, and how both cope with saves and
 * uploads that overlap. openProfile opens the screen, waits for the nickname and adds saves, which
 * lists the fields of each save in sending order. Tests that need a moment in the middle of a
 * request hold its answer in a promise and release it by hand. The editor tests reach their screen
 * through the profile, except the last, which opens it directly.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit, listen } from '@/services/events';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const SAVE = 'api/User/editUserInfo';

/**
 * Codes come here as number or text, and the other way round in places: 33 against '33', '3301'
 * against 3301. Matching them must not depend on the type. requireType, phone and is_zj do not go
 * out with a save, as the full list of fields further down shows.
 */
const user = {
  head: 'Uploads/a.png',
  nickname: '禾苗',
  name: null,
  birth: '1992/03/05',
  sex: 0,
  province: '浙江省',
  province_code: 33,
  city: '杭州市',
  city_code: '3301',
  area: '西湖区',
  area_code: '330106',
  partitionid: '3',
  requireType: '医护人员',
  phone: '13800138000',
  is_zj: '1',
  signature: '慢就是快',
};
/**
 * The second place has no child, so choosing it has to leave city and area empty.
 */
const places = [
  { id: '33', name: '浙江省', child: [{ id: 3301, name: '杭州市', child: [{ id: '330106', name: '西湖区' }] }] },
  { id: '81', name: '香港特别行政区' },
];

const answers = {
  'api/User/userInfo': { code: 200, data: { user } },
  'api/Address/getAreaList': { code: 200, data: { list: places } },
  [SAVE]: { code: 200, data: { percent: 90, integral: 20 } },
};
const rewarded = { code: 200, data: { percent: '100', integral: '20', message: '资料已完善' } };

/**
 * native stands in for device functions such as the picture picker; answers in more replace the
 * defaults path by path.
 */
async function openProfile(more: object = {}, native = {}) {
  const app = await openApp('PData', undefined, { keys: signedIn, native, answers: { ...answers, ...more } });
  await screen.findByText('禾苗');
  return { ...app, saves: () => app.sent(SAVE).map(({ fields }) => fields) };
}

test('a profile that did not arrive is asked for again', async () => {
  const answer = jest
    .fn()
    .mockReturnValueOnce({ code: 500, message: '' })
    .mockReturnValue(answers['api/User/userInfo']);
  // openProfile would not do here, since it waits for a nickname that the first answer does not
  // bring.
  await openApp('PData', undefined, { keys: signedIn, answers: { ...answers, 'api/User/userInfo': answer } });
  fireEvent.press(await screen.findByText('点击重试'));
  expect(await screen.findByText('禾苗')).toBeOnTheScreen();
  expect(screen.queryByText('点击重试')).toBeNull();
});

test('a save carries the whole profile, once, and the app hears of it', async () => {
  const heard: unknown[] = [];
  const stop = listen('changeUserData', change => heard.push(change));
  const { saves, toasts } = await openProfile();
  // Both presses fall into one act, before an answer can come, and must lead to a single save.
  await act(async () => ['', ''].forEach(() => fireEvent.press(screen.getByText('保存'))));
  await waitFor(() => expect(toasts()).toEqual(['修改成功']));
  // Stops listening before the checks, so that a failed one does not leave the listener behind.
  stop();
  const fields = [
    ['head', 'Uploads/a.png'],
    ['nickname', '禾苗'],
    ['name', ''],
    ['birthday', '1992/03/05'],
    ['sex', '0'],
    ['wx', ''],
    ['province_code', '33'],
    ['province', '浙江省'],
    ['city_code', '3301'],
    ['city', '杭州市'],
    ['area_code', '330106'],
    ['area', '西湖区'],
    ['partitionid', '3'],
    ['signature', '慢就是快'],
  ];
  // birth goes out under the name birthday, while the null name and the absent wx are sent as
  // empty texts.
  expect(saves()).toEqual([fields]);
  // Listeners get the same names as the request, but sex and province_code keep the number type in
  // which they came.
  expect(heard).toEqual([{ user: { ...Object.fromEntries(fields), sex: 0, province_code: 33 } }]);
});

test('choices are shown at once and sent with the next save', async () => {
  const { saves, toasts } = await openProfile();
  await press('性别');
  await press('男');
  await press('取消');
  // Cancelling the dialog drops the choice made in it, so the old value is still shown.
  expect(screen.getByText('保密')).toBeOnTheScreen();
  await press('性别');
  await press('男');
  await press('确定');
  await press('地区选择');
  await press('香港特别行政区');
  await press('确定');
  await press('生日');
  await press('1990年');
  await press('确定');
  expect(screen.getByText('男')).toBeOnTheScreen();
  expect(screen.getByText('香港特别行政区')).toBeOnTheScreen();
  // Choices alone send nothing; they wait for the save button.
  expect(saves()).toEqual([]);
  await press('保存');
  await waitFor(() => expect(toasts()).toEqual(['修改成功']));
  // Only the year was picked, so month and day stay: 1992/03/05 becomes 1990/03/05. The new
  // province has no cities, so the old city and area must be emptied along with their codes.
  expect(Object.fromEntries(saves()[0])).toMatchObject({
    sex: '1',
    birthday: '1990/03/05',
    province_code: '81',
    city_code: '',
    city: '',
    area_code: '',
    area: '',
  });
});

test('a complete profile is rewarded with a dialog, and no other note', async () => {
  const { toasts } = await openProfile({ [SAVE]: rewarded });
  await press('保存');
  expect(await screen.findByText('获取小禾穗')).toBeOnTheScreen();
  expect(screen.getByText('+100')).toBeOnTheScreen();
  expect(screen.getByText('资料已完善')).toBeOnTheScreen();
  await press('我知道了');
  expect(screen.queryByText('获取小禾穗')).toBeNull();
  // The dialog takes the place of the usual success note.
  expect(toasts()).toEqual([]);
});

test('a failed save can be tried again', async () => {
  let code = 500;
  // The code is read at the time of each request, so raising or lowering the variable changes the
  // next answer.
  const { saves, toasts } = await openProfile({ [SAVE]: () => ({ code, message: code === 500 ? '昵称太长' : '' }) });
  await press('保存');
  await waitFor(() => expect(toasts()).toEqual(['昵称太长']));
  code = 200;
  await press('保存');
  await waitFor(() => expect(toasts()).toEqual(['昵称太长', '修改成功']));
  // The first, refused save must not block the second.
  expect(saves()).toHaveLength(2);
});

const native = { 'Picker.pick': [{ uri: 'data:image/png;base64,cG5n' }] };
/**
 * Takes the value of the first field of each save, which relies on head being sent first.
 */
const heads = (saves: string[][][]) => saves.map(fields => fields[0][1]);
/**
 * The stored name is not known beforehand, so only its shape is checked: below Uploads/, with
 * digits directly before head.
 */
const uploaded = expect.stringMatching(/^Uploads\/.*\d+head/);

test('a new picture is stored with the profile at once', async () => {
  const { saves, toasts } = await openProfile({}, native);
  await press('头像');
  await waitFor(() => expect(toasts()).toEqual(['修改成功']));
  // One save, started by the upload itself, without a press on the save button.
  expect(heads(saves())).toEqual([uploaded]);
});

test('a picture that the storage refuses changes nothing', async () => {
  const { saves, toasts } = await openProfile({ 'oss/': () => new Response(null, { status: 403 }) }, native);
  await press('头像');
  await waitFor(() => expect(toasts()).toEqual(['上传失败，请重试']));
  expect(saves()).toEqual([]);
  await press('保存');
  // The refused upload left the old picture in place, and a normal save still carries it.
  expect(heads(saves())).toEqual(['Uploads/a.png']);
});

test('a picture that arrives during a save outlives its answer, and is stored by one more save', async () => {
  // Each save puts its own resolve here, so a call releases the save that came last.
  let answer = (_: object) => {};
  const { sent, saves, toasts } = await openProfile(
    { [SAVE]: () => new Promise(resolve => (answer = resolve)) },
    native,
  );
  await press('保存');
  await press('头像');
  await waitFor(() => expect(sent('oss/')).toHaveLength(1));
  await act(async () => answer({ code: 200, data: {} }));
  // The first save had gone out with the old picture when the new one arrived. Its answer must not
  // bring the old picture back, and the second save carries the new one.
  await waitFor(() => expect(heads(saves())).toEqual(['Uploads/a.png', uploaded]));
  await act(async () => answer({ code: 200, data: {} }));
  // Two saves, but one note, after the last has been answered.
  await waitFor(() => expect(toasts()).toEqual(['修改成功']));
});

test('a picture that arrives after the screen was left takes nothing else with it', async () => {
  let stored = () => {};
  // The profile reads differently the second time, with another nickname, so the save shows which
  // reading it was built from.
  const { saves } = await openProfile(
    {
      'oss/': () => new Promise<Response>(resolve => (stored = () => resolve(new Response()))),
      'api/User/userInfo': jest
        .fn()
        .mockReturnValueOnce(answers['api/User/userInfo'])
        .mockReturnValue({ code: 200, data: { user: { ...user, nickname: '青禾' } } }),
    },
    native,
  );
  await press('性别');
  await press('男');
  await press('确定');
  await press('头像');
  await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  await act(async () => stored());
  await waitFor(() => expect(saves()).toHaveLength(1));
  // The screen is gone when the upload ends, so the save builds on the profile as read afresh: the
  // new nickname is in it. The sex chosen but not saved is not, and 0 goes out as before.
  expect(Object.fromEntries(saves()[0])).toMatchObject({ head: uploaded, nickname: '青禾', sex: '0' });
});

test('news of others is shown, payments are not', async () => {
  await openProfile();
  // A change that holds only oper leaves the shown profile alone.
  await act(async () => emit('changeUserData', { user: { oper: 1 } }));
  expect(screen.getByText('禾苗')).toBeOnTheScreen();
  await act(async () =>
    emit('changeUserData', { user: { nickname: '青禾', name: '何青', signature: '新', head: '' } }),
  );
  for (const text of ['青禾', '何青', '新']) expect(screen.getByText(text)).toBeOnTheScreen();
});

describe('one text of it', () => {
  /** Opens the nickname from the profile and types. */
  async function edit(text: string, more: object = {}) {
    // Built on openProfile, so the profile lies below the editor and its texts can be checked
    // after going back.
    const app = await openProfile(more);
    await press('昵称');
    await act(async () => void fireEvent.changeText(await screen.findByDisplayValue('禾苗'), text));
    return app;
  }

  test('spaces alone are not sent, and those before a text are kept', async () => {
    const { saves, toasts, currentRoute } = await edit('   ');
    await press('保存');
    // Three spaces lead neither to a request nor to a note.
    expect([saves(), toasts()]).toEqual([[], []]);
    await act(async () => void fireEvent.changeText(screen.getByLabelText('昵称'), ' 青 禾'));
    await act(async () => ['', ''].forEach(() => fireEvent.press(screen.getByText('保存'))));
    await waitFor(() => expect(currentRoute()).toBe('PData'));
    expect(toasts()).toEqual(['修改成功']);
    // Two presses again, and again one save; the editor has closed by itself after it.
    expect(saves()).toHaveLength(1);
    // The editor sends 11 fields against the 14 of the profile screen: the codes of province, city
    // and area are left out.
    expect(
      saves()[0]
        .map(([field]) => field)
        .join(),
    ).toBe('head,nickname,name,birthday,sex,wx,province,city,area,partitionid,signature');
    expect(screen.getByText(' 青 禾')).toBeOnTheScreen();
    await press('保存');
    // Index 1 is the nickname. The next save of the profile must carry the edited text, not the
    // one it was opened with.
    expect(saves()[1][1]).toEqual(['nickname', ' 青 禾']);
  });

  test('a new picture and a new name keep each other, whichever comes first', async () => {
    // The memory of the academy: readings copy it, and a save changes it only when its answer is
    // released.
    const kept: Record<string, unknown> = { ...user };
    const held: (() => void)[] = [];
    const { saves, currentRoute } = await openProfile(
      {
        'api/User/userInfo': () => ({ code: 200, data: { user: { ...kept } } }),
        [SAVE]: async (fields: object) => {
          // Holding each save before it writes allows the picture to be picked while the nickname
          // is still under way.
          await new Promise<void>(resolve => held.push(resolve));
          Object.assign(kept, fields);
          return { code: 200, data: {} };
        },
      },
      native,
    );
    await press('昵称');
    await act(async () => void fireEvent.changeText(await screen.findByDisplayValue('禾苗'), '青禾'));
    await press('保存');
    await waitFor(() => expect(held).toHaveLength(1));
    await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
    await press('头像');
    await act(async () => held[0]());
    // Only after the first save is released does the test wait for the second, the one for the
    // picture.
    await waitFor(() => expect(held).toHaveLength(2));
    await act(async () => held[1]());
    expect(saves()).toHaveLength(2);
    // Each save carries the whole profile, so a picture save with the old nickname would have
    // overwritten the new one here.
    expect(kept).toMatchObject({ head: uploaded, nickname: '青禾' });
    expect(currentRoute()).toBe('PData');
  });

  test('who leaves during a save stays where they are', async () => {
    let answer = (_: object) => {};
    const { currentRoute, toasts } = await edit('青禾', { [SAVE]: () => new Promise(resolve => (answer = resolve)) });
    await press('保存');
    // The editor is left before its save is answered, so that answer must not go back once more
    // and close the profile as well.
    await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
    await act(async () => answer({ code: 200, data: {} }));
    await waitFor(() => expect(toasts()).toEqual(['修改成功']));
    expect(currentRoute()).toBe('PData');
    expect(screen.getByText('青禾')).toBeOnTheScreen();
  });

  test('a reward keeps the editor open, and the profile knows the text all the same', async () => {
    const { currentRoute } = await edit('青禾', { [SAVE]: rewarded });
    await press('保存');
    await screen.findByText('获取小禾穗');
    await press('我知道了');
    // An ordinary save returns to the profile; with a reward the editor is still there after the
    // dialog is closed.
    expect(currentRoute()).toBe('PUpdate');
    await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
    expect(await screen.findByText('青禾')).toBeOnTheScreen();
  });

  test.each([
    { code: 500, message: '' },
    { code: 200, data: { user: {} } },
  ])('without the profile nothing is sent; it can be asked for again', async failure => {
    // Fails once and then succeeds. An empty user counts as a failure too: saves carry the whole
    // profile, so one built on it would send the other fields empty.
    const answer = jest.fn().mockReturnValueOnce(failure).mockReturnValue(answers['api/User/userInfo']);
    const { sent } = await openApp(
      'PUpdate',
      { name: '微信' },
      { keys: signedIn, answers: { ...answers, 'api/User/userInfo': answer } },
    );
    // The text is typed before there is a profile, and it has to survive the retry.
    await act(async () => void fireEvent.changeText(await screen.findByPlaceholderText('微信'), 'he-miao'));
    await press('保存');
    expect(sent(SAVE)).toEqual([]);
    await press('点击重试');
    await press('保存');
    // The nickname comes from the profile read on retry, wx from the text typed before it.
    expect(Object.fromEntries(sent(SAVE)[0].fields)).toMatchObject({ nickname: '禾苗', wx: 'he-miao' });
  });
});
