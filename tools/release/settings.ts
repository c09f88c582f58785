import {readdirSync, readFileSync} from 'node:fs';
import type {Listing} from './listing';

/** In the order in which a company needs them. The comment above each declaration begins with one of these. */
const groups = [
  'To sign in',
  'For all staff',
  'For sales',
  'For the channel business',
  'For agencies',
  'For local services',
  'For testers',
];

export type Company = Readonly<Record<string, unknown>>;
type Setting = {name: string; group: string; sentence: string; usual: unknown};

const DECLARATION =
  /\/\*\*[\s*]*([^:.]+)[:.](?:(?!\*\/).)*\*\/\n(?:export )?const \w+ = (?:installable|appSettings)\(\{\n(.*?)\n\}\)/gs;
/** A sentence, or the name of a setting to which the last one belongs. */
const LINE = /^ {2}(?:\/\*\*(.*?)\*\/|(\w+)[:,])/gms;

/** The settings in the order of the groups, each with the sentence that stands above it in the source. */
export function describe(listed: Listing['settings']): Setting[] {
  const texts = ['platform', '@library', 'apps'].flatMap(room =>
    readdirSync(room, {recursive: true, encoding: 'utf8'})
      .filter(file => file.endsWith('.ts'))
      .toSorted()
      .map(file => readFileSync(`${room}/${file}`, 'utf8')),
  );
  const settings = texts.flatMap(text =>
    [...text.matchAll(DECLARATION)].flatMap(([, usualGroup = '', lines = '']) => {
      let sentence = '';
      return [...lines.matchAll(LINE)].flatMap(([, comment, name = '']) => {
        sentence = comment?.replaceAll(/\s*\n\s*\*?\s*/g, ' ').trim() ?? sentence;
        const setting = listed[name];
        if (!setting) return [];
        if (/Test|Lane$/.test(name)) return {name, group: 'For testers', sentence, usual: setting.usual};
        // Of a value for each environment, only that of production counts for others.
        const usual = setting.isForEach ? Object(setting.usual)[0] : setting.usual;
        return {name, group: usualGroup, sentence, usual};
      });
    }),
  );
  return settings.toSorted((one, other) => groups.indexOf(one.group) - groups.indexOf(other.group));
}

/** A value as JSON. Long lists and tables have a line for each entry. */
function written(value: unknown): string {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value);
  const [start, end] = Array.isArray(value) ? '[]' : '{}';
  const rows = Object.entries(value).map(
    ([row, one]) => (Array.isArray(value) ? '' : `${JSON.stringify(row)}: `) + written(one),
  );
  const line = rows.join(', ');
  return line.length < 90 ? start + line + end : `${start}\n    ${rows.join(',\n    ')}\n  ${end}`;
}

/** A table for `company.json`. Its titles and other comments are lines of their own, as `parseCompany` takes them. */
export const tableOf = (parts: readonly (readonly [title: string, rows: readonly string[]])[]) =>
  `{\n${parts.map(([title, rows]) => `// ${title}\n${rows.join(',\n')}`).join(',\n\n')}\n}`;

/** The settings for `company.json` with their usual values and sentences. */
export function settingRows(listed: Listing['settings']): string {
  const settings = describe(listed);
  return tableOf(
    groups.map(title => {
      const rows = settings
        .filter(({group}) => group === title)
        .map(({name, sentence, usual}, at, all) => {
          const isSame = sentence === all[at - 1]?.sentence;
          return `${isSame ? '' : `\n  // ${sentence}\n`}  "${name}": ${written(usual)}`;
        });
      return [title, rows];
    }),
  );
}

/** What a company has to name in any case, or once it names another setting. Others count if they lead nowhere. */
const needed: Readonly<Record<string, string | true>> = {
  cipherPublicKey: true,
  captchaPage: 'captchaScript',
  captchaHost: 'captchaScript',
  cookieDomain: 'makerWebHosts',
  imAppKey: 'imPage',
  obrelKeys: 'obrelHost',
  surveyPages: 'surveyHost',
  monitorHost: 'monitoringKey',
  localMessagesKey: 'localMessagesHost',
  localMessagesToken: 'localMessagesHost',
};

/** A line for each group with the settings that a company still has to name. */
export function missingSettings(company: Company, listed: Listing['settings']): string[] {
  const isNeeded = ({name, usual}: Setting) => {
    const other = needed[name];
    return other ? other === true || !!company[other] : /\.example\b/.test(JSON.stringify(usual));
  };
  const missing = describe(listed).filter(
    one => isNeeded(one) && JSON.stringify(company[one.name] ?? one.usual) === JSON.stringify(one.usual),
  );
  return groups.slice(0, -1).flatMap(group => {
    const names = missing.filter(one => one.group === group).map(({name}) => name);
    return names.length > 0 ? `${group}: ${names.join(', ')}` : [];
  });
}
