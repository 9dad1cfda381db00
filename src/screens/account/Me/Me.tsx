/*
 * Shows the signed-in person's own page: profile, balances, tools, an advertisement and a menu,
 * all fed by one record from useMeData. Until that record is there, ComingCards holds the place of
 * the cards and the menu waits. The record is read again after a pull, a changed balance or a
 * payment, while a mere change of name or picture is written into the one at hand. Header icons,
 * tools, advertisement and menu rows hand their action to gate, which stands between the press and
 * the handler.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { useAppEvent } from '@/services/events';
import { useMiniProgram } from '@/services/miniProgram';
import { navigate, push } from '@/services/navigation';
import { getWxInfo } from '@/services/reviewFlag';
import { openRouteTarget } from '@/services/targets';
import { coreApi } from '@/services/endpoints';
import { gate, isOk } from '@/services/request';
import { useRecord } from '@/services/useRecord';
import { settings } from '@/base/settings';
import { UserOperate, UserOperateType } from '@/services/usage';
import { pictureSize } from '@/platform/pictureSize';
import { RefreshControl } from '@/platform/refreshControl';
import { getItem } from '@/platform/storage';
import { useClockGround } from '@/ui/useClockGround';
import { Consultant } from '@/shared/consultant/Consultant';
import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { corner, margin, room } from '@/base/lengths';
import { Icon, type IconName } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Img } from '@/ui/Img';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { ComingCards, MeAssets, MeProfile, MeTools } from './MeCards';

import type { ScreenProps } from '@/services/routeTypes';
import type { MeData, MeEntry } from './meData';

const REFRESH_TIME = 2000;
const AD_WIDTH = CONST.width - 2 * margin;
const AD_HEIGHT = scaleSize(200);
/** How far the band at the top reaches below the first card's place. */
const BEHIND_CARD = scaleSize(84);
/**
 * One colour at falling opacity, so that the band fades out over the background and has no visible
 * lower edge.
 */
const BAND = ['rgba(255,250,238,0.7)', 'rgba(255,250,238,0.4)', 'rgba(255,250,238,0)'] as const;

/** Tools that the academy counts, by their titles. */
const COUNTED: Partial<Record<string, (typeof UserOperateType)[keyof typeof UserOperateType]>> = {
  学习课程: UserOperateType.meCourse,
  早晚打卡: UserOperateType.meClock,
  邀请好友: UserOperateType.meInvite,
  个人信息: UserOperateType.meProfile,
};

/** A tool or the advertisement: counted, then opened. A web address opens nothing here. */
function handleTarget({ ad_title = '', ad_target }: MeEntry) {
  // The title is the key, so a tool whose title is not in the table is opened without being
  // counted. Renaming a tool in the record ends its counting.
  const code = COUNTED[ad_title];
  if (code) UserOperate(code);
  openRouteTarget(ad_target);
}

type Entry = { icon: IconName; label: string; onPress: () => void };

/** The academy's record of the viewer, and whether anybody is signed in. */
function useMeData() {
  // Starts as false and changes only when the storage has answered, so even a signed-in viewer is
  // drawn as a guest for a moment.
  const [signedIn, setSignedIn] = useState(false);
  const { record, change, load, view } = useRecord({
    url: coreApi.userCenter,
    // Both the tools and the advertisement must be in the reply, or there is no record to show. An
    // empty list of tools is enough, since an empty array counts as true.
    read: (data: MeData) => (data.my_banner?.app_my_banner && data.my_banner.app_my_ad ? data : undefined),
  });
  const checkLogin = async () => {
    const token = await getItem('userToken');
    // Guests have a token under the same key, so finding one is not enough.
    setSignedIn(!!token && token !== settings.guestToken);
  };
  useEffect(() => void checkLogin(), []);
  // The token is read again along with the record, as the viewer may have signed in or out since.
  // Neither waits for the other.
  const getData = () => {
    checkLogin();
    load();
  };
  return { data: record ?? {}, view, change, signedIn, getData };
}

// The tab 我的
export default function Me({ navigation }: ScreenProps<'Me'>) {
  const { data, view, change, signedIn, getData } = useMeData();
  const clock = useClockGround(BEHIND_CARD);
  const [inReview, setInReview] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const miniProgram = useMiniProgram();
  const consultant = useConsultant({
    // While the sheet is open the tab bar is hidden, and handleInit lets code outside this screen
    // close it. Closing clears both again. Naming consultant inside its own options works because
    // the function runs only later, when the constant is set.
    onToggle: open =>
      navigation.setParams({ tabBarVisible: !open, handleInit: open ? () => consultant.hide() : undefined }),
  });

  // A failed reply leaves the flag as it was. As it starts as false, the 学习班 row shows until a
  // reply says otherwise.
  const askForReview = () =>
    getWxInfo().then(reply => {
      if (isOk(reply)) setInReview(isOne(reply.data?.is_examine));
    });
  useEffect(() => void askForReview(), []);

  // With oper 1 the whole record is read again. Otherwise head and nickname are both overwritten,
  // so the event must carry the two of them: one left out would blank the old value. Without a
  // user in the record nothing is filled in.
  useAppEvent('changeUserData', ({ user }) => {
    if (isOne(user.oper)) getData();
    else change(old => ({ user: old.user && { ...old.user, head: user.head, nickname: user.nickname } }));
  });

  useAppEvent('changeBalance', getData);

  const refreshTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the screen within the two seconds drops the pending refresh, so nothing is asked for a
  // page that is gone.
  useEffect(() => () => clearTimeout(refreshTimer.current), []);
  const refresh = () => {
    setRefreshing(true);
    // The spinner stops as soon as the requests are sent, not when they are answered; the old
    // content stays up for the whole wait.
    refreshTimer.current = setTimeout(() => {
      getData();
      askForReview();
      setRefreshing(false);
    }, REFRESH_TIME);
  };

  // Where WeChat is not allowed the sheet with the code takes over, and only the way through the
  // mini program is counted.
  const askConsultant = () => {
    if (!wxAllowed()) return consultant.show();
    UserOperate(UserOperateType.meConsultant);
    miniProgram.open('path3');
  };

  const { user, column, my_banner, banner } = data;
  // What comes above the menu would push it away.
  const isSettled = !!view.record || view.hasFailed;
  // A row that does not apply is false and is skipped when drawn. The labels serve as keys, so
  // they must differ.
  const rows: (Entry | false)[] = [
    { icon: 'headset-outline', label: '联系学习顾问', onPress: askConsultant },
    {
      icon: 'chatbox-outline',
      label: '消息中心',
      onPress: () => {
        UserOperate(UserOperateType.meMessages);
        navigate('MsgList');
      },
    },
    !inReview && { icon: 'people-outline', label: '学习班', onPress: () => navigate('CampList', { type: 0 }) },
    isOne(user?.is_admin) && {
      icon: 'checkmark-circle-outline',
      label: '课程评论审核',
      onPress: () => navigate('CourseCommentAudit'),
    },
    { icon: 'star-outline', label: '我的收藏', onPress: () => navigate('Mycollection') },
    { icon: 'settings-outline', label: '设置', onPress: () => navigate('settings') },
  ];

  // The background scrolls with the page but takes no room, so the cards lie over it. The
  // advertisement is keyed by its picture: a new one starts with the usual height, and not with
  // the old picture's height or the zero of a failed one.
  return (
    <View style={styles.screen}>
      <ScrollView
        {...clock.scrolling}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} title="正在加载中..." />}
        contentContainerStyle={styles.page}
      >
        <View style={styles.background}>
          {banner?.img_path ? <Img key={banner.img_path} imgUrl={banner.img_path} /> : null}
        </View>
        <LinearGradient colors={BAND} style={[styles.band, { paddingTop: CONST.statusheight + scaleSize(26) }]}>
          <HeaderIcon name="chatbubble-ellipses-outline" label="消息" onPress={() => navigate('MsgList')} />
          <HeaderIcon name="settings-outline" label="设置" onPress={() => navigate('settings')} />
        </LinearGradient>
        {!view.record && <ComingCards signedIn={signedIn} view={view} />}
        {user && (
          <MeProfile
            user={user}
            signedIn={signedIn}
            onMedals={() => gate(() => push('MedalsDetail', { user_id: user.id! }))}
          />
        )}
        {signedIn && column && <MeAssets column={column} />}
        <MeTools tools={rowsOf(my_banner?.app_my_banner)} onPress={tool => gate(() => handleTarget(tool))} />
        {my_banner?.app_my_ad?.img_path ? (
          <Advert key={my_banner.app_my_ad.img_path} entry={my_banner.app_my_ad} />
        ) : null}
        {isSettled && (
          <Menu>
            {rows.map(
              row =>
                row && (
                  <MenuRow
                    key={row.label}
                    icon={<Icon name={row.icon} color={colors.brown} />}
                    label={row.label}
                    onPress={() => gate(row.onPress)}
                  />
                ),
            )}
          </Menu>
        )}
      </ScrollView>
      {clock.ground}
      <Consultant {...consultant} />
    </View>
  );
}

/**
 * The icon has no text, so the label is all that a screen reader, or a test, can find it by.
 */
const HeaderIcon = ({ name, label, onPress }: { name: IconName; label: string; onPress: () => void }) => (
  <Pressable onPress={() => gate(onPress)} style={room(16)} accessibilityRole="button" accessibilityLabel={label}>
    <Icon name={name} size={44} />
  </Pressable>
);

/** The advertisement in its own proportions. Until these are known it has the usual room, and none where it can't be had. */
function Advert({ entry }: { entry: MeEntry }) {
  // Me draws this only when there is a picture path, which is what the assertion relies on.
  const uri = pictureUrl(entry.img_path!);
  const [height, setHeight] = useState(AD_HEIGHT);
  // The height follows the width: a picture of 800 by 200 at a width of 350 gives 87.5, cut to 87.
  // If the size can't be read the height becomes 0 and the advertisement is not drawn at all.
  useEffect(() => {
    pictureSize(uri).then(
      size => setHeight(Math.trunc((size.height / size.width) * AD_WIDTH)),
      () => setHeight(0),
    );
  }, [uri]);
  if (!height) return null;
  return (
    <Pressable
      onPress={() => gate(() => handleTarget(entry))}
      accessibilityRole="button"
      accessibilityLabel={entry.ad_title}
    >
      <Image source={uri} style={[styles.advert, { height }]} transition={200} />
    </Pressable>
  );
}

/**
 * In the band, BEHIND_CARD is added to the padding and taken off again by the negative margin. The
 * colour thus reaches below the first card without moving it; changing one of the two alone would
 * shift all the cards.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { gap: scaleSize(24), paddingBottom: scaleSize(40) },
  background: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: scaleSize(440),
    backgroundColor: colors.cream,
  },
  band: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: scaleSize(36),
    paddingRight: scaleSize(36),
    paddingBottom: scaleSize(26) + BEHIND_CARD,
    marginBottom: -BEHIND_CARD,
  },
  advert: { width: AD_WIDTH, alignSelf: 'center', borderRadius: corner.card },
});
