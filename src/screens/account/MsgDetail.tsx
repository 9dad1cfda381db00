/*
 * Shows one notice in full. The id from the route goes out with the request, and Loaded hands the
 * record to the page body once it is there. The screen title comes from the same record, so it is
 * undefined until the answer has come.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { margin } from '@/base/lengths';
import { HtmlContentView } from '@/ui/HtmlContentView';
import { Loaded } from '@/ui/Loaded';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * Paragraphs and lists bring their own side space of 15px, so the HTML view stands without the
 * margin that title and time get.
 */
const LOOK = 'img { border-radius: 4px } p { padding: 15px } ul, ol { padding: 0 15px }';

type Notice = { title?: string; time?: string; content?: string };

export default function MsgDetail({ route }: ScreenProps<'MsgDetail'>) {
  const { record, view } = useRecord({
    url: coreApi.notice_info,
    params: { id: route.params.id },
    // An answer without info gives undefined here, which record?.title copes with.
    read: (data: { info?: Notice }) => data.info,
  });
  return (
    <Screen title={record?.title}>
      <Loaded {...view}>
        {({ title, time, content }) => (
          <ScrollView contentContainerStyle={styles.page}>
            <Text look="title" style={styles.title}>
              {title}
            </Text>
            <Text look="note" style={styles.time}>
              {time}
            </Text>
            {content ? <HtmlContentView content={content} look={LOOK} measure="once" /> : null}
          </ScrollView>
        )}
      </Loaded>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: scaleSize(60) },
  title: { marginHorizontal: margin, marginTop: scaleSize(24) },
  time: { marginHorizontal: margin, marginVertical: scaleSize(8) },
});
