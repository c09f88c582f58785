import {LineChart} from './LineChart';

const shares = [10, 6, 4, 3, 3, 4, 10, 20, 35, 60, 70, 75, 70, 65, 65];

const data = {xAxis: shares.map((_, hour) => `${hour}:00`), seriesData: shares.map(share => share * 144)};

export const costByHour = () => <LineChart label="消耗" unit="元" data={data} />;
