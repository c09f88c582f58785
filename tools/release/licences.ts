import {readdirSync, readFileSync, writeFileSync} from 'node:fs';
import type {Plugin} from 'vite';

const PACKAGE = /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/;
const TERMS = /^(licen[cs]e|copying|copyright|notice)/i;
/** The part of a README about licences: some packages name the licences of included code only there. */
const README_PART = /^#+ licen[cs]es?\n([^]*?)(?=^#|(?![^]))/im;

/** Collects the folders of the packages whose code stands in the built files. */
export const collectPackages = (folders: Set<string>): Plugin => ({
  name: 'collect-packages',
  generateBundle(_options, output) {
    for (const chunk of Object.values(output)) {
      if (chunk.type !== 'chunk') continue;
      for (const id of chunk.moduleIds) {
        // Scripts for web pages are built separately and leave the names of their files in `meta`.
        const files: string[] = this.getModuleInfo(id)?.meta['files'] ?? [];
        for (const file of [id, ...files]) {
          const [folder] = PACKAGE.exec(file) ?? [];
          if (folder) folders.add(folder);
        }
      }
    }
  },
});

function termsOf(folder: string): string {
  const {name, version, license, author} = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  const read = (file: string) => readFileSync(`${folder}/${file}`, 'utf8').trim();
  const files = readdirSync(folder, {withFileTypes: true}).filter(entry => entry.isFile());
  const terms = files.filter(file => TERMS.test(file.name)).map(file => read(file.name));
  const readme = files.find(file => /^readme\.md$/i.test(file.name));
  const [, more = ''] = (readme && README_PART.exec(read(readme.name))) ?? [];
  const holder = terms.length === 0 && author ? `Copyright ${author.name ?? author}` : '';
  return [`${name} ${version} (${license})`, holder, ...terms, more.trim()].filter(Boolean).join('\n\n');
}

/** Writes the licences of these packages into one file. */
export function writeLicences(folders: ReadonlySet<string>, file: string) {
  const terms = [...new Set([...folders].map(termsOf))].toSorted();
  writeFileSync(file, `${terms.join(`\n\n${'-'.repeat(80)}\n\n`)}\n`);
}
