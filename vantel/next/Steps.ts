import {makeSteps, type StepLooks, stepLooks} from '../Steps/Steps';
import {kit} from './kit';

/** A faint title above what counts. */
const looks: StepLooks = theme => ({
  ...stepLooks(theme),
  activeDot: stepLooks(theme).doneDot,
  title: {
    marginBottom: 4,
    color: theme.color_text_placeholder,
    fontSize: theme.font_size_h7,
    lineHeight: theme.line_height_h7,
  },
  content: {color: theme.color_text_base, fontSize: theme.font_size_h4, lineHeight: theme.line_height_h4},
});

export const Steps = makeSteps(kit, looks);
