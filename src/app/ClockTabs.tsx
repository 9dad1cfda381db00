/*
 * Shows the tabs of `clockTabs` and has `TabBar` ask `mayOpen` before it changes to another one.
 * Without a stored `userOpenid`, ClockRanking leads to Login, while ClockIndex opens without a
 * look into storage.
 */
import { getItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { push } from '@/services/navigation';
import { clockTabs } from './routes';
import { TabBar, type TabIcons } from './TabBar';
import { Tabs } from './tabs';

const picture = (name: string) => ({ uri: `${CONST.global.ossImgUrl}Uploads/files/web/tabs/${name}.png` });

const icons: Record<string, TabIcons> = {
  ClockIndex: { on: picture('clock-on'), off: picture('clock') },
  ClockRanking: { on: picture('ranking-on'), off: picture('ranking') },
};

/** Punching in, and the rankings, which belong to a signed-in learner. */
async function mayOpen(name: string) {
  if (name === 'ClockIndex' || (await getItem('userOpenid'))) return true;
  push('Login');
  // False makes `TabBar` skip its own navigation, so the tab underneath stays the current one.
  return false;
}

const ClockTabs = () => (
  <Tabs
    names={clockTabs.map(tab => tab.name)}
    tabBar={props => <TabBar {...props} tabs={clockTabs} icons={icons} height={116} centred mayOpen={mayOpen} />}
  />
);

export default ClockTabs;
