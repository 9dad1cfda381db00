/*
 * Draws the letter that opens the archive: a head picture, then a box in which the paper lies
 * behind the words and a footer picture closes the sheet. The paper is laid absolutely and adds no
 * height, so the words and the footer alone decide how long the sheet becomes.
 */
import { StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { Paper, Paragraph, Picture, written } from './paper';

/** To whoever has finished a class; its sheet is as long as the letter. */
export const Letter = () => (
  <>
    <Picture name="fileshead.png" width={750} height={500} />
    <View>
      <Paper name="files_one_con.png" />
      <View style={styles.words}>
        <Text center>［ 学号:QH2026070018 ］</Text>
        <View style={styles.greeting}>
          <Text style={written}>亲爱的</Text>
          <View style={styles.name}>
            <Text bold style={written}>
              同学
            </Text>
          </View>
          <Text style={written}>:</Text>
        </View>
        <Paragraph top={30}>
          《中医基础》精修班第11期历时56天，今天圆满结束了。感谢您和同学们一起，跟随周明远教授走完这段路。我们学习的目的，是建立中医的系统思维，为以后的深入学习打下基础。
        </Paragraph>
        <Paragraph top={30}>
          成年人为了爱好而学习，要付出很多：下班以后的夜晚，周末的清晨。您的好学和认真，我们都看在眼里，也盼望今后继续与您同行。
        </Paragraph>
        <Paragraph top={30}>在学习和传播中医的路上，无论您走到哪里，学社都会一直支持您。</Paragraph>
        <Paragraph top={30}>下面是您的专属学习档案，请查收。</Paragraph>
      </View>
      <Picture name="filesfooter.png" width={750} height={288} style={styles.footer} />
    </View>
  </>
);

/**
 * The negative margin pulls the footer up, so it adds 288 - 100 = 188 design lengths to the box.
 * Being drawn later, it would cover the end of the words without their `zIndex`. Its width
 * replaces the scaled 750.
 */
const styles = StyleSheet.create({
  // Above the footer, which begins below the last lines.
  words: { zIndex: 1, paddingHorizontal: scaleSize(90) },
  greeting: { flexDirection: 'row', marginTop: scaleSize(77) },
  name: {
    paddingHorizontal: scaleSize(4),
    borderBottomWidth: scaleSize(1),
    borderBottomColor: '#404040',
  },
  footer: { width: CONST.width, marginTop: -scaleSize(100) },
});
