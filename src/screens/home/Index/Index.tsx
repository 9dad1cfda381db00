/*
 * Draws the home tab and ties its parts together. The learner's data comes from useHomeData and
 * flows down into the banners, tabs and cards, while taps come back up as handlers that navigate
 * or change a piece of state held here. On mount, the privacy answer decides whether start runs at
 * once or waits for the consent overlay; coming back to the page and pulling it down reload the
 * same data. Consent, update dialog, consultant and full-screen video are merged into one flag
 * that hides the tab bar.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useMiniProgram } from '@/services/miniProgram';
import { push } from '@/services/navigation';
import { initializeUmeng } from '@/services/push';
import { isWeiXin } from '@/services/reviewFlag';
import { isPrivacyAgreed } from '@/services/stores';
import { useComingBack } from '@/services/useComingBack';
import { RefreshControl } from '@/platform/refreshControl';
import { getItem } from '@/platform/storage';
import { useClockGround } from '@/ui/useClockGround';
import { Waiting } from '@/ui/Waiting';
import { Consultant } from '@/shared/consultant/Consultant';
import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { PrivacyOverlay } from '@/shared/PrivacyOverlay';
import { scaleSize } from '@/base/scale';
import { firstSet } from '@/base/text';
import { UpdateDialog } from '@/shared/UpdateDialog';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { AdVideo } from './AdVideo';
import { CoursePath } from './CoursePath';
import { handleStudyAd, handleTab, handleTarget } from './entries';
import { FlowerStudyModal } from './FlowerStudyModal';
import { Greeting } from './Greeting';
import { Banners, ComingTabs, IconTabs, StudyAds } from './HomeTop';
import { MedalModal } from './Medals';
import { RestartCard } from './RestartCard';
import { LearningReport, StudyCalendar, StudyGuide } from './StudyCards';
import { useAppUpdate } from './useAppUpdate';
import { useContinueStudy, useHomeData } from './useHome';

import type { ScreenProps } from '@/services/routeTypes';
import type { Study } from './snapshot';

/**
 * Goes to useClockGround, which needs to be told how far down the page the banner area reaches.
 */
const BANNERS = scaleSize(560);

// The tab 首页
export default function Index({ navigation }: ScreenProps<'Index'>) {
  const { tabs, banners, study, isStudyThere, loading, getData, getStudySnapshot } = useHomeData();
  const [asksConsent, setAsksConsent] = useState(false);
  // The two halves of this hook belong together: scrolling is spread on the ScrollView, and ground
  // is drawn after it as a sibling, so it stays put while the content moves.
  const clock = useClockGround(BANNERS);
  // One state for both modals, so the study modal and the medals can't be open together.
  const [modal, setModal] = useState<'study' | 'medals'>();
  // handleStudyAd receives the setter, so an ad can put its URL here; AdVideo is mounted only
  // while there is one.
  const [video, setVideo] = useState('');
  // Kept here rather than inside AdVideo because covered needs it to hide the tab bar.
  const [fullScreen, setFullScreen] = useState(false);
  const consultant = useConsultant();
  const miniProgram = useMiniProgram({ quiet: true });
  const update = useAppUpdate();
  const continueStudy = useContinueStudy(study);

  // Starts three independent loads and awaits none of them, so a slow one doesn't hold up the
  // others.
  const refreshHomeData = () => {
    getData();
    getStudySnapshot();
    miniProgram.load();
  };
  // Reached by both roads to consent: given earlier, or given just now in the overlay. A rejected
  // initializeUmeng is swallowed, and it isn't awaited, so the data and the update check go ahead
  // without it.
  const start = () => {
    initializeUmeng().catch(() => {});
    refreshHomeData();
    update.checkUpdate();
  };

  // As an effect event, this sees the current update and start without being a dependency, which
  // lets the effect below keep an empty list and run on mount only.
  const open = useEffectEvent(async () => {
    isWeiXin(update.getVersionInfo());
    if (await isPrivacyAgreed()) start();
    else setAsksConsent(true);
  });
  // The void matters: open returns a promise, and React accepts only a function or undefined from
  // an effect.
  useEffect(() => void open(), []);

  // Returning uses checkUpdateOnFocus, whereas startup and pulling down use checkUpdate.
  useComingBack(() => {
    refreshHomeData();
    update.checkUpdateOnFocus();
  });

  // Whatever lies over the page covers the tab bar too.
  const covered = asksConsent || !!update.dialog || consultant.isShow || fullScreen;
  // The tab bar is drawn outside this component, so it learns of the cover through a route
  // parameter, sent again when covered changes.
  useEffect(() => navigation.setParams({ tabBarVisible: !covered }), [navigation, covered]);

  const hideModal = () => setModal(undefined);
  // Where wxAllowed says no, the consultant dialog takes the place of the mini program.
  const claimCourse = () => (wxAllowed() ? miniProgram.open('path2') : consultant.show());
  // The token is read at the moment of the press, so a login or logout since the last render
  // counts.
  const handlePlan = async () => ((await getItem('userToken')) ? push('Plan') : push('Login'));

  return (
    <View style={styles.screen}>
      <ScrollView
        {...clock.scrolling}
        refreshControl={
          <RefreshControl
            refreshing={false}
            title="正在加载中..."
            onRefresh={() => {
              // Pulling down repeats what start does except for initializeUmeng.
              refreshHomeData();
              update.checkUpdate();
            }}
          />
        }
      >
        <Banners banners={banners} onPress={handleTarget} />
        <View style={styles.panel}>
          {loading ? <ComingTabs /> : <IconTabs tabs={tabs} onPress={tab => handleTab(tab, claimCourse)} />}
          <Greeting study={study} onMedals={() => setModal('medals')} onStudy={() => setModal('study')} />
          <StudyAds ads={study.ads} slot={1} onPress={ad => handleStudyAd(ad, setVideo)} />
          <StudyGuide study={study} onStudy={continueStudy} onPlan={handlePlan} />
          <StudyCalendar study={study} />
          <LearningReport study={study} />
          <StudyAds ads={study.ads} slot={2} onPress={ad => handleStudyAd(ad, setVideo)} />
          {/* The cards above would push it away. */}
          {isStudyThere ? <CoursePath courses={study.courses} /> : <Waiting style={styles.coming} />}
        </View>
      </ScrollView>
      {clock.ground}
      <Consultant {...consultant} />
      {asksConsent && (
        <PrivacyOverlay
          onAgree={() => {
            // Takes the overlay away first, then runs the same start that a learner who agreed
            // earlier gets on mount.
            setAsksConsent(false);
            start();
          }}
        />
      )}
      {update.dialog && <UpdateDialog {...update.dialog} />}
      {update.hotUpdateReadyHash ? <RestartCard onRestart={update.restartForHotUpdate} /> : null}
      {modal === 'study' && <FlowerStudyModal study={study} hide={hideModal} onStudy={continueStudy} />}
      {modal === 'medals' && <MedalModal study={study} hide={hideModal} qrCode={posterCode(study, consultant)} />}
      {video ? (
        <AdVideo
          url={video}
          fullScreen={fullScreen}
          onFullScreen={setFullScreen}
          onClose={() => {
            // Both must be reset. If fullScreen stayed true after the player is gone, covered
            // would stay true as well and the tab bar would remain hidden.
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

/**
 * The panel's negative margin of 34 pulls it up over the foot of the banners, slightly more than
 * its corner radius of 32, so the banner shows behind the rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  coming: { paddingVertical: scaleSize(60) },
  panel: {
    gap: scaleSize(24),
    marginTop: -scaleSize(34),
    paddingTop: scaleSize(32),
    paddingBottom: scaleSize(48),
    borderTopLeftRadius: scaleSize(32),
    borderTopRightRadius: scaleSize(32),
    backgroundColor: colors.ground,
  },
});
