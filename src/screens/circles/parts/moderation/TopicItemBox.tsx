/*
 * Shows one post in full in a scrolling sheet, its author on top. The only state kept here is
 * whether the content is unfolded; other presses go to `on` with the post or its id. The sheet is
 * open as long as it is mounted, so the owner has to stop rendering it when `hide` is called.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { PersonRow } from '@/shared/people/PersonRow';
import { contentOf } from '@/shared/posts/post';
import { PostContent } from '@/shared/posts/PostContent';
import { CloseButton } from '@/ui/CloseButton';
import { Sheet } from '@/ui/Sheet';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '@/shared/posts/post';

/** What a press in the sheet does: the same as in a row of the screen. */
export type TopicActions = {
  handlePerHome: (customerId?: Id) => void;
  handleSocialDetail: (id: Id, name?: string) => void;
  handleFileUrl: (post: TopicRecord) => void;
  handleLinkUrl: (post: TopicRecord) => void;
  handlePic: (post: TopicRecord, photo: number) => void;
  handleLabelItem2: (labelId: Id) => void;
};

type Props = { item: TopicRecord; hide: () => void; on: TopicActions };

/** A whole post, only to be read. */
export function TopicItemBox({ item, hide, on }: Props) {
  // Laid over a copy of the post as `isshow`, so the record itself stays as it was. Each opening
  // mounts the box anew and starts folded.
  const [unfolded, setUnfolded] = useState(false);
  return (
    <Sheet isShow onClose={hide} panelStyle={styles.panel}>
      <CloseButton onPress={hide} />
      <ScrollView contentContainerStyle={styles.post}>
        <View style={styles.author}>
          <PersonRow person={item} size={76} note={item.add_time} onPress={() => on.handlePerHome(item.cid)} />
        </View>
        <PostContent
          post={{ ...item, isshow: unfolded }}
          shown={contentOf(item, 'whole')}
          width={CONST.width - 2 * margin}
          onOpen={() => on.handleSocialDetail(item.id, item.title)}
          onFold={() => setUnfolded(!unfolded)}
          onFile={() => on.handleFileUrl(item)}
          onPhoto={photo => on.handlePic(item, photo)}
          onLink={() => on.handleLinkUrl(item)}
          onLabel={on.handleLabelItem2}
        />
      </ScrollView>
    </Sheet>
  );
}

/**
 * `padding: margin` must agree with the width given to `PostContent`, which takes off the margin
 * twice. The panel's height doesn't depend on the post, so a long one scrolls inside it.
 */
const styles = StyleSheet.create({
  panel: { height: CONST.height - 220 },
  post: { gap: scaleSize(20), padding: margin, paddingBottom: scaleSize(60) },
  // Room for the cross.
  author: { marginRight: scaleSize(48) },
});
