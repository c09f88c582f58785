import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import appEventBus from '@library/core/eventBus';
import {useAppPages} from '@library/core/navigation';
import type {ReactNode} from 'react';
import {isTab, leavesApp, titleOf} from '../routes';

/** Shows the pages within the company's network; elsewhere the prompt to connect, with a header and the way back. */
export function PageContainer({children}: {children: ReactNode}) {
  const {routeName = '', params} = useAppPages().at(-1) ?? {};
  const goBack = () => (leavesApp(routeName) ? appEventBus.appNavigateBack() : appEventBus.navigateBack());
  return (
    <InnerNetWrapper
      keepContent
      useContainer={!isTab(routeName)}
      containerProps={{
        routeName,
        useHeader: true,
        headerProps: {
          title: titleOf(routeName, params),
          leftNode: [{iconType: 'left', handler: goBack}],
        },
      }}
    >
      {children}
    </InnerNetWrapper>
  );
}
