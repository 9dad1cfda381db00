/*
 * Holds the morning news in one list and serves it as rows, single articles and web pages.
 * `articleAt` builds the list once for each call of `news`; after that the handlers work on the
 * same article objects, so views, likes and collecting show up in later answers. The comments live
 * apart in `discussion` and are tied to an article by its id alone.
 */
import { type Academy, beside, type Call, fail } from '../shared/academy';
import { art } from '../shared/art';
import { dayBefore } from '../shared/dates';
import { Discussion } from '../shared/discussion';
import { html } from '../shared/html';
import { collect, type Collected, collectedOf, echoOf, like } from '../shared/marks';
import { AUDITOR } from '../shared/people';
import { talkAbout } from '../shared/talk';
import { stories } from './articles';

/** Ids of the news begin here. */
const FIRST = 7001;
const ARTICLES = 45;

/** What the news are found by. */
export const newsLabels = [...new Set(stories.map(({ label }) => label))];

/**
 * Works from the id because `Discussion` is given this same function; id 7004 yields
 * `dayBefore(3)`. Articles and their comments thus agree on the time.
 */
const published = (id: number) => `${dayBefore(id - FIRST)} 07:00`;

/** One comes out each morning; every story is told again after a while. */
function articleAt(index: number) {
  // Beyond the last story the count starts again, and the title then gets its prefix. The id still
  // differs, so a retold story has its own views and comments.
  const story = stories[index % stories.length];
  const id = FIRST + index;
  const add_time = published(id);
  const { viewnums, likenums } = echoOf(id, add_time);
  return {
    id,
    story,
    title: index < stories.length ? story.title : `重温｜${story.title}`,
    img: art(`${story.picture}-news${index}`),
    add_time,
    viewed: viewnums,
    likenums,
    is_like: 0,
    is_collect: Number(index % 4 === 1),
  };
}
type Article = ReturnType<typeof articleAt> & Collected;

/** Every third is a page of the web host, the others come as a text. */
const isPage = ({ id }: Article) => id % 3 === 0;

/**
 * Serves both the article call and the web page. Ids divisible by 3, the first being 7002, get an
 * empty `content` in the call and are read through `gourl`.
 */
const bodyOf = ({ story, img }: Article) =>
  `<p>${story.begin}</p><img src="${img}" alt="">` +
  story.parts.map(([heading, text]) => `<h2>${heading}</h2><p>${text}</p>`).join('') +
  '<p class="quiet">身体不适时，请及时就医。</p>';

/** The morning news: the list with its labels, each article, and the pages that some of them are. */
export function news(academy: Academy) {
  // Reassigned by `setNews`, so handlers must read this variable on each call and not keep the
  // array.
  let articles: Article[] = Array.from({ length: ARTICLES }, (_, index) => articleAt(index));
  const found = (id: number) => articles.find(article => article.id === id) ?? fail(404, '这篇早报已下架');
  const discussion = new Discussion(400_000, { begun: published });
  const commentsOn = (id: number) => discussion.shown(id).length;
  const rowOf = ({ id, title, img, add_time, viewed }: Article) => {
    return { id, title, img, time: add_time.slice(0, 10), viewed, commentnums: commentsOn(id) };
  };
  const rows = (list: Article[], { role }: Call) => ({ list: list.map(rowOf), is_operate: Number(role === AUDITOR) });

  academy.get('api/News/getNewsList', call => {
    // An empty word is contained in every title and an empty label is skipped, so a call without
    // either gets the whole list. Filtering comes before paging, or pages would come out short.
    const [word, label] = [call.text('keyword').trim(), call.text('label_name')];
    const fitting = articles.filter(({ title, story }) => title.includes(word) && (!label || story.label === label));
    return rows(call.page(fitting), call);
  });

  // `toSorted` copies; sorting in place would destroy the order that `setNews` and the dates give
  // the list.
  academy.get('api/News/getNewsListRecommand', call =>
    rows(articles.toSorted((a, b) => b.viewed - a.viewed).slice(0, 5), call),
  );

  academy.get('api/News/getNewsById', ({ number }) => {
    const article = found(number('newsId'));
    const { id, title, img, add_time, is_like, is_collect, by_staff } = article;
    // Changes the shared article, so this view also counts in the lists and in the order of the
    // recommended five.
    article.viewed++;
    return beside({
      news: {
        ...{ id, title, img, time: add_time.slice(0, 10), mem: article.story.begin },
        auther: '青禾早报',
        content: isPage(article) ? '' : bodyOf(article),
        gourl: `web://news/article?id=${id}`,
        ...{ is_like, is_collect, by_staff },
      },
    });
  });

  academy.post('api/News/like', call => {
    like(found(call.number('id')), call);
    return null;
  });

  academy.get('api/News/collectList', call => ({
    list: call.page(collectedOf(articles, call)).map(({ id, title, add_time, viewed, likenums }) => {
      return { id, newsid: id, content: title, add_time, viewed, commentnums: commentsOn(id), likenums };
    }),
  }));

  academy.post('api/News/collect', call => {
    collect(found(call.number('newsIds')), call);
    return null;
  });

  // 1 deletes an article, 2 puts it above all others.
  academy.only(AUDITOR).post('api/News/setNews', ({ number }) => {
    // `found` runs first, so an unknown id fails before the list changes. From a, b, c, type 2 on
    // b gives b, a, c, and type 1 gives a, c. The array is replaced, but the article objects stay
    // the same and keep their counts.
    const article = found(number('newsId'));
    const others = articles.filter(each => each !== article);
    articles = number('type') === 2 ? [article, ...others] : others;
    return null;
  });

  // Without a `moderate` path, no call for judging comments is registered for the news.
  talkAbout(academy, discussion, 'newsId', {
    list: 'api/News/commentList',
    replies: 'api/News/replyList',
    comment: 'api/News/comment',
  });

  // The same as pictures with a title, which lead to pages.
  academy.get('api/Index/morningNews', ({ page }) => ({
    list: page(articles).map(({ id, img, title }) => ({ id, img, title })),
  }));

  // Looks the article up itself, not through `found`, so that a reader in a browser gets a page
  // that says it is gone. Opening the page doesn't raise `viewed`.
  const page = ({ number, origin }: Call) => {
    const article = articles.find(({ id }) => id === number('id'));
    if (!article) return html('青禾早报', '<section><p>这篇早报已下架</p></section>');
    const { title, add_time } = article;
    const head = `<h1>${title}</h1><p class="quiet">${add_time.slice(0, 10)} · 青禾早报</p>`;
    return html(title, `<article>${head}${bodyOf(article)}</article>`).replaceAll('oss://', `${origin}oss/`);
  };
  academy.page('news/article', page);
  academy.page('storematerialdetail', page);
}
