/*
 * Shows a post's document in one of three states, read from the upload it is given. A picked file
 * comes first, whether under way or failed, then the kept value, and with neither there is a
 * button to choose one. The component keeps no state and acts through the upload alone.
 */
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { FileIcon, type FileOfPost } from '@/shared/posts/PostFile';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { FileLine } from '../parts/writing/FileLine';

import type { Upload } from '@/shared/pictures/useUpload';

/** The one document of a post. */
export function DocumentField({ document }: { document: Upload<FileOfPost> }) {
  const { value, picked, hasFailed, isPicking } = document;
  if (picked) {
    return (
      <FileLine
        icon={<FileIcon url={picked.name} />}
        name={picked.name}
        state={hasFailed ? 'failed' : 'underWay'}
        onRetry={document.retry}
        onRemove={document.drop}
      />
    );
  }
  // The url decides, so {}, [] and an empty text all count as no document. Removing puts {} in
  // place of the value, which brings the button back.
  if (value.url) {
    return <FileLine icon={<FileIcon url={value.url} />} name={value.name} onRemove={() => document.replace({})} />;
  }
  return (
    <Pressable
      style={({ pressed }) => [styles.choose, pressed && styles.pressed]}
      onPress={() => void document.add()}
      accessibilityRole="button"
    >
      {isPicking ? <Spinner /> : <Icon name="document-attach-outline" size={40} color={colors.muted} />}
      <Text look="small" color="soft" style={styles.words}>
        选择要上传的Pdf或者docx的Word文件
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  choose: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(24),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  pressed: { opacity: 0.7 },
  words: { flex: 1 },
});
