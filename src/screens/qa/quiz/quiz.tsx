/*
 * Draws the form on which a learner writes a question, sends it out or stores it as a draft.
 * `useQuestion` owns the text, the other fields and the sending; the screen itself keeps only
 * which notice is open. Edits go down through `change` and `setQuestion` and come back as `info`
 * and `question`, so the inputs hold no copy of their own. The draft has to be taken up first:
 * until then, and again while something is being sent, `rests` locks the fields.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { useFootRoom } from '@/platform/footRoom';
import { useMiniProgram } from '@/services/miniProgram';
import { chapterTitle } from '../parts/courseTree';
import { Card, cardPage } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Radios } from '@/ui/Radios';
import { Screen } from '@/ui/Screen';
import { Spinner } from '@/ui/Spinner';
import { Span, Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';
import { useAsksToLeave } from '@/ui/useAsksToLeave';
import { ChapterField } from '../parts/ChapterField';
import { Steps } from '../parts/Steps';
import { Details, ProfessorNotice, Tips } from './Notices';
import { isToProfessor } from './question';
import { useQuestion } from './useQuestion';

import type { Id, ScreenProps } from '@/services/routeTypes';

/**
 * Shown only where `isToProfessor(info)` holds, so the steps appear once the draft has been taken
 * up, not on the first render with its empty `info`.
 */
const STEPS = ['关注公众号', '提交问题', '等待审核', '缴费'];

/**
 * One value stands for all three notices, so at most one is open; undefined means none.
 */
type Notice = 'tips' | 'professor' | 'details';

// Writing a question to a professor or an assistant
export default function Quiz({ route }: ScreenProps<'quiz'>) {
  const [notice, setNotice] = useState<Notice>();
  // The callback runs once the draft and the course list are both there. If the list is refused,
  // or the screen is left before it comes, no notice opens.
  const written = useQuestion(route, info => setNotice(isToProfessor(info) ? 'professor' : 'tips'));
  // Before the draft is in, `info` is `{}`, `asklimit` is 0 and `courselist` is empty, which is
  // why the quota line and the chapter field are rendered conditionally.
  const { info, asklimit, courselist, change, isOpening, rests } = written;
  // True only while a question or a draft is on its way out; text that is merely typed does not
  // turn it on.
  useAsksToLeave(written.sends !== undefined);
  // Bottom padding for the foot. The foot stands outside the ScrollView, so both buttons stay in
  // place while the form scrolls.
  const below = useFootRoom(scaleSize(20));
  const closeNotice = () => setNotice(undefined);

  // The title is looked up again together with the two ids, because `coursename` is sent along
  // with them and would otherwise still name the chapter chosen before. Like every `change`, this
  // also clears `goesOut`, so a payment that comes through later does not publish the question by
  // itself.
  const handleChapter = ({ courseid, chapterid }: { courseid: Id; chapterid: Id }) =>
    change({ courseid, chapterid, coursename: chapterTitle(courselist, courseid, chapterid) });

  // The spinner follows `isOpening` alone, while the fields follow the wider `rests`. Each button
  // is busy only for its own kind of sending: 'question' for the first, 'draft' for the second.
  return (
    <Screen title="我要提问" cards>
      <ScrollView
        contentContainerStyle={cardPage}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        automaticallyAdjustKeyboardInsets
      >
        {isToProfessor(info) && <Steps title="提问步骤" steps={STEPS} />}
        {asklimit > 0 && (
          <Text style={styles.line}>
            今日剩余
            <Span bold color="honey">
              {asklimit}
            </Span>
            个提问名额，请在下方描述问题。
          </Text>
        )}
        <Card style={styles.card}>
          {courselist.length > 0 && (
            <ChapterField
              tree={courselist}
              chosen={info}
              placeholder="选择所属课程章节"
              onChange={handleChapter}
              disabled={rests}
            />
          )}
          <View>
            <TextArea
              value={written.question}
              onChangeText={written.setQuestion}
              editable={!rests}
              placeholder="请描述你的问题......"
            />
            {isOpening && <Spinner style={StyleSheet.absoluteFill} />}
          </View>
        </Card>
        <Card style={styles.card}>
          <YesNo
            text="是否选择所有人能看到您的昵称和头像。"
            value={info.is_anonymous}
            yes={0}
            onChange={is_anonymous => change({ is_anonymous })}
            disabled={rests}
          />
          <YesNo
            text="是否选择对外公开您的提问，帮助和您有一样疑问的人。"
            value={info.is_public}
            yes={1}
            onChange={is_public => change({ is_public })}
            disabled={rests}
          />
          <Pressable style={styles.details} onPress={() => setNotice('details')} hitSlop={8} accessibilityRole="button">
            <Text look="note">点击查看详细说明</Text>
            <Icon name="help-circle-outline" size={30} color={colors.muted} />
          </Pressable>
        </Card>
        <Rules />
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: below }]}>
        <MainButton title="  提问" busy={written.sends === 'question'} onPress={written.handlePublished} />
        <MainButton title="存草稿箱" look="plain" busy={written.sends === 'draft'} onPress={written.handleDraft} />
      </View>
      <Tips isShow={notice === 'tips'} onClose={closeNotice} />
      <ProfessorNotice isShow={notice === 'professor'} onClose={closeNotice} info={info} />
      <Details isShow={notice === 'details'} onClose={closeNotice} />
    </Screen>
  );
}

/**
 * `yes` is the number that the answer 是 stands for, since the two fields count in opposite ways.
 * Showing name and picture means `is_anonymous` 0, whereas making the question public means
 * `is_public` 1.
 */
type YesNoProps = { text: string; value?: Id; yes: 0 | 1; onChange: (value: 0 | 1) => void; disabled: boolean };

/**
 * 是 comes first whichever number it carries: `yes` 0 gives the choices 0 是, 1 否, and `yes` 1 gives
 * 1 是, 0 否. Swapping `yes` at a call would store the opposite of what the learner picked.
 */
const YesNo = ({ text, value, yes, onChange, disabled }: YesNoProps) => (
  <View style={styles.yesNo}>
    <Text look="small">{text}</Text>
    <Radios
      label={text}
      choices={([yes, yes ? 0 : 1] as const).map(option => ({ value: option, label: option === yes ? '是' : '否' }))}
      chosen={value}
      onChange={onChange}
      disabled={disabled}
    />
  </View>
);

/**
 * Takes no props and touches nothing of the question, so it can change without regard to the
 * form's state.
 */
function Rules() {
  // Opened from the link in the text below, and only if `wxAllowed()` agrees at the moment of the
  // tap; otherwise `open` is not called.
  const consultant = useMiniProgram();
  return (
    <Card style={styles.rules}>
      <View style={styles.rulesTitle}>
        <Icon name="information-circle-outline" size={34} color={colors.soft} />
        <Text look="small" bold>
          提问规范
        </Text>
      </View>
      <Text look="note">我们很高兴您能提问与课程相关的问题，也一定会在24小时内给予回复。</Text>
      <Text look="note">我们很愿意给您的生活提供实际帮助，但鉴于中医治疗原则及相关网络规范会酌情解答。</Text>
      <Text look="note">我们很乐意倾听您的心声，每个问题在被解答后可对回复进行评价。</Text>
      <Text look="note">
        如有更多的建议或问题反馈，请点击
        <Span
          color="name"
          style={styles.link}
          accessibilityRole="link"
          onPress={() => wxAllowed() && consultant.open('path3')}
        >
          【学习顾问】
        </Span>
        获取帮助。
      </Text>
      <Text look="note">青禾岚舟学社全国统一服务电话：{settings.hotlineText}</Text>
    </Card>
  );
}

/**
 * `foot` has no bottom padding here, because the screen adds it at render time from `below`.
 */
const styles = StyleSheet.create({
  line: { marginHorizontal: margin },
  card: { gap: scaleSize(24) },
  yesNo: { gap: scaleSize(16) },
  details: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: scaleSize(6) },
  rules: { gap: scaleSize(12) },
  rulesTitle: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  link: { textDecorationLine: 'underline' },
  foot: {
    gap: scaleSize(16),
    paddingHorizontal: margin,
    paddingTop: scaleSize(16),
    backgroundColor: colors.white,
    boxShadow: '0 -1px 8px rgba(23, 23, 23, 0.06)',
  },
});
