import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNavigation } from '@react-navigation/native';

import { CONST } from '@/base/CONST';
import { campApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { PictureField } from '@/shared/pictures/PictureField';
import { usePictures } from '@/shared/pictures/usePictures';
import { confirm } from '@/ui/confirm';
import { PullTheBox } from '@/ui/InputSheets';

import type { RequestParams } from '@/services/request';

/** A note that is not handed in yet, as the academy has it. */
export type Draft = { content: string; images: string[] };

type Props = {
  draft: Draft;
  /** The note of the last week sums up the whole class. */
  isLast: boolean;
  /** What the note is about, as the academy wants it named. */
  about: RequestParams;
  isShow: boolean;
  hide: () => void;
  onSaved: (isFinal: boolean) => void;
  /** It may have been saved all the same: only the academy knows. */
  onFailed: () => void;
};

const MOST_PICTURES = 9;
const LONGEST = 1500;

const isSame = (a: Draft, b: Draft) => JSON.stringify(a) === JSON.stringify(b);

/** Where a note is written. What was written and not saved stays until it is. */
export function NoteSheet({ draft, isLast, about, isShow, hide, onSaved, onFailed }: Props) {
  const [text, setText] = useState(draft.content);
  const pictures = usePictures({ kept: draft.images, limit: MOST_PICTURES });
  const [saving, setSaving] = useState<'draft' | 'final'>();
  // What the academy has, as far as this sheet knows.
  const saved = useRef(draft);

  const take = useEffectEvent(() => {
    const written = { content: text, images: pictures.pictures.map(({ address = '' }) => address) };
    if (saving || isSame(draft, saved.current) || !isSame(written, saved.current)) return;
    saved.current = draft;
    setText(draft.content);
    pictures.fill(draft.images);
  });
  useEffect(() => take(), [draft]);

  const navigation = useNavigation();
  // Whoever closes the sheet or leaves while pictures go out is not asked for the last word any more.
  const isOpen = useRef(isShow);
  useEffect(() => {
    isOpen.current = isShow;
    return () => {
      isOpen.current = false;
    };
  }, [isShow]);
  const agrees = () =>
    isOpen.current &&
    navigation.isFocused() &&
    confirm('提示', '确认提交心得内容吗？您只有一次提交机会，且提交后不能更改。');

  const store = async (isFinal: boolean) => {
    const images = await pictures.store();
    if (!images || (isFinal && !(await agrees()))) return false;
    const note = { content: text, is_draft: isFinal ? 0 : 1, ...about };
    if (!(await send(campApi.addGained, images.length ? { ...note, image: JSON.stringify(images) } : note))) {
      onFailed();
      return false;
    }
    saved.current = { content: text, images };
    return true;
  };
  const once = useBusy();
  const save = (isFinal: boolean) =>
    once(async () => {
      if (!text.trim()) return CONST.WToast('写下您的学习心得！');
      setSaving(isFinal ? 'final' : 'draft');
      const isStored = await store(isFinal);
      setSaving(undefined);
      if (!isStored) return;
      CONST.WToast('操作成功！');
      onSaved(isFinal);
    });

  const kind = isLast ? '结业心得' : '学习心得';
  return (
    <PullTheBox
      isShow={isShow}
      hide={hide}
      title={kind}
      placeholder={`您只有1次提交${kind}的机会，请认真填写`}
      DataVal={text}
      onChange={setText}
      maxLength={LONGEST}
      busy={saving === 'final'}
      twobtn
      btnTit1="保存草稿"
      btnFun1={() => void save(false)}
      busy1={saving === 'draft'}
      btnStyle1={{ width: '38%' }}
      btnTit2="提交(只可提交1次)"
      btnFun2={() => void save(true)}
    >
      <PictureField of={pictures} hint="(要求最多可上传9张图片内容)" inLine />
    </PullTheBox>
  );
}
