import { act, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

/** Every picture that has an address is drawn, which posters wait for. */
export async function drawPictures(): Promise<void> {
  for (const { props } of screen.UNSAFE_getAllByType(Image)) await act(async () => props.source && props.onLoad?.());
}
