import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text } from 'react-native';

import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { CONST } from '@/base/CONST';
import { HtmlContentView } from '@/ui/HtmlContentView';
import { LoadFailed } from '@/ui/LoadFailed';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';

import type { ScreenProps } from '@/services/routeTypes';

type Notice = { title?: string; time?: string; content?: string };

export default function MsgDetail({ route }: ScreenProps<'MsgDetail'>) {
  const { id } = route.params;
  const [info, setInfo] = useState<Notice>({});
  const [state, setState] = useState<'loading' | 'answered' | 'failed'>('loading');
  const load = async () => {
    setState('loading');
    const reply = await getFetch<{ info?: Notice }>(coreApi.notice_info, { id }, () => {});
    if (isOk(reply)) setInfo(reply?.data?.info ?? {});
    setState(reply ? 'answered' : 'failed');
  };
  const open = useEffectEvent(load);
  useEffect(() => void open(), [id]);

  if (state === 'failed') {
    return (
      <Screen>
        <LoadFailed onRetry={load} />
      </Screen>
    );
  }
  return (
    <Screen title={info.title}>
      {state === 'loading' && (
        <ActivityIndicator size="large" color={CONST.global.standardColor} style={styles.spinner} />
      )}
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.title}>{info.title}</Text>
        <Text style={styles.time}>{info.time}</Text>
        {info.content ? <HtmlContentView key={info.content} content={info.content} mode="once" /> : null}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  spinner: { marginTop: scaleSize(120) },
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
