import {BarChart, LineChart} from 'echarts/charts';
import {GridComponent, MarkPointComponent, TooltipComponent} from 'echarts/components';
import {init, use as register} from 'echarts/core';
import {SVGRenderer} from 'echarts/renderers';

// Only the parts of the package that are used: the whole is larger than the rest of a page.
register([BarChart, LineChart, GridComponent, TooltipComponent, MarkPointComponent, SVGRenderer]);

export {init};
