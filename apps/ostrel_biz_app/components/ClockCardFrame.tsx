import {ClockFace, PillButton} from '@library/shared/ui';
import {useInnerNet} from '@library/common/innerNet';
import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';
import {type Help, QuestionMark} from '../kit';
import type {BizState} from '../store';
import {CardFrame, type CardFrameProps} from './CardFrame';

export type ClockCardFrameProps = Pick<CardFrameProps, 'title' | 'style' | 'children'> & {
  helpInfo?: Help;
  /** Gives the time at which the main figures were loaded. Before that, the time of the last tick is shown. */
  timeOf: (state: BizState) => number | undefined;
  /** Called by the button "详情"; without it there is no button. */
  onDetails?: () => void;
};

const MINUTE = 60_000;

/** Without the company's network, and so without figures, the time now. */
function useShownTime(timeOf: ClockCardFrameProps['timeOf']): number {
  const loadedAt = useSelector(timeOf);
  const tick = useSelector(({DataBoard}: BizState) => DataBoard.refreshTag.consumeBoard);
  const {isInnerNet, isChinaNode} = useInnerNet();
  const hasFigures = isInnerNet && isChinaNode;
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (hasFigures) return;
    const read = () => setNow(Date.now());
    read();
    const timer = setInterval(read, MINUTE);
    return () => clearInterval(timer);
  }, [hasFigures]);
  return hasFigures ? (loadedAt ?? tick) : now;
}

/** A component of its own, so that a new time doesn't draw the whole card. */
const Clock = ({timeOf}: Pick<ClockCardFrameProps, 'timeOf'>) => <ClockFace time={useShownTime(timeOf)} />;

/** The frame of a card with real-time figures. */
export const ClockCardFrame = ({helpInfo, timeOf, onDetails, ...card}: ClockCardFrameProps) => (
  <CardFrame
    {...card}
    extra={
      <>
        {helpInfo && <QuestionMark helpInfo={helpInfo} />}
        <Clock timeOf={timeOf} />
      </>
    }
    right={onDetails && <PillButton text="详情" icon="right" onPress={onDetails} />}
  />
);
