const LONGEST_NUMBER = 15;
const TEXT_OR_NUMBER = /"(?:[^"\\]|\\.)*"|-?\d[\d.eE+-]*/g;

/** Reads JSON whose ids have more digits than a number keeps: they come as texts. */
export const parseExact = (text: string): unknown =>
  JSON.parse(
    text.replace(TEXT_OR_NUMBER, found =>
      found.startsWith('"') || found.length <= LONGEST_NUMBER ? found : `"${found}"`,
    ),
  );
