/*
 * Puts together what stands above the comments on a post's page, from the article down to the
 * tabs. The post comes from `usePost` and the comments from `useTalk`, both owned by the page;
 * here their actions are joined, so that a press on a liker or a report goes to `talk` and a like
 * or a follow to `post`. Viewers who administer the circle get a further tab and may change the
 * labels.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { openTarget } from '@/services/targets';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { circleStaff } from '@/shared/people/roles';
import { CASES, hasLink, isTeacher } from '@/shared/posts/post';
import { Loaded } from '@/ui/Loaded';
import { GroupBanner } from '../parts/caseGroup/GroupBanner';
import { FEATURED } from '../parts/postPage/pageTalk';
import { CircleCard, Figures, Likers, TeacherLink } from './BelowPost';
import { PostArticle } from './PostArticle';
import { reportTypes } from './reportTypes';

import type { Talk } from '@/shared/comments/useTalk';
import type { GroupPicture } from '../parts/caseGroup/useCaseGroup';
import type { usePost } from '../parts/postPage/usePost';

type Props = {
  /**
   * The whole result of the hook and not only the record, since loading state and actions are
   * needed too.
   */
  post: ReturnType<typeof usePost>;
  talk: Talk;
  /** Leads from a case to the group that talks about cases. */
  group?: GroupPicture;
  /**
   * Called only after the gate, and only from the banner that a case shows when `group` is there.
   */
  onGroup: () => void;
  /** Shows some pictures large, beginning with one of them. */
  onPictures: (urls: string[], first: number) => void;
};

/** Above the comments: the post, its figures and its circle. */
export function PostHeader({ post, talk, group, onGroup, onPictures }: Props) {
  // `info` is missing until the post has been read, hence the optional access in the functions
  // below.
  const { id, info, circle } = post;
  const { administers } = circleStaff(post.user_type);
  // Following may return the address of a picture, which is then shown large as a set of one.
  // Without it nothing more happens.
  const follow = async () => {
    const code = await post.follow();
    if (code) onPictures([code], 0);
  };
  // `post.tell` goes along as `refresh`, so that the page for labels can report back to this post.
  const changeLabels = () =>
    push('addlabel', {
      topicid: id,
      label_list: info?.label_list,
      refresh: post.tell,
    });
  // The kind of report depends on the circle: 7 for circle 10, 8 for circle 18, and 9 for circle 3
  // or while the post is not there yet.
  const report = () => talk.reporting.open(reportTypes(info?.tid).post, id);
  const openLink = () => void openTarget(info?.link?.url ?? '');
  // Only the article waits inside `Loaded`; the figures and the tabs are drawn without the post
  // too. The teacher's link belongs to the `FEATURED` tab and disappears when another one is
  // chosen.
  return (
    <>
      <Loaded {...post.view} record={info}>
        {shown => (
          <PostArticle
            post={shown}
            onFollow={follow}
            onPhoto={first => onPictures(shown.photos ?? [], first)}
            onChangeLabels={administers ? changeLabels : undefined}
          />
        )}
      </Loaded>
      {same(info?.tid, CASES) && group && (
        <View style={styles.banner}>
          <GroupBanner picture={group} onPress={() => void gate(onGroup)} />
        </View>
      )}
      <Figures post={info} onLike={() => gate(post.like)} onMore={() => void gate(report)} />
      {info && <Likers post={info} onUser={talk.openUser} />}
      {circle?.tid ? <CircleCard circle={circle} /> : null}
      <TalkTabs talk={talk} third={administers ? '待审核' : undefined} />
      {info && talk.tab === FEATURED && hasLink(info) && isTeacher(info) && (
        <TeacherLink title={info.link?.title} onPress={() => void gate(openLink)} />
      )}
    </>
  );
}

/**
 * Keeps the banner off the article; the wrapper exists only for this distance.
 */
const styles = StyleSheet.create({ banner: { marginTop: scaleSize(24) } });
