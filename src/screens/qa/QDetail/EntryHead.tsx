/*
 * Draws the top of a question's page: the carousel of banners and the row that says who answered.
 * Both are plain views of what they are given and report presses to the page, which opens the
 * banner or changes the following.
 */
import { Pressable, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { FollowButton } from '@/shared/people/FollowButton';
import { answererRole, qaStaff } from '@/shared/people/roles';
import { Answerer } from '@/shared/questions/QuestionAndAnswer';
import { Carousel } from '@/ui/Carousel';
import { Image } from '@/ui/Image';

import type { Id } from '@/services/routeTypes';
import type { QaAnswer } from '@/shared/questions/answered';
import type { Banner } from './entry';

/** The id under which the academy itself answers: there is no person to show. */
const NOBODY = 20;

/**
 * `place` counts from 0 and the spoken label from 1, so the first banner is read as 推荐内容1.
 */
export const Banners = ({ banners, onPress }: { banners: Banner[]; onPress: (banner: Banner) => void }) => (
  <Carousel pages={banners} height={scaleSize(268)} onLight still>
    {(banner, place) => (
      <Pressable
        style={styles.fill}
        onPress={() => onPress(banner)}
        accessibilityRole="button"
        accessibilityLabel={`推荐内容${place + 1}`}
      >
        <Image source={banner.img_path} style={styles.fill} transition={150} />
      </Pressable>
    )}
  </Carousel>
);

/**
 * `viewer` affects nothing but whether the follow button is offered.
 */
type AnswererProps = { answer: QaAnswer; viewer?: Id; onFollow: () => void };

/** Who answered, with a way to follow them. Professors don't follow each other here. */
export function EntryAnswerer({ answer, viewer, onFollow }: AnswererProps) {
  // Ids arrive as numbers or strings, so `same` is used where `===` would miss '20'.
  if (same(answer.askuserid, NOBODY)) return null;
  return (
    <Answerer answer={answer}>
      {answererRole(answer.user_type).hasFollowers && !qaStaff(viewer).isProfessor && (
        <FollowButton followed={isOne(answer.is_subscribe)} onPress={onFollow} quiet />
      )}
    </Answerer>
  );
}

/**
 * Percentages need a parent with a size; here the carousel's fixed height provides it.
 */
const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
