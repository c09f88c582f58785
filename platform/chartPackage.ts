import {BarChart, LineChart} from 'echarts/charts';
import {GridComponent, MarkPointComponent, TooltipComponent} from 'echarts/components';
import {init, use as register} from 'echarts/core';
import {SVGRenderer} from 'echarts/renderers';

// The parts of the package that charts use: it is larger than all the rest of a page.
register([BarChart, LineChart, GridComponent, TooltipComponent, MarkPointComponent, SVGRenderer]);

export {init};
