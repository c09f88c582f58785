// Analytics gets the names of people scrambled with their ids.

const MISSING = 'nil';

const hexOf = (text: string) =>
  Array.from({length: text.length}, (_, at) => `k${text.charCodeAt(at).toString(16)}`).join('');

/** Works on the letters "0" to "9", "a" to "f" and "k" only: the result always fits into one digit. */
const combine = (text: string, key: string) =>
  Array.from(text, (digit, at) =>
    (parseInt(digit, 36) ^ parseInt(key.charAt(at % key.length), 36)).toString(36),
  ).join('');

export function encXor(text: string, key: string): string {
  if (!text || !key) return MISSING;
  const [letters, keyLetters] = [hexOf(text), hexOf(key)];
  const length = Math.ceil(letters.length / keyLetters.length) * keyLetters.length;
  return combine(letters.padEnd(length, 'k'), keyLetters);
}

/** Stands ready: the app itself only scrambles names. */
export function decXor(scrambled: string, key: string): string {
  const keyLetters = hexOf(key);
  if (!scrambled || !key || scrambled.length % keyLetters.length !== 0) return MISSING;
  const codes = combine(scrambled, keyLetters)
    .split('k')
    .map(hex => parseInt(hex, 16));
  return String.fromCharCode(...codes.filter(code => code > 0));
}
