/*
 * Lets the user pick one of the identities and confirm it in a dialog before it is saved. A tap on
 * a card does two things: it opens the dialog here and tells the parent, which returns the choice
 * as the highlighted card. Confirming hands the identity to the parent and waits for it;
 * cancelling clears the choice in both places. So the pending identity belongs to this step, while
 * the highlight belongs to the parent.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useBusy } from '@/services/useBusy';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Span, Text } from '@/ui/Text';
import { IDENTITIES, type IdentityRecord } from './identities';

type Props = {
  /**
   * Without it no card is active, as no identity has an undefined id.
   */
  highlighted?: IdentityRecord;
  /** Nobody, where somebody thinks again. */
  onSelect: (identity: IdentityRecord | undefined) => void;
  /** Yields once it is saved, or could not be. */
  onConfirm: (identity: IdentityRecord) => Promise<void>;
};

export function IdentityStep({ highlighted, onSelect, onConfirm }: Props) {
  // The dialog exists just as long as this is set.
  const [pendingIdentity, setPendingIdentity] = useState<IdentityRecord>();
  const [identitySaving, setIdentitySaving] = useState(false);
  // The setter goes in so that identitySaving can follow the saving, which the dialog needs for
  // its note and its buttons.
  const once = useBusy(setIdentitySaving);

  // Keeps the dialog and the parent's highlight in step. With undefined it closes the one and
  // takes back the other.
  const select = (identity: IdentityRecord | undefined) => {
    setPendingIdentity(identity);
    onSelect(identity);
  };

  const confirm = (identity: IdentityRecord) =>
    once(async () => {
      // The dialog stays open during the wait. If the promise were rejected, the next line would
      // not run and the dialog would remain.
      await onConfirm(identity);
      // Sets the state directly, because select(undefined) would also tell the parent that nobody
      // is chosen, and the card just confirmed would lose its highlight.
      setPendingIdentity(undefined);
    });

  return (
    <>
      <View style={styles.words}>
        <Text look="title">学友您好，先看看您在哪一步</Text>
        <Text color="soft">
          很多迷茫都来自
          <Span bold color="honey">
            {'"看不清自己"'}
          </Span>
          ，我们先把当前能力摸清。
        </Text>
      </View>
      {IDENTITIES.map(identity => (
        <IdentityCard key={identity.id} item={identity} isActive={identity.id === highlighted?.id} onSelect={select} />
      ))}
      {pendingIdentity && (
        <IdentityConfirm
          pendingIdentity={pendingIdentity}
          identitySaving={identitySaving}
          onCancel={() => select(undefined)}
          onConfirm={() => confirm(pendingIdentity)}
        />
      )}
    </>
  );
}

/**
 * onSelect gets the whole record, so one function serves all the cards.
 */
type CardProps = { item: IdentityRecord; isActive: boolean; onSelect: (item: IdentityRecord) => void };

/**
 * The active look comes only from the parent's highlight, so a tap shows on the card once the
 * parent has taken the choice over.
 */
const IdentityCard = ({ item, isActive, onSelect }: CardProps) => (
  <Pressable
    style={({ pressed }) => [styles.card, isActive && styles.active, pressed && styles.pressed]}
    onPress={() => onSelect(item)}
    accessibilityRole="radio"
    aria-checked={isActive}
  >
    <View style={styles.icon}>
      <Icon name={item.icon} size={56} color={colors.orange} />
    </View>
    <View style={styles.column}>
      <View style={styles.line}>
        <Text look="heading" lines={1} style={styles.title}>
          {item.title}
        </Text>
        <Text look="tiny" color="brown" style={styles.tag}>
          {item.subtitle}
        </Text>
      </View>
      <Text look="small" color="soft">
        {item.description}
      </Text>
    </View>
  </Pressable>
);

/**
 * onConfirm takes no identity here, as the step has already bound the pending one to it.
 */
type ConfirmProps = {
  pendingIdentity: IdentityRecord;
  identitySaving: boolean;
  onCancel: () => void;
  onConfirm: () => void;
};

/** It closes by its buttons alone. */
const IdentityConfirm = ({ pendingIdentity, identitySaving, onCancel, onConfirm }: ConfirmProps) => {
  // Spread into both buttons, so neither can be pressed while saving. Otherwise the choice could
  // be taken back although it is already on its way.
  const button = { disabled: identitySaving, style: [styles.button, identitySaving && styles.faded] };
  // The empty onClose leaves the pending identity alone when the dialog itself asks to close.
  // Cancelling goes through the button, which also clears the highlight.
  return (
    <Dialog onClose={() => {}}>
      <DialogCard style={styles.dialog}>
        <Text look="title" center>
          确认身份
        </Text>
        <Text color="soft" center>
          请确认当前身份是否选择正确：
        </Text>
        <Text look="title" center color="honey">
          {pendingIdentity.title}
        </Text>
        {identitySaving && (
          <Text look="note" center>
            正在确认身份，请稍候...
          </Text>
        )}
        <View style={styles.buttons}>
          <MainButton title="再想想" look="plain" onPress={onCancel} {...button} />
          <MainButton title="确认正确" onPress={onConfirm} {...button} />
        </View>
      </DialogCard>
    </Dialog>
  );
};

/**
 * The cards have a border at all times, so the active one changes its colour and shadow but not
 * its size. The two buttons share the row equally and give up their side padding to leave room for
 * their titles.
 */
const styles = StyleSheet.create({
  words: { gap: scaleSize(8), marginHorizontal: margin },
  card: {
    flexDirection: 'row',
    gap: scaleSize(20),
    marginHorizontal: margin,
    padding: scaleSize(28),
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  active: { borderColor: colors.amber, boxShadow: '0 4px 16px rgba(233, 174, 0, 0.24)' },
  pressed: { opacity: 0.8 },
  icon: {
    width: scaleSize(120),
    height: scaleSize(120),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.card,
    backgroundColor: colors.cream,
  },
  column: { flex: 1, gap: scaleSize(8) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scaleSize(12) },
  title: { flexShrink: 1 },
  tag: {
    paddingHorizontal: scaleSize(14),
    paddingVertical: scaleSize(2),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  dialog: { gap: scaleSize(20) },
  buttons: { flexDirection: 'row', gap: scaleSize(20), marginTop: scaleSize(12) },
  button: { flex: 1, paddingHorizontal: 0 },
  faded: { opacity: 0.6 },
});
