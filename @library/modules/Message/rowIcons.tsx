import {Path, Svg} from 'vantel/inner';
import {colors} from 'vantel';

const BELL = 'M6 16.5h12l-1.3-2V10a4.7 4.7 0 0 0-9.4 0v4.5zM10 19.2h4';
const BAR = 'M5 4.5h14';

const icon = (name: string, lines: string) =>
  function RowIcon() {
    return (
      <Svg name={name} width={22} height={22} viewBox="0 0 24 24">
        <Path
          d={lines}
          fill="none"
          stroke={colors.white}
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    );
  };

/** The icons of the actions behind a conversation. */
export const TopIcon = icon('top', `${BAR}M12 20V8.5M7 13l5-5 5 5`);
export const CancelTopIcon = icon('cancelTop', `${BAR}M12 8v11.5M7 15l5 5 5-5`);
export const TipIcon = icon('tip', BELL);
export const IgnoreIcon = icon('ignore', `${BELL}M4.5 4.5l15 15`);
