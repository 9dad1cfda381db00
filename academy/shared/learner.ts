import { art } from './art';
import { Balance } from './balance';
import { rowTime } from './dates';
import { LEARNER_ID, type Person } from './people';
import { Progress } from './progress';

import type { Academy } from './academy';

/** Points for each tip to a teacher. */
export const TIP_REWARD = 10;

/** People whom somebody follows, and those of whom they want to hear nothing, with the time since when. */
export class Contacts {
  following = new Set<number>();
  blocked = new Map<number, string>();
}

/** The one person who studies at the sample academy, and what they changed. */
export class Learner implements Person, Contacts {
  id = LEARNER_ID;
  nickname = '禾苗';
  head = 'Uploads/files/avatar/woman-learner.png';
  level = 4;
  role = 0;
  introduction =
    '三十岁开始学中医的上班族。白天写方案，晚上背方歌，希望有一天能照顾好家人的身体。相信慢就是快，每天一小节，走着走着花就开了。欢迎同学们来交流，一起进步！';
  background = art('lotus-home', { width: 750, height: 360 });
  profile: Record<string, unknown> = {
    phone: '13800138000',
    name: '',
    wx: '',
    birth: '1992/03/05',
    sex: '2',
    province: '浙江省',
    province_code: '330000',
    city: '杭州市',
    city_code: '330100',
    area: '西湖区',
    area_code: '330104',
    partitionid: '4',
    signature: '',
  };
  blocked = new Map([
    [1013, rowTime(9)],
    [1023, rowTime(4)],
  ]);
  following = new Set(
    [1002, 1004, 1007, 2001, 2003, ...Array.from({ length: 21 }, (_, index) => 1009 + index)].filter(
      id => !this.blocked.has(id),
    ),
  );
  /** 青禾币 and 小禾穗, which are earned and spent all over the app. */
  coins = new Balance(128.5);
  points = new Balance(2360);
  /** Has saved an advisor's QR code, who lets learners into the case group. */
  knowsAdvisor = false;
  isProfileRewarded = false;
  private readonly progress: Progress;

  constructor(academy: Academy) {
    this.progress = academy.record(Progress);
  }

  get studiedToday() {
    return this.progress.studiedToday;
  }

  /** A tip has been paid. */
  rewardTip = () => this.points.add(TIP_REWARD, '岚舟问答打赏');

  /** How complete the profile is; whoever completes it is rewarded once. */
  rewardProfile() {
    const fields = ['name', 'birth', 'sex', 'province', 'partitionid'];
    const missing = fields.filter(field => !this.profile[field]).length;
    const reward = missing || this.isProfileRewarded ? 0 : 100;
    if (reward) {
      this.isProfileRewarded = true;
      this.points.add(reward, '完善个人信息');
    }
    return { percent: 100 - missing * 10, integral: reward, message: '恭喜您完善了个人信息，小禾穗已到账！' };
  }
}
