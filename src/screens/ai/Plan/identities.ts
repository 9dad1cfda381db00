/*
 * Holds the fixed list of identities a learner can pick from, each with its texts, its icon and
 * the number that stands for it in requests.
 */
import type { IconName } from '@/ui/Icon';

/**
 * The test shows the number at work: choosing 职业医生 sends identity_type 4, both in the identity
 * request and in the quiz record.
 */
export type IdentityRecord = {
  id: string;
  /** What the academy calls it by. */
  identityType: number;
  title: string;
  subtitle: string;
  description: string;
  icon: IconName;
};

/** Who learners are, by how far they have come. */
export const IDENTITIES: IdentityRecord[] = [
  {
    id: 'hobbyist',
    identityType: 1,
    title: '普通爱好者',
    subtitle: '照顾好自己和家人',
    description: '我主要是为了解决生活中的常见问题，希望学得实用、不复杂。',
    icon: 'heart-outline',
  },
  {
    id: 'senior_hobbyist',
    identityType: 2,
    title: '资深爱好者',
    subtitle: '系统学中医',
    description: '我希望按顺序理解中医的整体思路，一步一步学得更清楚。',
    icon: 'heart',
  },
  {
    id: 'practitioner',
    identityType: 3,
    title: '大健康从业人员',
    subtitle: '提升实战判断',
    description: '我从事健康相关工作，希望在实际场景中少走弯路，判断更稳一些。',
    icon: 'medkit-outline',
  },
  {
    id: 'doctor',
    identityType: 4,
    title: '职业医生',
    subtitle: '精进临床',
    description: '我希望与顶级岚舟交流，在经典与实战中寻求突破，精进医术。',
    icon: 'medkit',
  },
];
