/*
 * Takes somebody through a report in two sheets: first a menu with the entry to report, then the
 * reasons with a button to submit. `report.step` picks the sheet, and the chosen reason, the text
 * and the sending state live in `report` too, so both sheets only display it and call it.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Input } from '@/ui/Input';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { useInsteadOfBack, useLeaving } from '@/ui/useAsksToLeave';
import { blacklist, OTHER, type Report } from './useReport';

/** The two sheets of a report. */
export function ReportFlow({ report }: { report: Report }) {
  const leaving = useLeaving(report.isSending);
  // The sheet of reasons closes through `leaving`, which knows whether a report is being sent. The
  // first sheet calls `report.close` directly, as nothing has been filled in there.
  const close = () => leaving(report.close);
  // Back takes the same way out as the sheet's own `onClose`, but only while the reasons are open.
  // Keep the two on one `close`, or one of them would skip `leaving`.
  useInsteadOfBack(report.step === 'reasons', close);
  // The text field is there only while `OTHER` is chosen, yet its content is kept in `report`, not
  // in the field. Taps are "handled" so that a reason can be pressed while the keyboard is up.
  return (
    <>
      <Sheet isShow={report.step === 'more'} onClose={report.close} closesOutside title="更多">
        <Pressable style={styles.entry} onPress={report.goOn} accessibilityRole="button">
          <Icon name="alert-circle-outline" size={44} color={colors.soft} />
          <Text>举报</Text>
        </Pressable>
      </Sheet>
      <Sheet isShow={report.step === 'reasons'} onClose={close} title="举报评论" keyboard={{ behavior: 'padding' }}>
        <ScrollView style={[styles.reasons, report.isSending && styles.resting]} keyboardShouldPersistTaps="handled">
          {blacklist.map(({ id, name }) => (
            <Reason key={id} name={name} chosen={report.reason === id} onPress={() => report.setReason(id)} />
          ))}
          {report.reason === OTHER && (
            <Input
              style={styles.text}
              multiline
              numberOfLines={4}
              value={report.text}
              onChangeText={report.setText}
              placeholder="举报原因"
            />
          )}
        </ScrollView>
        <MainButton title="提交" busy={report.isSending} onPress={report.submit} style={styles.submit} />
      </Sheet>
    </>
  );
}

/**
 * The icon shows the choice to the eye only, so the role and `aria-checked` tell it to screen
 * readers.
 */
const Reason = ({ name, chosen, onPress }: { name: string; chosen: boolean; onPress: () => void }) => (
  <Pressable style={styles.reason} onPress={onPress} accessibilityRole="radio" aria-checked={chosen}>
    <Icon
      name={chosen ? 'checkmark-circle' : 'ellipse-outline'}
      size={40}
      color={chosen ? colors.brand : colors.faint}
    />
    <Text>{name}</Text>
  </Pressable>
);

/**
 * `flexGrow: 0` keeps the list of reasons from stretching beyond its content. `resting` dims it
 * and stops touches while sending, so the reason can't be switched by then.
 */
const styles = StyleSheet.create({
  entry: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: scaleSize(10),
    margin: scaleSize(32),
    marginBottom: scaleSize(56),
  },
  reasons: { flexGrow: 0, paddingHorizontal: scaleSize(32) },
  reason: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), paddingVertical: scaleSize(20) },
  text: {
    height: scaleSize(200),
    padding: scaleSize(24),
    borderRadius: scaleSize(20),
    backgroundColor: colors.ground,
  },
  resting: { opacity: 0.6, pointerEvents: 'none' },
  submit: { margin: scaleSize(32) },
});
