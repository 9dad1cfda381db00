import { phone } from '@/platform/os';
import { screenSize, statusBarHeight } from '@/platform/screen';
import { systemToast } from '@/platform/toast';
import { settings } from './settings';
import { colors } from './colors';
import { notes, type Busy, type Tip } from './notes';
import { scaleSize } from './scale';
import { Base64, ConvertToChinaNum, isNull, isOne, toVersion } from './text';

const { width, height } = screenSize();

/** Theme, hosts and page sizes. Whole scales: a screen takes what it needs, and nobody uses some steps yet. */
const global = {
  topSize: scaleSize(36),
  oneSize: scaleSize(34),
  twoSize: scaleSize(32),
  threeSize: scaleSize(30),
  fourSize: scaleSize(28),
  fiveSize: scaleSize(26),
  sixSize: scaleSize(24),
  sevenSize: scaleSize(22),
  eightSize: scaleSize(20),
  nineSize: scaleSize(18),
  oneWeight: '900',
  twoWeight: '800',
  threeWeight: '700',
  fourWeight: '600',
  fiveWeight: '500',
  sixWeight: '400',
  sevenWeight: '300',
  eightWeight: '200',
  nineWeight: '100',
  white: colors.white,
  septalLineColor: colors.line,
  standardColor: colors.brand,
  basicDarkColor: colors.ink,
  basicLightColor: colors.muted,
  basicStandarColor: colors.orange,
  warnColor1: colors.amber,
  warnColor2: colors.name,
  wapurl: settings.wapserver,
  ossImgUrl: settings.imageHost,
  ossUrl: `${settings.wapserver}api/Sysinfo/getOssWeb`,
  pagesize: 10,
  pagesize1: 2,
  pagesize2: 4,
} as const;

type WxFlag = '1' | '2';

/** The app's configuration and its everyday helpers, made once at start. */
export const CONST = {
  width,
  height,
  get isIOS() {
    return phone.os === 'ios';
  },
  get isANDROID() {
    return phone.os === 'android';
  },
  get statusheight(): number {
    return statusBarHeight() ?? (height >= 896 ? 44 : 34);
  },
  get topbar_height() {
    return phone.os === 'android' ? 50 : 44;
  },

  /** A short note that goes away by itself. The next one stands below it. */
  WToast(message: string, options?: Partial<Tip>) {
    if (phone.os === 'android') return systemToast(message);
    const others = notes.get().tips?.filter(({ data }) => data !== message) ?? [];
    notes.set({ tips: [...others, { data: message, ...options }] });
  },
  CToast() {
    notes.set({ tips: undefined });
  },
  /** Shows the busy note (`null` for its usual text); called without anything it takes the note down. */
  WModal(options?: Busy | null) {
    notes.set({ busy: options === undefined ? undefined : { ...options } });
  },

  isNull,
  toVersion,
  Base64,
  ConvertToChinaNum,

  /** "1" allows the WeChat features, "2" marks iOS's review mode; nothing until the academy has said. */
  isWx: undefined as WxFlag | undefined,
  isAndroidVersionWx: undefined as WxFlag | undefined,
  setWx(flag: WxFlag) {
    CONST.isWx = flag;
  },
  setAndroidVersionWx(flag: WxFlag) {
    CONST.isAndroidVersionWx = flag;
  },

  global,
};

/** Whether WeChat features may be shown. */
export const wxAllowed = (): boolean => isOne(CONST.isWx);
