/*
 * Shows one video with its comments, which are loaded apart from each other, so that either can be
 * there without the other. The record fills the player, the title and the head of the list; until
 * it comes, or if it fails, `NoVideo` takes the player's place. The list waits until the record
 * has come or failed. A like goes from the head through `setLike` to the server, then into the
 * shown record, and at last the record is loaded again.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, textOf, wholeNumber } from '@/base/text';
import { useFootRoom } from '@/platform/footRoom';
import { StatusBar } from '@/platform/statusBar';
import { mediaApi } from '@/services/endpoints';
import { withLike } from '@/services/records';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { InputBar } from '@/shared/comments/InputBar';
import { OrderSwitch } from '@/shared/comments/OrderSwitch';
import { TalkList } from '@/shared/comments/TalkList';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { useTalk } from '@/shared/comments/useTalk';
import { videoStaff } from '@/shared/people/roles';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { backButton, NavBar } from '@/ui/NavBar';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { videoComments } from './videoComments';
import { Videoshare } from './Videoshare';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { ShortVideo } from '../parts/records';

type VideoRecord = ShortVideo & {
  /** The address of a QR code that leads here. */
  share_ewm?: string;
  /**
   * Decides through `videoStaff` whether the reader may pin comments.
   */
  user_type?: Id;
};

/** A `type` of likes; comments and replies have others. */
const VIDEO = 1;

// One short video, with what people say about it below
export default function VideoDetail({ route }: ScreenProps<'VideoDetail'>) {
  // Both the record and the comments are asked for with this id; a route without one gives 0.
  const videoId = route.params?.videoId ?? 0;
  const once = useBusy();
  const below = useFootRoom();
  const [isShow, setIsShow] = useState(false);
  // How many comments there are according to the comments' own answer, not the video's record. It
  // is drawn only once the list has started, so a 0 there is a real answer and not the initial
  // value.
  const [count, setCount] = useState(0);
  const { record, change, load, view } = useRecord({
    url: mediaApi.getVideoInfo,
    params: { id: videoId },
    read: (data: { video?: VideoRecord }) => data.video,
  });
  const talk = useTalk({
    source: videoComments(videoId),
    of: videoId,
    gated: false,
    keepsText: true,
    // The role comes with the record, after the first render. Until then `record` is undefined,
    // and so is the role that is looked up.
    rights: () => ({ pin: videoStaff(record?.user_type).pins }),
    look: { timeBeside: true },
    onPage: (data: { comments_num?: Id }) => setCount(wholeNumber(data.comments_num)),
  });
  // Shared by liking and taking a like back. `once` holds until the reload is over, so a second
  // press meanwhile sends nothing.
  const setLike = (video: VideoRecord) =>
    once(async () => {
      // The state wanted after the press, from the record as last drawn: an `is_like` of 0 gives
      // `true` and operation 1, an `is_like` of 1 gives `false` and operation 2.
      const liked = !isOne(video.is_like);
      // If the sending yields nothing, it ends here: no toast, and the shown record stays as it
      // was.
      if (!(await send(mediaApi.likeBtn, { id: video.id, operation: liked ? 1 : 2, type: VIDEO }))) return;
      CONST.WToast(liked ? '点赞成功！' : '取消点赞！');
      // The head changes at once, without waiting for the reload, which then brings the server's
      // own count. `change` works on the newest record, not on the one that was pressed.
      change(now => withLike(now, liked));
      await load();
    });

  // The player's key is the address of the video: the reload after a like brings the same address
  // and leaves the player running, while another address mounts a new one. After a failed load the
  // list is drawn without `VideoHead`, but still with the comment count and the order switch. The
  // share sheet needs the record and is mounted only while it is open.
  return (
    <View style={styles.screen}>
      <StatusBar light />
      <NavBar title={textOf(record?.name)} leftButton={backButton} />
      {record ? (
        <EmbeddedVideo
          key={record.videourl}
          video={{ uri: textOf(record.videourl) }}
          thumbnail={textOf(record.img)}
          fullScreen="button"
          style={styles.video}
        />
      ) : (
        <NoVideo {...view} />
      )}
      {/* Below a head that is still to come they would move. */}
      {record || view.hasFailed ? (
        <TalkList
          talk={talk}
          staysWithoutRows
          header={() => (
            <>
              {record && <VideoHead video={record} onLike={() => setLike(record)} onShare={() => setIsShow(true)} />}
              <View style={styles.line}>
                <Text look="heading">评论{talk.comments.view.hasStarted && count}</Text>
                <OrderSwitch talk={talk} />
              </View>
            </>
          )}
        />
      ) : (
        <View style={styles.later} />
      )}
      <View style={[styles.foot, { paddingBottom: below }]}>
        <InputBar text="写评论" onPress={talk.write} />
      </View>
      <TalkOverlays talk={talk} />
      {isShow && record && (
        <Videoshare
          title={textOf(record.name)}
          video_img={textOf(record.img)}
          share_ewm={textOf(record.share_ewm)}
          hide={() => setIsShow(false)}
        />
      )}
    </View>
  );
}

/**
 * Comes from the record's `view`. `refusal` is shown in place of the general text, and an empty
 * one counts as none.
 */
type MissingProps = { hasFailed: boolean; refusal?: string; onRetry: () => void };

/** In the video's place until it is there. What is said about it can be read all the same. */
const NoVideo = ({ hasFailed, refusal, onRetry }: MissingProps) => (
  <View style={[styles.video, styles.missing]}>
    {hasFailed ? (
      <>
        <Text look="small" color="soft" center>
          {refusal || '视频没有加载出来'}
        </Text>
        <SmallButton title="点击重试" onPress={onRetry} />
      </>
    ) : (
      <Waiting />
    )}
  </View>
);

type HeadProps = { video: VideoRecord; onLike: () => void; onShare: () => void };

/**
 * Draws from the record alone and keeps no state, so a like shows as soon as `change` has altered
 * the record. The share button is there only where `wxAllowed` agrees.
 */
const VideoHead = ({ video, onLike, onShare }: HeadProps) => {
  const liked = isOne(video.is_like);
  return (
    <View style={styles.head}>
      <Text look="heading">{video.name}</Text>
      <View style={styles.counts}>
        {wxAllowed() && (
          <Pressable style={[styles.count, styles.share]} onPress={onShare} hitSlop={12} accessibilityRole="button">
            <Icon name="share-social-outline" size={32} color={colors.brown} />
            <Text look="note" color="brown" lines={1}>
              分享让更多人受益
            </Text>
          </Pressable>
        )}
        <Figure icon="eye-outline" text={`阅读${wholeNumber(video.viewed)}`} />
        <BusyPressable
          onPress={onLike}
          hitSlop={12}
          accessibilityRole="button"
          accessibilityLabel={`${liked ? '取消' : ''}点赞 ${wholeNumber(video.likenums)}`}
        >
          <Figure
            icon={liked ? 'thumbs-up' : 'thumbs-up-outline'}
            text={`点赞${wholeNumber(video.likenums)}`}
            on={liked}
          />
        </BusyPressable>
      </View>
    </View>
  );
};

/**
 * An icon with a short text. `on` colours both, and left out it means off, as for the views, which
 * cannot be pressed.
 */
const Figure = ({ icon, text, on = false }: { icon: IconName; text: string; on?: boolean }) => (
  <View style={styles.count}>
    <Icon name={icon} size={32} color={on ? colors.orange : colors.muted} />
    <Text look="note" color={on ? 'honey' : 'muted'}>
      {text}
    </Text>
  </View>
);

/**
 * In `counts`, the automatic right margin of `share` pushes the other figures to the right edge;
 * where that button is missing, `flex-end` keeps them there. `share` may also shrink, so a narrow
 * screen cuts its one line short and not the figures. `later` takes up the list's room while the
 * record loads, which keeps the foot at the bottom and covers the screen's black ground.
 */
const styles = StyleSheet.create({
  // What shows of it is behind the status bar.
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.black },
  video: { borderRadius: 0 },
  missing: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(24),
    paddingHorizontal: margin,
    backgroundColor: colors.sand,
  },
  head: {
    gap: scaleSize(20),
    padding: margin,
    borderBottomWidth: scaleSize(16),
    borderBottomColor: colors.ground,
  },
  counts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: scaleSize(28) },
  count: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  share: {
    flexShrink: 1,
    marginRight: 'auto',
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: scaleSize(24),
    paddingHorizontal: margin,
  },
  later: { flex: 1, backgroundColor: colors.white },
  foot: { backgroundColor: colors.white },
});
