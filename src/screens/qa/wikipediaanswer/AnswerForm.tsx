/*
 * Shows a learner's question and collects the answer: chapter, labels, way of replying, text and
 * pictures. `useAnswer` holds all that is written and sends it; each input reads from `written`
 * and reports through `change`. Labels are chosen on a screen of their own, which hands its choice
 * back through a callback. The course tree is loaded separately, so the form can be used before it
 * arrives.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { getFetch, isOk } from '@/services/request';
import { PictureField } from '@/shared/pictures/PictureField';
import { dayOf } from '@/shared/questions/answered';
import { Asker } from '../parts/Asker';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Icon } from '@/ui/Icon';
import { Radios } from '@/ui/Radios';
import { Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';
import { ChapterField } from '../parts/ChapterField';
import { QuestionPhotos } from '../parts/QuestionPhotos';
import { TEXT, useAnswer, VOICE, type Asked } from './useAnswer';

import type { ScreenProps } from '@/services/routeTypes';
import type { CourseTree } from '../parts/courseTree';

/**
 * `ask` is the question as already loaded. `screen` is passed on whole, because `useAnswer` needs
 * it as well as this form.
 */
type Props = { ask: Asked; screen: ScreenProps<'wikipediaanswer'> };

/** The question, and below it all that makes an answer. */
export function AnswerForm({ ask, screen }: Props) {
  // The route allows opening without params; both values are undefined then.
  const { askid, is_professor } = screen.route.params ?? {};
  // `change` takes only the fields that differ, so the inputs can each report their own without
  // knowing the rest.
  const { written, change, pictures, submit, isSending } = useAnswer(ask, screen);
  const tree = useCourseTree();
  const { labels } = written;

  // The names held now go along, so that the other screen can begin with them.
  const handleAddLabel = () =>
    push('addqueslabel', {
      askid,
      label_list: labels,
      // What comes back replaces the list rather than adding to it: with A and B held, choosing B
      // and C leaves B and C.
      refresh: chosen => {
        // An empty choice changes nothing here; labels are taken off with the cross on each pill.
        // Only the names are kept, read from `lable_name` as the field is spelled in the data.
        if (chosen.labels.length) change({ labels: chosen.labels.map(({ lable_name }) => lable_name) });
      },
    });

  // The way of replying is offered only when `is_professor` is one. `ChapterField` reports
  // straight into `change`, so the chapter is stored beside the answer's other fields.
  return (
    <Form action="发表" busy={isSending} onSubmit={submit}>
      <Card style={styles.card}>
        <Asker asker={ask} time={dayOf(ask.add_time)} />
        <Text look="note">{ask.course || ask.course_name || '暂未学习任何课程'}</Text>
        <Text bold>问题归属章节：</Text>
        <ChapterField tree={tree} chosen={written} placeholder="归属课程/章节" onChange={change} />
        <Text bold>学友的提问：</Text>
        <Text selectable>{ask.question}</Text>
        <QuestionPhotos photos={ask.photos} />
      </Card>
      <Card style={styles.card}>
        <HeldLabels
          labels={labels}
          onRemove={place => change({ labels: labels.filter((_, i) => i !== place) })}
          onAdd={handleAddLabel}
        />
        {isOne(is_professor) && (
          <View style={[styles.line, styles.methods]}>
            <Text look="small">回复方式：</Text>
            <Radios
              label="回复方式"
              choices={METHODS}
              chosen={written.replymethod}
              onChange={replymethod => change({ replymethod })}
            />
          </View>
        )}
        <TextArea
          style={styles.answer}
          value={written.answer}
          onChangeText={answer => change({ answer })}
          placeholder="请描述你的回答..."
        />
        <PictureField of={pictures} hint="最多6张" />
      </Card>
    </Form>
  );
}

/**
 * Asks once per mount and returns an empty tree until the reply is there.
 */
function useCourseTree(): CourseTree {
  const [tree, setTree] = useState<CourseTree>([]);
  useEffect(() => {
    // Without a callback a refusal says nothing: an answer can do without.
    getFetch<{ courses?: CourseTree }>(askApi.courseList).then(reply => {
      // After a refusal the tree stays empty, and the chapter field is still rendered with it.
      if (isOk(reply)) setTree(rowsOf(reply.data?.courses));
    });
  }, []);
  return tree;
}

/**
 * `onRemove` gets a place, not a name. Should a name occur twice, as in A, B, A, removing place 2
 * leaves A, B, where filtering by name would take both.
 */
type LabelsProps = { labels: string[]; onRemove: (place: number) => void; onAdd: () => void };

/**
 * The key joins name and place for the same reason: the name alone would not be unique among equal
 * labels.
 */
const HeldLabels = ({ labels, onRemove, onAdd }: LabelsProps) => (
  <View style={styles.card}>
    <View style={styles.line}>
      <Icon name="pricetags-outline" size={32} color={colors.brown} />
      <Text look="small" color="soft">
        选择你的标签，最多四个
      </Text>
    </View>
    <View style={styles.pills}>
      {labels.map((label, place) => (
        <View key={`${label}-${place}`} style={[styles.pill, styles.held]}>
          <Text look="small" color="brown" lines={1} style={styles.shrinks}>
            {label}
          </Text>
          <Pressable
            onPress={() => onRemove(place)}
            hitSlop={14}
            accessibilityRole="button"
            accessibilityLabel={`删除标签${label}`}
          >
            <Icon name="close" size={28} color={colors.brown} />
          </Pressable>
        </View>
      ))}
      <Pressable
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
        onPress={onAdd}
        hitSlop={6}
        accessibilityRole="button"
      >
        <Icon name="add" size={28} color={colors.soft} />
        <Text look="small" color="soft">
          选择标签
        </Text>
      </Pressable>
    </View>
  </View>
);

/**
 * The values come from `useAnswer`, so the chosen radio and `written.replymethod` are compared by
 * the same constants. `as const` keeps their exact types for `change`.
 */
const METHODS = [
  { value: VOICE, label: '语音回复' },
  { value: TEXT, label: '文字回复' },
] as const;

/**
 * `answer` is at least 6 * 42 + 48 = 300 high before scaling; its padding takes 24 above and
 * below, which leaves 252, or six times 42, for text. `held` must follow `pill` in the style
 * array, or its cream would lose to sand. `maxWidth` and `shrinks` together cut a long label
 * short, so that its cross stays within the row.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(20) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  methods: { flexWrap: 'wrap', columnGap: scaleSize(28) },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(16) },
  pill: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(22),
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  held: { backgroundColor: colors.cream },
  shrinks: { flexShrink: 1 },
  pressed: { opacity: 0.7 },
  answer: {
    minHeight: scaleSize(6 * 42 + 48),
    padding: scaleSize(24),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
});
