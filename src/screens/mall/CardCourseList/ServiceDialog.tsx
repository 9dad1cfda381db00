import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { CloseButton } from '@/ui/CloseButton';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { ConsultantCode, type Code } from './ConsultantCode';

import type { Id } from '@/services/routeTypes';

/** The question service that comes with a card. */
export type Service = { name?: string; price?: Id };

type Props = {
  isShow: boolean;
  onClose: () => void;
  onStudy: () => void;
  /** Nothing while it is on its way. */
  service?: Service;
  code: Code;
};

/** A year of questions comes with the card, and the consultant hands it out. */
export const ServiceDialog = ({ isShow, onClose, onStudy, service, code }: Props) => (
  <Dialog isShow={isShow} onClose={onClose}>
    <DialogCard style={styles.card}>
      <CloseButton onPress={onClose} />
      <Text look="title" center>
        添加学习顾问
      </Text>
      <ConsultantCode code={code} size={260} />
      <Text center style={styles.words}>
        {service &&
          `恭喜您获得价值￥${textOf(service.price) || '0.00'}的【${textOf(service.name)}】一年，赶紧添加学习顾问领取吧。`}
      </Text>
      <Text look="note">长按识别二维码添加</Text>
      <MainButton title="先去学习" onPress={onStudy} style={styles.button} />
    </DialogCard>
  </Dialog>
);

const styles = StyleSheet.create({
  card: { width: scaleSize(610), alignItems: 'center', gap: scaleSize(24) },
  // Three lines, whether they are there yet or not.
  words: { minHeight: scaleSize(126) },
  button: { alignSelf: 'stretch' },
});
