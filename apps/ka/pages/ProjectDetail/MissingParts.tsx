import {LoadState} from '@library/shared/ui';

type Part = {hasFailed: boolean; reload: () => void};

/**
 * Names the parts that couldn't be loaded: without its figures or tasks a project's table looks as if there were none.
 */
export function MissingParts({parts}: {parts: readonly Part[]}) {
  const missing = parts.filter(({hasFailed}) => hasFailed);
  return (
    missing.length > 0 && (
      <LoadState
        isSmall
        hasFailed
        failedText="部分数据加载失败，请"
        retryText="刷新"
        style={styles.missing}
        onRetry={() => missing.forEach(({reload}) => reload())}
      />
    )
  );
}

const styles = {missing: {minHeight: 36}};
