/*
 * Lets a review carry one photo: usePhoto picks and uploads it, PhotoField shows how that stands.
 * The caller keeps the object that usePhoto returns, passes it to the field, and reads the stored
 * address from the same object when the review is sent. A newly picked photo is shown in place of
 * the former one while it uploads.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { pickPictures, type Picked } from '@/platform/picker';
import { withMediaPermission } from '@/services/MsgInfo';
import { headName } from '@/services/ossUpload';
import { AddTile, tile } from '@/shared/pictures/AddTile';
import { RemoveMark } from '@/shared/pictures/RemoveMark';
import { useUpload, type Upload } from '@/shared/pictures/useUpload';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

/** Where it lies on the phone, and in the academy's storage. */
type Photo = { uri?: string; url?: string };

/**
 * Gives undefined when there is no picture to upload, and throws when something was chosen that
 * can't be used.
 */
async function pick(): Promise<Picked | undefined> {
  // Filled from inside the permission callback. If that callback doesn't run, the list stays
  // empty, which counts as nothing chosen.
  let chosen: (Picked | undefined)[] = [];
  await withMediaPermission(async () => {
    chosen = await pickPictures(1);
  });
  // An empty list and a list holding undefined differ: [] returns undefined quietly, [undefined]
  // is an error.
  if (chosen.length > 0 && !chosen[0]) throw new Error('not a picture');
  return chosen[0];
}

/** The one photo of a review. It goes out as soon as it is chosen. */
export const usePhoto = () =>
  useUpload<Photo>({
    first: {},
    pick,
    nameOf: headName,
    // The uri is kept beside the url, so the picture can still be shown from the phone after the
    // upload.
    valueOf: ({ uri }, { url }) => ({ uri, url }),
  });

/** The photo, how far it is, and the way to another one. */
export function PhotoField({ photo }: { photo: Upload<Photo> }) {
  const { value, picked, hasFailed, isPicking } = photo;
  // The photo under way comes before the stored one, so the field shows the latest choice.
  const uri = picked?.uri ?? value.uri;
  // The spinner and the retry button exclude each other through hasFailed. Removing puts an empty
  // object in place, which clears uri and url together.
  return (
    <View style={styles.field}>
      {uri && (
        <View>
          <Image source={uri} style={tile} contentFit="cover" accessibilityLabel="照片" />
          {picked && !hasFailed && (
            <View style={styles.over}>
              <Spinner color={colors.white} accessibilityLabel="正在上传" />
            </View>
          )}
          {hasFailed && (
            <Pressable
              style={styles.over}
              onPress={photo.retry}
              accessibilityRole="button"
              accessibilityLabel="上传失败，点击重试"
            >
              <Icon name="refresh" size={36} color={colors.white} />
              <Text look="tiny" color="white">
                上传失败
              </Text>
            </Pressable>
          )}
          <RemoveMark label="删除图片" onPress={() => photo.replace({})} />
        </View>
      )}
      <AddTile label="添加图片" busy={isPicking} onPress={() => void photo.add()} />
      <Text look="note" style={styles.hint}>
        最多上传6张图片
      </Text>
    </View>
  );
}

/**
 * over fills its nearest parent, so it has to stay in the inner view with the image; one level up
 * it would cover the whole row.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  over: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.small,
    backgroundColor: colors.shade,
  },
  hint: { flex: 1 },
});
