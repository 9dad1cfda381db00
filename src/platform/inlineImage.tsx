import { Image, type ImageStyle, type StyleProp } from 'react-native';

type Props = { source: string; style: StyleProp<ImageStyle> };

/** A small picture between words. Of all pictures only React Native's own can stand in a text. */
export const InlineImage = ({ source, style }: Props) => <Image source={{ uri: source }} style={style} />;
