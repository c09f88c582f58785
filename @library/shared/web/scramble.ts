const LETTERS = 26;

/**
 * Moves each Latin letter on in its alphabet, by the shift and its place in the text. The maker's web pages take
 * the session in this form; it hides nothing. The same shift below zero moves them back.
 */
export const caesarEnCode = (text: string, shift: number): string =>
  text.replace(/[a-z]/gi, (letter, at: number) => {
    const first = letter < 'a' ? 65 : 97;
    const steps = shift > 0 ? shift + at : shift - at;
    const moved = (letter.charCodeAt(0) - first + steps) % LETTERS;
    return String.fromCharCode(first + ((moved + LETTERS) % LETTERS));
  });
