import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';

import { CONST } from '@/base/CONST';
import { useMouseDrag } from '@/platform/mouseDrag';

type Props<Page> = {
  pages: readonly Page[];
  /** Of a page, in points. */
  width?: number;
  /** The page that is shown at first. */
  first?: number;
  /** More than half of another page can be seen. */
  onPage?: (index: number) => void;
  /** Without a height it is as high as its highest page. */
  style?: StyleProp<ViewStyle>;
  children: (page: Page, index: number) => ReactNode;
};

/** Pages that only a finger turns, from the first to the last. `Carousel` is for those that go round. */
export function Pager<Page>({ pages, width = CONST.width, first = 0, onPage, style, children }: Props<Page>) {
  const strip = useRef<ScrollView>(null);
  const current = useRef(first);
  const [start] = useState(first);
  const isPlaced = useRef(false);
  useMouseDrag(strip);

  const place = () => {
    if (!isPlaced.current) strip.current?.scrollTo({ x: start * width, animated: false });
    isPlaced.current = true;
  };
  const moved = (x: number) => {
    const at = Math.round(x / width);
    if (!isPlaced.current || at === current.current || at < 0 || at >= pages.length) return;
    current.current = at;
    onPage?.(at);
  };
  return (
    <ScrollView
      ref={strip}
      style={[{ width, flexGrow: 0 }, style]}
      horizontal
      pagingEnabled
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onContentSizeChange={place}
      onScroll={event => moved(event.nativeEvent.contentOffset.x)}
    >
      {pages.map((page, index) => (
        <View key={index} style={{ width }}>
          {children(page, index)}
        </View>
      ))}
    </ScrollView>
  );
}
