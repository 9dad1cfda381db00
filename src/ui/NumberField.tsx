import { LineField } from './LineField';

type Props = {
  /** As it was typed: what counts as a number, the host decides. */
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  /** What the number is, for who can't see it. */
  label?: string;
};

/** One line for a number, with a cross that empties it. */
export const NumberField = ({ placeholder = '请输入', ...props }: Props) => (
  <LineField {...props} placeholder={placeholder} keyboardType="decimal-pad" />
);
