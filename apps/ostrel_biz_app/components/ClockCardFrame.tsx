import {ClockFace, PillButton} from '@library/shared/ui';
import {useInnerNet} from '@library/common/innerNet';
import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';
import {type Help, QuestionMark} from '../kit';
import type {BizState} from '../store';
import {CardFrame, type CardFrameProps} from './CardFrame';

export type ClockCardFrameProps = Pick<CardFrameProps, 'title' | 'style' | 'children'> & {
  helpInfo?: Help;
  /** Leads to more; without it there is no button. */
  onDetails?: () => void;
};

const MINUTE = 60_000;

/** The time of the last tick, which is that of the figures; where there are none, the time now. */
function useShownTime(): number {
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
  return hasFigures ? tick : now;
}

/** Ticks by itself, without the card around it. */
const Clock = () => <ClockFace time={useShownTime()} />;

/** A card with figures of this very moment. */
export const ClockCardFrame = ({helpInfo, onDetails, ...card}: ClockCardFrameProps) => (
  <CardFrame
    {...card}
    extra={
      <>
        {helpInfo && <QuestionMark helpInfo={helpInfo} />}
        <Clock />
      </>
    }
    right={onDetails && <PillButton text="详情" icon="right" onPress={onDetails} />}
  />
);
