import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';

import { coreApi } from '@/net/endpoints';
import { getFetch, isOk } from '@/net/request';
import { CONST } from '@/ui/CONST';
import { HtmlContentView } from '@/ui/HtmlContentView';
import { scaleSize } from '@/ui/scale';
import { Screen } from '@/ui/Screen';

import type { ScreenProps } from '@/app/routeTypes';

type Notice = { title?: string; time?: string; content?: string };

export default function MsgDetail({ route }: ScreenProps<'MsgDetail'>) {
  const { id } = route.params;
  const [info, setInfo] = useState<Notice>({});
  useEffect(() => {
    getFetch<{ info?: Notice }>(coreApi.notice_info, { id }, reply => {
      if (isOk(reply)) setInfo(reply.data?.info ?? {});
    });
  }, [id]);
  return (
    <Screen title={info.title}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.title}>{info.title}</Text>
        <Text style={styles.time}>{info.time}</Text>
        {info.content ? <HtmlContentView key={info.content} content={info.content} mode="once" /> : null}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: scaleSize(60) },
  title: {
    marginHorizontal: scaleSize(30),
    marginTop: scaleSize(24),
    fontSize: CONST.global.twoSize,
    lineHeight: scaleSize(48),
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
  time: {
    marginHorizontal: scaleSize(30),
    marginTop: scaleSize(12),
    marginBottom: scaleSize(12),
    fontSize: CONST.global.sixSize,
    color: CONST.global.basicLightColor,
  },
});
