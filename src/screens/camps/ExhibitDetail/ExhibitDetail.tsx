/*
 * Shows one exhibit with the comments on it, and lets the reader like, reply and, where
 * `administers` is true, moderate. Data and requests come from a single `useExhibit` call; the
 * screen itself holds just the enlarged photo and the comment being moderated, and undefined means
 * closed for both. The article and the tabs scroll as the head of the comment list, and the footer
 * stays below it. The comment box, the moderation sheet and the zoom view lie outside `Loaded`,
 * next to the content and not inside it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { ActionSheet } from '@/ui/ActionSheet';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { PullTheBox } from '@/ui/InputSheets';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { CommentTabs } from './CommentTabs';
import { ExhibitArticle } from './ExhibitArticle';
import { ExhibitComment, type Comment } from './ExhibitComment';
import { HIDE, PIN, useExhibit } from './useExhibit';

import type { ScreenProps } from '@/services/routeTypes';

/** What an assistant shows the class, with what people say about it. */
export default function ExhibitDetail({ route }: ScreenProps<'ExhibitDetail'>) {
  const exhibit = useExhibit(route.params.id);
  const { info, view, comments } = exhibit;
  // An index into `img_paths`. The first photo is 0, so the zoom view has to be compared with
  // undefined; a plain truth test would never open it for that photo.
  const [photo, setPhoto] = useState<number>();
  // The comment as it was when its sheet opened. The sheet takes its titles from this object, and
  // the closing step compares by identity, so a late answer for one comment leaves the sheet of
  // another open.
  const [moderated, setModerated] = useState<Comment>();

  // Spread into the list before `hasStarted` is set again, so that the later value wins. When the
  // comments fail to load, `error` makes the list count as started and the article in its head
  // still appears.
  const list = comments.view;
  return (
    <View style={styles.screen}>
      <Loaded {...view} record={info}>
        {shown => (
          <>
            <PagedList
              {...list}
              // Without comments there is still the exhibit.
              hasStarted={list.hasStarted || list.error}
              listHeaderView={() => (
                <>
                  <ExhibitArticle exhibit={shown} onLike={exhibit.likeExhibit} onPhoto={setPhoto} />
                  <CommentTabs of={exhibit} />
                </>
              )}
              renderItemView={comment => (
                <ExhibitComment
                  item={comment}
                  handleLike={() => exhibit.likeComment(comment)}
                  handleReply={() => exhibit.write(comment)}
                  handleMore={exhibit.administers ? () => setModerated(comment) : undefined}
                />
              )}
              isshowempy
              emptymsg="暂无评论"
              NoDateStyle={styles.empty}
            />
            <DetailFooter
              record={shown}
              likeTitle="赞"
              asksForComment
              gated={false}
              onComment={() => exhibit.write(undefined)}
              onLike={exhibit.likeExhibit}
            />
          </>
        )}
      </Loaded>
      <PullTheBox {...exhibit.box} />
      <ModerationSheet
        comment={moderated}
        hide={() => setModerated(undefined)}
        onPress={(comment, operate) =>
          // Another comment's sheet may be open by then.
          exhibit.moderate(comment, operate, () => setModerated(now => (now === comment ? undefined : now)))
        }
      />
      <ImageZoomModal
        isShowImage={photo !== undefined}
        zoomImages={rowsOf(info?.img_paths).map(path => ({ url: pictureUrl(path) }))}
        currShowImgIndex={photo}
        callBack={() => setPhoto(undefined)}
      />
    </View>
  );
}

type ModerationProps = {
  comment?: Comment;
  hide: () => void;
  onPress: (comment: Comment, operate: typeof PIN | typeof HIDE) => unknown;
};

/** Stays open after a refusal. */
function ModerationSheet({ comment, hide, onPress }: ModerationProps) {
  // Makes the handler for one button, and does nothing once the comment is gone. Setting and
  // taking back send the same `operate`: `press(PIN)` passes 2 whether the title offers to pin or
  // to unpin.
  const press = (operate: typeof PIN | typeof HIDE) => () => comment && onPress(comment, operate);
  return (
    <ActionSheet
      isShow={!!comment}
      hide={hide}
      actions={[
        {
          title: isOne(comment?.is_top) ? '取消置顶' : '设置置顶',
          icon: 'arrow-up-circle-outline',
          onPress: press(PIN),
        },
        isOne(comment?.ispublish)
          ? { title: '隐藏评论', icon: 'eye-off-outline', onPress: press(HIDE) }
          : { title: '显示评论', icon: 'eye-outline', onPress: press(HIDE) },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  empty: { height: scaleSize(500) },
});
