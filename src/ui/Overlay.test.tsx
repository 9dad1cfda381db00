/*
 * Opens a sheet and a dialog over a small page, sends the hardware back event and looks at which
 * layer is in front. The queries skip hidden elements, so a null means that a text is covered or
 * gone, not that it was unmounted.
 */
import { useState } from 'react';
import { DeviceEventEmitter, Text, TextInput } from 'react-native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderOnScreen } from '@/testing/host';
import { Dialog } from './Dialog';
import { Sheet } from './Sheet';

const back = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));

/**
 * `open` counts the layers: 1 is the sheet, 2 adds the dialog, and each `onClose` goes one down.
 * With `broken` the dialog holds a plain object, which React throws on when it draws it.
 */
function Page({ broken = false }) {
  const [open, setOpen] = useState(1);
  const [text, setText] = useState('');
  return (
    <>
      <Text onPress={() => setOpen(1)}>页面</Text>
      <Sheet isShow={open > 0} onClose={() => setOpen(0)}>
        <TextInput accessibilityLabel="留言" value={text} onChangeText={setText} />
        <Text onPress={() => setOpen(2)}>更多</Text>
      </Sheet>
      <Dialog isShow={open > 1} onClose={() => setOpen(1)}>
        <Text>{broken ? ({} as string) : '确定吗'}</Text>
      </Dialog>
    </>
  );
}

test('what opens later lies on top; the back button closes that alone, and nothing typed is lost', async () => {
  renderOnScreen(<Page />);
  // Whoever does not see the screen is not led to what lies below.
  expect(screen.queryByText('页面')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('留言'), '今天');
  fireEvent.press(screen.getByText('更多'));
  expect([screen.queryByText('更多'), screen.getByText('确定吗')]).toEqual([null, expect.anything()]);
  await back();
  expect([screen.queryByText('确定吗'), screen.getByDisplayValue('今天')]).toEqual([null, expect.anything()]);
  await back();
  expect([screen.queryByLabelText('留言'), screen.getByText('页面')]).toEqual([null, expect.anything()]);
});

test('a layer that can’t be drawn leaves the rest as it is', async () => {
  const told = jest.spyOn(console, 'error').mockImplementation(() => {});
  renderOnScreen(<Page broken />);
  fireEvent.press(screen.getByText('更多'));
  // A failed layer no longer counts as open and its `onClose` is called, so the sheet is on top
  // again and its text can be found.
  expect(screen.getByText('更多')).toBeOnTheScreen();
  told.mockRestore();
});

test('a sheet may hold another one', async () => {
  const close = jest.fn();
  renderOnScreen(
    <Sheet isShow onClose={() => {}}>
      <Text>外面</Text>
      <Sheet isShow onClose={close}>
        <Text>里面</Text>
      </Sheet>
    </Sheet>,
  );
  expect([screen.queryByText('外面'), screen.getByText('里面')]).toEqual([null, expect.anything()]);
  // The inner sheet joins the same stack after the outer one, so it is asked first. The mock
  // leaves it open.
  await back();
  expect(close).toHaveBeenCalledTimes(1);
});
