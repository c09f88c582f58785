import {LoadState, type LoadStateProps} from '@library/shared/ui';

/** The state of a card's content, in one line. */
export const CardLoadState = (props: LoadStateProps) => (
  <LoadState isSmall failedText="加载失败," retryText="点击重新加载" {...props} />
);
