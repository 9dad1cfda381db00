/** The academy's areas, named like the app's. A line here is all that a new one needs. */
export { account } from './account';
export { ai } from './ai';
export { camps } from './camps';
export { cases } from './cases';
export { catalogue } from './catalogue';
export { circles } from './circles';
export { clockIn } from './clock-in';
export { course } from './course';
export { home } from './home';
export { mall } from './mall';
export { qa } from './qa';
export { start } from './start';
export { videos } from './videos';
export { web } from './web';
