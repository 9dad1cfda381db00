/*
 * Answers for one opened post, counts its views and shares, and serves an article page for each
 * teacher's case. Reading goes through posts.read, which checks visibility before anything is
 * counted; posts.show then shapes the answer, to which the circle's details are added.
 */
import { type Area, fail } from '../shared/academy';
import { art } from '../shared/art';
import { html } from '../shared/html';
import { target } from '../shared/targets';
import { rightsOf } from './feeds';
import { circles, Posts } from './posts';
import { CASES, teachersCases } from './teachers';

/** A case has an article, to which its post leads. */
const articleOf = (id: number) => {
  const gzh_url = `web://case/${id}`;
  const link = { url: target('ConsiliaWeb', { id, url: gzh_url }), title: '阅读本期医案全文', desc: '', img: '' };
  return { gzh_url, link };
};

/** The article about a case that teachers talk about. */
const caseArticle = ({ id, content, interpret_desc, writer }: (typeof teachersCases)[number]) =>
  html(
    '医案全文',
    `<article><img src="/web/static/images/books-article.jpg" alt=""><h1>岚舟讲医案 · 第${id - 8000}期</h1><small>${writer.nickname} 主讲</small>
    <h2>病案</h2><p>${content}</p>
    <h2>怎样想</h2><p>先抓主症，问清楚病从什么时候开始、什么时候加重；再看舌，再摸脉，把寒热虚实一一落到证据上。</p>
    <p>不要急着开方。把每一个症状都问一句“为什么”，能用一条线串起来的，往往就是病机。</p>
    ${interpret_desc && `<h2>老师的解读</h2><p>${interpret_desc.replace('解读：', '')}</p>`}
    <h2>留给大家的问题</h2><p>如果病人同时怕冷，您会怎样调整？欢迎在下方评论区写下您的想法。</p>
    <p class="quiet">注：内容仅供学习参考，不作为医疗诊断依据。<a href="/web/static/datamem.html">数据来源说明</a></p></article>`,
  );

/** A single post, with the circle to which it belongs. */
export const postPage: Area = academy => {
  const posts = academy.record(Posts);
  // The articles are built here, once, from teachersCases, so a later edit of the post does not
  // alter its article.
  for (const entry of teachersCases) academy.page(`case/${entry.id}`, caseArticle(entry));

  const found = (id: number) => posts.find(id) ?? fail(404, '这条动态已被删除');

  academy.get('api/Topic/topicInfo', call => {
    const post = posts.read(call.number('topicid'), call);
    const { id, tid, title } = post;
    const { teacherHead, ...info } = posts.show(post, call);
    // The list holds circles 1 to 8 only, so posts in the teachers' circles 10 and 18 get the
    // lotus.
    const picture = circles.find(circle => circle.tid === tid)?.picture ?? 'lotus';
    // Order counts: viewnums is raised before figuresOf sums the circle, so a public post's total
    // already includes this reading.
    return {
      info: {
        ...info,
        like_heads: teacherHead,
        viewnums: `${++post.viewnums}浏览`,
        ...(tid === CASES && articleOf(id)),
        ewn: `oss://Uploads/files/qr/post-${id}.png`,
      },
      user_type: rightsOf(call),
      is_partner: Number(call.signedIn),
      head: call.viewer.head,
      circle: {
        tid,
        title,
        img: art(picture, { width: 240, height: 240 }),
        ...posts.figuresOf(tid),
      },
    };
  });

  academy.post('api/Topic/share', ({ number }) => {
    found(number('id')).sharenums++;
    return null;
  });
};
