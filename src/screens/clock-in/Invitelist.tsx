/*
 * Lists the friends who came by invitation under a banner, each with the time as a note. The rows
 * come from a paged request of this screen's own, but the text of the rules doesn't: the screen
 * that opens this one passes it in the route's params, and the link in the title bar merely opens
 * the dialog with it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { mallApi } from '@/services/endpoints';
import { byPlace, usePagedList } from '@/services/usePagedList';
import { PersonRow } from '@/shared/people/PersonRow';
import { Image } from '@/ui/Image';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { RuleModel, RulesLink } from './parts/RuleModel';

import type { ScreenProps } from '@/services/routeTypes';

type InvitedFriend = { head?: string; nickname?: string; level_img?: string; addtime?: string };

// Friends who came by the learner's invitation
export default function Invitelist({ route }: ScreenProps<'Invitelist'>) {
  // Opened without params, the screen still lists the friends, and the dialog gets no content.
  const [isShow, setIsShow] = useState(false);
  // InvitedFriend has no id to tell the rows apart, which is why idOf is byPlace.
  const list = usePagedList<InvitedFriend>({ url: mallApi.inviteList, idOf: byPlace });
  return (
    <Screen title="邀请记录" right={<RulesLink onPress={() => setIsShow(true)} />}>
      <View style={styles.banner}>
        <Image source={pictureUrl('app/invite-list.jpg')} style={StyleSheet.absoluteFill} transition={150} />
        <Text look="figure" center color="white">
          邀请好友，共享福利
        </Text>
      </View>
      <PagedList
        {...list.view}
        tabIndex={0}
        renderItemView={friend => <PersonRow person={friend} size={80} note={friend.addtime} inList />}
      />
      <RuleModel isShow={isShow} hide={() => setIsShow(false)} content={route.params?.content} />
    </Screen>
  );
}

/**
 * The honey colour gives the white words a ground while the picture is still loading.
 */
const styles = StyleSheet.create({
  banner: { height: scaleSize(188), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.honey },
});
