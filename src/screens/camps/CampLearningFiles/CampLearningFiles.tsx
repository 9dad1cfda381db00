import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { useClockGround } from '@/ui/useClockGround';
import { Letter } from './Letter';
import { filePicture, Paragraph, Picture } from './paper';
import { Section } from './Section';

/** So far down its first words reach the clock. */
const HEAD = scaleSize(400);

/** What a learner gets at the end of a class: a letter, and an archive of what they did there. It is a sample, the same for everybody. */
export default function CampLearningFiles() {
  const clock = useClockGround(HEAD);
  return (
    <>
      <Ground />
      <ScrollView tabIndex={0} {...clock.scrolling}>
        <Letter />
        <Section title="一、足迹旅程" gap={0}>
          <Picture name="n1.png" width={336} height={63} top={60} />
          <Picture name="n2.png" width={614} height={590} top={94} style={styles.journey} />
        </Section>
        <Section title="二、学习成果">
          <Paragraph top={60} style={styles.inset}>
            在8周的学习里，您掌握了阴阳、五行、藏象、气血和经络的基本道理，也学会了从体质和四时看自己的生活。
          </Paragraph>
          <Paragraph top={30} indented={false} style={styles.inset}>
            8周里，您共参加考试0次，其中优秀0次、良好0次。
          </Paragraph>
        </Section>
        <Section title="三、心得感悟">
          <Paragraph top={60} style={styles.inset}>
            学习期间，您共提交学习心得0篇。
          </Paragraph>
          <Paragraph top={30} style={styles.inset}>
            每一篇心得都是成长的记录：从听懂一个词，到看见身体里的道理，字里行间都是您走过的路。
          </Paragraph>
          <Keepsake />
          <Paragraph top={30} style={styles.inset}>
            愿您继续写下去。今天的一点领悟，会是明天的底气。
          </Paragraph>
        </Section>
        <Section title="四、获奖情况">
          <Keepsake />
        </Section>
        <Section title="五、毕业奖项">
          <Paragraph top={60} style={styles.inset}>
            在班级群里，您乐于提问，也乐于分享，让一起学习的同学都感到温暖。
          </Paragraph>
          <Keepsake />
        </Section>
        <Section title="六、综合评语">
          <Picture name="n3.png" width={614} height={336} top={68} />
          <Picture name="signature.png" width={232} height={148} top={97} style={styles.signature} />
        </Section>
        <View style={styles.end} />
      </ScrollView>
      {clock.ground}
    </>
  );
}

const Keepsake = () => <Picture name="n3.png" width={476} height={336} top={94} />;

/**
 * Tiles below everything, which only React Native's own picture can lay. Android makes one picture of them, as large as
 * the place that they fill: the screen, not the page.
 */
const Ground = () => (
  <Image source={{ uri: filePicture('filesline.jpg') }} style={StyleSheet.absoluteFill} resizeMode="repeat" />
);

const styles = StyleSheet.create({
  journey: { marginBottom: scaleSize(80) },
  inset: { marginHorizontal: scaleSize(68) },
  signature: { alignSelf: 'flex-end', marginRight: scaleSize(68) },
  end: { height: scaleSize(30) },
});
