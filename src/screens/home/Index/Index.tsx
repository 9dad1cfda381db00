import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { useMiniProgram } from '@/services/miniProgram';
import { navigate, push } from '@/services/navigation';
import { initializeUmeng } from '@/services/push';
import { isWeiXin } from '@/services/reviewFlag';
import { isPrivacyAgreed } from '@/services/stores';
import { isWebTarget, openRouteTarget } from '@/services/targets';
import { coreApi, mediaApi } from '@/services/endpoints';
import { gate, gateOpenId, getFetch, isOk } from '@/services/request';
import { UserOperate, UserOperateType } from '@/services/usage';
import { openAddress } from '@/platform/links';
import { RefreshControl } from '@/platform/refreshControl';
import { getItem } from '@/platform/storage';
import { ClockGround } from '@/ui/ClockGround';
import { Consultant } from '@/shared/consultant/Consultant';
import { CONST, wxAllowed } from '@/base/CONST';
import { MainButton } from '@/ui/MainButton';
import { PrivacyOverlay } from '@/shared/PrivacyOverlay';
import { scaleSize } from '@/base/scale';
import { UpdateDialog } from '@/shared/UpdateDialog';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { AdVideo } from './AdVideo';
import { FlowerStudyModal, Greeting } from './Greeting';
import { Banners, ComingTabs, IconTabs, StudyAds } from './HomeTop';
import { MedalModal } from './Medals';
import { firstSet, noStudy, toStudy, type HomeAdItem, type Study } from './snapshot';
import { LearningReport, StudyCalendar, StudyGuide } from './StudyCards';
import { DiseaseCourse, StudyPath } from './StudyPath';
import { useAppUpdate } from './useAppUpdate';

import type { ScreenProps } from '@/services/routeTypes';

const OPENING_TIME = 1000;
const BANNERS = scaleSize(560);

/** Icon tabs that the academy counts, by their titles. */
const COUNTED: Partial<Record<string, (typeof UserOperateType)[keyof typeof UserOperateType]>> = {
  课程: UserOperateType.homeCourse,
  题库: UserOperateType.homeExam,
  医案: UserOperateType.homeCase,
};

/** Banners, icons and the learner's own figures. Every load replaces what it brings, and nothing else. */
function useHomeData() {
  const [tabs, setTabs] = useState<HomeAdItem[]>([]);
  const [banners, setBanners] = useState<HomeAdItem[]>([]);
  const [study, setStudy] = useState<Study>(noStudy);
  const [loading, setLoading] = useState(true);

  const getData = () =>
    getFetch(mediaApi.indexBannerList, {}, reply => {
      if (!isOk(reply)) return;
      setTabs(reply.top_banner ?? []);
      setBanners(reply.lb_banners ?? []);
    }).then(() => setLoading(false));

  const getStudySnapshot = async () => {
    if (!(await getItem('userToken'))) return setStudy(noStudy);
    await getFetch(coreApi.getStudyCourse, {}, reply => {
      if (isOk(reply)) setStudy(toStudy(reply.data));
    });
  };

  return { tabs, banners, study, loading, getData, getStudySnapshot };
}

/** Opens the course studied last, or the catalogue; a second press within a second is dropped. */
function useContinueStudy({ info }: Study) {
  const isOpeningStudy = useRef(false);
  const release = () => {
    isOpeningStudy.current = false;
  };
  return async () => {
    if (isOpeningStudy.current) return;
    isOpeningStudy.current = true;
    let token: string | null;
    try {
      token = await getItem('userToken');
    } catch {
      return release();
    }
    setTimeout(release, OPENING_TIME);
    if (!token) return push('Login');
    if (!info?.course_id) return push('Study', { type: 3 });
    const chapter_id = info.chapter_id || info.study_chapter_id || 0;
    navigate('CourseDetailAli', { id: info.course_id, tabs_id: 2, is_buy: 1, chapter_id });
  };
}

// The tab 首页
export default function Index({ navigation }: ScreenProps<'Index'>) {
  const { tabs, banners, study, loading, getData, getStudySnapshot } = useHomeData();
  const [asksConsent, setAsksConsent] = useState(false);
  const [pastBanners, setPastBanners] = useState(false);
  const [modal, setModal] = useState<'study' | 'medals'>();
  const [video, setVideo] = useState('');
  const [fullScreen, setFullScreen] = useState(false);
  const consultant = useConsultant();
  const miniProgram = useMiniProgram({ quiet: true });
  const update = useAppUpdate();
  const continueStudy = useContinueStudy(study);

  const refreshHomeData = () => {
    getData();
    getStudySnapshot();
    miniProgram.load();
  };
  const start = () => {
    initializeUmeng().catch(() => {});
    refreshHomeData();
    update.checkUpdate();
  };

  const open = useEffectEvent(async () => {
    isWeiXin(update.getVersionInfo());
    if (await isPrivacyAgreed()) start();
    else setAsksConsent(true);
  });
  useEffect(() => void open(), []);

  const focused = useIsFocused();
  const opened = useRef(false);
  const comeBack = useEffectEvent(() => {
    refreshHomeData();
    update.checkUpdateOnFocus();
  });
  useEffect(() => {
    if (focused && opened.current) comeBack();
    opened.current = true;
  }, [focused]);

  // Whatever lies over the page covers the tab bar too.
  const covered = asksConsent || !!update.dialog || consultant.isShow || fullScreen;
  useEffect(() => navigation.setParams({ tabBarVisible: !covered }), [navigation, covered]);

  const claimCourse = ({ ad_type }: HomeAdItem) => {
    UserOperate(UserOperateType.homeClaimCourse);
    if (Number(ad_type) !== 0) return;
    if (wxAllowed()) miniProgram.open('path2');
    else consultant.show();
  };

  const handleTab = (tab: HomeAdItem) => {
    const { ad_title, ad_target } = tab;
    if (typeof ad_title !== 'string') return;
    if (ad_title.includes('领课')) return gate(() => claimCourse(tab));
    if (ad_title === '打卡' || ad_title === '早报') {
      return gate(() => {
        UserOperate(UserOperateType.homeClockOrNews);
        openRouteTarget(ad_target);
      });
    }
    const code = COUNTED[ad_title];
    if (code) UserOperate(code);
    openRouteTarget(ad_target);
  };

  const handleTarget = ({ ad_type, ad_target }: HomeAdItem) =>
    gateOpenId(() => {
      UserOperate(UserOperateType.homeBanner);
      if (Number(ad_type) === 1) openRouteTarget(ad_target);
    });

  const handleStudyAd = ({ ad_type, ad_target }: HomeAdItem) => {
    if (!ad_target) return;
    if (Number(ad_type) === 2) setVideo(ad_target);
    if (Number(ad_type) !== 1) return;
    if (isWebTarget(ad_target)) openAddress(ad_target).catch(() => {});
    else openRouteTarget(ad_target);
  };

  const handlePlan = async () => ((await getItem('userToken')) ? push('Plan') : push('Login'));

  return (
    <View style={styles.screen}>
      <ScrollView
        scrollEventThrottle={32}
        onScroll={event => setPastBanners(event.nativeEvent.contentOffset.y > BANNERS)}
        refreshControl={
          <RefreshControl
            refreshing={false}
            title="正在加载中..."
            onRefresh={() => {
              refreshHomeData();
              update.checkUpdate();
            }}
          />
        }
      >
        <Banners banners={banners} onPress={handleTarget} />
        <View style={styles.panel}>
          {loading ? <ComingTabs /> : <IconTabs tabs={tabs} onPress={handleTab} />}
          <Greeting study={study} onMedals={() => setModal('medals')} onStudy={() => setModal('study')} />
          <StudyAds ads={study.ads} slot={1} onPress={handleStudyAd} />
          <StudyGuide study={study} onStudy={continueStudy} onPlan={handlePlan} />
          <StudyCalendar study={study} />
          <LearningReport study={study} />
          <StudyAds ads={study.ads} slot={2} onPress={handleStudyAd} />
          <StudyPath courses={study.courses} />
          <DiseaseCourse courses={study.courses} />
        </View>
      </ScrollView>
      {pastBanners && <ClockGround />}
      <Consultant {...consultant} />
      {asksConsent && (
        <PrivacyOverlay
          onAgree={() => {
            setAsksConsent(false);
            start();
          }}
        />
      )}
      {update.dialog && <UpdateDialog {...update.dialog} />}
      {update.hotUpdateReadyHash ? <RestartCard onRestart={update.restartForHotUpdate} /> : null}
      <FlowerStudyModal
        study={study}
        isShow={modal === 'study'}
        hide={() => setModal(undefined)}
        onStudy={continueStudy}
      />
      {modal === 'medals' && (
        <MedalModal study={study} hide={() => setModal(undefined)} qrCode={posterCode(study, consultant)} />
      )}
      {video ? (
        <AdVideo
          url={video}
          fullScreen={fullScreen}
          onFullScreen={setFullScreen}
          onClose={() => {
            setVideo('');
            setFullScreen(false);
          }}
        />
      ) : null}
    </View>
  );
}

/** The QR code of a poster: the learner's own, else the consultant's, else the one that ships with the app. */
const posterCode = ({ snapshot }: Study, { ewminfo, ewmbase64 }: ReturnType<typeof useConsultant>): string =>
  firstSet(snapshot, ['qrcode', 'qrCode', 'qr_code', 'share_qrcode', 'shareQrcode']) ||
  firstSet(ewminfo, ['qrcode', 'qr_code', 'share_qrcode', 'share_ewm']) ||
  ewmbase64;

/** A new script waits for the app to start anew. */
const RestartCard = ({ onRestart }: { onRestart: () => void }) => (
  <View style={styles.veil} accessibilityViewIsModal>
    <View style={styles.restart}>
      <Text style={styles.restartTitle}>更新包已就绪</Text>
      <Text style={styles.restartText}>资源已下载完成，应用需要重新启动更新配置</Text>
      <MainButton title="立即重启" onPress={onRestart} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F8F6F1' },
  panel: {
    gap: scaleSize(24),
    marginTop: -scaleSize(34),
    paddingTop: scaleSize(32),
    paddingBottom: scaleSize(48),
    borderTopLeftRadius: scaleSize(32),
    borderTopRightRadius: scaleSize(32),
    backgroundColor: '#F8F6F1',
  },
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  restart: { width: scaleSize(560), padding: scaleSize(44), borderRadius: scaleSize(28), backgroundColor: '#fff' },
  restartTitle: {
    fontSize: CONST.global.oneSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
    textAlign: 'center',
  },
  restartText: {
    marginVertical: scaleSize(32),
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(46),
    color: CONST.global.basicLightColor,
    textAlign: 'center',
  },
});
