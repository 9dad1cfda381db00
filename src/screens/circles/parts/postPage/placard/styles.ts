/*
 * Lists the looks that a placard can take, as plain data. `Placard` maps over the list for its
 * pages, dots and posters, so a further entry needs no change there, and the order here is the
 * order on the screen.
 */
import type { ImageRequireSource } from 'react-native';

import { colors } from '@/base/colors';

/**
 * `dot` is also the React key of the page and of its button, so no two styles may share one.
 */
export type PlacardStyle = {
  /** Stands for the style where one is chosen. */
  dot: string;
  /** The card's ground: a colour, or a picture that is stretched over it. */
  bgcolor?: string;
  /**
   * Nothing in the type demands a ground, as both fields are optional. Each entry below sets
   * exactly one of the two.
   */
  img?: ImageRequireSource;
  /** Of the text and the name. */
  color: string;
  /** The quotation mark, the band at the bottom, the logo. */
  douimg: ImageRequireSource;
  bottomimg: ImageRequireSource;
  /**
   * Goes with `color`: the light logo with white text, the dark one with ink, the gold one with
   * the gold text.
   */
  logoimg: ImageRequireSource;
};

/**
 * The first entry is the one shown on opening. Each `require` needs its path written out, because
 * the bundler resolves it while building.
 */
export const placard: PlacardStyle[] = [
  {
    dot: '#3C3A43',
    bgcolor: '#3C3A43',
    color: colors.white,
    douimg: require('@/assets/images/placard/quote-grey.png'),
    bottomimg: require('@/assets/images/placard/band-grey.png'),
    logoimg: require('@/assets/images/placard/logo-light.png'),
  },
  {
    dot: '#7ED9E7',
    img: require('@/assets/images/placard/ground-sky.jpg'),
    color: colors.ink,
    douimg: require('@/assets/images/placard/quote-teal.png'),
    bottomimg: require('@/assets/images/placard/band-white.png'),
    logoimg: require('@/assets/images/placard/logo-dark.png'),
  },
  {
    dot: '#A378CA',
    img: require('@/assets/images/placard/ground-lilac.jpg'),
    color: colors.white,
    douimg: require('@/assets/images/placard/quote-lilac.png'),
    bottomimg: require('@/assets/images/placard/band-white.png'),
    logoimg: require('@/assets/images/placard/logo-light.png'),
  },
  {
    dot: '#EB8278',
    img: require('@/assets/images/placard/ground-coral.jpg'),
    color: colors.white,
    douimg: require('@/assets/images/placard/quote-peach.png'),
    bottomimg: require('@/assets/images/placard/band-white.png'),
    logoimg: require('@/assets/images/placard/logo-light.png'),
  },
  {
    dot: '#3F4B93',
    bgcolor: '#3F4B93',
    color: colors.white,
    douimg: require('@/assets/images/placard/quote-blue.png'),
    bottomimg: require('@/assets/images/placard/band-blue.png'),
    logoimg: require('@/assets/images/placard/logo-light.png'),
  },
  {
    dot: '#21211F',
    bgcolor: '#21211F',
    color: '#DAC09C',
    douimg: require('@/assets/images/placard/quote-gold.png'),
    bottomimg: require('@/assets/images/placard/band-gold.png'),
    logoimg: require('@/assets/images/placard/logo-gold.png'),
  },
];
