// Draws the pictures that ship with the app, from art/*.svg to src/assets/images/:
//   node scripts/draw.mjs [name …]
// Needs Chromium and the Noto CJK fonts. Where pngquant is installed the files come out several times smaller.
import { execFileSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { findChromium, launch } from '../e2e/browser.mjs';

// Width and height in points, pixels for each point (3 when not given), colours in the palette (256 when not given)
// A whole landscape is a .jpg, the others are PNG files.
const PICTURES = {
  'tab-index': [28, 28],
  'tab-index-on': [28, 28],
  'tab-queans': [28, 28],
  'tab-queans-on': [28, 28],
  'tab-teacher': [28, 28],
  'tab-teacher-on': [28, 28],
  'tab-topicitem2': [28, 28],
  'tab-topicitem2-on': [28, 28],
  'tab-me': [28, 28],
  'tab-me-on': [28, 28],
  'guide-1': [375, 667, 2],
  'guide-2': [375, 667, 2],
  'guide-3': [375, 667, 2],
  logo: [96, 96],
  icon: [1024, 1024, 1],
  splash: [288, 288, 4],
  'login-back.jpg': [375, 812, 2],
  'login-top': [375, 220],
  'no-net': [220, 180],
  paid: [220, 180],
  qr: [94, 94, 3, 2],
  flower: [160, 160, 2],
  leaf: [36, 36],
  upgrade: [265, 121],
  'service-top.jpg': [375, 200, 2],
  'case-group.jpg': [375, 320, 2],
  'video-card.jpg': [333, 472, 2],
  'diagnosis_training/xiaolan.jpg': [160, 160],
  'placard/quote-grey': [26, 22, 4, 16],
  'placard/quote-teal': [26, 22, 4, 16],
  'placard/quote-lilac': [26, 22, 4, 16],
  'placard/quote-peach': [26, 22, 4, 16],
  'placard/quote-blue': [26, 22, 4, 16],
  'placard/quote-gold': [26, 22, 4, 16],
  'placard/ground-sky.jpg': [309, 450, 2],
  'placard/ground-lilac.jpg': [309, 450, 2],
  'placard/ground-coral.jpg': [309, 450, 2],
  'placard/band-white': [309, 92, 3, 32],
  'placard/band-grey': [309, 92, 3, 32],
  'placard/band-blue': [309, 92, 3, 32],
  'placard/band-gold': [309, 92, 3, 32],
  'placard/logo-light': [64, 20, 4],
  'placard/logo-dark': [64, 20, 4],
  'placard/logo-gold': [64, 20, 4],
  'medal-1': [150, 171, 2],
  'medal-2': [150, 171, 2],
  'medal-3': [150, 171, 2],
  'medal-4': [150, 171, 2],
  'medal-5': [150, 171, 2],
  'medal-6': [150, 171, 2],
  'medal-7': [150, 171, 2],
  'medal-8': [150, 171, 2],
  'medal-9': [150, 171, 2],
  'medal-10': [150, 171, 2],
};

const art = new URL('../art/', import.meta.url);
const images = new URL('../src/assets/images/', import.meta.url);

const wanted = process.argv.slice(2);
const unknown = wanted.filter(name => !(name in PICTURES));
if (unknown.length) throw new Error(`No such picture: ${unknown.join(', ')}`);

if (!findChromium()) throw new Error('No Chromium found. Put one on PATH, or name it in CHROME_PATH.');

function smaller(png, colours) {
  try {
    return execFileSync('pngquant', ['--speed', '1', '--strip', colours, '-'], { input: png });
  } catch (error) {
    if (error.code === 'ENOENT') return png;
    throw error;
  }
}

// Shapes that several pictures share; a picture takes one with <use href="#name"/>
const parts = readFileSync(new URL('parts.svg', art), 'utf8');

const browser = await launch();
try {
  for (const name of wanted.length ? wanted : Object.keys(PICTURES)) {
    const [width, height, scale = 3, colours = 256] = PICTURES[name];
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: scale });
    const [title, type = 'png'] = name.split('.');
    const picture = readFileSync(new URL(`${title}.svg`, art), 'utf8');
    await page.setContent(`<style>body { margin: 0 } svg { position: absolute }</style>${parts}${picture}`);
    const drawn =
      type === 'jpg'
        ? await page.screenshot({ type: 'jpeg', quality: 84 })
        : smaller(await page.screenshot({ omitBackground: true }), String(colours));
    await page.close();
    writeFileSync(new URL(`${title}.${type}`, images), drawn);
    console.log(`${title}.${type}  ${width * scale} × ${height * scale}  ${(drawn.length / 1024).toFixed(1)} KB`);
  }
} finally {
  await browser.close();
}
