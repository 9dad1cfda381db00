import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { push } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

/** A document that hangs on a post. */
export type FileOfPost = { url?: string; name?: string };

/** Whether the address ends like a PDF's, in whatever letters. */
export const isPdf = (url: string): boolean => /(^|\.)[^.]*pdf[^.]*$/i.test(url);

/** A web page that a service makes of a document. */
const madeIntoPage = (url: string) =>
  `${settings.documentReader}xdoc?_func=to&_format=html&_cache=true&_xdoc=${encodeURIComponent(url)}`;

/** A page that shows an office document as it is. */
export const inOfficeViewer = (url: string) => settings.officeViewer + encodeURI(url);

/** Opens a document in the app: what is no PDF on a web page. */
export async function openFile({ url = '', name }: FileOfPost, pageOf = madeIntoPage): Promise<void> {
  if (isPdf(url)) {
    await openStored('file_address', url, () => push('Pdf'));
  } else {
    push('ws', { name, url: pageOf(url) });
  }
}

export const FileIcon = ({ url = '' }: FileOfPost) => (
  <Icon
    name={isPdf(url) ? 'document-text' : 'document-outline'}
    size={36}
    color={isPdf(url) ? colors.red : colors.name}
  />
);

export const PostFile = ({ file, onPress }: { file: FileOfPost; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.file, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="link"
  >
    <FileIcon url={file.url} />
    <Text look="small" color="name" lines={1} style={styles.name}>
      {file.name}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  pressed: { opacity: 0.7 },
  name: { flexShrink: 1, textDecorationLine: 'underline' },
});
