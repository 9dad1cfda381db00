import type { Id } from '@/services/routeTypes';
import type { Camp, Plan } from './camp';

export const TABS = [
  { id: 'introduction', label: '简介' },
  { id: 'study', label: '学习' },
  { id: 'exhibits', label: '展示区' },
  { id: 'classmates', label: '同学' },
  { id: 'professors', label: '教授答疑' },
  { id: 'certificate', label: '结业证书' },
] as const;

export type TabId = (typeof TABS)[number]['id'];

/**
 * What every tab gets. A tab stays where it is once it has been opened, so that it shows what it has while it reads
 * anew; what it reads waits (`paused: !isOpen`) while another one is shown.
 */
export type TabProps = {
  /** The class as the screen was asked for it; `traincampid` of requests. */
  campId: Id;
  camp: Camp;
  /** The week chosen in 学习, nothing as long as that was not opened. */
  plan?: Plan;
  onPlan: (id: Id) => void;
  isOpen: boolean;
};
