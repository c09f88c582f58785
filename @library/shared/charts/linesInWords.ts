type Line = {
  name: string;
  /** `NaN` where there is none. */
  values: readonly number[];
};

/** What a screen reader says of a chart: where each line begins and ends, and how far it goes. */
export const linesInWords = (
  lines: readonly Line[],
  nameOf: (step: number) => string,
  write: (value: number) => string,
) =>
  lines
    .map(({name, values}) => {
      const points = values.flatMap((value, at) => (Number.isNaN(value) ? [] : [{value, at}]));
      const byValue = points.toSorted((one, other) => one.value - other.value);
      const told = {最初: points[0], 最高: byValue.at(-1), 最低: byValue[0], 最后: points.at(-1)};
      const texts = Object.entries(told).map(
        ([word, point]) => point && `${word}${write(point.value)}（${nameOf(point.at)}）`,
      );
      return `${name}：${points.length > 0 ? texts.join('，') : '暂无数据'}`;
    })
    .join('；');
