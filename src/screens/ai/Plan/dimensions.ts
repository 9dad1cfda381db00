import { textOf } from '@/base/text';

/** The abilities that are measured; the academy counts them from 1. */
export const DIMENSION_NAMES = ['辨证', '药食', '外治', '自愈', '思辨'];

/** The academy's own name of a dimension goes first. */
export const getDimensionName = (record: { dimension_name?: unknown; dimension_type?: unknown }): string =>
  textOf(record.dimension_name) || (DIMENSION_NAMES[Number(record.dimension_type) - 1] ?? '');

type CapabilityCourse = [name: string, learnedChapters: number, totalChapters: number];

/** For a dimension of which the academy says nothing, or for which it has no courses. */
export const CAPABILITY_DETAILS: Record<string, { description: string; courses: CapabilityCourse[] }> = {
  辨证: {
    description: '能通过舌苔、症状、脉象，判断出是寒热还是虚实。不当"复读机"，要当"翻译官"。',
    courses: [
      ['《中医辨证》（核心理论支撑）', 8, 12],
      ['《岐黄入门》（入门级框架建立）', 15, 15],
      ['《以临证详解内科常见病》系列（辨证实战）', 3, 20],
    ],
  },
  药食: {
    description: '进厨房能配出一碗好汤，进药店能选对一盒中成药。',
    courses: [
      ['《本草精析》（上、下）', 20, 40],
      ['《配伍精析》', 5, 30],
      ['《百症细说》100讲', 12, 100],
    ],
  },
  外治: {
    description: '手边没药也能解决问题。艾灸、推拿、按压穴位的准头和手法熟练度。',
    courses: [
      ['《指压调理手册》之经络腧穴', 10, 10],
      ['《熏疗暖身指南》之常见病保健灸法', 2, 8],
      ['《幼科按摩心法》', 4, 10],
    ],
  },
  自愈: {
    description: '自身健康状况的改善，对情绪和作息的自我管控能力。',
    courses: [
      ['《岁时养护札记》', 12, 24],
      ['《黄帝内经》岚舟百讲（养生部分）', 30, 65],
    ],
  },
  思辨: {
    description: '具备中医底层思维，能识别伪科学，能读懂古籍背后的逻辑。',
    courses: [['《黄帝内经》岚舟百讲', 45, 100]],
  },
};
