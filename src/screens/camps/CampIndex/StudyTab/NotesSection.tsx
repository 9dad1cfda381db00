/*
 * Joins the learner's own note and the paged notes of the class into one section. Each page that
 * arrives also describes the own note, which `onPage` keeps in `notes` under a key made from what
 * the note is about. Until that note is final, an invitation opens its sheet; afterwards its row
 * is taken out of the list and shown above. Likes and comments patch the loaded rows, while saving
 * a note asks for the list again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, rowsOf, same, textOf, wholeNumber } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { useComingBack } from '@/services/useComingBack';
import { usePagedList } from '@/services/usePagedList';
import { useStable } from '@/services/useStable';
import { useCommentBox } from '@/shared/comments/useCommentBox';
import { CampNoData } from '@/ui/CampNoData';
import { PullTheBox } from '@/ui/InputSheets';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { like } from '../../parts/like';
import { kindName } from '../kinds';
import { NoteCard, type Note, type NoteComment } from './NoteCard';
import { NoteSheet, type Draft } from './NoteSheet';

import type { RequestParams } from '@/services/request';
import type { Id } from '@/services/routeTypes';
import type { Section, Study } from './section';

/**
 * `user` is the learner's own note, as a draft or handed in; `list` holds the notes of the page.
 */
type Reply = { list?: Note[]; user?: { content?: string; image?: string[]; is_publish?: Id } };

/** The learner's own note. */
type Own = {
  /** What it is about; tells it from others. */
  of: string;
  about: RequestParams;
  draft: Draft;
  /** It was handed in, once and for good. */
  isFinal: boolean;
  /** Of the row that shows it then. */
  row?: Id;
};

/**
 * Without `comment` the remark is on the note itself, with it a reply to that comment.
 */
type Remark = { note: Note; comment?: NoteComment };

/** 学习心得: what the class learned this week. Everybody writes one note, in a 强化班 for all weeks. */
export function useNotes({ campId, camp, plan, isLast, isOpen }: Study): Section<Note> {
  // All that were looked at, so that no word is lost over another week.
  const [notes, setNotes] = useState<Own[]>([]);
  // With type 1 each week gives the same `traincampid`, so all weeks share one entry. Otherwise
  // each plan has its own.
  const about = isOne(camp.type) ? { traincampid: campId } : { plan_id: plan.id };
  // The text form serves as the key, for example {"plan_id":7}. `about` is a new object on every
  // render and could not be compared directly.
  const of = JSON.stringify(about);
  // Undefined until a page has brought the own note. Neither the invitation nor a sheet for it is
  // shown before that.
  const own = notes.find(note => note.of === of);
  // Holds the key of the note being written and not just a yes, so a sheet does not open for the
  // note of another week.
  const [writing, setWriting] = useState<string>();

  // Runs for every page that arrives. It replaces the entry of the present key and leaves those of
  // other weeks alone.
  const onPage = ({ list, user }: Reply, pageNo: number) => {
    const [first] = rowsOf(list);
    // `before` is looked up inside the updater, so it comes from the latest state even if several
    // pages arrive between two renders.
    setNotes(all => {
      const before = all.find(note => note.of === of);
      const others = all.filter(note => note !== before);
      // A first page without `user` means there is no own note, and the entry goes. On a further
      // page it means nothing, and all stays.
      if (!isRecord(user)) return pageNo === 1 ? others : all;
      // Further pages say the same again, but the own note stands on the first.
      const isFinal = pageNo === 1 || !before ? isOne(user.is_publish) : before.isFinal;
      // Once the note is final, the first row of page 1 is taken for it, so this relies on the
      // reply putting it there. Further pages keep the id found before: their first row is
      // somebody else's.
      const row = pageNo === 1 ? (isFinal ? first?.id : undefined) : before?.row;
      const draft = { content: textOf(user.content), images: rowsOf(user.image).map(textOf) };
      // The entry moves to the end of the array. The sheets are keyed by `of`, so they keep their
      // state in spite of that. `draft` is a new object each time, which makes the sheet's effect
      // run.
      return [...others, { of, about, draft, isFinal, row }];
    });
  };
  const { rows, view, patch, update } = usePagedList<Note>({
    url: campApi.gainedList,
    // The list goes by week even where the own note is for the whole class.
    params: page => ({ ...page, plan_id: plan.id }),
    of: plan.id,
    paused: !isOpen,
    // The cast checks nothing, which is why `onPage` tests `user` and passes the lists through
    // `rowsOf`.
    onPage: (data, pageNo) => onPage(data as Reply, pageNo),
  });
  // It may have been handed in elsewhere, or with an answer that got lost.
  useComingBack(() => void update());

  const { open, box } = useCommentBox<Remark, NoteComment>({
    // `commentid` is undefined for a remark on the note itself.
    write: (content, { note, comment }) => [
      campApi.comment,
      { newsid: note.id, content, type: 0, commentid: comment?.id },
    ],
    titleFor: ({ comment }) => (comment ? `给“${comment.name ?? ''}”回复` : '评论'),
    blank: '请写下评论内容！',
    // The new comment goes to the end, where the card shows it last. The count goes up by one, say
    // from 4 to 5, even if no comment came back to add.
    onSent: ({ note }, comment) =>
      patch(note.id, ({ comments, commentnums }) => ({
        comments: [...rowsOf(comments), ...(comment ? [comment] : [])],
        commentnums: wholeNumber(commentnums) + 1,
      })),
  });
  const once = useBusy();
  const { onLike, onComment } = useStable({
    onLike: (note: Note) =>
      once(
        async () => {
          // `like` gives a function that updates a note, or nothing if it did not work; then the
          // row is left as it is.
          const change = await like(campApi.gainedlike, note, { type: 0 });
          if (change) patch(note.id, change);
        },
        { of: note.id },
      ),
    onComment: (note: Note, comment?: NoteComment) => open({ note, comment }),
  });
  const card = (item: Note) => <NoteCard item={item} onLike={onLike} onComment={onComment} />;

  // Gets the key of the saved note, because another week may be on screen by the time the answer
  // comes. Only the sheet of that note is closed, and only that note becomes final.
  const onSaved = (saved: string, isFinal: boolean) => {
    setWriting(now => (now === saved ? undefined : now));
    // Marked at once, so the invitation and the sheet go without waiting for the list. `row` is
    // filled when `update` brings the first page; until then the note is not singled out above.
    if (isFinal) setNotes(all => all.map(note => (note.of === saved ? { ...note, isFinal } : note)));
    void update();
  };

  // Taken from `rows` and not from a copy, so that likes and comments patched there also show on
  // the own card.
  const mine = own?.isFinal ? rows.find(({ id }) => same(id, own.row)) : undefined;
  // Compares objects, which works because `mine` was found in this same array. Without `mine`
  // every row stays.
  const others = rows.filter(row => row !== mine);
  // Each note that was looked at keeps its own mounted sheet, shown or not, and so its unsaved
  // words. `isShow` asks for an open tab, the note of this week, a matching `writing` key and a
  // note that is not final.
  return {
    above: (
      <>
        {own && !own.isFinal && (
          <Invitation kind={isLast ? kindName(camp.type) : undefined} onPress={() => setWriting(of)} />
        )}
        {mine && card(mine)}
        {view.hasStarted && (
          <View style={styles.divider}>
            <View style={styles.line} />
            <Text look="note">看看其他同学的学习心得</Text>
            <View style={styles.line} />
          </View>
        )}
      </>
    ),
    list: {
      ...view,
      dataArray: others,
      // A note has all its comments with it.
      hasHeavyRows: true,
      // The own note stands above, so the list may be empty with it.
      showFoot: mine && others.length === 0 ? 0 : view.showFoot,
      isshowempy: true,
      emptymsg: '暂无信息',
      NoDateStyle: styles.empty,
    },
    row: card,
    sheets: (
      <>
        {notes.map(note => (
          <NoteSheet
            key={note.of}
            {...note}
            isLast={isLast}
            isShow={isOpen && note === own && writing === of && !note.isFinal}
            hide={() => setWriting(undefined)}
            onSaved={isFinal => onSaved(note.of, isFinal)}
            onFailed={() => void update()}
          />
        ))}
        <PullTheBox {...box} />
      </>
    ),
    reload: update,
  };
}

/**
 * Given for the last week alone. Its presence switches the invitation from 学习心得 to 结业心得, in the
 * message, the subtitle and the button.
 */
type InvitationProps = {
  /** The kind of class that ends. */
  kind?: string;
  onPress: () => void;
};

/** Asks for the note that is not there yet. */
const Invitation = ({ kind, onPress }: InvitationProps) => (
  <CampNoData
    emptymsg={kind ? `${kind}成长蜕变值得记录！` : '说说您的学习心得吧'}
    subtitle={
      kind
        ? '写下你的收获感悟，在中医传承路上留下你的专属足迹！ ——有【优秀结业心得】评选哦！'
        : '会记录到您的综合得分内哦'
    }
    btnView={<MainButton title={kind ? '发布结业心得' : '发布学习心得'} onPress={onPress} style={styles.button} />}
    nodatastyle={styles.invitation}
  />
);

const styles = StyleSheet.create({
  invitation: { paddingTop: scaleSize(28), paddingHorizontal: margin },
  button: { marginTop: scaleSize(28), minWidth: scaleSize(360) },
  divider: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    marginTop: scaleSize(36),
    marginHorizontal: margin,
  },
  line: { flex: 1, height: 1, backgroundColor: colors.edge },
  empty: { height: scaleSize(500) },
});
