import { useEffect, useRef, useState } from 'react';

import { emit } from '@/services/events';
import { coreApi } from '@/services/endpoints';
import { samePerson } from '@/services/person';
import { getFetch, isOk, send } from '@/services/request';
import { useRecord } from '@/services/useRecord';
import { CONST } from '@/base/CONST';
import { isRewarded, profileOf, saveFields, type Profile, type SaveResult } from './profile';

type Saved = ReturnType<typeof saveFields>;

/** Ends with the last save. Each carries the whole profile, so that none may begin before the one ahead of it has ended. */
let lastSave: Promise<unknown> = Promise.resolve();

function inTurn<Result>(action: () => Promise<Result>): Promise<Result | undefined> {
  const isSamePerson = samePerson();
  const mine = lastSave.then(() => (isSamePerson() ? action() : undefined));
  lastSave = mine.catch(() => {});
  return mine;
}

/** The profile for a screen that opens. It is read when no save is under way, for the answer would be older. */
export function useProfile(onLoad: (profile: Profile) => void) {
  const [settled, setSettled] = useState(false);
  useEffect(() => void lastSave.then(() => setSettled(true)), []);
  return useRecord({ url: coreApi.userInfo, read: profileOf, paused: !settled, onLoad });
}

/** The profile as the academy has it now, with some fields changed; nothing where it does not come. */
export async function profileWith(fields: Profile): Promise<Profile | undefined> {
  const reply = await getFetch<{ user?: Profile }>(coreApi.userInfo, {}, () => {});
  const profile = isOk(reply) ? profileOf(reply.data ?? {}) : undefined;
  if (reply && !profile && !reply.message) CONST.WToast('保存失败，请重试');
  return profile && { ...profile, ...fields };
}

/**
 * Saves the whole profile, one save after the other, and tells the app about it. `reward` holds what the
 * academy says when a save completed the profile; the screen shows it until `closeReward`. `isOwn`
 * tells this screen's news from those of others.
 */
export function useSaveProfile(withCodes: boolean) {
  const underWay = useRef(0);
  const sent = useRef<object>(undefined);
  const [saving, setSaving] = useState(false);
  const [reward, setReward] = useState<SaveResult>();

  const write = async (profile: Profile | undefined): Promise<{ user: Saved; rewarded: boolean } | undefined> => {
    if (!profile) return undefined;
    const user = saveFields(profile, withCodes);
    sent.current = user;
    const agreed = await send<SaveResult>(coreApi.editUserInfo, user);
    if (!agreed) return undefined;
    const rewarded = isRewarded(agreed.data ?? {});
    if (rewarded) setReward(agreed.data);
    emit('changeUserData', { user });
    if (rewarded) emit('changeBalance', {});
    return { user, rewarded };
  };

  /**
   * Asks for the profile when its turn has come. Yields what was sent, and whether it brought a reward; nothing where
   * it was not saved.
   */
  const save = async (profile: () => Profile | undefined | Promise<Profile | undefined>) => {
    underWay.current += 1;
    setSaving(true);
    const saved = await inTurn(async () => write(await profile()));
    underWay.current -= 1;
    setSaving(underWay.current > 0);
    return saved;
  };

  return {
    save,
    saving,
    isBusy: () => underWay.current > 0,
    isOwn: (user: object) => user === sent.current,
    reward,
    closeReward: () => setReward(undefined),
  };
}
