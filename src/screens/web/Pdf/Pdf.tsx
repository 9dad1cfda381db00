/*
 * Shows a document and offers to save a copy of it. `usePdf` finds and prepares what the viewer
 * gets, and its state picks one of three views: a spinner while preparing, the viewer once there
 * is a source, or a notice with a button to try again. Saving runs apart from that in `useSaving`,
 * which has its own progress and its own lock against repeated presses.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { useFootRoom } from '@/platform/footRoom';
import { phone } from '@/platform/os';
import { PdfView } from '@/platform/pdfView';
import { maySaveFiles } from '@/services/MsgInfo';
import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { messageOf } from '@/base/text';
import { CampNoData } from '@/ui/CampNoData';
import { MainButton } from '@/ui/MainButton';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { LoadingBar } from '../parts/LoadingBar';
import { savePdf } from './savePdf';
import { usePdf } from './usePdf';

import type { ScreenProps } from '@/services/routeTypes';

// A document of the web, which can be saved to the phone
export default function Pdf({ route }: ScreenProps<'Pdf'>) {
  // An error of the viewer comes back through `fail`, which empties `pdf` and so swaps the viewer
  // for the notice. The button to try again needs `remotePdf`, since without an address there is
  // nothing to load.
  const { pdf, remotePdf, isPreparing, loadError, downloadProgress, retryPdf, fail } = usePdf(
    route.params?.fileAddress,
  );
  // Saving takes the address and not `pdf`, which on Android is a path in the cache. The copy is
  // therefore a download of its own.
  const { permissionFunc, saved } = useSaving(remotePdf);
  const below = useFootRoom(scaleSize(40));
  return (
    <View style={styles.screen}>
      {!isPreparing && loadError ? (
        <Text look="small" color="brown" center style={styles.banner}>
          {loadError}
        </Text>
      ) : null}
      {isPreparing ? (
        <View style={styles.middle}>
          <Spinner size="large" color={colors.brand} />
          <Text color="muted">{downloadProgress > 0 ? `文档下载中 ${downloadProgress}%` : '文档加载中...'}</Text>
        </View>
      ) : pdf ? (
        <PdfView source={pdf} onError={fail} style={styles.viewer} />
      ) : (
        <View style={styles.middle}>
          <CampNoData emptyimg={require('@/assets/images/no-net.png')} emptymsg={loadError || 'PDF加载失败'} />
          {remotePdf ? <MainButton title="重新加载" look="plain" onPress={retryPdf} style={styles.retry} /> : null}
        </View>
      )}
      <LoadingBar progress={saved} />
      <View style={[styles.actions, { paddingBottom: below }]}>
        <MainButton title="下载文档" onPress={permissionFunc} disabled={!remotePdf} style={styles.save} />
        <MainButton title="返回" look="plain" onPress={goBack} />
      </View>
    </View>
  );
}

/** What the button for saving does. Android keeps one copy for each opening of the screen, iOS as many as one likes. */
function useSaving(address: string) {
  // A ref, because it changes at once. With state, a second press before the next render would
  // still find the button free.
  const allowed = useRef(true);
  /** How much of the copy is there, from 0 to 1. */
  const [saved, setSaved] = useState(1);

  const actualDownload = async () => {
    // 1 means that nothing is under way and hides the bar, so 0 brings it up.
    setSaved(0);
    try {
      // With 250 of 1000 bytes the bar stands at 0.25. While the total is unknown it stays where
      // it is, as a division by 0 would give no usable width.
      const name = await savePdf(address, ({ received, total }) => total > 0 && setSaved(received / total));
      if (phone.os === 'android') CONST.WToast(`已下载到系统下载目录：${name}`);
      return true;
    } catch (error) {
      CONST.WToast(messageOf(error));
      return false;
    } finally {
      // Also after an error, or the bar would stay on the screen.
      setSaved(1);
    }
  };

  const permissionFunc = async () => {
    if (!allowed.current) return phone.os === 'android' ? CONST.WToast('请勿重复下载') : undefined;
    // The lock closes before the first `await`, so a press during the question for permission is
    // dropped too.
    allowed.current = false;
    const isSaved = (await maySave()) && (await actualDownload());
    // Both steps turn their failures into `false`, so a refusal or an error frees the button
    // again. After a successful save Android stays locked until the screen is opened anew.
    allowed.current = !isSaved || phone.os === 'ios';
  };

  return { permissionFunc, saved };
}

/**
 * A refusal is told to the user, while an error in asking is only logged. Either way nothing is
 * saved.
 */
async function maySave(): Promise<boolean> {
  try {
    if (await maySaveFiles()) return true;
    CONST.WToast('您需要给存储权限才能下载该文件');
  } catch (error) {
    console.log('The storage permission could not be asked for', error);
  }
  return false;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  banner: { paddingVertical: scaleSize(16), paddingHorizontal: margin, backgroundColor: colors.cream },
  viewer: { flex: 1, backgroundColor: colors.sand },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scaleSize(28), paddingHorizontal: margin },
  retry: { marginTop: scaleSize(12) },
  actions: {
    flexDirection: 'row',
    gap: scaleSize(24),
    paddingTop: scaleSize(20),
    paddingHorizontal: margin,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.edge,
  },
  save: { flex: 1 },
});
