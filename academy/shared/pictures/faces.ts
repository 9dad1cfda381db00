/*
 * Draws a portrait on a field of 100 by 100 from an address. Words in the address settle age and
 * sex where they can, and a generator made from the same address supplies the remaining choices.
 * The features are decided first, in a fixed order of draws, and then painted from back to front.
 */
import { pick, randomOf } from './svg';

const grounds = ['#FFE3A1', '#FFD0AE', '#D5E5BE', '#C9E2DC', '#F7CFC9', '#E9DABF', '#FFE9C2', '#DCD7EE'];
const coats = ['#C9502F', '#4F7F5A', '#2F6B74', '#E5A02D', '#8A5A3B', '#F4EBDD', '#6C6FA8', '#A7423A'];
const skins = ['#FFDFC4', '#F9D0AE', '#F2C19A'];
const hairs = ['#2E2320', '#463026', '#5B4031', '#1F1D22'];

/**
 * Hair shapes that go over the finished head. The keys are the names used by the lists of styles
 * below, so renaming one means changing it there too.
 */
const styles = {
  short: (hair: string) =>
    `<path d="M27 47C24 27 35 17 50 17C66 17 76 27 73 47C70 41 68 37 64 34C54 37 40 36 33 32C30 37 29 41 27 47Z" fill="${hair}"/>`,
  parted: (hair: string) =>
    `<path d="M27 49C22 28 34 16 51 16C68 16 77 29 73 49C71 42 69 36 60 30C52 37 36 36 31 38C29 41 28 45 27 49Z" fill="${hair}"/>`,
  bun: (hair: string) =>
    `<circle cx="50" cy="14" r="9" fill="${hair}"/><path d="M41 17H59" stroke="#D8402B" stroke-width="3" stroke-linecap="round"/>` +
    `<path d="M27 48C23 28 35 17 50 17C65 17 77 28 73 48C70 38 62 30 50 30C38 30 30 38 27 48Z" fill="${hair}"/>`,
  bob: (hair: string) =>
    `<path d="M26 62C18 34 30 16 50 16C70 16 82 34 74 62C72 64 69 64 68 61C70 50 70 42 65 35C54 37 42 36 35 31C30 40 30 50 32 61C31 64 28 64 26 62Z" fill="${hair}"/>`,
  // Takes no colour: the tufts at the sides are a fixed grey, and the colour passed by the caller
  // is ignored.
  bald: () =>
    `<path d="M27 47C25 42 26 36 28 34C30 38 30 42 29 47ZM73 47C75 42 74 36 72 34C70 38 70 42 71 47Z" fill="#D9D3CB"/>`,
};

/**
 * The const assertion keeps the literal names, which lets a picked style index the table of hair
 * shapes without a cast.
 */
const womanYoung = ['bun', 'bob', 'parted'] as const;
const womanElder = ['bun', 'bob'] as const;
const manYoung = ['short', 'parted'] as const;
const manElder = ['short', 'parted', 'bald'] as const;

/** Hair that falls behind the neck. */
const behind = (hair: string) =>
  `<path d="M24 46C20 22 34 14 50 14C66 14 80 22 76 46C78 62 82 74 78 84H22C18 74 22 62 24 46Z" fill="${hair}"/>`;

/** A friendly person for an address, which may say who it is: `woman-1003`, `elder-man-1006`. Teachers are elders. */
export function face(address: string): string {
  // One generator serves the whole face, so the order of the draws below matters: a draw added or
  // removed in between changes the features chosen after it.
  const random = randomOf(address);
  const elder = /elder|teacher/.test(address);
  // The draw happens just when the address settles nothing. For "elder-man-1006" the pattern
  // matches "-man", so no number is used up and the ground takes the first draw.
  const woman = address.includes('woman') || (!/[^o]man/.test(address) && random() < 0.5);
  const [ground, coat, skin] = [pick(random, grounds), pick(random, coats), pick(random, skins)];
  const hair = elder ? pick(random, ['#8C867F', '#B8B2AA', '#4A4542']) : pick(random, hairs);
  const own = woman ? (elder ? womanElder : womanYoung) : elder ? manElder : manYoung;
  const style = pick(random, own);
  // Elder women have no parted style, so long hair behind the neck goes to young women alone.
  const long = woman && style === 'parted';
  const glasses = random() < (elder ? 0.85 : 0.25);
  // The chance is drawn for elder men only, and comes last so that skipping it shifts no other
  // feature.
  const beard = elder && !woman && random() < 0.6;
  const brow = elder ? hair : '#4A342A';
  // Order is what hides the joins: hair behind, coat, neck, ears, head. The beard lies over the
  // face but under the mouth, which stays visible, and the glasses go on after the eyes.
  return (
    `<rect width="100" height="100" fill="${ground}"/><circle cx="50" cy="52" r="44" fill="#fff" opacity=".3"/>` +
    (long ? behind(hair) : '') +
    `<path d="M12 104C13 84 29 76 50 76C71 76 87 84 88 104Z" fill="${coat}"/>` +
    `<path d="M42 64H58V78C58 83 42 83 42 78Z" fill="${skin}"/><path d="M42 70C46 75 54 75 58 70V67H42Z" fill="#C98A5E" opacity=".35"/>` +
    `<path d="M38 77L50 90L62 77L66 80L52 97H48L34 80Z" fill="#fff" opacity=".85"/>` +
    `<circle cx="27.500" cy="49" r="5" fill="${skin}"/><circle cx="72.500" cy="49" r="5" fill="${skin}"/>` +
    `<path d="M28 42C28 28 37 22 50 22C63 22 72 28 72 42V48C72 62 62 71 50 71C38 71 28 62 28 48Z" fill="${skin}"/>` +
    (beard ? `<path d="M36 58C40 64 60 64 64 58C64 70 57 82 50 84C43 82 36 70 36 58Z" fill="${hair}"/>` : '') +
    styles[style](hair) +
    `<path d="M36 42.500C38 40.500 42 40.500 44 42M56 42C58 40.500 62 40.500 64 42.500" stroke="${brow}" stroke-width="2" fill="none" stroke-linecap="round"/>` +
    `<ellipse cx="40.500" cy="49" rx="2.500" ry="3" fill="#2B2220"/><ellipse cx="59.500" cy="49" rx="2.500" ry="3" fill="#2B2220"/>` +
    `<circle cx="41.400" cy="48" r=".9" fill="#fff"/><circle cx="60.400" cy="48" r=".9" fill="#fff"/>` +
    `<ellipse cx="35" cy="56" rx="4.500" ry="2.800" fill="#F08A6E" opacity=".45"/><ellipse cx="65" cy="56" rx="4.500" ry="2.800" fill="#F08A6E" opacity=".45"/>` +
    `<path d="M44.500 59.500C47 63 53 63 55.500 59.500" stroke="#A6452F" stroke-width="2.200" fill="none" stroke-linecap="round"/>` +
    (glasses
      ? `<g fill="#fff" fill-opacity=".25" stroke="#5A4636" stroke-width="1.700"><circle cx="40.500" cy="49" r="7.500"/><circle cx="59.500" cy="49" r="7.500"/><path d="M48 48C49 47 51 47 52 48M33 47L28 46M67 47L72 46" fill="none"/></g>`
      : '')
  );
}
