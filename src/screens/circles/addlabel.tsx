import { useState } from 'react';

import { circleApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { LabelPage } from '@/shared/labels/LabelPage';

import type { Label, ScreenProps } from '@/services/routeTypes';

const OF_POSTS = 4;

// Choosing labels for a post that stands already
export default function ChangeLabels({ route }: ScreenProps<'addlabel'>) {
  const { topicid, label_list = [], refresh } = route.params ?? {};
  const [isSaving, setIsSaving] = useState(false);
  const once = useBusy(setIsSaving);

  const save = async (labels: Label[]) => {
    const ids = labels.map(({ lable_id }) => lable_id).join(',');
    if (!(await send(circleApi.saveLabel, { topicid, labels: ids }))) return;
    refresh?.({ topicid, labels });
    closeScreen(route.key);
  };
  const handleOK = (labels?: Label[]) => {
    if (!Number(topicid)) closeScreen(route.key);
    // Before the labels have come nothing can be chosen, and saving would take them all off the post.
    else if (labels) void once(() => save(labels));
  };

  return <LabelPage type={OF_POSTS} held={() => label_list} busy={isSaving} onOK={handleOK} />;
}
