import {Container, type ContainerProps} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {SearchInputBar, type SearchInputBarProps} from './SearchInputBar';

export type SearchFrameProps = Omit<SearchInputBarProps, 'back'> &
  Pick<ContainerProps, 'routeName'> & {children: ReactNode};

/** The frame of a page that searches: the search bar, and below it the results or the earlier searches. */
export function SearchFrame({routeName, children, ...bar}: SearchFrameProps) {
  const {navigatePrev} = usePageNavigation<'marketing_service'>();
  return (
    <Container routeName={routeName} useSafeFooter={false} style={styles.page}>
      <SearchInputBar {...bar} back={() => navigatePrev(-1)} />
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({page: {backgroundColor: colors.white}});
