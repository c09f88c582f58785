import {businessLineTags} from '../../store/businessLines';

/** What differs from one business line to another. */
export type BizLineConfigTable<Config> = {
  default: Config;
  bizLines: readonly {bizLine: string | readonly string[]; config: Config}[];
};

/** The first entry that names one of the scope's business lines counts. */
export function configFor<Config>(lines: readonly string[], table: BizLineConfigTable<Config>): Config {
  const entry = table.bizLines.find(({bizLine}) => [bizLine].flat().some(tag => lines.includes(tag)));
  return entry ? entry.config : table.default;
}

type ConsumeConfig = {showFestival: boolean; customerNumLabel: string; showTendTypeSwitch: boolean};

export const consumeConfigs: BizLineConfigTable<ConsumeConfig> = {
  default: {showFestival: true, customerNumLabel: '活跃客户', showTendTypeSwitch: false},
  bizLines: [
    {
      bizLine: businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT,
      config: {showFestival: false, customerNumLabel: '活跃企业', showTendTypeSwitch: true},
    },
  ],
};
