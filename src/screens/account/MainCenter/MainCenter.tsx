/*
 * Shows a person's home page: a header above a paged list whose content depends on the chosen tab.
 * The person is loaded first, because the kind of list and its parameters come from that record;
 * until then the list is paused. Following, saving the introduction and saving the background
 * share one busy guard, while blocking has its own. After a successful save the loaded record is
 * changed on the spot, so the header is right without loading the person again. The header, the
 * rows, the bar for a scrolled page and both sheets are put together at the end.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useAppEvent } from '@/services/events';
import { goBack, navigate, navigationRef } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { getFetch, isOk, send } from '@/services/request';
import { CampNoData } from '@/ui/CampNoData';
import { confirm } from '@/ui/confirm';
import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { followText, subscribe } from '@/shared/people/follow';
import { Icon } from '@/ui/Icon';
import { PullTheBox } from '@/ui/InputSheets';
import { backButton, NavBar } from '@/ui/NavBar';
import { PagedList } from '@/ui/PagedList';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Sheet } from '@/ui/Sheet';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { isOne } from '@/base/text';
import { useBusy } from '@/services/useBusy';
import { useNewPicture } from '@/services/useNewPicture';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { firstKind, isTeacher, SOURCES, tabsOf, type ListKind, type UserCounts, type UserHomeInfo } from './homePage';
import { MainHeader, PICTURE_HEIGHT } from './MainHeader';
import { AnswerRow, PostRow, QuestionRow, type Question, type Teacher } from './MainRows';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { Stored } from '@/services/ossUpload';
import type { TopicRecord } from '@/shared/posts/post';

/**
 * Milliseconds between reaching the end of the list and asking for the next page.
 */
const END_DELAY = 2000;

/** Whose page it is, and how that person counts. */
function useHomeInfo(customerId: Id) {
  const params = { customerId };
  // Loaded apart from the counts, so that the page can appear without them.
  const person = useRecord({ url: coreApi.homePage, params, read: (data: { info?: UserHomeInfo }) => data.info });
  const counts = useRecord({ url: coreApi.getUserNum, params, read: (data: { info?: UserCounts }) => data.info });
  // Retries both, although a failure is reported for the person alone.
  const load = () => {
    person.view.onRetry();
    counts.load();
  };
  // Counts that are missing become an empty object, and the header then shows its labels without
  // numbers. Callers of change pass just the fields that differ.
  return {
    info: person.record,
    counts: counts.record ?? {},
    failed: person.view.hasFailed,
    load,
    change: person.change,
  };
}

// Somebody's home page
export default function MainCenter({ route, navigation }: ScreenProps<'MainCenter'>) {
  const { customerId, refresh } = route.params;
  const { info, counts, failed, load, change } = useHomeInfo(customerId);
  // Stays undefined until a tab is pressed, so the first tab can follow from the person once that
  // is loaded.
  const [chosen, setChosen] = useState<ListKind>();
  // Undefined means the sheet is closed. An empty string means it is open with nothing written
  // yet, so the two must not be mixed up.
  const [introduceval, setIntroduceval] = useState<string>();
  const [saving, setSaving] = useState(false);
  const [showsMore, setShowsMore] = useState(false);
  const [scrolled, setScrolled] = useState(false);
  const [pulled, setPulled] = useState(false);
  const [teacher, setTeacher] = useState<Teacher>({});
  // Shared by three actions that write, and setSaving shows the state in the introduction sheet. A
  // second press on 关注 during the first is dropped.
  const once = useBusy(setSaving);
  // Separate from the saves, so that blocking neither waits for one nor is dropped because of it.
  const blocking = useBusy();

  // Before the person is known this is 0, which is a mere placeholder: the pause below keeps posts
  // from being asked for on the page of a teacher.
  const type = chosen ?? (info ? firstKind(info, wxAllowed()) : 0);
  // Can be missing, as for a teacher without a list. The code below checks for that before it
  // waits for rows or shows an empty note.
  const source = SOURCES[type];
  // A hook has to run on every render, so a missing source gives an empty address and a paused
  // list instead of no call.
  const list = usePagedList({
    url: source?.url ?? '',
    params: page => source.params(page, customerId, info),
    rows: source?.rows,
    of: type,
    paused: !info || !source,
    endDelay: END_DELAY,
    // The teacher comes along with a page of answers and is needed by their rows. A page without
    // one resets it to an empty object.
    onPage: (data: { teacher?: Teacher }) => setTeacher(data.teacher ?? {}),
  });

  // An event with oper 1, such as the one after a payment, does not touch the name or picture.
  useAppEvent('changeUserData', ({ user }) => {
    // The news are about the viewer, who may be looking at somebody else.
    if (!isOne(user.oper) && isOne(info?.is_self)) change({ head: user.head, nickname: user.nickname });
  });

  const handleSubscribe = () =>
    once(async () => {
      // Read when the action runs: is_subscribe 1 gives false and asks to unfollow, anything else
      // asks to follow.
      const follow = !isOne(info?.is_subscribe);
      const answer = await subscribe(customerId, follow);
      // Without an answer, for instance after 取消, the button and the list stay as they are.
      if (!answer) return;
      // Somebody who has to follow the official account first follows nobody yet.
      if (!follow || !answer.wx_official_ewm) {
        change({ is_subscribe: follow ? 1 : 0 });
        CONST.WToast(followText(follow));
      }
      // Stands outside the condition, so the list is also read again when the official account has
      // to be followed first.
      list.refresh();
    });

  const handleSaveIntroduce = () =>
    once(async () => {
      const introduction = introduceval ?? '';
      // Blanks alone are refused, but trim serves the check only: the text is sent and shown with
      // the blanks it was written with.
      if (!introduction.trim()) return CONST.WToast('请输入您的自我介绍！');
      // On a refusal introduceval keeps its value, so the sheet stays open with the text.
      if (!(await send(coreApi.editUserInfo, { introduction }))) return;
      CONST.WToast('提交成功！');
      change({ content: introduction });
      setIntroduceval(undefined);
    });

  // The server gets the path, while the page shows the url at once. With waits, a picture that
  // arrives during another save is stored after it; dropped like a second press, it would be
  // uploaded but never saved.
  const editBackground = ({ path, url }: Stored) =>
    once(
      async () => {
        if (!(await send(coreApi.editUserInfo, { background: path }))) return;
        CONST.WToast('提交成功！');
        change({ background: url });
      },
      { waits: true },
    );

  const { uploading, changePhoto } = useNewPicture(750, 360, editBackground);

  const handleAddBlocked = () =>
    blocking(async () => {
      // Asked inside the guard, so the question itself counts as part of the running action.
      if (!(await confirm('确定将对方加入黑名单?', '黑名单在“我的-设置”中'))) return;
      await getFetch(coreApi.addBlocked, { cid: customerId }, reply => {
        if (!isOk(reply)) return;
        CONST.WToast('黑名单加入成功！');
        // Whoever has left by now must not lose another screen.
        if (navigation.isFocused()) goBack();
        // Called after going back, and also when this screen was left earlier, because the person
        // is blocked either way.
        refresh?.();
      });
    });

  const pullDown = async () => {
    // Set here alone, so a refresh after following leaves the pull indicator hidden.
    setPulled(true);
    await list.refresh();
    setPulled(false);
  };

  // A page with nothing behind it still needs a way out, which is topicitem2.
  const handleGoBack = () => (navigationRef.canGoBack() ? goBack() : navigate('topicitem2'));
  // Kind 3 is a screen of its own and is not stored in chosen, so the tab that was open stays open
  // on return.
  const openTab = (kind: ListKind) => (kind === 3 ? navigate('Teacher') : setChosen(kind));

  // The header comes with the first rows. Until then there is a way back all the same.
  if (!info || (source && list.view.isLoading && !list.view.hasStarted)) {
    // An empty list shown as loading stands in for the page. When the person could not be loaded,
    // failed turns it into an error whose retry runs load for both records.
    return (
      <Screen>
        <PagedList dataArray={[]} isLoading error={failed} onRefresh={load} renderItemView={() => null} />
      </Screen>
    );
  }
  // The list counts as started from here on, so the header stays in place while another tab loads
  // its first rows. Without a source it must not count as loading either, since no rows will come
  // to end that.
  return (
    <View style={styles.screen}>
      <PagedList
        {...list.view}
        hasStarted
        isLoading={!!source && (list.view.isLoading || list.view.isRefreshing)}
        // The header moves only for who pulls it, not after a press on 关注.
        isRefreshing={pulled}
        onRefresh={pullDown}
        isSeparator
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > PICTURE_HEIGHT - CONST.statusheight)}
        listHeaderView={() => (
          <>
            <MainHeader
              info={info}
              counts={counts}
              onBack={handleGoBack}
              onMore={() => setShowsMore(true)}
              uploading={uploading}
              onBackground={changePhoto}
              onFollow={handleSubscribe}
              onIntroduce={() => setIntroduceval(info.content ?? '')}
            />
            <TabLine
              tabs={tabsOf(info, wxAllowed())}
              current={type}
              onChange={openTab}
              // The only tab of a teacher while the app is reviewed is a way, not a list.
              onAgain={() => type === 3 && openTab(type)}
            />
          </>
        )}
        _renderFooterView={() =>
          source && list.rows.length === 0 ? <CampNoData emptymsg={source.empty} nodatastyle={styles.empty} /> : null
        }
        renderItemView={row => {
          // Rows carry no kind of their own, so the current tab decides how they are read and the
          // casts hold as long as list and type change together.
          if (type === 0) return <PostRow post={row as TopicRecord} />;
          return type === 1 ? <QuestionRow question={row as Question} /> : <AnswerRow entry={row} teacher={teacher} />;
        }}
      />
      {scrolled && (
        // Rows must not run through the status bar.
        <View style={[styles.bar, { paddingTop: CONST.statusheight }]}>
          <NavBar title={info.nickname} leftButton={{ ...backButton, onPress: handleGoBack }} />
        </View>
      )}
      {isTeacher(info) && isOne(info.is_self) && !source && (
        <Pressable style={styles.publish} onPress={() => navigate('tosay')} accessibilityRole="button">
          <Text bold>有话要说，去发布</Text>
          <Icon name="chevron-forward" size={32} />
        </Pressable>
      )}
      <PullTheBox
        isShow={introduceval !== undefined}
        hide={() => setIntroduceval(undefined)}
        title="自我介绍"
        placeholder="建议从性别、年龄、职业、教育背景、学习目的几个方面介绍"
        DataVal={introduceval}
        onChange={setIntroduceval}
        busy={saving}
        submit={handleSaveIntroduce}
      />
      <MoreSheet isShow={showsMore} hide={() => setShowsMore(false)} onBlock={handleAddBlocked} />
    </View>
  );
}

/**
 * Pressing the entry does not hide the sheet. After a 取消 it is still there for another try, and
 * after a block the whole screen goes.
 */
const MoreSheet = ({ isShow, hide, onBlock }: { isShow: boolean; hide: () => void; onBlock: () => void }) => (
  <Sheet isShow={isShow} onClose={hide} closesOutside title="更多">
    <Pressable style={styles.entry} onPress={onBlock} accessibilityRole="button">
      <View style={styles.entryIcon}>
        <Icon name="person-remove-outline" size={44} color={colors.red} />
      </View>
      <Text look="note" color="ink">
        加入黑名单
      </Text>
    </Pressable>
  </Sheet>
);

/**
 * The bar and the publish button are absolute, so they float over the list and take no room from
 * its rows.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.white },
  empty: { paddingVertical: scaleSize(80) },
  publish: {
    position: 'absolute',
    bottom: scaleSize(80),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleSize(24),
    paddingHorizontal: scaleSize(44),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
  entry: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: scaleSize(12),
    margin: scaleSize(40),
    marginBottom: scaleSize(80),
  },
  entryIcon: {
    width: scaleSize(108),
    height: scaleSize(108),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
});
