import {readdirSync, readFileSync} from 'node:fs';
import {dirname, join, normalize} from 'node:path';
import {colors as secondColors} from '../vantel/next/tokens';
import {colors, fonts} from '../vantel/theme/tokens';

// The rooms in their order: each may import from itself and from those above it.
const rooms = [
  'platform',
  'vantel',
  '@library/core',
  '@library/common',
  '@library/components',
  '@library/shared',
  '@library/modules',
  'host',
  'apps',
  'tools/release',
  'sandbox',
  'e2e',
  'tools',
];

/** Apps may not import from these: the code would be bundled twice, or tie the app to the inside of the host. */
const CLOSED_TO_APPS = ['platform', 'host'];
/** Files for tests, the gallery and the sandbox. The app itself must not import them. */
const BESIDE = /\.(test|cases|sample)(\.tsx?)?$/;

const IMPORT =
  /^\s*(?:import|export)\s+(type\s)?(?:[^'"`;]*?\sfrom\s*)?['"]([^'"]+)['"]|\bimport\(\s*['"]([^'"]+)['"]/gm;

type Import = {from: string; to: string; isType: boolean};

const roomOf = (file: string) =>
  rooms.filter(room => file.startsWith(`${room}/`)).toSorted((one, other) => other.length - one.length)[0];

const appOf = (file: string) => /^apps\/([^/]+)\//.exec(file)?.[1];

function resolveImport(file: string, id: string, files: ReadonlySet<string>): string | undefined {
  const path = id.startsWith('.')
    ? normalize(join(dirname(file), id))
    : id
        .replace(/^@platform\//, 'platform/')
        .replace(/^@norrvik-tesk\/vantel/, 'vantel/next')
        .replace(/^vantel$/, 'vantel/index.ts')
        .replace(/^vantel\/inner$/, 'vantel/inner.ts');
  const endings = ['', '.ts', '.tsx', '/index.ts', '/index.tsx'];
  return endings.map(ending => path + ending).find(candidate => files.has(candidate));
}

function readImports(files: ReadonlySet<string>): Import[] {
  return [...files].flatMap(from =>
    [...readFileSync(from, 'utf8').matchAll(IMPORT)].flatMap(([, type, id, lazy]) => {
      const to = resolveImport(from, (id ?? lazy) as string, files);
      return to ? [{from, to, isType: !!type}] : [];
    }),
  );
}

/**
 * Whether a file of the kit serves both versions. Its components get the others of their version, so it can't import
 * from one.
 */
const isUnbound = (file: string) => /^vantel\/(?!first\/|next\/)[^/]+\//.test(file) && !BESIDE.test(file);

function faultOf({from, to}: Import): string | undefined {
  const [own, other] = [roomOf(from), roomOf(to)];
  if (BESIDE.test(to) && !BESIDE.test(from) && !['sandbox', 'e2e', 'tools'].includes(own ?? '')) {
    return 'is there for tests, the gallery and the sandbox only';
  }
  if (isUnbound(from) && /^vantel\/(first|next)\//.test(to)) {
    return 'belongs to one version of the kit: take it from the record that the component is made with';
  }
  if (!own || !other || BESIDE.test(from)) return undefined;
  if (rooms.indexOf(other) > rooms.indexOf(own)) return `stands below ${own}: rooms import upwards only`;
  if (own === 'apps' && CLOSED_TO_APPS.includes(other)) return 'is closed to micro-apps';
  if (own === 'apps' && other === 'apps' && appOf(from) !== appOf(to)) {
    return 'belongs to another micro-app: open it by route name, or borrow a component that it lends';
  }
  return undefined;
}

/**
 * The first circle of imports from each file that hasn't been seen. Imports of types don't count, because they don't
 * run.
 */
function findCycles(imports: readonly Import[]): string[] {
  const next = new Map<string, string[]>();
  for (const {from, to, isType} of imports) if (!isType) next.set(from, [...(next.get(from) ?? []), to]);
  const done = new Set<string>();
  const cycles: string[] = [];
  const walk = (file: string, way: readonly string[]) => {
    if (way.includes(file)) return void cycles.push([...way.slice(way.indexOf(file)), file].join(' → '));
    if (done.has(file)) return;
    for (const to of next.get(file) ?? []) walk(to, [...way, file]);
    done.add(file);
  };
  for (const file of next.keys()) walk(file, []);
  return cycles;
}

const sizeNames = new Map(
  Object.entries(fonts).map(([name, {fontSize, lineHeight}]) => [`${fontSize}/${lineHeight}`, name]),
);
const SIZES = /fontSize: (\d+),\s*lineHeight: (\d+)\b/g;
const COLORS = /(?<!=)'(#[0-9A-F]{6})'/g;

/** The sizes and colours in a file for which the theme has a name. */
function findUnnamedLooks(file: string): string[] {
  if (!/^(apps|@library|host)\//.test(file) || BESIDE.test(file)) return [];
  const text = readFileSync(file, 'utf8');
  const palette: object = text.includes("from '@norrvik-tesk/vantel'") ? secondColors : colors;
  const sizes = [...text.matchAll(SIZES)].flatMap(([, size, line]) => {
    const name = sizeNames.get(`${size}/${line}`);
    return name ? `${file} writes the size fonts.${name} as numbers` : [];
  });
  const named = [...text.matchAll(COLORS)].flatMap(([, color]) => {
    const name = Object.entries(palette).find(([, value]) => value === color)?.[0];
    return name ? `${file} writes the colour colors.${name} as ${color}` : [];
  });
  return [...sizes, ...named];
}

/** Checks the imports between rooms, and the use of the theme's names. Returns the faults. */
export function checkRooms(): string[] {
  const files = new Set(
    [...new Set(rooms.map(room => room.split('/')[0] as string))].flatMap(folder =>
      readdirSync(folder, {recursive: true, encoding: 'utf8'})
        .filter(file => /\.tsx?$/.test(file))
        .map(file => join(folder, file)),
    ),
  );
  const imports = readImports(files);
  const faults = imports.flatMap(one => {
    const fault = faultOf(one);
    return fault ? [`${one.from} imports ${one.to}, which ${fault}`] : [];
  });
  const homeless = [...files].filter(file => !roomOf(file)).map(file => `${file} stands in no room`);
  const cycles = findCycles(imports).map(cycle => `Imports go in a circle: ${cycle}`);
  return [...homeless, ...faults, ...cycles, ...[...files].flatMap(findUnnamedLooks)];
}

export default function printFaults() {
  const faults = checkRooms();
  for (const fault of faults) console.error(fault);
  if (faults.length > 0) process.exitCode = 1;
}
