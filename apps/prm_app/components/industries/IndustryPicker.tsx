import {useState} from 'react';
import {CascaderCore} from '@norrvik-tesk/vantel';
import {sameContent} from 'vantel/inner';
import {channelEvents, type Place} from '../../events';
import {IndustrySheet} from './IndustrySheet';
import {ALL_INDUSTRY, type IndustryOption, type IndustrySelection, labelOfPath, pathOf} from './selection';
import type {IndustryChoice} from './useIndustryOptions';

export type IndustryPickerProps = {
  industry: IndustrySelection;
  onChange: (industry: IndustrySelection) => void;
  place: Place;
} & Pick<IndustryChoice, 'industryLoading' | 'industryOptions' | 'updateIndustryOptions'>;

/** Chooses one industry, of the first or of the second level, or all of them. */
export function IndustryPicker({
  industry,
  onChange,
  place,
  industryLoading,
  industryOptions,
  updateIndustryOptions,
}: IndustryPickerProps) {
  const [isOpen, setOpen] = useState(false);
  // A choice that wasn't confirmed is still there when the sheet opens again.
  const [picked, setPicked] = useState({industry, pending: industry});
  const pending = sameContent(picked.industry, industry) ? picked.pending : industry;
  const [path] = pending;

  const confirm = () => {
    onChange(pending);
    channelEvents.reportIndustrySelect(
      place,
      pending.length > 0 ? labelOfPath(path) || ALL_INDUSTRY.label : '',
    );
    setOpen(false);
  };
  return (
    <IndustrySheet
      label={labelOfPath(industry[0]) || ALL_INDUSTRY.label}
      title="行业选择"
      height={500}
      isOpen={isOpen}
      onOpen={() => {
        setOpen(true);
        void updateIndustryOptions(path?.[0].value);
      }}
      onClose={() => setOpen(false)}
      onConfirm={confirm}
      place={place}
    >
      <CascaderCore<IndustryOption, number>
        loading={industryLoading}
        options={[ALL_INDUSTRY, ...industryOptions]}
        value={path?.flatMap(entry => entry?.value ?? []) ?? []}
        onChange={([first], nodes) => {
          const last = nodes.at(-1);
          if (last) setPicked({industry, pending: [pathOf(last)]});
          void updateIndustryOptions(first);
        }}
      />
    </IndustrySheet>
  );
}
