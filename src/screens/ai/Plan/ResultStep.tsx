/*
 * Shows the finished assessment: total and radar, an expandable row for each dimension, the
 * advisor's QR code, and buttons to reach the advisor or start again. The result arrives ready
 * made and is only displayed; the state kept here says which row is open and whether the analysis
 * is showing. Both are local, so they start afresh whenever this step is mounted again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';
import { AnalysisModal } from './AnalysisModal';
import { DimensionRow } from './DimensionRow';
import { RadarChart } from './RadarChart';

import type { AssessResult } from './result';

type Props = {
  identity: string;
  result: AssessResult;
  /** The address of the advisor's QR code; empty until it has come. */
  advisorCode: string;
  onAdvisor: () => void;
  onRetake: () => void;
};

/**
 * Sizes both the chart and the box around it, so the card keeps its height while the chart is
 * taken out. At a CONST.width of 400 it is 328. Worked out once, when the module loads.
 */
const RADAR_SIZE = 0.82 * CONST.width;

export function ResultStep({ identity, result, advisorCode, onAdvisor, onRetake }: Props) {
  const { resultList, totalScore, analysisList } = result;
  // The id of the one open dimension; the row with id 1 starts open. Tapping the open row sets
  // undefined and closes it; tapping another, say 3, closes 1 and opens 3.
  const [expanded, setExpanded] = useState<number | undefined>(1);
  // While true, the radar is not rendered at all; closing the dialog mounts it again.
  const [showAnalysisDialog, setShowAnalysisDialog] = useState(false);
  return (
    <>
      <Card style={styles.top}>
        <Text look="title">测试完成</Text>
        <Text look="small" color="muted">
          当前身份：{identity}
        </Text>
        <View style={styles.radar}>{!showAnalysisDialog && <RadarChart data={resultList} size={RADAR_SIZE} />}</View>
        <View style={styles.total}>
          <Text color="muted">
            <Span bold color="ink" style={styles.score}>
              {totalScore}
            </Span>
            {' / 100'}
          </Text>
          <SmallButton title="查看解析" onPress={() => setShowAnalysisDialog(true)} />
        </View>
      </Card>
      <Card title="能力维度结果" marked style={styles.dimensions}>
        {resultList.map(dimension => (
          <DimensionRow
            key={dimension.id}
            dimension={dimension}
            isExpanded={dimension.id === expanded}
            onToggle={() => setExpanded(now => (now === dimension.id ? undefined : dimension.id))}
          />
        ))}
      </Card>
      <Card title="联系学习顾问" marked>
        <Text color="soft">对测试结果或课程安排有任何问题，可联系专属学习顾问。</Text>
        <View style={styles.advisor}>
          <Text bold center>
            联系学习顾问，获取一对一指导
          </Text>
          {advisorCode ? (
            <Image source={pictureUrl(advisorCode)} style={styles.code} accessibilityLabel="学习顾问的二维码" />
          ) : (
            <Text look="note">二维码加载中...</Text>
          )}
        </View>
      </Card>
      <View style={styles.buttons}>
        <MainButton title="联系学习顾问" onPress={onAdvisor} style={styles.button} />
        <MainButton title="重新测试" look="plain" onPress={onRetake} style={styles.button} />
      </View>
      <AnalysisModal
        visible={showAnalysisDialog}
        analysisList={analysisList}
        onClose={() => setShowAnalysisDialog(false)}
      />
    </>
  );
}

/**
 * In button, flex 1 gives both buttons the same width, and the zero padding leaves that width to
 * their titles.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: scaleSize(8) },
  radar: { width: RADAR_SIZE, height: RADAR_SIZE },
  total: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  score: { fontSize: scaleSize(56) },
  dimensions: { gap: scaleSize(28) },
  advisor: { alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(28) },
  code: { width: 130, height: 130 },
  buttons: { flexDirection: 'row', gap: scaleSize(20), marginHorizontal: margin },
  button: { flex: 1, paddingHorizontal: 0 },
});
