import {useOneAtATime} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';

type Part = {hasFailed: boolean; reload: () => Promise<unknown>};

/**
 * Names the parts that couldn't be loaded: without its figures or tasks a project's table looks as if there were none.
 */
export function MissingParts({parts}: {parts: readonly Part[]}) {
  const missing = parts.filter(({hasFailed}) => hasFailed);
  const [retry, isLoading] = useOneAtATime(() => Promise.all(missing.map(({reload}) => reload())));
  return (
    (missing.length > 0 || isLoading) && (
      <LoadState
        isSmall
        hasFailed
        isLoading={isLoading}
        failedText="部分数据加载失败，请"
        retryText="刷新"
        style={styles.missing}
        onRetry={() => void retry()}
      />
    )
  );
}

const styles = {missing: {minHeight: 36}};
