/*
 * Lets a reader rate an answer with stars, a text and pictures. A low overall rating opens a row
 * for each side of the answer, and a low rating there offers labels to choose from. Hiding a row
 * or its labels does not clear them: the state lives in QEvaluate and is sent whole. After a
 * successful save the question's page is told through refresh and this screen closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { PictureField } from '@/shared/pictures/PictureField';
import { usePictures } from '@/shared/pictures/usePictures';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Pills } from '@/ui/Pills';
import { Screen } from '@/ui/Screen';
import { Stars } from '@/ui/Stars';
import { Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';
import { isWanting, optionOf, unrated, wordOf, type Dimension } from './rating';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * Labels that may be chosen for the side with the same name; a side without a match simply shows
 * none.
 */
type Offered = { name?: string; labels?: string[] };

/**
 * Used for the limit and for the hint beneath the pictures, so the two can't drift apart.
 */
const PICTURES = 4;

// Rating the answer that a question received
export default function QEvaluate({ route }: ScreenProps<'QEvaluate'>) {
  const { askId, refresh } = route.params ?? {};
  const [stars, setStars] = useState(0);
  const [dimensions, setDimensions] = useState(unrated);
  const [content, setContent] = useState('');
  const [isSending, setIsSending] = useState(false);
  const pictures = usePictures({ limit: PICTURES });
  // Passes the busy state to the form, which shows it on its button.
  const once = useBusy(setIsSending);
  // Empty until the reply is there, so the sides can already be rated while their labels are still
  // loading.
  const { record: offered = [] } = useRecord({
    url: askApi.evaluateOption,
    read: (data: { option?: Offered[] }) => rowsOf(data.option),
  });

  // Finds the side by its name, so names must be unique. The new fields are worked out from the
  // current state, which lets quick presses on two labels add both.
  const change = (name: string, fields: (now: Dimension) => Partial<Dimension>) =>
    setDimensions(all => all.map(each => (each.name === name ? { ...each, ...fields(each) } : each)));

  const save = () =>
    once(async () => {
      // No pictures give an empty list, which is truthy and goes out as "[]". Only a failed upload
      // gives nothing and ends the save with all input kept.
      const photos = await pictures.store();
      if (!photos) return;
      if (!stars) return CONST.WToast('请打分！');
      // Takes all the sides, also those hidden by now because the stars were raised.
      const option = optionOf(dimensions);
      const fields = { askid: askId, stars, option, suggestion: content, photos: JSON.stringify(photos) };
      // After a refusal the screen stays open with its state untouched, so the reader can send
      // again.
      if (!(await send(askApi.evaluate, fields))) return;
      CONST.WToast('评价成功！');
      refresh?.();
      // Names this very screen by its key. If the reader went back during the request, the one now
      // on top is left alone.
      closeScreen(route.key);
    });

  // The sides appear only while isWanting holds for the overall stars. Labels are gathered through
  // a Set and never taken out, so a second press on one changes nothing.
  return (
    <Screen title="我要评分" cards>
      <Form action="提交" busy={isSending} onSubmit={save}>
        <Card style={styles.overall}>
          <Text look="heading">给我打个分吧</Text>
          <Stars count={stars} size={72} onChange={setStars} />
          <Text color="brown">{wordOf(stars)}</Text>
        </Card>
        {isWanting(stars) && (
          <Card style={styles.dimensions}>
            {dimensions.map(dimension => (
              <DimensionRow
                key={dimension.name}
                dimension={dimension}
                offered={rowsOf(offered.find(({ name }) => name === dimension.name)?.labels)}
                onRate={count => change(dimension.name, () => ({ stars: count }))}
                onLabel={label =>
                  change(dimension.name, ({ labels }) => ({ labels: [...new Set([...labels, label])] }))
                }
              />
            ))}
          </Card>
        )}
        <Card style={styles.opinion}>
          <Text look="heading">问题和意见</Text>
          <TextArea style={styles.text} value={content} onChangeText={setContent} placeholder="写下您的内容..." />
          <PictureField of={pictures} hint={`最多${PICTURES}张`} />
        </Card>
      </Form>
    </Screen>
  );
}

type DimensionRowProps = {
  /**
   * Owned by QEvaluate; the row keeps no state, so it can vanish and return without losing a
   * rating.
   */
  dimension: Dimension;
  /**
   * May hold the same label twice; the row removes repeats before showing them.
   */
  offered: string[];
  onRate: (stars: number) => void;
  onLabel: (label: string) => void;
};

/** One side of an answer; a label that was chosen stays chosen. */
const DimensionRow = ({ dimension: { name, stars, labels }, offered, onRate, onLabel }: DimensionRowProps) => (
  <View style={styles.dimension}>
    <View style={styles.row}>
      <Text>{name}</Text>
      <Stars count={stars} size={36} of={name} onChange={onRate} />
      <Text look="note" style={styles.word}>
        {wordOf(stars)}
      </Text>
    </View>
    {isWanting(stars) && offered.length > 0 && (
      <Pills
        choices={[...new Set(offered)].map(label => ({ value: label, label }))}
        isChosen={label => labels.includes(label)}
        onPress={onLabel}
        several
      />
    )}
  </View>
);

/**
 * The word beside the stars is pushed to the right edge by its automatic margin and may shrink, so
 * a long one wraps instead of running out of the row.
 */
const styles = StyleSheet.create({
  overall: { alignItems: 'center', gap: scaleSize(24) },
  dimensions: { gap: scaleSize(32) },
  dimension: { gap: scaleSize(20) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  word: { flexShrink: 1, marginLeft: 'auto' },
  opinion: { gap: scaleSize(16) },
  text: {
    padding: scaleSize(20),
    borderRadius: scaleSize(16),
    backgroundColor: colors.sand,
  },
});
