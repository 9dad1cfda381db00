import { CONST } from '@/base/CONST';
import { HtmlContentView } from '@/ui/HtmlContentView';

/** What a camp says about itself, as HTML. */
export type Sections = { product_point?: string; learning_plan?: string; problem?: string };

export const SECTIONS: { id: number; label: string; field: keyof Sections }[] = [
  { id: 0, label: '产品亮点', field: 'product_point' },
  { id: 1, label: '学习计划', field: 'learning_plan' },
  { id: 2, label: '常见问题', field: 'problem' },
];

type Props = {
  content?: string;
  /** How high it was when it was last seen. */
  height?: number;
  onHeight: (height: number) => void;
};

/** One of them, in full: the page around it scrolls. */
export const Section = ({ content, height = CONST.height, onHeight }: Props) =>
  // At first as high as the screen, so that the tabs stay under the finger.
  content ? <HtmlContentView content={content} startHeight={height} handleSetHeight={onHeight} /> : null;
