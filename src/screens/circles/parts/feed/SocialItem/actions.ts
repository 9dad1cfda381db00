import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '@/shared/posts/post';
import type { Blocks } from './blocks';

type OnPost = (post: TopicRecord) => void;

/** What a feed does when something in a row is pressed. */
export type PostActions = {
  /** Somebody's home page. */
  handlePerHome: (customerId?: Id) => void;
  handleMSubscribe: OnPost;
  /** What else can be done with the post. */
  handleMShow: OnPost;
  handleCircleInfo: OnPost;
  handleSocialDetail: (id: Id, name?: string) => void;
  /** The learning consultant, for who sees a preview only. */
  handleShowManager: () => void;
  handleShowHide: OnPost;
  handleFileUrl: OnPost;
  handlePic: (post: TopicRecord, photo: number) => void;
  handleLinkUrl: OnPost;
  handleLabelItem2: (labelId: Id) => void;
  handleAddLabel: OnPost;
  /** 1 lets pass, 2 refuses. */
  handleAudit: (post: TopicRecord, verdict: 1 | 2) => void;
  handleAuditComment: (comment: TopicRecord, verdict: 1 | 2) => void;
  /** The post to which a waiting comment belongs. */
  handleShowDetail: OnPost;
  handleDel: OnPost;
  handleInfoLink: OnPost;
  handleComment: OnPost;
  handleInfoCollect: OnPost;
  /** Opens and closes the menu beside the post. */
  handleVisibleChange: OnPost;
  /** The banner below talks about cases. */
  handleTarget: () => void;
};

/** What every part of a row gets. */
export type PartProps = { post: TopicRecord; shown: Blocks; on: PostActions };
