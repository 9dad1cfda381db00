/*
 * Lists the account's security entries from one read of the user record. The rows are drawn before
 * the record is there, with their values empty, and fill when it comes.
 */
import { ScrollView } from 'react-native';

import { navigate, push } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { cardPage } from '@/ui/Card';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { Screen } from '@/ui/Screen';
import { WeChatIcon } from '@/ui/WeChatIcon';
import { maskPhone } from './parts/profile';

import type { Id } from '@/services/routeTypes';

type User = { phone?: Id; nickname?: string };

// Account security: the bound phone, WeChat, giving up the account
export default function Accountx() {
  // `read` picks `user` out of the answer. The number is shown masked, 12345678901 as 123*****901,
  // but goes to Logout in full, and only when there is one.
  const { record } = useRecord({ url: coreApi.userInfo, read: (data: { user?: User }) => data.user });
  const { phone, nickname } = record ?? {};
  return (
    <Screen title="账户安全" cards>
      <ScrollView contentContainerStyle={cardPage}>
        <Menu>
          <MenuRow label="已绑定手机号" value={maskPhone(phone)} onPress={() => navigate('ChangePhone')} />
          <MenuRow label="注销账号" onPress={() => push('Logout', phone ? { phone } : undefined)} />
          <MenuRow icon={<WeChatIcon size={44} />} label="微信" value={nickname} arrow={false} />
        </Menu>
      </ScrollView>
    </Screen>
  );
}
