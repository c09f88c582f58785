// The common part of the maker's analysis pages. Each page passes its content to `show`.
export const {query} = window.request;
const token = () => window.__sessionValue ?? window.request.session ?? '';

export const post = (type, data) => window.ReactNativeWebView?.postMessage(JSON.stringify({type, data}));

export const make = (tag, text = '', more = {}) =>
  Object.assign(document.createElement(tag), {textContent: text, ...more});
export const button = (text, onclick) => make('button', text, {onclick});

// Cut, not rounded, like the same sums on the app's own pages.
export const money = value => `${(Math.trunc(value / 100) / 100).toFixed(2)}万`;
/** Growth from 1000 % on is written as "+999+%". From nothing to something it is a huge number, too. */
export const percent = value => (value >= 1000 ? '+999+%' : `${value > 0 ? '+' : ''}${value.toFixed(2)}%`);

/** A card with a title. Rows with `onclick` open something. */
export function card(title, ...content) {
  const section = make('section');
  section.append(make('h2', title), ...content);
  return section;
}
export const sums = (rows, open) =>
  rows.length === 0
    ? [make('p', '暂无数据', {className: 'empty'})]
    : rows.map(row => {
        const line = open ? button('', () => open(row)) : make('p');
        line.className = 'row';
        const ratio = row.ratio === undefined ? '' : `  ${percent(row.ratio)}`;
        line.append(make('span', row.name), make('span', money(row.cost) + ratio, {className: 'figure'}));
        return line;
      });

export const facts = table =>
  Object.entries(table).map(([name, text]) => {
    const line = make('p', '', {className: 'row'});
    line.append(make('span', name, {className: 'figure'}), make('span', text));
    return line;
  });

export async function load(path, fields = {}) {
  const search = new URLSearchParams(Object.entries(fields).filter(([, value]) => value));
  const headers = {'App-Portal-User-Session': token()};
  // An answer that can't be read counts as none.
  const answer = await fetch(`/prod/analysis_site/${path}?${search}`, {headers})
    .then(response => response.json())
    .catch(() => undefined);
  if (!answer?.data) throw new Error(answer?.message || '数据加载失败');
  return answer.data;
}

/** Asks the app to close the page. */
export const close = () => OstappJSBridge.call('closeWebView');

/** Draws the page with its back button, and the reason if its data can't be loaded. */
export async function show(draw, goBack) {
  const main = document.querySelector('main');
  const back = goBack ? [button('返回', goBack)] : [];
  main.replaceChildren(...back);
  try {
    main.replaceChildren(...back, ...[await draw()].flat());
  } catch (error) {
    main.replaceChildren(
      ...back,
      make('p', error.message, {className: 'empty'}),
      button('重试', () => show(draw, goBack)),
    );
  }
}
