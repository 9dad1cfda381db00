/*
 * Draws a certificate over its background picture, placing the words by one of two sets of
 * measures. Certificate picks the set by the kind of the class, then prints either the whole text
 * or, before the graduation, just the name and a lock. The chosen set goes down as form, so
 * whatever differs between the two grounds belongs in PORTRAIT and LANDSCAPE, and what they share
 * in styles.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { printDay } from '@/base/days';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { CampExamRow } from './ExamRow';

export type CampCertificate = {
  /** The learner has graduated. */
  is_finish?: Id;
  /** The ground that the certificate is printed on. */
  certificate_img?: string;
  certificate_no?: string;
  name?: string;
  /**
   * Needs no leading zeros: 2026-3-7 is printed as 2026年03月07日.
   */
  finish_time?: string;
  /** The name of the class. */
  training_name?: string;
  qrcode?: string;
  /**
   * Neither the score nor examList is printed on the paper.
   */
  score?: Id;
  examList?: CampExamRow[];
};

/**
 * Put together once, when the module is loaded, so wapurl must be set by then; a later change does
 * not reach it.
 */
const SIGNATURE = `${CONST.global.wapurl}static/images/Trainingcamp/qianming.png`;

/** The places on the two grounds, in lengths of the design. */
const PORTRAIT = {
  size: { width: scaleSize(448), height: scaleSize(692) },
  number: { marginTop: scaleSize(58), marginRight: scaleSize(42) },
  name: { marginTop: scaleSize(230), marginHorizontal: scaleSize(78) },
  text: { marginTop: scaleSize(10), marginHorizontal: scaleSize(78) },
  award: { marginTop: scaleSize(14), marginLeft: scaleSize(78) },
  gap: { height: scaleSize(70) },
  foot: { marginHorizontal: scaleSize(76) },
  teacher: { paddingTop: 0 },
  rule: { marginTop: scaleSize(12) },
  closing: '课程学习，经考试 合格。',
  mostLines: 6,
  locked: { top: scaleSize(310), left: scaleSize(74), gap: 0 },
  lock: 48,
};

/**
 * Typed after PORTRAIT, so a place added to one set has to be added to the other as well. The
 * closing differs too: this one has no space before 合格.
 */
const LANDSCAPE: typeof PORTRAIT = {
  size: { width: scaleSize(692), height: scaleSize(504) },
  number: { marginTop: scaleSize(46), marginRight: scaleSize(60) },
  name: { marginTop: scaleSize(130), marginHorizontal: scaleSize(94) },
  text: { marginTop: scaleSize(10), marginHorizontal: scaleSize(94) },
  award: { marginTop: scaleSize(10), marginLeft: scaleSize(94) },
  gap: { height: scaleSize(40) },
  foot: { marginHorizontal: scaleSize(59) },
  teacher: { paddingTop: scaleSize(12) },
  rule: { marginTop: scaleSize(6) },
  closing: '课程学习，经考试合格。',
  mostLines: 4,
  locked: { top: scaleSize(198), left: scaleSize(94), gap: scaleSize(102) },
  lock: 80,
};

type Props = { certificate: CampCertificate; kind?: Id };

/** The certificate of a class as it is printed; before the graduation the learner's name with a lock. */
export function Certificate({ certificate, kind }: Props) {
  // Kind 1 is landscape, 0 and 2 are portrait. Any other kind, such as 3, has no form, and nothing
  // is drawn.
  const form = same(kind, 1) ? LANDSCAPE : same(kind, 0) || same(kind, 2) ? PORTRAIT : undefined;
  if (!form) return null;
  const { certificate_img, is_finish } = certificate;
  // The picture comes first and fills the paper, so the words that follow lie on top of it. The
  // paper cuts off whatever runs past its fixed size.
  return (
    <View style={[styles.paper, form.size]}>
      <Image source={certificate_img && pictureUrl(certificate_img)} style={StyleSheet.absoluteFill} transition={150} />
      {isOne(is_finish) ? <Print {...certificate} form={form} /> : <Locked name={certificate.name} form={form} />}
    </View>
  );
}

/**
 * The parts stand below one another, each placed by its margin from the one before, so a longer
 * text pushes down all that follows. The gap gives way first: in lengths of the design a line is
 * 18 × 1.3 = 23.4 high, so the portrait gap of 70 makes room for almost three more lines.
 */
function Print({ form, ...of }: CampCertificate & { form: typeof PORTRAIT }) {
  return (
    <>
      <Text style={[styles.tiny, styles.number, form.number]} lines={1}>
        证书编号：{of.certificate_no}
      </Text>
      <Name name={of.name} style={styles.name} place={form.name} />
      <Text style={[styles.text, form.text]} lines={form.mostLines}>
        于{printDay(of.finish_time, 'YYYY年MM月DD日')}，完成{of.training_name}
        {form.closing}
      </Text>
      <Text style={[styles.text, form.award]}>特发此证，以资鼓励</Text>
      <View style={[styles.gap, form.gap]} />
      <View style={[styles.foot, form.foot]}>
        <View style={styles.column}>
          <Image source={of.qrcode && pictureUrl(of.qrcode)} style={styles.code} />
          <Text style={styles.tiny}>扫码了解更多</Text>
        </View>
        <View style={[styles.column, form.teacher]}>
          <Image source={SIGNATURE} style={styles.signature} contentFit="contain" />
          <View style={[styles.rule, form.rule]} />
          <Text style={styles.tiny}>青禾岚舟主讲老师</Text>
        </View>
      </View>
    </>
  );
}

/**
 * Stands apart from the flow, between the left edge given by form and a fixed right one. Within
 * that width a long name is shortened, and the lock keeps its full size.
 */
const Locked = ({ name, form }: { name?: string; form: typeof PORTRAIT }) => (
  <View style={[styles.locked, form.locked]}>
    <Name name={name} style={styles.lockedName} place={styles.shrinks} />
    <Icon name="lock-closed" size={form.lock} color={colors.amber} />
  </View>
);

/**
 * style sets the letters of both texts, place the row that holds them.
 */
type NameProps = { name?: string; style: object; place: object };

/** A long name ends in an ellipsis before the word behind it. */
const Name = ({ name, style, place }: NameProps) => (
  <View style={[styles.person, place]}>
    <Text style={[style, styles.shrinks]} lines={1}>
      {name}
    </Text>
    <Text style={style}>学员：</Text>
  </View>
);

/**
 * Text does not shrink by default here, so a crowded paper squeezes the gap and not the lines.
 * Name lists styles.shrinks after these letters; in the other order a long name would no longer
 * give way.
 */
const letters = (size: number) => ({
  flexShrink: 0,
  fontSize: scaleSize(size),
  lineHeight: scaleSize(size * 1.3),
});

/**
 * The lengths pass through scaleSize like those of the two forms, so the print keeps its place on
 * the ground when the paper is scaled. Only the rule's height is a plain 1.
 */
const styles = StyleSheet.create({
  paper: { alignSelf: 'center', marginVertical: scaleSize(48), overflow: 'hidden', backgroundColor: colors.cream },
  tiny: letters(14),
  number: { textAlign: 'right' },
  person: { flexDirection: 'row' },
  shrinks: { flexShrink: 1 },
  name: { ...letters(22), fontWeight: 'bold' },
  text: letters(18),
  // A long class title takes its room here, and the foot stays on the paper.
  gap: { flexShrink: 1 },
  foot: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: scaleSize(30) },
  column: { alignItems: 'center' },
  code: { width: scaleSize(80), height: scaleSize(80) },
  signature: { width: scaleSize(113), height: scaleSize(48) },
  rule: { width: scaleSize(115), height: 1, marginBottom: scaleSize(6), backgroundColor: colors.soft },
  locked: { position: 'absolute', right: scaleSize(40), flexDirection: 'row', alignItems: 'center' },
  lockedName: letters(26),
});
