import type { UserChange } from '@/services/events';
import type { Id, LoadScreen, Routes } from '@/services/routeTypes';

export type AccountParams = {
  Login: undefined;
  ChangePhone: { type?: 1 } | undefined; // not read
  // Older screens for changing the phone number, which only the academy opens.
  ChgPhone: undefined;
  BindPhone: undefined;
  VerifyCode: undefined;
  settings: undefined;
  /** Account security: the bound phone, WeChat, giving up the account. */
  accountx: undefined;
  /** The learner's own profile. */
  PData: undefined;
  /** One text of the profile; `name` says which. */
  PUpdate: { name: '昵称' | '真实姓名' | '签名' | '微信'; refresh?: (change: UserChange) => void };
  /** Somebody's home page. `refresh` is called when the viewer has blocked that person. */
  MainCenter: { customerId: Id; refresh?: () => void };
  /** Who follows a user (0), or whom the user follows (1). */
  FriendList: { cid: Id; type: 0 | 1 };
  BlackList: undefined;
  MsgList: undefined;
  MsgDetail: { id: Id };
  Mycollection: { id?: 1 } | undefined; // not read
};

export const accountRoutes: Routes<AccountParams> = {
  Login: { screen: () => import('./Login/Login') },
  ChangePhone: { screen: () => import('./ChangePhone') },
  ChgPhone: { screen: () => import('./ChgPhone') },
  BindPhone: { screen: () => import('./BindPhone') },
  VerifyCode: { screen: () => import('./VerifyCode') },
  settings: { screen: () => import('./settings') },
  accountx: { screen: () => import('./accountx') },
  PData: { screen: () => import('./PData'), slide: true },
  PUpdate: { screen: () => import('./PUpdate'), header: 'shared', slide: true, of: ['name'] },
  MainCenter: { screen: () => import('./MainCenter/MainCenter'), slide: true },
  FriendList: { screen: () => import('./FriendList'), slide: true },
  BlackList: { screen: () => import('./BlackList') },
  MsgList: { screen: () => import('./MsgList'), slide: true },
  MsgDetail: { screen: () => import('./MsgDetail'), slide: true },
  Mycollection: { screen: () => import('./Mycollection') },
};

export const accountTabs: { Me: LoadScreen } = { Me: () => import('./Me/Me') };
