/*
 * Draws three panels of fixed text around asking a question, two on the shared `Notice` and one on
 * a `Sheet`. None of them keeps state: the caller says through `isShow` whether a panel is up, and
 * learns through `onClose` that it is to go. The longer texts stand in constants that are mapped
 * to rows, and one style sheet at the end serves all three.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Avatar } from '@/shared/people/Avatar';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Notice } from '@/ui/Notice';
import { Sheet } from '@/ui/Sheet';
import { Span, Text } from '@/ui/Text';

import type { Question } from './question';

/**
 * Whoever renders a panel owns its visibility. `ProfessorNotice` takes `info` out before it
 * spreads the rest, so only these two reach `Notice`.
 */
type Props = { isShow: boolean; onClose: () => void };

/**
 * Each question is also the React key of its row, so no two may read the same.
 */
const REFUSED = [
  '胆囊结石方剂有慢性萎缩性胃炎和肝硬化患者可以用XX方剂吗？',
  '我有耳鸣，气短乏力，提不起精神来。有时头蒙，头晕，有目眵，但舌苔发白。耳鸣的声音比蚊子声音大比蝉鸣稍小，腰膝酸软不明显。请问老师这种情况用哪个方子？',
];

/** What an assistant can't answer. */
export const Tips = (props: Props) => (
  <Notice {...props}>
    <Text look="title" center>
      提问小贴士
    </Text>
    <Text look="small">亲爱的学友：</Text>
    <Text look="small">鉴于中医治疗原则及相关网络规范，我们将无法解答您的一些问诊问题，请您见谅！</Text>
    <Text look="small" bold>
      不可回复问题：
    </Text>
    {REFUSED.map(question => (
      <View key={question} style={styles.refused}>
        <Text look="note" color="soft" style={styles.grow}>
          {question}
        </Text>
        <Icon name="close-circle" size={40} color={colors.red} />
      </View>
    ))}
  </Notice>
);

/** What a professor answers. */
export const ProfessorNotice = ({ info, ...props }: Props & { info: Question }) => (
  <Notice {...props}>
    <View style={styles.professor}>
      <Avatar head={info.head} size={120} />
      <Text look="heading" center>
        学员你好，我是{info.askUserName}
      </Text>
    </View>
    <Text look="small" bold>
      学员注意：
    </Text>
    <Text look="small">
      岚舟问答中只回答学员学习课程过程中所遇到的理论性问题，
      <Span bold color="red">
        所有诊病问药的问题一概不予回复。
      </Span>
      因为疾病诊断需要以四诊为依据、以检查结果为参考进行综合性分析，仅凭你的简单描述没法准确下结论！谢谢大家理解配合！
    </Text>
  </Notice>
);

/**
 * Titles and lines are React keys as well: a title must be unique in the list, a line within its
 * part. The numbering belongs to the text, so a line put in between means renumbering those after
 * it.
 */
const DETAILS = [
  {
    title: '选择不显示昵称和头像提问：',
    lines: [
      '1、回答问题时将看不到您的身份信息；',
      '2、问题在「岚舟问答」中展示时，您的用户昵称和头像将不会对外展示；',
      '3、涉及个人信息或个人隐私，建议不显示昵称和头像提问。',
    ],
  },
  {
    title: '选择不对外公开您的提问：',
    lines: ['1、您的问题将只有您一人看到，其余用户无法看到；', '2、您的问题将无法被设置为精选问题，让学员一起探讨。'],
  },
];

/** What the two choices of the form mean. */
export const Details = ({ isShow, onClose }: Props) => (
  <Sheet isShow={isShow} onClose={onClose} closesOutside title="详细说明" panelStyle={styles.sheet}>
    <ScrollView style={styles.grow} contentContainerStyle={styles.details}>
      {DETAILS.map(({ title, lines }) => (
        <View key={title} style={styles.part}>
          <Text bold>{title}</Text>
          {lines.map(line => (
            <Text key={line} color="soft">
              {line}
            </Text>
          ))}
        </View>
      ))}
    </ScrollView>
    <MainButton title="完成" onPress={onClose} style={styles.done} />
  </Sheet>
);

/**
 * `grow` does two jobs: in a refused row it gives the text the width that the icon leaves, and in
 * the sheet it gives the scroll view the height that title and button leave. The latter needs the
 * fixed height of `sheet`: at a `CONST.height` of 800 that is 580, worked out once when the module
 * loads.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  refused: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  professor: { alignItems: 'center', gap: scaleSize(16) },
  sheet: { height: CONST.height - 220 },
  details: { gap: scaleSize(32), paddingHorizontal: margin, paddingBottom: scaleSize(32) },
  part: { gap: scaleSize(10) },
  done: { marginHorizontal: margin, marginVertical: scaleSize(20) },
});
