import { readAnswer } from '@/screens/ai/AqDetail/readAnswer';
import type { Area } from '../shared/academy';
import { LEARNER_ID } from '../shared/people';
import { answers, generalAnswer } from './answers';

/** Ask for one of these to see it: a connection that breaks in the middle, and an answer without end. */
const BREAKS_OFF = '断线';
const GOES_ON = '长文';

const answerTo = (question: string): string => {
  if (question.includes(GOES_ON))
    return Array.from({ length: 12 }, () => answers.map(({ text }) => text))
      .flat()
      .join('\n\n');
  return answers.find(({ words }) => words.test(question))?.text ?? generalAnswer(question);
};

/** One line for each piece of text, and an empty one after each block. Running text comes a few words at a time. */
const linesOf = (markdown: string): string[] =>
  markdown.split('\n\n').flatMap(block => {
    const isText = /^[\p{L}《“*]/u.test(block);
    return [...(isText ? (block.match(/.{1,14}/gsu) ?? []) : block.split('\n')), ''];
  });

const streamOf = (markdown: string): string =>
  [...linesOf(markdown), '[DONE]'].map(line => `data: ${line}\n\n`).join('');

/** What the app makes of an answer, and saves. */
function htmlOf(markdown: string): string {
  const blocks: string[] = [];
  readAnswer({ onBlock: html => blocks.push(html), onDone: () => {} }).take(streamOf(markdown));
  return blocks.join('');
}

/** Sends a text in uneven pieces, which end in the middle of lines and of characters. */
function streamed(text: string, breaksOff: boolean): Response {
  const bytes = new TextEncoder().encode(text);
  const end = breaksOff ? bytes.length / 2 : bytes.length;
  let sent = 0;
  const body = new ReadableStream<Uint8Array>({
    async pull(controller) {
      await new Promise(resolve => setTimeout(resolve, 10 + (sent % 40)));
      const next = sent + 20 + ((sent * 7) % 90);
      controller.enqueue(bytes.slice(sent, next));
      sent = next;
      if (sent < end) return;
      if (breaksOff) controller.error(new Error('The connection breaks off, as it was asked to.'));
      else controller.close();
    },
  });
  return new Response(body, { headers: { 'Content-Type': 'text/event-stream; charset=utf-8' } });
}

/** The AI assistant: it writes its answers while they are read, and keeps those that were complete. */
export const assistant: Area = academy => {
  const saved = answers.map(({ question, text }, index) => ({
    id: index + 1,
    by: LEARNER_ID,
    question,
    airesult: htmlOf(text),
  }));

  academy.post('api/ai/getStreamResult', ({ text }) => {
    const question = text('prompt');
    return streamed(streamOf(answerTo(question)), question.includes(BREAKS_OFF));
  });

  academy.get('api/ai/getQuestionOther', ({ text }) => ({
    result: answers
      .map(({ question }) => question)
      .filter(question => question !== text('prompt'))
      .slice(0, 4),
  }));

  academy.post('api/ai/addAiResult', ({ signedIn, text, viewer }) => {
    if (signedIn)
      saved.unshift({ id: saved.length + 1, by: viewer.id, question: text('title'), airesult: text('content') });
  });

  academy.get('api/ai/getAiList', ({ page, signedIn, viewer }) => ({
    list: signedIn ? page(saved.filter(({ by }) => by === viewer.id)) : [],
  }));
};
