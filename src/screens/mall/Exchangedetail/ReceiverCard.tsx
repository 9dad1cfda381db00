/*
 * Shows the receiver in one of two forms: name and phone alone, or with the address and the state
 * of the parcel. `transno` drives the second form: without it the parcel waits and its address may
 * be changed, with it the number can be copied.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne, textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { CopyNumber } from '../parts/CopyNumber';
import { isShipped, type MallOrderDetail } from './order';

type Props = { order: MallOrderDetail; onChange: () => void };

/** Who gets it; for a parcel also where, and how far it is. */
export function ReceiverCard({ order, onChange }: Props) {
  const { gettername, gettermobile, address, transname, transno, isedit } = order;
  // An order that is no parcel and a parcel whose street is missing or empty end here alike. Below
  // this point `address` is known to exist.
  if (!isShipped(order) || !address?.address) {
    return (
      <Card style={styles.card}>
        <Text>{`姓名：${textOf(gettername)}`}</Text>
        <Text>{`联系方式：${textOf(gettermobile)}`}</Text>
      </Card>
    );
  }
  // A missing part becomes an empty text, as the template would otherwise print "undefined".
  // District and street are joined without a blank: "浙江省 杭州市 西湖区文三路".
  const { province_name = '', city_name = '', area_name = '' } = address;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text look="heading" style={styles.words}>
          {`${textOf(gettername)}  ${textOf(gettermobile)}`}
        </Text>
        {isOne(isedit) && !transno && <SmallButton title="修改" onPress={onChange} />}
      </View>
      <Text look="small" color="soft">
        {`${province_name} ${city_name} ${area_name}${address.address}`}
      </Text>
      <View style={styles.line}>
        <Text look="small" style={styles.words}>
          {transno ? `[${transname ?? ''}]${transno}` : '暂未发货'}
        </Text>
        {transno ? <CopyNumber transno={transno} /> : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  // A long number breaks, and leaves the button its room.
  words: { flex: 1, minWidth: 0 },
});
