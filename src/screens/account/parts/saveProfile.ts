import { useRef, useState } from 'react';

import { emit } from '@/services/events';
import { coreApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { isRewarded, saveFields, type Profile, type SaveResult } from './profile';

type Saved = ReturnType<typeof saveFields>;

/**
 * Saves the whole profile, one save at a time, and tells the app about it. `reward` holds what the
 * academy says when a save completed the profile; the screen shows it until `closeReward`. `isOwn`
 * tells this screen's news from those of others.
 */
export function useSaveProfile(withCodes: boolean) {
  const isdisable = useRef(false);
  const sent = useRef<object>(undefined);
  const [saving, setSaving] = useState(false);
  const [reward, setReward] = useState<SaveResult>();

  /** Yields what was sent, and whether it brought a reward; nothing where it was not saved. */
  const save = async (profile: Profile): Promise<{ user: Saved; rewarded: boolean } | undefined> => {
    isdisable.current = true;
    setSaving(true);
    const user = saveFields(profile, withCodes);
    sent.current = user;
    const agreed = await send<SaveResult>(coreApi.editUserInfo, user);
    isdisable.current = false;
    setSaving(false);
    if (!agreed) return undefined;
    const rewarded = isRewarded(agreed.data ?? {});
    if (rewarded) setReward(agreed.data);
    emit('changeUserData', { user });
    if (rewarded) emit('changeBalance', {});
    return { user, rewarded };
  };

  return {
    save,
    saving,
    isBusy: () => isdisable.current,
    isOwn: (user: object) => user === sent.current,
    reward,
    closeReward: () => setReward(undefined),
  };
}
