/*
 * Builds the timetable section: lessons with a button each, a link to the PDF of the discussion,
 * the academy's description and the folding panels. The hook reads one record for the week and
 * returns it as the part above the list, with a reload. The record's fields are shared out among
 * the small components below, which hold no state of their own; the state of the panels lives in
 * the hook.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Card, cardWidth } from '@/ui/Card';
import { HtmlText, HtmlTexts } from '@/ui/HtmlText';
import { Loaded } from '@/ui/Loaded';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { weekHtml } from '../../parts/campHtml';
import { openStored } from '@/services/openStored';
import { Panels, useOpenPanels, type PanelTexts } from './Panels';

import type { Section, Study } from './section';

/**
 * Just the title is read here, but the whole record is turned into JSON for the video screen, so
 * fields that are not listed in this type travel along.
 */
type Lesson = { title?: string };

type Timetable = PanelTexts & {
  courses?: Lesson[];
  /** What the class discussed, as a PDF. */
  file_address?: string;
  /** An HTML fragment. */
  description?: string;
};

/** 学习课表: the lessons of the week, and what to know about it. */
export function useTimetable({ plan, isOpen }: Study): Section {
  const { view, load } = useRecord<{ curriculum?: Timetable }, Timetable>({
    url: campApi.curriculum,
    params: { plan_id: plan.id },
    // A curriculum that is missing or no record is read as an empty one: it shows no lessons, link
    // or panels, and nothing below has to check for it.
    read: ({ curriculum }) => (isRecord(curriculum) ? curriculum : {}),
    paused: !isOpen,
  });
  // Held outside Loaded, whose children come and go with the data; inside, a reload or another
  // week could fold the panels again.
  const panels = useOpenPanels();
  // One element serves both waits, for the record and then for its HTML, so the two look alike.
  const waiting = <Waiting style={styles.waiting} />;
  const above = (
    <Loaded {...view} waiting={waiting}>
      {timetable => (
        <View style={styles.cards}>
          <Lessons timetable={timetable} />
          <Described html={timetable.description} waiting={waiting}>
            <Panels {...panels} texts={timetable} />
          </Described>
        </View>
      )}
    </Loaded>
  );
  return { above, reload: load };
}

/**
 * Each card is left out when it has nothing to show: no lessons, or an empty or missing file
 * address. Both buttons hand openStored a value and a callback that goes to the next screen; the
 * PDF's address is passed in the route as well.
 */
function Lessons({ timetable }: { timetable: Timetable }) {
  const { file_address } = timetable;
  // What is no record is dropped before the rows are drawn, as each row reads a title.
  const lessons = rowsOf(timetable.courses).filter(lesson => isRecord(lesson));
  return (
    <>
      {lessons.length > 0 && (
        <Card style={styles.rows}>
          {lessons.map((lesson, index) => (
            <Row
              key={index}
              title={lesson.title}
              button="去学习"
              onPress={() => openStored('CampVideo', JSON.stringify(lesson), () => navigate('CampVideo'))}
            />
          ))}
        </Card>
      )}
      {file_address ? (
        <Card>
          <Row
            title="本周问题讨论汇总"
            button="点击查看"
            onPress={() => openStored('file_address', file_address, () => push('Pdf', { fileAddress: file_address }))}
          />
        </Card>
      ) : null}
    </>
  );
}

/**
 * The children are drawn in either case: within the HTML block when there is a description, alone
 * when it is empty or missing.
 */
type DescribedProps = { html?: string; waiting: ReactNode; children: ReactNode };

/** What the academy says of the week, and what stands below it: that comes with it, and so stays where it is. */
const Described = ({ html, waiting, children }: DescribedProps) =>
  html ? (
    <HtmlTexts look={weekHtml} waiting={waiting}>
      <Card>
        <HtmlText html={html} width={cardWidth} />
      </Card>
      {children}
    </HtmlTexts>
  ) : (
    children
  );

/**
 * The title takes the room the button leaves and is cut after two lines, so a long one cannot push
 * the button out.
 */
const Row = ({ title, button, onPress }: { title?: string; button: string; onPress: () => void }) => (
  <View style={styles.row}>
    <Text lines={2} style={styles.title}>
      {title}
    </Text>
    <SmallButton title={button} look="main" onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { paddingVertical: scaleSize(120) },
  cards: { gap: scaleSize(20), paddingTop: scaleSize(20) },
  rows: { gap: scaleSize(32) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(24) },
  title: { flex: 1 },
});
