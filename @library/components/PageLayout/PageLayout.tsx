import {useInnerNet as useNetState} from '@library/common/innerNet';
import {Container, type ContainerProps} from '../Container';
import {InnerNetWrapper} from '../InnerNetWrapper';

export type PageLayoutProps = Omit<ContainerProps, 'useHeader' | 'useBackHeader' | 'rightPopups'> & {
  /** Shows the content only in the company's network. Outside, a prompt covers what was shown before. */
  useInnerNet?: boolean;
};

/**
 * The frame for pages of the business apps, with a back button and, below the header, content for the company's
 * network. Outside that network the buttons on the right of the header are hidden, too, because they would lead around
 * the prompt.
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
