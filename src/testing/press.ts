import { act, fireEvent, screen } from '@testing-library/react-native';

/** Presses what a person reads, as soon as it is there. `place` is for a text that stands in several places. */
export async function press(text: string | RegExp, place = 0): Promise<void> {
  const found = await screen.findAllByText(text);
  await act(async () => void fireEvent.press(found[place]));
}

/** Presses what shows a picture in place of words. */
export async function tap(label: string | RegExp, place = 0): Promise<void> {
  const found = await screen.findAllByLabelText(label);
  await act(async () => void fireEvent.press(found[place]));
}

/** So long nobody's second press counts who may only have tapped twice. */
export const pause = () => act(() => new Promise(resolve => setTimeout(resolve, 510)));
