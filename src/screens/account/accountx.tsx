import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { navigate, push } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { CONST } from '@/base/CONST';
import { MenuRow } from '@/ui/MenuRow';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { WeChatIcon } from '@/ui/WeChatIcon';
import { maskPhone } from './parts/profile';

import type { Id } from '@/services/routeTypes';

// Account security: the bound phone, WeChat, giving up the account
export default function Accountx() {
  const [user, setUser] = useState<{ phone?: Id; nickname?: string }>({});
  useEffect(() => {
    getFetch(coreApi.userInfo, {}, reply => {
      if (isOk(reply)) setUser(reply.data?.user ?? {});
    });
  }, []);
  const { phone, nickname } = user;
  return (
    <Screen title="账户安全">
      <MenuRow label="已绑定手机号" value={maskPhone(phone)} onPress={() => navigate('ChangePhone')} />
      <MenuRow label="注销账号" onPress={() => push('Logout', phone ? { phone } : undefined)} />
      <MenuRow
        label={
          <View style={styles.wechat}>
            <WeChatIcon size={44} />
            <Text style={styles.label}>微信</Text>
          </View>
        }
        value={nickname}
        arrow={false}
        last
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  wechat: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  label: { fontSize: CONST.global.fourSize, color: CONST.global.basicDarkColor },
});
