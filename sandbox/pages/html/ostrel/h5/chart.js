// The page that draws all charts of the channel's cards. The app sends it the data to draw; it tells the app when it is
// ready, how high it is, and which lines the user has chosen.
(() => {
  const STACKING_AREA = 2;
  const COLORS = '#51D5E6 #5766EC #F9AD71 #D77DD3 #F8E29F #AAABC9 #4EC0B3 #DF566F #585788'.split(' ');
  const HEIGHT = 220;
  const bridge = window.OstappJSBridge;
  const surface = document.querySelector('main');
  const legend = document.querySelector('footer');
  let chart;
  /** The lines that the user or the app has hidden. */
  let hiddenKeys = new Set();

  const FUNCTIONS = new Set([
    'formatter',
    'axisLabelFormatter',
    'valueFormatter',
    'onPlotTouchend',
    'onContextmenu',
  ]);
  // The app sends functions for writing its own figures as source text.
  const functionOf = source => new Function(`return (${source})`)();
  /** Turns source texts into functions, but only in the fields for functions: names and values stay texts. */
  const revive = (value, name) => {
    if (typeof value === 'string') return FUNCTIONS.has(name) ? functionOf(value) : value;
    if (Array.isArray(value)) return value.map(one => revive(one));
    if (value && typeof value === 'object')
      return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, revive(one, key)]));
    return value;
  };

  const sidesOf = padding => {
    const [top = 8, right = 8, bottom = 8, left = 8] = Array.isArray(padding)
      ? padding
      : Array(4).fill(padding);
    return {top, right, bottom, left};
  };

  const show = option => {
    chart ??= echarts.init(surface, null, {renderer: 'svg'});
    chart.setOption({animation: false, ...option}, true);
    chart.resize();
  };

  /** Draws the parts of a whole, or steps that become smaller. */
  function drawOption({data = [], series = [], colors = COLORS, legend: names}) {
    legend.replaceChildren();
    show({
      color: colors,
      legend: {show: names?.show !== false},
      series: series.map(({type, name, gap, label, minSize, align}) => {
        const [written] = [label ?? []].flat();
        const format = written?.formatter;
        return {
          type,
          name,
          data,
          ...(type === 'pie' && {
            radius: '58%',
            label: {color: '#65646C', formatter: '{b}'},
            labelLine: {length: 8, length2: 8},
          }),
          ...(type === 'funnel' && {
            gap,
            minSize,
            funnelAlign: align,
            sort: 'none',
            left: 8,
            right: 8,
            top: 8,
            bottom: 8,
            // The names of the steps stand on their colours, some of which are dark.
            itemStyle: {opacity: 0.6},
            label: {
              position: 'inside',
              color: '#34333B',
              opacity: 1,
              lineHeight: 16,
              ...(typeof format === 'function' && {formatter: ({data: step}) => format(step)}),
            },
          }),
        };
      }),
    });
  }

  function drawLegend(list, isWanted, redraw) {
    const choose = key => {
      if (!hiddenKeys.delete(key)) hiddenKeys.add(key);
      redraw();
      const shown = list.map(one => one.key).filter(isShown);
      void bridge.call('onChartActiveLegendKeys', shown);
    };
    legend.replaceChildren(
      ...(isWanted ? list : []).map(({key, name, color, lineType, dashed}) => {
        const button = document.createElement('button');
        button.textContent = name;
        button.className = [lineType === 'bar' && 'bar', dashed && 'dashed'].filter(Boolean).join(' ');
        button.style.setProperty('--color', color);
        button.setAttribute('aria-pressed', String(isShown(key)));
        button.onclick = () => choose(key);
        return button;
      }),
    );
  }

  const isShown = key => !hiddenKeys.has(key);

  function draw(payload) {
    const {legendList = [], dataSource = {}, chartType = 0, chartConfig = {}, chartOption = {}} = payload;
    const list = legendList.map((one, at) => ({
      color: COLORS[at % COLORS.length],
      ...one,
      key: String(one.key),
    }));
    const {xAxis = {}, yAxis = {}, series: drawn = {}, tooltip = {}, valueFormatter} = chartConfig;
    const steps = [...new Set(list.flatMap(({key}) => (dataSource[key] ?? []).map(({dt}) => dt)))];
    const isInOrder = list.every(({key}) => (dataSource[key] ?? []).length === steps.length);
    if (!isInOrder) steps.sort((one, other) => one.localeCompare(other, 'en', {numeric: true}));

    const labelFormat = chartOption.xAxis?.axisLabel?.formatter ?? xAxis.formatter;
    const atEdge = at => ({isFirst: at === 0, isLast: at === steps.length - 1});
    const rightKeys = yAxis.rightYAxis?.legendKeyList?.map(String) ?? [];
    const hidden = new Set(tooltip.hideLegendKeyList?.map(String));
    const write = tooltip.valueFormatter ?? valueFormatter ?? String;
    const writeAxis =
      yAxis.leftYAxis?.axisLabelFormatter ?? (value => valueFormatter?.(value, list[0]?.key) ?? value);
    const stackOf = key =>
      chartType === STACKING_AREA
        ? 'all'
        : Object.entries(drawn.bar?.groupStack ?? {}).find(([, keys]) => keys.map(String).includes(key))?.[0];
    const axis = {
      type: 'value',
      splitNumber: 3,
      axisLabel: {color: '#96959D', fontSize: 10},
      splitLine: {lineStyle: {type: 'dashed', color: '#E5E3EC'}},
    };
    const newest = key => (hidden.has(key) ? '' : write(dataSource[key]?.at(-1)?.data, key));
    // For screen readers.
    surface.ariaLabel = list
      .filter(({key}) => isShown(key))
      .map(({key, name}) => `${name} ${newest(key)}`)
      .join(' ');
    const {top, right, left} = sidesOf(chartOption.padding);
    const lineWidth = chartOption.series?.[0]?.lineStyle?.lineWidth ?? 1.5;
    show({
      grid: {
        top: top + 8,
        bottom: 4,
        left: Math.min(left, 12),
        right: Math.min(right, 16),
        containLabel: true,
      },
      tooltip: {
        trigger: 'axis',
        confine: true,
        // Long names leave the figures behind them in sight.
        extraCssText: 'max-width: calc(100% - 8px); white-space: normal;',
        textStyle: {fontSize: 12},
        formatter: touched => {
          const rows = touched
            .filter(({seriesId}) => !hidden.has(seriesId))
            .map(({seriesId, marker, seriesName, value}) => [marker, seriesName, write(value, seriesId)]);
          const box = document.createElement('div');
          box.append(touched[0]?.axisValue ?? '');
          for (const [marker, name, value] of rows) {
            const row = document.createElement('div');
            row.innerHTML = marker;
            row.append(`${name} ${value}`);
            box.append(row);
          }
          return box;
        },
      },
      xAxis: {
        type: 'category',
        data: steps,
        boundaryGap: list.some(({lineType}) => lineType === 'bar'),
        axisTick: {show: false},
        axisLine: {lineStyle: {color: '#E5E3EC'}},
        axisLabel: {
          color: '#96959D',
          fontSize: 10,
          ...(labelFormat && {
            interval: 0,
            formatter: (value, at) => labelFormat(value, at, atEdge(at)),
            alignMinLabel: 'left',
            alignMaxLabel: 'right',
          }),
        },
      },
      yAxis: [
        // An axis whose figures are written without fractions has no lines at fractions, either.
        {
          ...axis,
          minInterval: writeAxis(0.5) === '' ? 1 : 0,
          axisLabel: {...axis.axisLabel, formatter: value => writeAxis(value)},
        },
        ...(rightKeys.length > 0
          ? [
              {
                ...axis,
                splitLine: {show: false},
                axisLabel: {
                  ...axis.axisLabel,
                  formatter: value => yAxis.rightYAxis.axisLabelFormatter?.(value) ?? value,
                },
              },
            ]
          : []),
      ],
      series: list
        .filter(({key}) => isShown(key))
        .map(({key, name, color, lineType, dashed}) => {
          const values = new Map((dataSource[key] ?? []).map(({dt, data}) => [dt, data]));
          const isBar = lineType === 'bar';
          const hasGround = lineType === 'area' || chartType === STACKING_AREA;
          return {
            id: key,
            name,
            type: isBar ? 'bar' : 'line',
            data: steps.map(dt => values.get(dt) ?? null),
            color,
            connectNulls: true,
            showSymbol: steps.length === 1,
            symbol: 'circle',
            ...((isBar || chartType === STACKING_AREA) && {stack: stackOf(key)}),
            barMaxWidth: 18,
            yAxisIndex: rightKeys.includes(key) ? 1 : 0,
            ...(!isBar && {lineStyle: {width: lineWidth, type: dashed ? 'dashed' : 'solid'}}),
            ...(hasGround && {areaStyle: {opacity: chartType === STACKING_AREA ? 0.6 : 0.15}}),
          };
        }),
    });
    drawLegend(list, payload.showLegendList !== false, () => draw(payload));
    chart.resize();
    if (payload.autoHeight) void bridge.call('updateChartHeight', HEIGHT + legend.offsetHeight);
  }

  bridge.on('updateChart', payload => {
    const told = {
      ...payload,
      chartConfig: revive(payload.chartConfig),
      chartOption: revive(payload.chartOption),
    };
    if (!told.legendList && told.chartOption) {
      drawOption(told.chartOption);
      return;
    }
    if (told.activeLegendKeys) {
      const active = told.activeLegendKeys.map(String);
      const keys = (told.legendList ?? []).map(({key}) => String(key));
      hiddenKeys = new Set(keys.filter(key => !active.includes(key)));
    }
    draw(told);
  });
  addEventListener('resize', () => chart?.resize());
  void bridge.call('onReady');
})();
