/*
 * Shows the video of a post, and a tile to choose one. What can be played comes from
 * `video.value`, while `video.picked` is a chosen file with its own line to retry or drop it. The
 * two are independent, so an earlier video can stay in view above a new file.
 */
import { View } from 'react-native';

import { colors } from '@/base/colors';
import { toVideoHost } from '@/base/mediaUrl';
import { AddTile } from '@/shared/pictures/AddTile';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { FileLine } from '../parts/writing/FileLine';

import type { Upload } from '@/shared/pictures/useUpload';
import type { Film } from './usePostForm';

/** The video of a post: another one takes its place. */
export function VideoField({ video }: { video: Upload<Film> }) {
  // Without a `videourl` no player is drawn, even if there is a cover. `toVideoHost` serves the
  // player only; the value itself keeps its address.
  const { videourl, coverurl } = video.value;
  return (
    <>
      <View>
        <Text look="note">(要求上传视频不超过2分钟)</Text>
        <Text look="note">视频建议横屏</Text>
      </View>
      {videourl ? (
        <EmbeddedVideo
          video={{ uri: toVideoHost(videourl, 'label') }}
          thumbnail={coverurl}
          fullScreen="press"
          hideDuration
        />
      ) : null}
      {video.picked && (
        <FileLine
          icon={<Icon name="videocam-outline" size={40} color={colors.name} />}
          name={video.picked.name ?? '视频'}
          state={video.hasFailed ? 'failed' : 'underWay'}
          onRetry={video.retry}
          onRemove={video.drop}
        />
      )}
      <AddTile label="添加视频" busy={video.isPicking} onPress={() => void video.add()} />
    </>
  );
}
