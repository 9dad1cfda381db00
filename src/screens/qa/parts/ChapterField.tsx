/*
 * Shows the chosen chapter as a field and opens `AskCourse` to change it. The choice itself
 * belongs to the host: it comes in as `chosen` and goes out through `onChange`, while just the
 * sheet's visibility is kept here. The field is pressable once the tree has courses.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { AskCourse } from './AskCourse';
import { chapterTitle, type CourseTree } from './courseTree';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type Chapter = { courseid?: Id; chapterid?: Id };

type Props = {
  /** While it is empty there is nothing to choose from yet. */
  tree: CourseTree;
  chosen: Chapter;
  placeholder: string;
  onChange: (chapter: Required<Chapter>) => void;
  disabled?: boolean;
};

/** The chapter that a question belongs to; a press opens the sheet that chooses another. */
export function ChapterField({ tree, chosen, placeholder, onChange, disabled }: Props) {
  const [isShow, setIsShow] = useState(false);
  // Empty unless the tree holds both ids, and the placeholder shows then. Course A with chapter B
  // reads 'A-B'.
  const title = chapterTitle(tree, chosen.courseid, chosen.chapterid);
  // Also decides when `AskCourse` is mounted, since that picks its first course from the tree it
  // is mounted with.
  const hasChoice = tree.length > 0;

  const handleShowM = (chapterid: Id, courseid: Id) => {
    // `AskCourse` hands over 0 and 0 until a chapter was pressed. The return comes before
    // `onChange`, so the host keeps its value and the sheet stays open for a choice.
    if (!Number(chapterid) || !Number(courseid)) return CONST.WToast('请选择所属课程章节');
    onChange({ courseid, chapterid });
    setIsShow(false);
  };

  return (
    <>
      <Pressable
        style={({ pressed }) => [styles.field, (pressed || !hasChoice) && styles.pressed]}
        onPress={() => setIsShow(true)}
        disabled={disabled || !hasChoice}
        accessibilityRole="button"
      >
        <Text look="small" color={title ? 'ink' : 'muted'} lines={2} style={styles.title}>
          {title || placeholder}
        </Text>
        <Icon name="chevron-down" size={30} color={colors.muted} />
      </Pressable>
      {hasChoice && (
        <AskCourse isShow={isShow} categories={tree} hide={() => setIsShow(false)} handleShowM={handleShowM} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    minHeight: scaleSize(76),
    paddingVertical: scaleSize(12),
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.card,
    backgroundColor: colors.sand,
  },
  title: { flex: 1 },
  pressed: { opacity: 0.7 },
});
