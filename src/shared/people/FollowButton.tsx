import { SmallButton } from '@/ui/SmallButton';

type Props = {
  followed: boolean;
  onPress: () => unknown;
  /** One of many on a screen, so not yellow. */
  quiet?: boolean;
};

/** Yellow to follow somebody, grey when that is done. */
export const FollowButton = ({ followed, onPress, quiet = false }: Props) =>
  followed ? (
    <SmallButton title="已关注" look="plain" onPress={onPress} />
  ) : (
    <SmallButton title="关注" icon={quiet ? undefined : 'add'} look={quiet ? 'outline' : 'main'} onPress={onPress} />
  );
