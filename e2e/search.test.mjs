/*
 * Searches twice on one screen without leaving it, expecting a question that fits each search in
 * turn.
 */
import { appTest, SIGNED_IN } from './app.mjs';

appTest('a question is searched for, and then another', { path: '/QSearch', keys: SIGNED_IN }, async app => {
  const search = async words => {
    await app.type('先搜搜看有没有想问的问题', words);
    await app.press('搜索');
  };
  await search('午睡');
  await app.see('午睡总是睡过头，醒来反而更累，怎么睡才养神？');
  await search('安眠药');
  await app.see('安神茶饮可以代替安眠药吗？');
});
