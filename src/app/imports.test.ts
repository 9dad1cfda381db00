import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const src = dirname(__dirname);

const ENDINGS = ['.ts', '.tsx', '.js'];

/** What a file needs while it is loaded. Types are gone by then, and `import()` waits. */
function importsOf(file: string): string[] {
  const found = readFileSync(file, 'utf8').matchAll(/^(?:import|export)\s(?!type\b)[^;]*?from '([.@]\/?[^']*)'/gm);
  return [...found].flatMap(([, name]) => {
    const path = name.startsWith('@/') ? join(src, name.slice(2)) : join(dirname(file), name);
    return ENDINGS.map(ending => path + ending).filter(existsSync);
  });
}

/** The way from a file back to itself. */
function findCircle(files: string[]): string[] | undefined {
  const done = new Set<string>();
  const follow = (file: string, way: string[]): string[] | undefined => {
    if (way.includes(file)) return [...way.slice(way.indexOf(file)), file];
    if (done.has(file)) return undefined;
    for (const next of importsOf(file)) {
      const circle = follow(next, [...way, file]);
      if (circle) return circle;
    }
    done.add(file);
    return undefined;
  };
  for (const file of files) {
    const circle = follow(file, []);
    if (circle) return circle;
  }
  return undefined;
}

// The browser build takes what a file exports when it is imported. In a circle that is too early.
test('no file imports itself by way of others', () => {
  const files = readdirSync(src, { recursive: true, encoding: 'utf8' })
    .filter(name => ENDINGS.some(ending => name.endsWith(ending)))
    .map(name => join(src, name));
  expect(findCircle(files)).toBeUndefined();
});
