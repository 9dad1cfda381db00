import { useRef, useState } from 'react';

import { coreApi, mediaApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { getFetch, isOk } from '@/services/request';
import { getItem } from '@/platform/storage';
import { noStudy, toEntries, toStudy, type HomeAdItem, type Study } from './snapshot';

const OPENING_TIME = 1000;

/** Banners, icons and the learner's own figures. Every load replaces what it brings, and nothing else. */
export function useHomeData() {
  const [tabs, setTabs] = useState<HomeAdItem[]>([]);
  const [banners, setBanners] = useState<HomeAdItem[]>([]);
  const [study, setStudy] = useState<Study>(noStudy);
  const [loading, setLoading] = useState(true);
  // Or nobody is signed in, or it could not be had.
  const [isStudyThere, setIsStudyThere] = useState(false);

  const getData = () =>
    getFetch<unknown, { top_banner?: unknown; lb_banners?: unknown }>(mediaApi.indexBannerList, {}, reply => {
      if (!isOk(reply)) return;
      setTabs(toEntries(reply.top_banner));
      setBanners(toEntries(reply.lb_banners));
    }).then(() => setLoading(false));

  const getStudySnapshot = async () => {
    if (await getItem('userToken')) {
      await getFetch(coreApi.getStudyCourse, {}, reply => {
        if (isOk(reply)) setStudy(toStudy(reply.data));
      });
    } else setStudy(noStudy);
    setIsStudyThere(true);
  };

  return { tabs, banners, study, isStudyThere, loading, getData, getStudySnapshot };
}

/** Opens the course studied last, or the catalogue; a second press within a second is dropped. */
export function useContinueStudy({ info }: Study) {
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
