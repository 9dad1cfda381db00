/*
 * Lists past withdrawals page by page, each as a card with its time, amount, bank card and state.
 * The state code of a record picks both text and colour, and a failed one also tells the reason.
 */
import { StyleSheet, View } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same, textOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { byPlace, usePagedList } from '@/services/usePagedList';
import { Card, cardPage } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Span, Text } from '@/ui/Text';
import { getBankTail, moneyOf } from './parts/bank';

import type { Id } from '@/services/routeTypes';

/**
 * Every field may be missing, and ids and sums may come as number or text, so the card converts
 * each value before showing it.
 */
type WithdrawRecord = {
  add_time?: string;
  money?: Id;
  bank_name?: string;
  bank_num?: Id;
  audit_status?: Id;
  refuse_reason?: string;
};

/**
 * Serves as key in the table of states and decides whether a reason is shown.
 */
const FAILED = 2;

/**
 * Holds only the states that are settled. Whatever is not listed here is shown as still waiting.
 */
const STATES: Record<string, [text: string, color: ColorName]> = { 1: ['成功', 'green'], [FAILED]: ['失败', 'red'] };

// Coins that were to go to a bank card
export default function WithdrawalRecords() {
  // The records carry no id, so their place in the list has to identify them.
  const list = usePagedList<WithdrawRecord>({ url: mallApi.withdrawRecords, idOf: byPlace });
  return (
    <Screen title="提现记录" cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={styles.list}
        tabIndex={0}
        listHeaderView={() => (
          <View style={styles.tip}>
            <Text look="note" color="brown">
              * 到账时间以银行实际到账时间为准
            </Text>
          </View>
        )}
        renderItemView={record => <RecordCard record={record} />}
      />
    </Screen>
  );
}

function RecordCard({ record }: { record: WithdrawRecord }) {
  // Empty when there is no number to show, and then the brackets are left out as well.
  const tail = getBankTail(record.bank_num);
  // Turned into text first, so 2 and "2" find the same entry, and a missing status falls back to
  // waiting.
  const [state, color] = STATES[String(record.audit_status)] ?? ['等待审核', 'honey'];
  return (
    <Card style={styles.record}>
      <Text>{`申请时间：${textOf(record.add_time)}`}</Text>
      <Text>{`申请金额：￥${moneyOf(record.money)}`}</Text>
      <Text>{`到账银行卡：${textOf(record.bank_name)}${tail && `(${tail})`}`}</Text>
      <Text>
        提现状态：<Span color={color}>{state}</Span>
      </Text>
      {same(record.audit_status, FAILED) && <Text color="red">{`失败原因：${textOf(record.refuse_reason)}`}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { ...cardPage, paddingTop: 0 },
  tip: { paddingHorizontal: margin, paddingVertical: scaleSize(16), backgroundColor: colors.cream },
  record: { gap: scaleSize(8) },
});
