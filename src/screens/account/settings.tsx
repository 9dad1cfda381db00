import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { localWipe } from '@/services/localWipe';
import { navigate } from '@/services/navigation';
import { usePackageUpdate } from '@/services/packageUpdate';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { alert } from '@/platform/alert';
import { deviceInfo } from '@/platform/device';
import { phone } from '@/platform/os';
import { getItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { MenuRow } from '@/ui/MenuRow';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { isNewerVersion, same } from '@/base/text';
import { UpdateDialog } from '@/shared/UpdateDialog';

type Version = { version?: string; url?: string; update_desc?: string; is_force_update?: number | string };

const askToLeave = () =>
  alert('提示', '是否确定退出登录？', [{ text: '取消' }, { text: '确定', onPress: () => void localWipe() }]);

/** A page of the web host that has to know who comes. */
async function openOwnPage(page: string, name: string) {
  const openid = await getItem('userOpenid');
  if (openid) {
    navigate('ws', { url: `${CONST.global.wapurl}${page}?pt=app&isapp=1&token=${encodeURIComponent(openid)}`, name });
  }
}

export default function Settings() {
  const [newest, setNewest] = useState<Version>({});
  const [isNew, setIsNew] = useState(false);
  const [offered, setOffered] = useState(false);
  const { progress, update } = usePackageUpdate();

  useEffect(() => {
    getFetch<Version>(mallApi.version, { platform: phone.os === 'android' ? 'Android' : 'Ios' }, async reply => {
      if (!isOk(reply)) return;
      const { version: installed } = await deviceInfo();
      setNewest(reply.data ?? {});
      setIsNew(isNewerVersion(String(reply.data?.version ?? ''), installed));
    });
  }, []);

  const { version = '', url = '', update_desc = '', is_force_update } = newest;
  return (
    <Screen title="设置">
      <ScrollView>
        <MenuRow label="账户安全" onPress={() => navigate('accountx')} />
        <MenuRow
          label="检查更新"
          value={
            isNew ? (
              <Text style={styles.newer}>检查到有新版本，点击更新</Text>
            ) : (
              <Text style={styles.newest}>V{version} 最新版本</Text>
            )
          }
          arrow={false}
          onPress={() => (isNew ? setOffered(true) : CONST.WToast('已经是最新版本'))}
        />
        <MenuRow label="意见反馈" onPress={() => openOwnPage('feedback', '意见反馈')} />
        <MenuRow label="关于我们" onPress={() => openOwnPage('contactus', '关于我们')} />
        <MenuRow
          label="隐私协议"
          onPress={() => navigate('ws', { url: `${CONST.global.wapurl}/static/privacy.html`, name: '隐私协议' })}
        />
        <MenuRow label="黑名单" onPress={() => navigate('BlackList')} last />
      </ScrollView>
      <View style={styles.foot}>
        <Pressable style={styles.leave} onPress={askToLeave} accessibilityRole="button">
          <Icon name="log-out-outline" size={36} color="#B04A2E" />
          <Text style={styles.leaveText}>退出登录</Text>
        </Pressable>
      </View>
      {offered && (
        <UpdateDialog
          version={version}
          description={update_desc}
          progress={progress}
          onUpdate={() => update(url)}
          onClose={same(is_force_update, 0) ? () => setOffered(false) : undefined}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  newer: { fontSize: CONST.global.fiveSize, color: '#E5483A' },
  newest: { fontSize: CONST.global.fiveSize, color: CONST.global.basicLightColor },
  foot: { padding: scaleSize(32), paddingBottom: scaleSize(56) },
  leave: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(14),
    height: scaleSize(92),
    borderRadius: scaleSize(46),
    backgroundColor: '#FBF3EC',
  },
  leaveText: { fontSize: CONST.global.fourSize, fontWeight: '600', color: '#B04A2E' },
});
