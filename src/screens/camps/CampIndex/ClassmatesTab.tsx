/*
 * Merges the three parts of one reply into a single list of cards. `cardsOf` stamps a `type` on
 * the assistant and the learner, and that type later picks the title, the words for a missing
 * introduction and whether there is a link to edit. The link opens a comment box filled with the
 * present text; once it is sent, the new text is written into the loaded record, so the card
 * follows without another request.
 */
import { FlatList, Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, rowsOf } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { useRecord } from '@/services/useRecord';
import { useCommentBox } from '@/shared/comments/useCommentBox';
import { PersonRow } from '@/shared/people/PersonRow';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { PullTheBox } from '@/ui/InputSheets';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { TabProps } from './tabs';

type Classmate = {
  head?: string;
  name?: string;
  level_img?: string;
  introduce?: string;
  /** 0 is an assistant, 1 the learner. Most classmates have none. */
  type?: Id;
};

/**
 * `user` is the learner and `askuser` the assistant. Each part may be missing, and `cardsOf` copes
 * with that.
 */
type Reply = { user?: Classmate; askuser?: Classmate; userlist?: Classmate[] };

/** 同学: the assistant, the learner, and everybody else, with what they say about themselves. */
export function ClassmatesTab({ campId, isOpen }: TabProps) {
  // `record` is taken besides `view` because `edit` needs the present introduction outside of
  // `Loaded`.
  const { record, view, load, change } = useRecord<Reply>({
    url: campApi.getClassmateList,
    params: { traincampid: campId },
    paused: !isOpen,
  });
  useAppEvent('changeDom', () => isOpen && load());
  // The subject of this box is the class id: `open` gets `campId`, and `write` gets it back as
  // `traincampid`.
  const { open, box } = useCommentBox<Id>({
    write: (introduce, traincampid) => [campApi.addIntroduce, { traincampid, introduce }],
    titleFor: () => '自我介绍',
    blank: '请输入您的自我介绍！',
    thanks: '提交成功！',
    // The old `user` is spread first, so that head, name and level stay and the introduction alone
    // is replaced.
    onSent: (_, __, introduce) => change(({ user }) => ({ user: { ...user, introduce } })),
  });
  const edit = () => open(campId, record?.user?.introduce);
  // The cards are keyed by their place, as a classmate has no id. The box stands beside `Loaded`
  // and not in it, so it does not depend on the list being shown.
  return (
    <>
      <Loaded {...view}>
        {people => (
          <FlatList
            data={cardsOf(people)}
            keyExtractor={(_, place) => String(place)}
            renderItem={({ item }) => <ClassmateCard person={item} onIntroduce={edit} />}
            contentContainerStyle={styles.page}
          />
        )}
      </Loaded>
      <PullTheBox {...box} placeholder="写下您的自我介绍..." btnTit="提交" />
    </>
  );
}

type Role = { title?: string; silent: string };

/**
 * Looked up with `String(type)`, so 0 and '0' find the same role. A classmate without a type looks
 * for 'undefined', finds nothing and falls back to `CLASSMATE`.
 */
const ROLES: Record<string, Role> = {
  0: { title: '助教', silent: '该助教还没有做自我介绍!' },
  1: { title: '自己', silent: '还没有自我介绍!' },
};
/**
 * Has no title, so an ordinary classmate gets no label beside the name.
 */
const CLASSMATE: Role = { silent: '该同学还没有做自我介绍!' };

/** The learner has a card also where the academy knows nothing yet; an assistant has to be somebody. */
const cardsOf = ({ user, askuser, userlist }: Reply): Classmate[] => [
  ...(isRecord(askuser) && Object.keys(askuser).length > 0 ? [{ ...askuser, type: 0 }] : []),
  ...(user ? [{ ...user, type: 1 }] : []),
  ...rowsOf(userlist).filter(person => isRecord(person)),
];

type CardProps = { person: Classmate; onIntroduce: () => void };

function ClassmateCard({ person, onIntroduce }: CardProps) {
  const { head, name, level_img, introduce, type } = person;
  const { title, silent } = ROLES[String(type)] ?? CLASSMATE;
  // `||` is used and not `??`, so an introduction that is empty counts as none: the card shows the
  // `silent` words in the muted colour, and the link invites to write instead of to change.
  return (
    <Card style={styles.card}>
      <PersonRow person={{ head, nickname: name, level_img }} size={80} title={title} />
      <Text color={introduce ? 'soft' : 'muted'}>{introduce || silent}</Text>
      {isOne(type) && (
        <Pressable style={styles.edit} onPress={onIntroduce} hitSlop={10} accessibilityRole="button">
          <Icon name="create-outline" size={32} color={colors.brown} />
          <Text look="note" color="brown">
            {introduce ? '点击这里，您可以对自我介绍进行修改' : '您还没有自己介绍，去编写'}
          </Text>
        </Pressable>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: scaleSize(20), paddingVertical: scaleSize(20) },
  card: { gap: scaleSize(16) },
  edit: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
});
