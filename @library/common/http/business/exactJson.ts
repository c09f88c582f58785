const TEXT_OR_NUMBER = /"(?:[^"\\]|\\.)*"|-?\d[\d.eE+-]*/g;

/** Reads JSON and gives ids as texts if they have more digits than a JavaScript number can keep. */
export const parseExact = (text: string): unknown =>
  JSON.parse(
    text.replace(TEXT_OR_NUMBER, found =>
      /^-?\d+$/.test(found) && !Number.isSafeInteger(Number(found)) ? `"${found}"` : found,
    ),
  );
