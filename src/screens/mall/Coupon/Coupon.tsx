/*
 * Lists the learner's vouchers under four tabs and leads an unused one to where it can be spent.
 * The current tab's id drives the list: it is sent as `type` and also chooses the stamp on the
 * cards. Unfolding a note changes a row in the loaded list without a new request. Using a voucher
 * goes through `useVouchers`, which also supplies the state of the consultant's dialog.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { CONST, wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { coreApi, mallApi } from '@/services/endpoints';
import { useMiniProgram } from '@/services/miniProgram';
import { byPlace, usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { CampNoData } from '@/ui/CampNoData';
import { cardPage } from '@/ui/Card';
import { HtmlTexts } from '@/ui/HtmlText';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { ConsultantDialog } from './ConsultantDialog';
import { readyToShow, type Voucher } from './voucher';
import { notesHtml, VoucherCard } from './VoucherCard';

const UNUSED = 1;

/**
 * The ids must run from 1 in the order of the array, because the stamp is read from `TABS[type -
 * 1]`: type 3 takes index 2, 已过期.
 */
const TABS = [
  { id: UNUSED, label: '未使用' },
  { id: 2, label: '已使用' },
  { id: 3, label: '已过期' },
  { id: 4, label: '已赠送' },
];

const FEET = { 0: '', 1: '没有更多了', 2: '加载中...' };

// The learner's vouchers for courses
export default function Coupon() {
  const [type, setType] = useState(UNUSED);
  const { use, dialog } = useVouchers();
  const list = usePagedList<Voucher>({
    url: mallApi.couponList,
    params: page => ({ ...page, type }),
    toRow: readyToShow,
    of: type,
    idOf: byPlace,
  });
  const { dataArray, isRefreshing, showFoot } = list.view;
  // The voucher is found by identity, so it must be the very object in the list. Only that row is
  // replaced by a changed copy.
  const toggleContent = (voucher: Voucher) =>
    list.change(all => all.map(each => (each === voucher ? { ...each, showcontent: !each.showcontent } : each)));

  const foot = () => {
    if (dataArray.length > 0) {
      return (
        <Text look="note" center style={styles.foot}>
          {FEET[showFoot]}
        </Text>
      );
    }
    // Nothing is said while the list is refreshing, so that it is not called empty before the
    // answer is there.
    return isRefreshing ? null : <CampNoData emptymsg="暂无优惠券信息" nodatastyle={styles.empty} />;
  };
  return (
    <Screen title="我的代金券" cards>
      <TabLine tabs={TABS} current={type} onChange={setType} />
      <HtmlTexts look={notesHtml}>
        <PagedList
          {...list.view}
          contentStyle={styles.list}
          _renderFooterView={foot}
          renderItemView={voucher => (
            <VoucherCard
              voucher={voucher}
              // What the tab says holds for all that it lists.
              stamp={type === UNUSED ? undefined : TABS[type - 1].label}
              onUse={use}
              onFold={() => toggleContent(voucher)}
            />
          )}
        />
      </HtmlTexts>
      <ConsultantDialog {...dialog} />
    </Screen>
  );
}

/** Vouchers are spent where courses are sold: in the mini program, or else with the consultant. */
function useVouchers() {
  const [showEwm, setShowEwm] = useState(false);
  const { record: ewminfo } = useRecord<{ service_wxewm?: string }>({ url: coreApi.getEwmInfo });
  const miniProgram = useMiniProgram();
  // As an effect event this can use the current `miniProgram` without being a dependency, so the
  // effect below runs on mount only and not after each render.
  const prepare = useEffectEvent(() => void miniProgram.load());
  useEffect(() => prepare(), []);

  const code = ewminfo?.service_wxewm ?? '';
  const use = () => {
    // The order decides: the consultant is tried only where the mini program is not allowed, and
    // the toast is left for when there is no code either.
    if (wxAllowed()) miniProgram.open('path3', 'path');
    else if (code) setShowEwm(true);
    else CONST.WToast('请联系您的学习顾问购买课程时使用');
  };
  // Without an address the dialog stays closed whatever the flag says, as it would have no picture
  // to show.
  return { use, dialog: { isShow: showEwm && !!code, code, onClose: () => setShowEwm(false) } };
}

/**
 * `paddingTop` follows the spread, so it wins over one from `cardPage`.
 */
const styles = StyleSheet.create({
  list: { ...cardPage, paddingTop: scaleSize(24) },
  foot: { height: scaleSize(60) },
  empty: { paddingTop: scaleSize(160) },
});
