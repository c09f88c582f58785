const LETTERS = 26;

/**
 * Shifts each Latin letter in the alphabet, by `shift` and its place in the text. The negative shift restores the text.
 * The maker's web pages expect the session in this form; it isn't a protection.
 */
export const caesarEnCode = (text: string, shift: number): string =>
  text.replace(/[a-z]/gi, (letter, at: number) => {
    const first = letter < 'a' ? 65 : 97;
    const steps = shift > 0 ? shift + at : shift - at;
    const moved = (letter.charCodeAt(0) - first + steps) % LETTERS;
    return String.fromCharCode(first + ((moved + LETTERS) % LETTERS));
  });
