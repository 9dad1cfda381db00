/*
 * Shows the settings menu and asks once, on mounting, whether a newer version exists. The reply
 * fills `newest` and `isNew`, which decide what the update row says and whether pressing it opens
 * the update dialog or just shows a toast. The dialog takes its texts and address from `newest`
 * and its progress from the package update hook. Logging out goes through a confirmation before
 * the local data is wiped.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { ask } from '@/services/ask';
import { localWipe } from '@/services/localWipe';
import { navigate } from '@/services/navigation';
import { usePackageUpdate } from '@/services/packageUpdate';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { deviceInfo } from '@/platform/device';
import { phone } from '@/platform/os';
import { getItem } from '@/platform/storage';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { Icon } from '@/ui/Icon';
import { cardPage } from '@/ui/Card';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { isNewerVersion, same } from '@/base/text';
import { UpdateDialog } from '@/shared/UpdateDialog';

/**
 * Every field may be absent, and the force flag comes as a number or as a string, which is why it
 * is compared with `same` and not with `===`.
 */
type Version = { version?: string; url?: string; update_desc?: string; is_force_update?: number | string };

/**
 * The cancel button has no handler, so it only closes the alert; the wipe starts from the
 * confirming button alone, and its promise is not waited for.
 */
const askToLeave = () =>
  ask('提示', '是否确定退出登录？', [{ text: '取消' }, { text: '确定', onPress: () => void localWipe() }]);

/** A page of the web host that has to know who comes; `ws` tells it. */
async function openOwnPage(page: string, name: string) {
  // Without a stored `userOpenid` the press does nothing. With one, "feedback" becomes the web
  // host's address followed by `feedback?pt=app&isapp=1`.
  if (await getItem('userOpenid')) navigate('ws', { url: `${CONST.global.wapurl}${page}?pt=app&isapp=1`, name });
}

export default function Settings() {
  const [newest, setNewest] = useState<Version>({});
  const [isNew, setIsNew] = useState(false);
  /** Until the academy has spoken, nobody knows whether this one is the newest. */
  const [isAsking, setIsAsking] = useState(true);
  // Becomes true only by pressing the row when `isNew` is set. The dialog's `onClose` is the one
  // place that resets it, so an update without that handler stays on screen for as long as the
  // screen does.
  const [offered, setOffered] = useState(false);
  const { progress, update } = usePackageUpdate();

  // The empty dependency list makes this one request per mount. `finally` ends the asking state
  // after a failure too, so the row does not stay unpressable.
  useEffect(() => {
    getFetch<Version>(mallApi.version, { platform: phone.os === 'android' ? 'Android' : 'Ios' }, async reply => {
      if (!isOk(reply)) return;
      // The installed version is read before either state is set, so the offered version and the
      // verdict on it are set one right after the other. With 1.0.9 installed, an offered 1.0.10
      // makes `isNew` true.
      const { version: installed } = await deviceInfo();
      setNewest(reply.data ?? {});
      setIsNew(isNewerVersion(String(reply.data?.version ?? ''), installed));
    }).finally(() => setIsAsking(false));
  }, []);

  // The defaults cover the time before the reply as well as fields it leaves out. The force flag
  // gets none: left undefined it does not equal 0, and the update cannot be put off.
  const { version = '', url = '', update_desc = '', is_force_update } = newest;
  return (
    <Screen title="设置" cards>
      <ScrollView contentContainerStyle={cardPage}>
        <Menu>
          <MenuRow label="账户安全" onPress={() => navigate('accountx')} />
          <MenuRow
            label="检查更新"
            value={
              isAsking ? undefined : isNew ? (
                <Text look="small" color="red">
                  检查到有新版本，点击更新
                </Text>
              ) : (
                <Text look="small" color="muted">
                  V{version} 最新版本
                </Text>
              )
            }
            arrow={false}
            onPress={isAsking ? undefined : () => (isNew ? setOffered(true) : CONST.WToast('已经是最新版本'))}
          />
          <MenuRow label="意见反馈" onPress={() => openOwnPage('feedback', '意见反馈')} />
          <MenuRow label="关于我们" onPress={() => openOwnPage('contactus', '关于我们')} />
          <MenuRow
            label="隐私协议"
            onPress={() => navigate('ws', { url: `${CONST.global.wapurl}/static/privacy.html`, name: '隐私协议' })}
          />
          <MenuRow label="黑名单" onPress={() => navigate('BlackList')} />
        </Menu>
        <Pressable style={styles.leave} onPress={askToLeave} accessibilityRole="button">
          <Icon name="log-out-outline" size={36} color={colors.red} />
          <Text bold color="red">
            退出登录
          </Text>
        </Pressable>
      </ScrollView>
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
  leave: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(14),
    height: scaleSize(92),
    marginTop: scaleSize(24),
    marginHorizontal: margin,
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
});
