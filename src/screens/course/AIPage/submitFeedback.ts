import { alert } from '@/platform/alert';
import { getItem } from '@/platform/storage';
import { mallApi } from '@/services/endpoints';
import { isOk, mustSignIn, postFetch } from '@/services/request';

import type { ScenarioStep } from './scenario';

/** Sends what the learner thinks of a scene. Tells them how that went, and the caller whether it arrived. */
export async function submitFeedback(text: string, step: ScenarioStep | undefined, session_id: number) {
  const content = text.trim();
  if (!content) {
    alert('提示', '请写下您的想法');
    return false;
  }
  const session = await getItem('userToken');
  const reply = await postFetch(mallApi.addCourseFeedback, {
    source_type: 1,
    course_id: step?.courseId ?? 0,
    chapter_id: step?.chapterId ?? 0,
    scenario_id: step?.scenarioId ?? 0,
    session_id,
    content,
  });
  // A broken connection has been told already.
  if (!reply || (await mustSignIn(reply, session))) return false;
  const arrived = isOk(reply);
  const otherwise = arrived ? '已收到您的反馈，感谢您的认真思考' : '提交失败，请稍后再试';
  alert('提示', reply.message || reply.msg || otherwise);
  return arrived;
}
