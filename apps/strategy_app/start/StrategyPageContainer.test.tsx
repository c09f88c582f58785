import {InHost} from '@library/core/navigation/host.sample';
import {render, screen} from '@testing-library/react';
import {Text} from 'vantel';
import {expect, it} from 'vitest';
import {AppContext, nothing} from './startUp';
import {StrategyPageContainer} from './StrategyPageContainer';

it('shows strategies only to users with an industry, and denies nothing before that is known', () => {
  const page = (industryTree: typeof nothing.industryTree, isLoading = false) => (
    <InHost>
      <AppContext value={{...nothing, industryTree, isLoading, hasFailed: false, reload() {}}}>
        <StrategyPageContainer routeName="StrategyDetail">
          <Text>晨光新品冷启动打法</Text>
        </StrategyPageContainer>
      </AppContext>
    </InHost>
  );
  const {rerender} = render(page([], true));
  expect(screen.queryByText('暂无权限, 请联系管理员~')).toBeNull();
  rerender(page([]));
  screen.getByText('暂无权限, 请联系管理员~');
  expect(screen.queryByText('晨光新品冷启动打法')).toBeNull();
  rerender(page([{code: 1901, desc: '美妆'}]));
  screen.getByText('晨光新品冷启动打法');
});
