import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { SmallButton } from '@/ui/SmallButton';

/** The picture's address, as `useRecord` hands it to `Loaded`. */
export type Code = Omit<ComponentProps<typeof Loaded<string>>, 'children'>;

type Props = {
  code: Code;
  /** A design length. */
  size: number;
};

/** The QR code that leads to a consultant. Its place is as large while it is on its way. */
export function ConsultantCode({ code, size }: Props) {
  const box = { width: scaleSize(size), height: scaleSize(size) };
  return (
    <View style={[box, { alignItems: 'center', justifyContent: 'center' }]}>
      {code.hasFailed ? (
        <SmallButton title="点击重试" onPress={code.onRetry} />
      ) : (
        <Loaded {...code}>
          {address => <Image source={pictureUrl(address)} style={box} accessibilityLabel="学习顾问的二维码" />}
        </Loaded>
      )}
    </View>
  );
}
