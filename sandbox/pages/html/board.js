// What the maker's data boards of the channel show: today's costs by agent.
import {card, load, sums} from './analysis.js';

export async function showBoard(title, path) {
  const rows = await load(path).catch(() => []);
  document.querySelector('main').replaceChildren(card(title, ...sums(rows)));
}
