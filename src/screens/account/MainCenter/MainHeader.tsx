import { useState, type ReactNode } from 'react';
import { ActivityIndicator, Image as Shipped, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { navigate, push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { FollowButton } from '@/shared/people/FollowButton';
import { Icon, type IconName } from '@/ui/Icon';
import { resolveImageUrl, withProcessSuffix } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { courseName, foldIntroduction, isGold, isTeacher, type UserCounts, type UserHomeInfo } from './homePage';
import { hasFlower } from '../parts/meData';

import type { PictureKind } from '@/base/mediaUrl';

type Props = {
  info: UserHomeInfo;
  counts: UserCounts;
  onBack: () => void;
  onMore: () => void;
  /** A new background is on its way. */
  uploading: boolean;
  onBackground: () => void;
  onFollow: () => void;
  onIntroduce: () => void;
};

export const PICTURE_HEIGHT = scaleSize(360);

const sized = (address: string | null | undefined, kind: PictureKind) => {
  if (!address || address.includes('data:image/png;base64,')) return address;
  return withProcessSuffix(resolveImageUrl(address), kind);
};

/** Who somebody is, above what they published. */
export function MainHeader({ info, counts, uploading, onBack, onMore, onBackground, onFollow, onIntroduce }: Props) {
  const own = isOne(info.is_self);
  return (
    <View style={styles.header}>
      <Image source={info.background} style={styles.background} contentFit="cover" transition={200} />
      <View style={[styles.bar, { top: CONST.statusheight + scaleSize(16) }]}>
        <RoundButton icon="chevron-back" label="返回" onPress={onBack} />
        <View style={styles.right}>
          {own && (
            <Pressable
              style={styles.chip}
              onPress={onBackground}
              disabled={uploading}
              hitSlop={8}
              accessibilityRole="button"
            >
              {uploading && <ActivityIndicator size="small" color="#fff" />}
              <Text style={styles.chipText}>更换背景</Text>
            </Pressable>
          )}
          <RoundButton icon="ellipsis-horizontal" label="更多" onPress={onMore} />
        </View>
      </View>
      <View style={styles.top}>
        <Avatar key={info.head} info={info} />
        {own ? (
          <Pressable style={styles.edit} onPress={() => navigate('PData')} accessibilityRole="button">
            <Text style={styles.editText}>编辑资料</Text>
          </Pressable>
        ) : (
          <FollowButton followed={isOne(info.is_subscribe)} onPress={onFollow} />
        )}
      </View>
      <View style={styles.names}>
        <Text style={styles.nickname} numberOfLines={1}>
          {info.nickname}
        </Text>
        {info.level_img ? <Image source={info.level_img} style={styles.level} contentFit="contain" /> : null}
        {hasFlower(info) && <Shipped source={require('@/assets/images/flower.png')} style={styles.flower} />}
      </View>
      <View style={styles.counts}>
        <Count number={counts.topic_num} label="动态" />
        <Count number={counts.likenums} label="获赞" />
        <Count
          number={counts.subscribed_num}
          label="粉丝"
          onPress={() => navigate('FriendList', { cid: info.id, type: 0 })}
        />
        <Count
          number={counts.subscribe_num}
          label="关注"
          onPress={() => navigate('FriendList', { cid: info.id, type: 1 })}
        />
      </View>
      <Introduction own={own} content={info.content ?? ''} onEdit={onIntroduce} />
      <Shelves info={info} />
    </View>
  );
}

const RoundButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Pressable style={styles.round} onPress={onPress} hitSlop={8} accessibilityRole="button" accessibilityLabel={label}>
    <Icon name={icon} size={40} color="#fff" />
  </Pressable>
);

function Avatar({ info }: { info: UserHomeInfo }) {
  const [broken, setBroken] = useState(false);
  const head = broken || !info.head ? settings.defaultAvatar : info.head;
  return (
    <View>
      <Image
        source={sized(head, 'homeAvatar')}
        style={[styles.avatar, isGold(info) && styles.gold]}
        onError={() => setBroken(true)}
      />
      {isGold(info) && <Image source={settings.roleBadge} style={styles.role} contentFit="contain" />}
    </View>
  );
}

const Count = ({ number, label, onPress }: { number?: number | string; label: string; onPress?: () => void }) => (
  <Pressable style={styles.count} onPress={onPress} disabled={!onPress} accessibilityRole={onPress && 'button'}>
    <Text style={styles.number}>{number}</Text>
    <Text style={styles.countLabel}>{label}</Text>
  </Pressable>
);

function Introduction({ own, content, onEdit }: { own: boolean; content: string; onEdit: () => void }) {
  const [iscontent, setIscontent] = useState(false);
  const { text, folds } = foldIntroduction(content);
  const hint = own && '听说一个有趣的个人介绍能带来更多关注，点击添加';
  if (!content && !hint) return null;
  return (
    <View style={styles.introduction}>
      <View style={styles.introText}>
        <Text style={[styles.intro, !content && styles.hint]} numberOfLines={iscontent ? undefined : 4}>
          {content ? (iscontent ? content : text) : hint}
        </Text>
        {folds && (
          <Text style={styles.fold} onPress={() => setIscontent(!iscontent)} accessibilityRole="button">
            {iscontent ? '收起' : '...查看全部'}
          </Text>
        )}
      </View>
      {own && (
        <Pressable onPress={onEdit} hitSlop={12} accessibilityRole="button" accessibilityLabel="编辑自我介绍">
          <Icon name="create-outline" size={32} color={CONST.global.basicLightColor} />
        </Pressable>
      )}
    </View>
  );
}

/** Medals, certificates and courses, each where there are any. */
const Shelves = ({ info }: { info: UserHomeInfo }) => (
  <>
    {!!info.medal_list?.length && (
      <Shelf
        title="获得勋章"
        link={`共获得${info.me_medal_count}枚勋章`}
        onPress={() => push('MedalsDetail', { user_id: info.id })}
        gap={24}
      >
        {info.medal_list.map(({ img_path }, i) => (
          <Image key={i} source={sized(img_path, 'medal')} style={styles.medal} contentFit="contain" />
        ))}
      </Shelf>
    )}
    {!!info.credentials?.length && !isTeacher(info) && (
      <Shelf
        title="获得证书"
        link={` 共获得${info.credentials_num}张证书`}
        onPress={() => push('CredentialDetail', { user_id: info.id })}
        gap={12}
      >
        {info.credentials.map((address, i) => (
          <Image key={i} source={sized(address, 'certificate')} style={styles.certificate} />
        ))}
      </Shelf>
    )}
    {!!info.courses?.length && !isTeacher(info) && (
      <Shelf title="正在学习" gap={20}>
        {info.courses.map(({ img, name }, i) => (
          <View key={i}>
            <Image source={sized(img || settings.defaultCover, 'homeCourse')} style={styles.course} />
            <Text style={styles.courseName}>{courseName(name)}</Text>
          </View>
        ))}
      </Shelf>
    )}
  </>
);

type ShelfProps = { title: string; link?: string; onPress?: () => void; gap: number; children: ReactNode };

const Shelf = ({ title, link, onPress, gap, children }: ShelfProps) => (
  <View style={styles.shelf}>
    <View style={styles.shelfTop}>
      <Text style={styles.shelfTitle}>{title}</Text>
      {link && (
        <Pressable style={styles.link} onPress={onPress} hitSlop={8} accessibilityRole="button">
          <Text style={styles.linkText}>{link}</Text>
          <Icon name="chevron-forward" size={28} color={CONST.global.basicLightColor} />
        </Pressable>
      )}
    </View>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.strip, { gap: scaleSize(gap) }]}
    >
      {children}
    </ScrollView>
  </View>
);

const SIDE = scaleSize(32);

const styles = StyleSheet.create({
  header: {
    paddingBottom: scaleSize(36),
    borderBottomWidth: scaleSize(16),
    borderBottomColor: '#F8F6F1',
    backgroundColor: '#fff',
  },
  background: { width: '100%', height: PICTURE_HEIGHT, backgroundColor: '#E9E4D8' },
  bar: {
    position: 'absolute',
    left: SIDE,
    right: SIDE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  round: {
    width: scaleSize(60),
    height: scaleSize(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(30),
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(10),
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(20),
    borderRadius: scaleSize(30),
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  chipText: { fontSize: CONST.global.sixSize, color: '#fff' },
  top: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    marginTop: -scaleSize(80),
    paddingHorizontal: SIDE,
  },
  avatar: {
    width: scaleSize(172),
    height: scaleSize(172),
    borderWidth: scaleSize(6),
    borderColor: '#fff',
    borderRadius: scaleSize(86),
    backgroundColor: '#F3F0E8',
  },
  gold: { borderColor: '#ffc106' },
  role: { position: 'absolute', bottom: 0, left: 0, width: scaleSize(104), height: scaleSize(32) },
  edit: {
    paddingVertical: scaleSize(12),
    paddingHorizontal: scaleSize(28),
    borderWidth: 1,
    borderColor: '#D9D4C8',
    borderRadius: scaleSize(34),
  },
  editText: { fontSize: CONST.global.fiveSize, color: CONST.global.basicDarkColor },
  names: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(20), paddingHorizontal: SIDE },
  nickname: { flexShrink: 1, fontSize: scaleSize(40), fontWeight: 'bold', color: CONST.global.basicDarkColor },
  level: { width: scaleSize(48), height: scaleSize(48), marginLeft: scaleSize(12) },
  flower: { width: scaleSize(34), height: scaleSize(34), marginLeft: scaleSize(8) },
  counts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: scaleSize(44),
    marginTop: scaleSize(20),
    paddingHorizontal: SIDE,
  },
  count: { flexDirection: 'row', alignItems: 'baseline', gap: scaleSize(8) },
  number: { fontSize: CONST.global.twoSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  countLabel: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  introduction: { flexDirection: 'row', marginTop: scaleSize(24), paddingHorizontal: SIDE },
  introText: { flex: 1, marginRight: scaleSize(16) },
  intro: { fontSize: CONST.global.fiveSize, lineHeight: scaleSize(42), color: '#4B4740' },
  hint: { color: CONST.global.basicLightColor },
  fold: { alignSelf: 'flex-end', fontSize: CONST.global.sixSize, color: CONST.global.warnColor2 },
  shelf: { marginTop: scaleSize(36) },
  strip: { paddingHorizontal: SIDE },
  shelfTop: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: scaleSize(20),
    paddingHorizontal: SIDE,
  },
  shelfTitle: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  medal: { width: scaleSize(88), height: scaleSize(88) },
  certificate: { width: scaleSize(132), height: scaleSize(96), borderRadius: scaleSize(6) },
  course: { width: scaleSize(240), height: scaleSize(136), borderRadius: scaleSize(8) },
  courseName: { marginTop: scaleSize(10), fontSize: CONST.global.sixSize, color: CONST.global.basicDarkColor },
});
