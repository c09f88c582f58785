import {makeSteps, type StepLooks, stepLooks} from '../Steps/Steps';
import {kit} from './kit';

/** The titles are faint, because the content below them matters more. */
const looks: StepLooks = theme => {
  const first = stepLooks(theme);
  return {
    ...first,
    node: {width: 8, marginTop: 5, alignItems: 'center'},
    dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: theme.grey_4},
    activeDot: first.doneDot,
    line: {flex: 1, width: 1, backgroundColor: theme.grey_4},
    texts: {flex: 1, marginLeft: 16, paddingBottom: 17},
    title: {marginBottom: 4, color: theme.color_text_placeholder, fontSize: 12, lineHeight: 18},
    content: {color: '#333333', fontSize: 15, lineHeight: 23},
  };
};

export const Steps = makeSteps(kit, looks);
