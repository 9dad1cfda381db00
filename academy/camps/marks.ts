/*
 * Passes each like or comment to the record that keeps its target. The type decides, but its
 * values differ by call: 1 is a like for something said about an exhibit, 0 a comment on a note.
 */
import type { Area } from '../shared/academy';
import { fail } from '../shared/academy';
import { like } from '../shared/marks';
import { likeSaid } from '../shared/talk';
import { Exhibits } from './exhibits';
import { Notes } from './notes';

/** Notes and exhibits are liked and commented on by the same calls. */
export const marks: Area = academy => {
  const notes = academy.record(Notes);
  const exhibits = academy.record(Exhibits);

  academy.post('api/Trainingnews/like', call => {
    const id = call.number('id');
    // Without type 1 the id alone decides: notes are asked first, so an exhibit is found only
    // where no note has that id.
    if (call.number('type') === 1) likeSaid(exhibits.discussion, call);
    else like(notes.known(id) ?? exhibits.find(id), call);
    return null;
  });

  academy.post('api/Trainingnews/comment', ({ number, text, viewer }) => {
    const content = text('content', '请输入评论内容！');
    const answered = number('commentid');
    if (number('type') === 0)
      return { comment: notes.comment(notes.find(number('newsid')), viewer, content, answered) };
    const { id } = exhibits.find(number('newsid'));
    if (!answered) exhibits.discussion.add(id, viewer, content);
    else if (!exhibits.discussion.reply(answered, viewer, content)) fail(404, '这条评论已被删除');
    return null;
  });
};
