/*
 * Shows the group that reads cases together: what it is for, its members, a way to join and the
 * list of its cases. `TopicList` loads the group and hands it to `Cases`, which loads the list and
 * holds the actions. Joining changes both, so `openAnew` reads the group first and then the list.
 * What a learner may do comes from two places: membership from the group, the right to write cases
 * from the viewer in the list.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { isOne, same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { navigate } from '@/services/navigation';
import { gate, send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { CaseList, useCases } from '@/shared/cases/CaseList';
import { AvatarStrip } from '@/shared/people/AvatarStrip';
import { openUser } from '@/shared/people/openUser';
import { qaStaff } from '@/shared/people/roles';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { Loaded } from '@/ui/Loaded';
import { SearchPill } from '@/ui/SearchPill';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';
import { JoinServer, type Codes } from './JoinServer';

import type { Id } from '@/services/routeTypes';

type CaseGroupInfo = {
  list?: { customerid: Id; head?: string }[];
  count?: Id;
  is_join?: Id;
  /** 0 for who has to ask an advisor first. */
  is_power?: Id;
  managerInfo?: Codes;
};

/** More members than these are not all shown. */
const SHOWN = 10;

/** The group that reads cases together, and its cases. */
export function TopicList() {
  const group = useRecord<unknown, CaseGroupInfo>({
    url: askApi.topicMedicine,
    // The fields of the group stand beside `code` in the reply, so the whole reply is taken and
    // the usual data ignored.
    read: (_, reply) => reply as CaseGroupInfo,
  });
  return <Loaded {...group.view}>{info => <Cases info={info} reload={group.load} />}</Loaded>;
}

function Cases({ info, reload }: { info: CaseGroupInfo; reload: () => Promise<unknown> }) {
  const [isShow, setIsShow] = useState(false);
  const once = useBusy();
  const cases = useCases({ params: page => ({ ...page, type: 1 }) });
  const { list, viewer } = cases;
  // The button for joining asks whether `is_join` is 0, this whether it is 1. Another value would
  // bring neither the button nor the view for members.
  const hasJoined = isOne(info.is_join);
  // Comes with the list of cases, so the button for publishing cannot appear before that has been
  // read.
  const writes = qaStaff(viewer).writesCases;
  // The list is left as it is when the group could not be read again, so the two do not drift
  // apart.
  const openAnew = async () => {
    if (await reload()) list.refresh();
  };
  const joinTopicMed = () => {
    // Whoever has to ask an advisor gets the panel with the codes, and no request is sent. `same`
    // also takes the text '0'.
    if (same(info.is_power, 0)) return void setIsShow(true);
    // The reload is awaited inside `once`, so the whole chain from request to new group counts as
    // one run.
    return once(async () => {
      // A request that fails ends here: no toast, and group and list stay as they were.
      if (!(await send(askApi.addTopicMedicine))) return;
      CONST.WToast('加入成功！');
      await openAnew();
    });
  };
  // `refresh` travels along so that the publishing screen can have this list read again.
  const publish = () => navigate('Publishtopic', { askId: 0, refresh: list.refresh });

  // The panel is mounted just when `managerInfo` has fields to show. The list gets room at its end
  // for writers alone, because the button for publishing lies over it.
  return (
    <View style={styles.screen}>
      <CaseList
        cases={cases}
        header={() => (
          <View style={styles.head}>
            <Image source={require('@/assets/images/case-group.jpg')} style={styles.ground} />
            <Introduction key={String(hasJoined)} hasJoined={hasJoined} />
            <Members info={info} onJoin={() => gate(joinTopicMed)} />
            <View style={styles.sheet}>
              <SearchPill text="看看有没有你感兴趣的医案" onPress={() => navigate('YQSearch', { titId: 1 })} />
              {list.rows.length > 0 && <Lectures />}
            </View>
          </View>
        )}
        end={
          !hasJoined && (
            <Text look="note" center style={styles.more}>
              申请加入后可查看更多医案
            </Text>
          )
        }
        contentStyle={writes && styles.room}
      />
      {writes && (
        <MainButton title="发表医案" icon="chevron-forward" onPress={() => gate(publish)} style={styles.publish} />
      )}
      {info.managerInfo && Object.keys(info.managerInfo).length > 0 && (
        <JoinServer
          ewminfo={info.managerInfo}
          isShow={isShow}
          hide={() => {
            setIsShow(false);
            // The learner may have been let in while the panel stood open, so membership is asked
            // for again on closing.
            openAnew();
          }}
        />
      )}
    </View>
  );
}

/** What the group is for; members fold it away. */
function Introduction({ hasJoined }: { hasJoined: boolean }) {
  // The starting value counts on mounting alone. `Cases` therefore gives a key made from
  // `hasJoined`: on joining, the text is mounted anew and starts folded.
  const [isopen, setIsopen] = useState(!hasJoined);
  // Serves for both words. Outsiders start with the text open and are not offered 收起, so it stays
  // open for them.
  const turn = (text: string) => (
    <Span color="honey" onPress={() => setIsopen(!isopen)}>
      {text}
    </Span>
  );
  return (
    <View style={styles.introduction}>
      <Text look="title">青禾医案解析</Text>
      {isopen ? (
        <>
          <Text look="small" color="soft">
            从理论到实践，要搭建一条稳扎稳打的桥梁，最好用的工具莫过于医案解读。
          </Text>
          <Text look="small" color="soft">
            {settings.caseProfessor}
            教授研究生团队，带领大家一起解读，一起思考，来体会中医诊断辨证中最精华的思路过程。
          </Text>
          <Text look="small" color="soft">
            想检验自己中医水平、提高自己的辨证能力，不妨写下自己辨病、辨证、处方用药的思路，我们都会给您一一解答。
            {hasJoined && turn('收起')}
          </Text>
        </>
      ) : (
        <Text look="small" color="soft">
          从理论到实践，要搭建一条稳扎稳打的桥梁，最好用的工具莫过于医案解读...{turn('展开')}
        </Text>
      )}
    </View>
  );
}

function Members({ info: { list = [], count, is_join }, onJoin }: { info: CaseGroupInfo; onJoin: () => void }) {
  const isOutside = same(is_join, 0);
  // A member of a group without a list of people has nothing to see here; an outsider still needs
  // the button.
  if (!list.length && !isOutside) return null;
  // With a count of 12 the line reads ...12位学员已加入, the dots standing for those beyond the
  // pictures; with 10 it has no dots. A missing count is shown as 0.
  return (
    <View style={styles.members}>
      {list.length > 0 && (
        <>
          <AvatarStrip people={list} onPress={id => id && openUser(id)} />
          <Text look="note" color="soft" lines={1} style={styles.count}>
            {`${Number(count) > SHOWN ? '...' : ''}${count ?? 0}位学员已加入`}
          </Text>
        </>
      )}
      {isOutside && <SmallButton title="申请加入" look="main" onPress={onJoin} />}
    </View>
  );
}

/** The way to the teachers' lectures on cases. */
const Lectures = () => (
  <Pressable
    onPress={() => {
      navigate('Teacher', { type: 5 });
      // Repeats the 5 of the route params as an event, after the navigation; the two values belong
      // together and have to be changed together.
      emit('changeCkSocial', { t: 5 });
    }}
    accessibilityRole="button"
    accessibilityLabel="岚舟讲医案"
  >
    <Image source={pictureUrl('app/case-lectures.jpg')} style={styles.banner} transition={150} />
  </Pressable>
);

/**
 * The picture `ground` lies behind the header without taking up room, and `overflow` cuts it off
 * where the header ends. `room` has to stay larger than the height of `publish` plus its distance
 * from the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  head: { overflow: 'hidden', backgroundColor: colors.cream },
  ground: { position: 'absolute', top: 0, width: '100%', height: scaleSize(640) },
  introduction: { gap: scaleSize(12), paddingTop: scaleSize(40), paddingHorizontal: margin },
  members: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    marginTop: scaleSize(28),
    paddingHorizontal: margin,
  },
  count: { flex: 1 },
  sheet: {
    gap: scaleSize(28),
    marginTop: scaleSize(36),
    padding: margin,
    paddingBottom: scaleSize(8),
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: colors.white,
  },
  banner: { height: scaleSize(180), borderRadius: corner.small, backgroundColor: colors.sand },
  more: { paddingVertical: scaleSize(40), backgroundColor: colors.ground },
  room: { paddingBottom: scaleSize(160) },
  publish: { position: 'absolute', left: scaleSize(24), right: scaleSize(24), bottom: scaleSize(40) },
});
