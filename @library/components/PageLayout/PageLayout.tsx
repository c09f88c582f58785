import {Container, type ContainerProps} from '../Container';
import {InnerNetWrapper} from '../InnerNetWrapper';

export type PageLayoutProps = Omit<ContainerProps, 'useHeader' | 'useBackHeader' | 'rightPopups'> & {
  /** Shows the content within the company's own network only. What was shown once stays under the prompt. */
  useInnerNet?: boolean;
};

/** The frame of a business app's page: a header with the way back, and below it what only the company may see. */
export const PageLayout = ({useInnerNet = true, children, ...frame}: PageLayoutProps) => (
  <Container useBackHeader {...frame}>
    {useInnerNet ? <InnerNetWrapper keepContent>{children}</InnerNetWrapper> : children}
  </Container>
);
