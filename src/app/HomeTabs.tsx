import { useEffect, useState } from 'react';
import { getFocusedRouteNameFromRoute, useRoute } from '@react-navigation/native';

import { isReleased } from '@/services/reviewFlag';
import { homeTabs } from './routes';
import { TabBar, type TabIcons } from './TabBar';
import { Tabs } from './tabs';

const icons: Record<string, TabIcons> = {
  Index: { on: require('@/assets/images/tab-index-on.png'), off: require('@/assets/images/tab-index.png') },
  Queans: { on: require('@/assets/images/tab-queans-on.png'), off: require('@/assets/images/tab-queans.png') },
  Teacher: { on: require('@/assets/images/tab-teacher-on.png'), off: require('@/assets/images/tab-teacher.png') },
  topicitem2: {
    on: require('@/assets/images/tab-topicitem2-on.png'),
    off: require('@/assets/images/tab-topicitem2.png'),
  },
  Me: { on: require('@/assets/images/tab-me-on.png'), off: require('@/assets/images/tab-me.png') },
};

/** The five main tabs. The Q&A tab joins once the academy says that the app is not under review. */
export function HomeTabs() {
  const route = useRoute();
  // A page that was opened with this tab must not lose it before the academy has answered.
  const [released, setReleased] = useState<boolean | undefined>(
    () => getFocusedRouteNameFromRoute(route) === 'Queans' || undefined,
  );
  useEffect(() => {
    isReleased().then(setReleased);
  }, []);
  const names = homeTabs.map(tab => tab.name).filter(name => released || name !== 'Queans');
  const awaited = released === undefined ? 'Queans' : undefined;
  return (
    <Tabs
      names={names}
      tabBar={props => <TabBar {...props} tabs={homeTabs} icons={icons} height={126} awaited={awaited} />}
    />
  );
}
