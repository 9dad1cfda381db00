/*
 * Draws the upper part of a home page: background, buttons, picture, name, counts, introduction
 * and shelves. It loads nothing; the person and the counts come in as props, and following,
 * editing and changing the background are handed back to the screen, whereas links to other
 * screens are opened from here. Whether the page is the viewer's own decides between editing and
 * following. The only state is in the introduction, which remembers whether it is unfolded and how
 * high its text turned out.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { navigate, push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { Avatar } from '@/shared/people/Avatar';
import { FollowButton } from '@/shared/people/FollowButton';
import { PersonName } from '@/shared/people/PersonName';
import { Icon, type IconName } from '@/ui/Icon';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { Image } from '@/ui/Image';
import { SmallButton } from '@/ui/SmallButton';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { courseName, foldIntroduction, isTeacher, type UserCounts, type UserHomeInfo } from './homePage';

/**
 * The callbacks carry no arguments, since the screen that passes them already knows whose page it
 * is.
 */
type Props = {
  info: UserHomeInfo;
  /**
   * May be an empty object while the counts are loading or after they failed.
   */
  counts: UserCounts;
  onBack: () => void;
  onMore: () => void;
  /** A new background is on its way. */
  uploading: boolean;
  /**
   * Offered on the own page alone, and disabled while uploading is set, so a second picture cannot
   * be picked during the first.
   */
  onBackground: () => void;
  /**
   * Used for somebody else's page; the own page has 编辑资料 in the same place.
   */
  onFollow: () => void;
  /**
   * Opens the sheet for writing; the text shown here changes once the screen has saved it and
   * passes a new info.
   */
  onIntroduce: () => void;
};

/**
 * Shared with the screen, which shows its fixed bar once the list has scrolled past this height
 * less the status bar. Changing the picture's height anywhere else would make the bar come too
 * early or too late.
 */
export const PICTURE_HEIGHT = scaleSize(360);

/** Who somebody is, above what they published. */
export function MainHeader({ info, counts, uploading, onBack, onMore, onBackground, onFollow, onIntroduce }: Props) {
  // Chooses the buttons below and goes on to the introduction. A missing is_self counts as
  // somebody else's page, so nothing can be edited there by mistake.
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
              {uploading && <Spinner color={colors.white} />}
              <Text look="note" color="white">
                更换背景
              </Text>
            </Pressable>
          )}
          <RoundButton icon="ellipsis-horizontal" label="更多" onPress={onMore} />
        </View>
      </View>
      <View style={styles.top}>
        <Avatar head={info.head} size={172} kind="homeAvatar" role={info.user_role} ring />
        {own ? (
          <SmallButton title="编辑资料" onPress={() => navigate('PData')} />
        ) : (
          <FollowButton followed={isOne(info.is_subscribe)} onPress={onFollow} />
        )}
      </View>
      <View style={styles.name}>
        <PersonName person={info} look="figure" color="ink" />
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

/**
 * There is no text in it, so the label is what a screen reader says. The hitSlop widens the area
 * for a finger beyond the small circle.
 */
const RoundButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Pressable style={styles.round} onPress={onPress} hitSlop={8} accessibilityRole="button" accessibilityLabel={label}>
    <Icon name={icon} size={40} color={colors.white} />
  </Pressable>
);

/**
 * Without onPress it is plain text: disabled, and with no button role, as for 动态 and 获赞. The other
 * two open FriendList, with type 0 for 粉丝 and type 1 for 关注. A number that has not arrived leaves
 * its place empty beside the label.
 */
const Count = ({ number, label, onPress }: { number?: number | string; label: string; onPress?: () => void }) => (
  <Pressable style={styles.count} onPress={onPress} disabled={!onPress} accessibilityRole={onPress && 'button'}>
    <Text look="heading">{number}</Text>
    <Text look="note">{label}</Text>
  </Pressable>
);

/** A line of the introduction. */
const LINE = scaleSize(39);
/**
 * Both the height at which folded text is cut and the base for deciding whether it needs a link.
 * Before scaling that is 4 × 39 = 156, and the link comes above 156 + 19.5 = 175.5. Four lines
 * stay below it even if measured slightly higher, while five, at 195, pass it.
 */
const FOUR_LINES = 4 * LINE;

/**
 * Two things can fold the text: its length, which is known at once, and its height, which is known
 * after layout. Either one brings the link. Unfolding swaps the shortened text for the whole and
 * lifts the height limit, so both have to hang on the same state.
 */
function Introduction({ own, content, onEdit }: { own: boolean; content: string; onEdit: () => void }) {
  // True while the whole text is shown. Pressing the link turns it round, and its label changes
  // with it between 收起 and ...查看全部.
  const [iscontent, setIscontent] = useState(false);
  // Zero until the text has been laid out, so a short text starts without a link. The text is
  // measured inside the view that cuts it, not the view itself, whose height could not exceed the
  // limit.
  const [height, setHeight] = useState(0);
  // text is the shortened form, and folds tells whether anything was left out. A text of 72
  // characters, for example, is shown with 70 and gets the link, while one of exactly 70 is shown
  // whole.
  const { text, folds } = foldIntroduction(content);
  // A few words may stand on many lines.
  const isHigh = height > FOUR_LINES + LINE / 2;
  // An invitation to write something, on the own page alone; for anybody else this is false.
  const hint = own && '听说一个有趣的个人介绍能带来更多关注，点击添加';
  // Somebody else without an introduction gets no empty gap here. On the own page the hint keeps
  // the block, and with it the pencil that opens the sheet.
  if (!content && !hint) return null;
  return (
    <View style={styles.introduction}>
      <View style={styles.introText}>
        <View style={!iscontent && styles.folded}>
          <Text
            look="small"
            color={content ? 'soft' : 'muted'}
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          >
            {content ? (iscontent ? content : text) : hint}
          </Text>
        </View>
        {(folds || isHigh) && (
          <Text
            look="note"
            color="name"
            style={styles.fold}
            onPress={() => setIscontent(!iscontent)}
            accessibilityRole="button"
          >
            {iscontent ? '收起' : '...查看全部'}
          </Text>
        )}
      </View>
      {own && (
        <Pressable onPress={onEdit} hitSlop={12} accessibilityRole="button" accessibilityLabel="编辑自我介绍">
          <Icon name="create-outline" size={32} color={colors.muted} />
        </Pressable>
      )}
    </View>
  );
}

/** Medals, certificates and courses, each where there are any. */
function Shelves({ info }: { info: UserHomeInfo }) {
  // The reply may lack any of these lists, and rowsOf makes them safe to count and to map. Medals
  // are shown for everybody, certificates and courses not for a teacher. The totals in the links
  // come from the server where given, as it may count more than it lists; with ?? a total of 0 is
  // kept, and just a missing one falls back to the number of rows.
  const [medals, certificates, courses] = [rowsOf(info.medal_list), rowsOf(info.credentials), rowsOf(info.courses)];
  return (
    <>
      {medals.length > 0 && (
        <Shelf
          title="获得勋章"
          link={`共获得${info.me_medal_count ?? medals.length}枚勋章`}
          onPress={() => push('MedalsDetail', { user_id: info.id })}
          gap={24}
        >
          {medals.map(({ img_path }, i) => (
            <Image
              key={i}
              source={img_path && pictureUrl(img_path, 'medal')}
              style={styles.medal}
              contentFit="contain"
            />
          ))}
        </Shelf>
      )}
      {certificates.length > 0 && !isTeacher(info) && (
        <Shelf
          title="获得证书"
          link={` 共获得${info.credentials_num ?? certificates.length}张证书`}
          onPress={() => push('CredentialDetail', { user_id: info.id })}
          gap={12}
        >
          {certificates.map((address, i) => (
            <Image
              key={i}
              source={address && pictureUrl(address, 'certificate')}
              style={styles.certificate}
              contentFit="contain"
            />
          ))}
        </Shelf>
      )}
      {courses.length > 0 && !isTeacher(info) && (
        <Shelf title="正在学习" gap={20}>
          {courses.map(({ img, name }, i) => (
            <View key={i}>
              <Image source={pictureUrl(img || settings.defaultCover, 'homeCourse')} style={styles.course} />
              <Text look="note" color="ink">
                {courseName(name)}
              </Text>
            </View>
          ))}
        </Shelf>
      )}
    </>
  );
}

/**
 * link and onPress belong together: without a link the heading has nothing to press, as with 正在学习.
 * gap is given before scaling, so callers must not scale it themselves.
 */
type ShelfProps = { title: string; link?: string; onPress?: () => void; gap: number; children: ReactNode };

/**
 * A heading above a row that scrolls sideways. The margin belongs to the scrolled content and not
 * to the scroll view, so the items start in line with the heading but can run to the edge of the
 * screen.
 */
const Shelf = ({ title, link, onPress, gap, children }: ShelfProps) => (
  <View style={styles.shelf}>
    <View style={styles.shelfTop}>
      <Text look="heading">{title}</Text>
      {link && (
        <Pressable style={styles.link} onPress={onPress} hitSlop={8} accessibilityRole="button">
          <Text look="note">{link}</Text>
          <Icon name="chevron-forward" size={28} color={colors.muted} />
        </Pressable>
      )}
    </View>
    <ScrollView
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.strip, { gap: scaleSize(gap) }]}
    >
      {children}
    </ScrollView>
  </View>
);

/**
 * The negative marginTop of top pulls the picture of the person 80 units up over the background.
 * The buttons in bar are absolute and lie on the background without moving what follows. folded
 * needs overflow hidden as well as maxHeight, or the lines beyond the fourth would run over the
 * shelves. The background has a colour of its own, which fills its place while there is no
 * picture.
 */
const styles = StyleSheet.create({
  header: {
    paddingBottom: scaleSize(36),
    borderBottomWidth: scaleSize(16),
    borderBottomColor: colors.ground,
    backgroundColor: colors.white,
  },
  background: { width: '100%', height: PICTURE_HEIGHT, backgroundColor: colors.edge },
  bar: {
    position: 'absolute',
    left: margin,
    right: margin,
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
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(10),
    height: scaleSize(60),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
  top: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    marginTop: -scaleSize(80),
    paddingHorizontal: margin,
  },
  name: { alignItems: 'flex-start', marginTop: scaleSize(16), paddingHorizontal: margin },
  counts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: scaleSize(44),
    marginTop: scaleSize(8),
    paddingHorizontal: margin,
  },
  count: { flexDirection: 'row', alignItems: 'baseline', gap: scaleSize(8) },
  introduction: { flexDirection: 'row', marginTop: scaleSize(16), paddingHorizontal: margin },
  introText: { flex: 1, marginRight: scaleSize(16) },
  folded: { maxHeight: FOUR_LINES, overflow: 'hidden' },
  fold: { alignSelf: 'flex-end' },
  shelf: { marginTop: scaleSize(32) },
  strip: { paddingHorizontal: margin },
  shelfTop: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: scaleSize(16),
    paddingHorizontal: margin,
  },
  link: { flexDirection: 'row', alignItems: 'center' },
  medal: { width: scaleSize(88), height: scaleSize(88) },
  certificate: { width: scaleSize(132), height: scaleSize(96), borderRadius: scaleSize(6) },
  course: { width: scaleSize(240), height: scaleSize(136), marginBottom: scaleSize(8), borderRadius: corner.small },
});
