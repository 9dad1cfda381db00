import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { push, replaceScreen } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { getItem, setItem } from '@/platform/storage';
import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { Image } from '@/ui/Image';

import type { ScreenProps } from '@/services/routeTypes';

const LOOK_TIME = 2000;
const LEAVE_TIME = 800;

type StartPage = { img_path?: string; ad_target?: string };

// An older start screen, which only the academy opens: a picture, then the home tabs or the login
export default function Load({ route }: ScreenProps<'Load'>) {
  const [page, setPage] = useState<StartPage>({});
  useEffect(() => {
    getFetch<{ banner?: StartPage }>(coreApi.start_page, {}, reply => {
      if (isOk(reply)) setPage(reply.data?.banner ?? {});
    });
    // The page of the picture may lie above this screen by then.
    const leave = (name: 'Home' | 'Login') => replaceScreen(route.key, name);
    let closed = false;
    let timer = setTimeout(async () => {
      await recordFirstLaunch();
      const token = await getItem('userToken');
      if (!closed) timer = setTimeout(() => leave(token ? 'Home' : 'Login'), LEAVE_TIME);
    }, LOOK_TIME);
    return () => {
      closed = true;
      clearTimeout(timer);
    };
  }, [route.key]);
  const { img_path, ad_target } = page;
  return (
    <View style={styles.screen}>
      {img_path ? (
        <Pressable
          style={styles.screen}
          accessibilityRole="button"
          accessibilityLabel="查看详情"
          disabled={!ad_target}
          onPress={() => push('ws', { url: ad_target! })}
        >
          <Image source={pictureUrl(img_path)} style={styles.screen} contentFit="cover" transition={200} />
        </Pressable>
      ) : null}
    </View>
  );
}

async function recordFirstLaunch() {
  if ((await getItem('isFirst')) !== null) return;
  // A phone without room for it shows the guide once more.
  await setItem('isFirst', 'false').catch(() => {});
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.cream } });
