/*
 * Names the screens about punches, medals, certificates and invitations, with what each must be
 * given, and tells how to load them. The loaders are checked against `ClockInParams`, so a route
 * is added in both places.
 */
import type { Id, LoadScreen, Routes } from '@/services/routeTypes';

export type ClockInParams = {
  /** Making a poster from the punch stored on the device as `clockinfo`. */
  EditClockIn: { img_id?: Id } | undefined;
  MedalsDetail: { user_id: Id };
  /**
   * Both are sent with the request: the medal and the user whose medal it is.
   */
  MedalsInfo: { medalId: Id; user_id: Id };
  /** A user's certificates. */
  CredentialDetail: { user_id: Id };
  CredentialInfo: { ceId: Id };
  InviteInfo: undefined;
  /** Friends who were invited; `content` are the rules. */
  Invitelist: { content?: string } | undefined;
  InvitePost: undefined;
};

/**
 * Each import stands in a function, so a screen's code is asked for only when its loader is
 * called.
 */
export const clockInRoutes: Routes<ClockInParams> = {
  EditClockIn: { screen: () => import('./EditClockIn/EditClockIn') },
  MedalsDetail: { screen: () => import('./MedalsDetail') },
  MedalsInfo: { screen: () => import('./MedalsInfo/MedalsInfo') },
  CredentialDetail: { screen: () => import('./CredentialDetail') },
  CredentialInfo: { screen: () => import('./CredentialInfo') },
  InviteInfo: { screen: () => import('./InviteInfo/InviteInfo') },
  Invitelist: { screen: () => import('./Invitelist') },
  InvitePost: { screen: () => import('./InvitePost/InvitePost') },
};

/**
 * Kept apart from the routes above, since these two have no entry in `ClockInParams`.
 */
export const clockInTabs: { ClockIndex: LoadScreen; ClockRanking: LoadScreen } = {
  ClockIndex: () => import('./ClockIndex/ClockIndex'),
  ClockRanking: () => import('./ClockRanking'),
};
