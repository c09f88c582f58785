import {useInnerNet as useNetState} from '@library/common/innerNet';
import {Container, type ContainerProps} from '../Container';
import {InnerNetWrapper} from '../InnerNetWrapper';

export type PageLayoutProps = Omit<ContainerProps, 'useHeader' | 'useBackHeader' | 'rightPopups'> & {
  /** Shows the content within the company's own network only. What was shown once stays under the prompt. */
  useInnerNet?: boolean;
};

/**
 * The frame of a business app's page: a header with the way back, and below it what only the company may see. The
 * header's actions would lead around the prompt, so they go with the content.
 */
export function PageLayout({useInnerNet = true, right, headerProps, children, ...frame}: PageLayoutProps) {
  const {isInnerNet} = useNetState();
  const isShown = isInnerNet || !useInnerNet;
  return (
    <Container
      useBackHeader
      {...frame}
      right={isShown ? right : undefined}
      headerProps={isShown ? headerProps : {...headerProps, rightNode: []}}
    >
      {useInnerNet ? <InnerNetWrapper keepContent>{children}</InnerNetWrapper> : children}
    </Container>
  );
}
