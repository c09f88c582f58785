export type Point = {readonly x: number; readonly y: number};

/** The curve's slope at a point. It is 0 at a top or a bottom, so that the curve never goes beyond its points. */
function slopeBetween(before: number, after: number): number {
  if (before * after <= 0) return 0;
  return Math.sign(before) * Math.min(Math.abs(before), Math.abs(after), Math.abs(before + after) / 4) * 2;
}

/** A smooth path through points that stand in even steps from left to right. */
export function smoothCurve(points: readonly Point[]): string {
  const [first] = points;
  if (!first) return '';
  const slopes = points.slice(1).map(({x, y}, at) => {
    const from = points[at] as Point;
    return (y - from.y) / (x - from.x);
  });
  const tangents = points.map((_, at) => {
    const before = slopes[at - 1] ?? slopes[at] ?? 0;
    return slopeBetween(before, slopes[at] ?? before);
  });
  const parts = points.slice(1).map(({x, y}, at) => {
    const from = points[at] as Point;
    const third = (x - from.x) / 3;
    const leaves = from.y + third * (tangents[at] ?? 0);
    const arrives = y - third * (tangents[at + 1] ?? 0);
    return `C${[from.x + third, leaves, x - third, arrives, x, y].map(one => one.toFixed(2)).join(' ')}`;
  });
  // A single point is a dot.
  return `M${first.x} ${first.y}${parts.join('') || 'h0'}`;
}
